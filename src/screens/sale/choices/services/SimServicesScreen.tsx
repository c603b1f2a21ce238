/*
 * Lets the seller search a tariff's services, fold their categories and tick them, then writes the
 * ticked ones into the card. Ticks, open categories and search text are local state that starts
 * from the card, so leaving without the button changes nothing in the order. The pure helpers in
 * `serviceChoice` do the filtering, and `useCardChoice` does the writing and the step back.
 */
import { useState } from 'react';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { FormPage } from '@/components/page/FormPage';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { testId } from '@/components/testId';
import type { ServiceCategoryData } from '../../model/catalogue';
import { useESimDataContext } from '../../shared/ESimDataContext';
import { NothingFound, SearchInput, SHORTEST_SEARCH } from '../SearchInput';
import { useCardChoice } from '../useCardChoice';
import { ServiceCategory } from './ServiceCategory';
import { foundIn, servicesToSave, tickedIn, toggled } from './serviceChoice';

const SCREEN = 'SimServicesScreen';

const idsOf = (categories: ServiceCategoryData[]) => categories.map(({ id }) => id);

/** Where the seller ticks the paid options that the client takes with a card's tariff. */
export function SimServicesScreen() {
  const { simIndex, tariffId = '' } = useSellerParams<'SimServicesScreen'>();
  const { sim, choose } = useCardChoice(simIndex);
  const categories = useESimDataContext().services[tariffId] ?? [];
  // Read from the card on the first render only; from then on this state is the one that counts.
  const [ticked, setTicked] = useState(
    () => sim?.additionalServices?.map(({ billingId }) => billingId) ?? [],
  );
  // Categories that already hold a tick start unfolded, so earlier choices are in sight.
  const [open, setOpen] = useState(() => idsOf(tickedIn(categories, ticked)));
  const [query, setQuery] = useState('');
  const shown = query.length < SHORTEST_SEARCH ? categories : foundIn(categories, query);

  const search = (typed: string) => {
    setQuery(typed);
    // Unfolds the categories with hits. It filters by `typed`, since `query` still holds the
    // previous text during this call.
    if (typed.length >= SHORTEST_SEARCH) setOpen(idsOf(foundIn(categories, typed)));
  };

  // Takes `categories`, not `shown`, so ticks that the search hides are saved too. With 7 and 9
  // ticked and only 7 in the catalogue, just service 7 is saved.
  const save = () => choose(() => ({ additionalServices: servicesToSave(categories, ticked) }));

  return (
    <ScreenWrapper
      backButton
      disableTouchable
      headerTitle="Дополнительные услуги"
      invertedColor={false}
      isShowRightButton={false}
      testID={SCREEN}
    >
      <SearchInput
        onChangeText={search}
        testID={testId(SCREEN, 'SearchInput')}
        title="Поиск по услугам"
        value={query}
      />
      <FormPage
        foot={
          <ButtonOneTap onPress={save} testID={testId(SCREEN, 'SaveButton')} title="Подключить" />
        }
        isLong
      >
        {shown.length === 0 && <NothingFound />}
        {shown.map((category) => (
          <ServiceCategory
            category={category}
            isOpen={open.includes(category.id)}
            key={category.id}
            onPress={() => setOpen(toggled(open, category.id))}
            onServicePress={(billingId) => setTicked(toggled(ticked, billingId))}
            testID={testId(SCREEN, `ServiceCategory.${category.id}`)}
            ticked={ticked}
          />
        ))}
      </FormPage>
    </ScreenWrapper>
  );
}
