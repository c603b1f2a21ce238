/*
 * Mounts three full-screen popups side by side, for a failed, a repeated and a finished download.
 * Each has its own name, and nothing here opens them or moves from one to the next: the owner does
 * that and reacts to the callbacks. Progress, too, comes from outside and passes straight to the
 * loader in the middle popup.
 */
import { useState } from 'react';
import { POPUP_NAMES } from '@/app/config/popupNames';
import { icons } from '@/components/pictures/icons';
import { PopupFullScreen } from '@/components/popups/PopupFullScreen';
import { testId } from '@/components/testId';
import { RegulaLoader } from './RegulaLoader';

interface RegulaPopupsProps {
  /**
   * Whole per cent as text; only the popup of the repeated download shows it.
   */
  progressPercentage: string;
  /**
   * Comes from the main button of the failure popup.
   */
  onRepeat: () => void;
  /**
   * Handed on to the loader, whose interrupt button exists because of it.
   */
  onInterrupt: () => void;
  /** The user goes on, with the database or without it. */
  onContinue: () => void;
  testID?: string;
}

/**
 * Serves as the loader's visible title and as the popup's spoken label, so the two stay the same.
 */
const REPEATED_DOWNLOAD = 'Скачивается модуль для распознавания документов';

/** How a download of the recognition database went wrong, is repeated and succeeds at last. */
export function RegulaPopups({
  progressPercentage,
  onRepeat,
  onInterrupt,
  onContinue,
  testID,
}: RegulaPopupsProps) {
  return (
    <>
      <PopupFullScreen
        fullScreenTwoButtonsMode={{
          headerText: 'Ошибка скачивания',
          mainText: 'Рекомендуем проверить подключение к сети',
          primaryButton: { text: 'Повторить', onPress: onRepeat },
          secondaryButton: { text: 'В другой раз', onPress: onContinue },
        }}
        image={icons.SmthWentWrongIcon}
        name={POPUP_NAMES.REGULA_DOWNLOAD_FAILED}
        testID={testId(testID, 'DownloadFailed')}
      />
      <PopupFullScreen
        accessibilityLabel={REPEATED_DOWNLOAD}
        name={POPUP_NAMES.REGULA_REPEAT_DOWNLOAD}
        testID={testId(testID, 'RepeatDownload')}
      >
        <RepeatedDownload
          onInterrupt={onInterrupt}
          progressPercentage={progressPercentage}
          testID={testId(testID, 'RegulaLoader')}
        />
      </PopupFullScreen>
      <PopupFullScreen
        fullScreenOneButtonsMode={{
          headerText: 'Все готово',
          mainText: 'Можно использовать все возможности приложения.',
          primaryButton: { text: 'Отлично', onPress: onContinue },
        }}
        image={icons.SuccessIcon}
        name={POPUP_NAMES.REGULA_DOWNLOAD_SUCCESS}
        testID={testId(testID, 'DownloadSuccess')}
      />
    </>
  );
}

/** Each time it is shown, the box opens anew. */
function RepeatedDownload({
  progressPercentage,
  onInterrupt,
  testID,
}: Pick<RegulaPopupsProps, 'progressPercentage' | 'onInterrupt' | 'testID'>) {
  // Kept in this child so that each mounting starts with a closed box: false at first, then true
  // when the opening animation ends, which adds the loop. Held in the parent, it would still be
  // true at the next repeat, and the loop would show before the box had opened.
  const [isBoxOpen, setBoxOpen] = useState(false);
  return (
    <RegulaLoader
      description="Скоро все будет готово"
      detailsVisible={isBoxOpen}
      interruptHandler={onInterrupt}
      onBoxOpen={() => setBoxOpen(true)}
      progressPercentage={progressPercentage}
      testID={testID}
      title={REPEATED_DOWNLOAD}
    />
  );
}
