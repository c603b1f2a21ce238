import { FlashList } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiCatalogue } from '@/api/apiCatalogue';
import { useTimesToRepeat } from '@/api/device/connectionReturn';
import type { PromocodeEntry } from '@/api/groups/simcard';
import { whileWanted } from '@/api/latestOnly';
import { useAppSelector } from '@/app/store/store';
import { ScreenWrapper } from '@/components/page/ScreenWrapper';
import { indexKey } from '@/components/pictures/icons';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { log } from '@/platform/log';
import { EmptyPromocodesScreen } from './EmptyPromocodesScreen';
import { PromocodeItem } from './PromocodeItem';

const SCREEN = 'PromocodesScreen';

interface Answer {
  phoneNumber: string;
  promocodes: PromocodeEntry[];
  hasFailed: boolean;
}

/** The codes of a seller; none while they are being loaded. A failure leaves those from before. */
function usePromocodes(phoneNumber: string) {
  const [answer, setAnswer] = useState<Answer>();
  const timesToRepeat = useTimesToRepeat(answer?.hasFailed === true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each repetition asks anew
  useEffect(() => {
    return whileWanted((isWanted) => {
      apiCatalogue.simcard
        .getPromocodes({ phoneNumber })
        .then(({ promocodes }) => promocodes ?? [])
        .catch(() => log.warn('The promo codes are not known'))
        .then((promocodes) => {
          if (!isWanted()) return;
          setAnswer((last) => ({
            phoneNumber,
            promocodes: promocodes ?? last?.promocodes ?? [],
            hasFailed: !promocodes,
          }));
        });
    });
  }, [phoneNumber, timesToRepeat]);
  return answer?.phoneNumber === phoneNumber ? answer.promocodes : undefined;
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
