/*
 * Has a dealer scroll the task list, hand a task over to a colleague and open a news article,
 * checking on the way that the search bar hides and comes back.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { press, see, signInAsDealer, type } from './phone';

const touch = async (role: 'radio' | 'link', name: string | RegExp) =>
  fireEvent.press(await screen.findByRole(role, { name }));

test(`a dealer passes a task on and reads an article on ${Platform.OS}`, async () => {
  await signInAsDealer('orlova@dealer.example');
  // The lookup below compares by identity, so this must be the very component that the app has
  // loaded.
  const { SlidingSearchBar } = await import('@/components/search/SlidingSearchBar');

  const isSearchHidden = () => screen.UNSAFE_getByType(SlidingSearchBar).props.isHidden;
  fireEvent.press(await see('Задачи'));
  // The renderer has no layout of its own, so the event carries it: 300 down in a list of 3000
  // with 600 in view.
  fireEvent.scroll(await see('№ 4101'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 300 },
      contentSize: { width: 360, height: 3000 },
      layoutMeasurement: { width: 360, height: 600 },
    },
  });
  expect(isSearchHidden()).toBe(true);

  await press(/№ 4101/);
  await see('Журнал кассы');
  await press('Обработать задачу');
  await type('Комментарий', 'Передаю коллеге');
  await press(/^Решение/);
  await touch('radio', 'Переназначить');
  await press(/^Исполнитель/);
  await touch('radio', /Агеев Глеб/);
  await press('Отправить');
  await see('Переназначена на «Агеев Глеб Олегович»');

  // A covered list keeps its place on a phone; loaded anew, it is at its top without a scroll.
  await press('Назад');
  await see('№ 4102');
  expect(isSearchHidden()).toBe(false);

  fireEvent.press(await see('Новости'));
  await touch('link', /Новая программа бонусов/);
  await see('#бонусы');
});
