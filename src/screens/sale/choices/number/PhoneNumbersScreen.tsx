/*
 * Lists free numbers by price category and puts the picked one on the card. The categories come
 * from the shared catalogue, where a search and a request for more both replace the whole list.
 * The screen itself keeps only the typed text and the place of the open tab, and works out the
 * offered numbers at each render. Picking a number updates two things together: the list of taken
 * numbers, which all cards share, and the card, whose earlier back-end answer no longer applies.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { useSellerParams } from '@/app/navigation/sellerRoutes';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { formatToPhoneNumber } from '@/components/text/textFormatters';
import { HORIZONTAL_PAGE_PADDING, style } from '@/components/theme/style';
import { termsOf } from '../../catalogue/catalogue';
import type { NumberCategory } from '../../model/catalogue';
import { getMsisdnCategory } from '../../model/simVocabulary';
import { useESimDataContext } from '../../shared/ESimDataContext';
import { ChoiceFrame } from '../ChoiceFrame';
import { NothingFound, SearchInput, SHORTEST_SEARCH } from '../SearchInput';
import { useCardChoice } from '../useCardChoice';
import { CategoryTitle } from './CategoryTitle';

const SCREEN = 'PhoneNumbersScreen';

const PhoneCard = ({ msisdn, onPress }: { msisdn: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.number, pressed && styles.pressed]}
    testID={testId(SCREEN, `PhoneCard.${msisdn}`)}
  >
    <TextStyled style={styles.digits}>{formatToPhoneNumber(msisdn)}</TextStyled>
  </Pressable>
);

/** Where seller and client pick the new number of a card. */
export function PhoneNumbersScreen() {
  const { simIndex } = useSellerParams<'SimPhoneNumbers'>();
  const { sim, choose } = useCardChoice(simIndex);
  const { numbers, takenNumbers, isLoading, searchNumbers, getMoreNumbers, setTakenNumbers } =
    useESimDataContext();
  // A place in `numbers`, not a category. It stays through a search, so an answer with fewer
  // categories can leave `shown` undefined, and the code below allows for that.
  const [shownPlace, setShownPlace] = useState(0);
  const [query, setQuery] = useState('');
  const list = useRef<FlashListRef<string>>(null);
  const shown = numbers[shownPlace];
  // Filtered at each render, so a number leaves the list as soon as any card takes it.
  const offered = shown?.numbersList.filter((msisdn) => !takenNumbers.includes(msisdn)) ?? [];
  // True when there are no categories, or when the open tab has no free number to show. If
  // categories exist but none is at this place, other tabs may still have numbers, so the text
  // stays away.
  const findsNothing = !isLoading && (numbers.length === 0 || shown !== undefined);

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: true });

  // From two digits on, each change of the text sends a search; the catalogue ignores all answers
  // but the one to the latest. A shorter text sends nothing and leaves the present list standing.
  const search = (typed: string) => {
    setQuery(typed);
    if (typed.length >= SHORTEST_SEARCH) searchNumbers(typed);
  };

  // The new page replaces the list, search results included. The text is therefore emptied, as it
  // would no longer describe what is shown, and the list starts from its top.
  const showMore = () => {
    getMoreNumbers();
    setQuery('');
    scrollToTop();
  };

  // The flags and the answer are reset along with the number, since they were about the one the
  // card had before.
  const chooseNumber = (msisdn: string, category: NumberCategory) =>
    choose(() => {
      // One that the back end has taken or refused would only stop the next card's order.
      const freed = sim?.preSaleAnswer ? undefined : sim?.msisdn;
      // With A and B taken, a card that changes A for C leaves B and C. If the back end has
      // already answered for A, all three stay taken. The function form works on the list of this
      // moment, not on that of the last render.
      setTakenNumbers((taken) => [...taken.filter((one) => one !== freed), msisdn]);
      return {
        msisdn,
        msisdnCategory: getMsisdnCategory(category.categorySlug),
        numberTerms: termsOf(category),
        canPassSell: false,
        numberNotAvailable: false,
        preSaleAnswer: undefined,
      };
    });

  return (
    <ChoiceFrame headerTitle="Номер" mainTitle="Выбери с клиентом номер" testID={SCREEN}>
      <SearchInput
        isForDigits
        onChangeText={search}
        testID={testId(SCREEN, 'SearchInput')}
        title="Поиск номера"
        value={query}
      />
      <View accessibilityRole="tablist" style={styles.tabs}>
        {numbers.map(({ price, salePrice }, place) => (
          <CategoryTitle
            isShown={place === shownPlace}
            key={place}
            onPress={() => {
              setShownPlace(place);
              // The tabs share one list, which would otherwise open the new category at the old
              // scroll position.
              scrollToTop();
            }}
            price={price}
            salePrice={salePrice}
            testID={testId(SCREEN, `CategoryTitle${place}`)}
          />
        ))}
      </View>
      <View style={style.container}>
        <FlashList
          contentContainerStyle={styles.list}
          data={offered}
          keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
          keyboardShouldPersistTaps="handled"
          keyExtractor={(msisdn) => msisdn}
          ListEmptyComponent={findsNothing ? <NothingFound /> : null}
          ListFooterComponent={
            <Pressable accessibilityRole="button" onPress={showMore} style={styles.more}>
              <TextStyled style={styles.moreText}>Показать еще</TextStyled>
            </Pressable>
          }
          maintainVisibleContentPosition={{ disabled: true }}
          ref={list}
          renderItem={({ item }) => (
            <PhoneCard msisdn={item} onPress={() => shown && chooseNumber(item, shown)} />
          )}
          showsVerticalScrollIndicator={false}
        />
        <Loader containerStyle={styles.loader} showLoader={isLoading} size="small" />
      </View>
    </ChoiceFrame>
  );
}

/**
 * Tabs wrap onto further rows when there are many. The loader lets touches through to the numbers
 * beneath it.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: HORIZONTAL_PAGE_PADDING },
  list: { paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  // It lies over the list: no number moves away under a finger.
  loader: {
    position: 'absolute',
    top: 16,
    right: HORIZONTAL_PAGE_PADDING,
    pointerEvents: 'none',
  },
  number: {
    minHeight: 52,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.verySlightBlue,
  },
  pressed: { opacity: 0.5 },
  digits: { fontSize: 18 },
  more: { alignItems: 'center', paddingVertical: 20 },
  moreText: { color: colors.darkGray, textDecorationLine: 'underline' },
});
