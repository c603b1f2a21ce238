/*
 * Shows the offer to download the recognition module and then how far the first download has come,
 * with popups beside it. The state and the handlers come from useFirstDownload, and the render
 * turns them into one of three views: the offer, a plain spinner until a first progress is known,
 * and the titled progress.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/app/config/colors';
import { Loader } from '@/components/progress/Loader';
import { testId } from '@/components/testId';
import { RegulaLoader } from '@/screens/sale/shared/RegulaLoader';
import { RegulaPopups } from '@/screens/sale/shared/RegulaPopups';
import { useFirstDownload } from './useFirstDownload';

/** The very first screen: offers what the recognition of clients' documents needs. */
export function LoadingScreen() {
  const { isFirstAttempt, progress, start, repeat, interrupt, skip, leave } = useFirstDownload();
  const [isBoxOpen, setBoxOpen] = useState(false);
  const { top, bottom } = useSafeAreaInsets();
  // After a failure reported to start, isFirstAttempt is false again, so a repeated download
  // leaves the offer in place and passes its percentage to RegulaPopups alone.
  const isUnderWay = isFirstAttempt && progress !== undefined;

  // The two conditional spreads exclude each other, since isUnderWay needs isFirstAttempt; neither
  // description can overwrite the other.
  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]} testID={TEST_ID}>
      <RegulaLoader
        autoPlay={isUnderWay}
        detailsVisible={isUnderWay && isBoxOpen}
        onBoxOpen={() => setBoxOpen(true)}
        testID={testId(TEST_ID, 'RegulaLoader')}
        {...(!isFirstAttempt && {
          description: OFFER,
          downloadHandler: start,
          interruptButtonText: 'В другой раз',
          interruptHandler: skip,
        })}
        {...(isUnderWay && {
          title: 'Открываем что-то новенькое',
          description: 'Скоро все будет готово',
          progressPercentage: progress,
        })}
      >
        <Loader showLoader={isFirstAttempt && !isUnderWay} />
      </RegulaLoader>
      <RegulaPopups
        onContinue={leave}
        onInterrupt={interrupt}
        onRepeat={repeat}
        progressPercentage={progress ?? '0'}
        testID={TEST_ID}
      />
    </View>
  );
}

const TEST_ID = 'LoadingScreen';
const OFFER =
  'Необходимо скачать модуль распознавания документов для автоматического заполнения клиентских данных.\nРазмер модуля - 50МБ.';

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
});
