/*
 * Loads the promo codes for the seller's phone number and shows one of three things: a loader
 * while the list is undefined, a note when it is empty, or the cards. Undefined and empty must
 * therefore stay distinct on the way from usePromocodes to the screen. Which cards are turned is
 * kept beside the list, in Cards.
 */
import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import type { PromocodeEntry } from '@/api/groups/simcard';
import { useLoaded } from '@/api/useLoaded';
import { useAppSelector } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { indexKey } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { EmptyPromocodesScreen } from './EmptyPromocodesScreen';
import { PromocodeItem } from './PromocodeItem';

const SCREEN = 'PromocodesScreen';

/** The codes of a seller; none while they are being loaded. A failure leaves those from before. */
function usePromocodes(phoneNumber: string) {
  const { value, last, hasFailed } = useLoaded(
    phoneNumber,
    () => apiCatalogue.simcard.getPromocodes({ phoneNumber }),
    'The promo codes are not known',
  );
  // After a failure with nothing loaded before, the empty object becomes an empty list below, so
  // the note shows instead of an endless loader.
  const answer = hasFailed ? (last ?? {}) : value;
  // An undefined answer passes through as undefined, while an answer without promocodes counts as
  // an empty list.
  return answer && (answer.promocodes ?? []);
}

/** The codes that the seller got for sales. */
export function PromocodesScreen() {
  const phoneNumber = useAppSelector(({ user }) => user.userProfile.phoneNumber ?? '');
  const promocodes = usePromocodes(phoneNumber);
  return (
    <ScreenWrapper headerTitle="Промокоды" isShowRightButton={false} testID={SCREEN}>
      {!promocodes && <Loader containerStyle={styles.loader} showLoader />}
      {promocodes?.length === 0 && (
        <EmptyPromocodesScreen testID={testId(SCREEN, 'EmptyPromocodesScreen')} />
      )}
      {promocodes && promocodes.length > 0 && <Cards promocodes={promocodes} />}
    </ScreenWrapper>
  );
}

/** The list draws a card anew whenever it comes into sight, so it is the list that knows its side. */
function Cards({ promocodes }: { promocodes: PromocodeEntry[] }) {
  // Keyed by position, so two equal codes turn separately: a press on the second card of an
  // untouched list gives { 1: true }, and a position without an entry shows the front. The record
  // goes when Cards unmounts, as it does while another seller's codes load.
  const [turned, setTurned] = useState<Record<number, boolean>>({});
  return (
    <FlashList
      contentContainerStyle={styles.list}
      data={promocodes}
      renderItem={({ item, index }) => (
        <View key={indexKey(index)} style={styles.place}>
          <PromocodeItem
            isBackShown={turned[index] ?? false}
            item={item}
            onTurn={() => setTurned((last) => ({ ...last, [index]: !last[index] }))}
            testID={testId(SCREEN, indexKey(index))}
          />
        </View>
      )}
      testID={testId(SCREEN, 'FlashList')}
    />
  );
}

const styles = StyleSheet.create({
  loader: { marginTop: 32 },
  list: { paddingTop: 8, paddingBottom: 32 },
  place: { paddingVertical: 8, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
});
