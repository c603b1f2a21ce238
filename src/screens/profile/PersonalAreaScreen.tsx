/*
 * Draws the settings page with one button, which signs the seller out and tells the sign-out
 * whether the store's `isWfmAuthenticated` flag is set.
 */
import { logout } from '@/api/signOut';
import { useAppSelector } from '@/app/store/store';
import { ButtonOneTap } from '@/components/ButtonOneTap';
import { NotBuiltYetScreen } from '@/screens/shared/NotBuiltYetScreen';

/** The seller's settings, so far only with the way out. */
export function PersonalAreaScreen() {
  const isWfmAuthenticated = useAppSelector(({ persist }) => persist.isWfmAuthenticated);
  return (
    <NotBuiltYetScreen title="Настройки">
      <ButtonOneTap onPress={() => logout(isWfmAuthenticated)} title="Выйти из учетной записи" />
    </NotBuiltYetScreen>
  );
}
