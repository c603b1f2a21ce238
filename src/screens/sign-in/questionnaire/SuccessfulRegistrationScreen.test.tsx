/*
 * Presses the screen's button once for each listed role and compares the routes that remain, since
 * a dealer returns to a route below while the others get a new one.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { UserRole } from '@/app/config/userRole';
import { changeUserRoleAction } from '@/app/store/persistSlice';
import { store } from '@/app/store/store';
import { openScreen, whereabouts } from '@/testing/openScreen';
import { SuccessfulRegistrationScreen } from './SuccessfulRegistrationScreen';

test.each([
  { role: UserRole.SELLER, start: 'Authorization', routes: ['Authorization', 'SetPassword'] },
  { role: UserRole.COURIER, start: 'Authorization', routes: ['Authorization', 'SetPassword'] },
  // The dealer's sign-in lies below already.
  {
    role: UserRole.DEALER,
    start: 'DealerAuthorizationScreen',
    routes: ['DealerAuthorizationScreen'],
  },
])('leads on for the role $role', ({ role, start, routes }) => {
  store.dispatch(changeUserRoleAction(role));
  openScreen(SuccessfulRegistrationScreen, { above: [start], leadsTo: ['SetPassword'] });
  fireEvent.press(screen.getByText('Авторизоваться'));
  // For a seller the new route takes the place of this screen; for a dealer this screen is dropped
  // and nothing is added.
  expect(whereabouts().routes).toEqual(routes);
});
