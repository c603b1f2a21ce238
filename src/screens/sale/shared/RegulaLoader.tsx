/*
 * Lays out a picture, texts, progress and buttons from its props, and keeps no state of its own.
 * The end of the opening animation goes out through a callback, and the caller answers by setting
 * the flag that adds the looping part. Texts, progress and buttons appear only when their props
 * are given. Progress comes as text, so "0" is shown too, where a number 0 would count as absent.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { separateScript } from '@/components/page/loadable';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';
import { useKeepAwake } from '@/platform/keepAwake';

/** Comes after texts and buttons, and where it cannot be loaded they do without it. */
const RegulaAnimation = separateScript(() => import('./RegulaAnimation')).component(
  (script) => script.RegulaAnimation,
  () => null,
);

interface RegulaLoaderProps {
  title?: string;
  description?: string;
  /** In whole per cent. */
  progressPercentage?: string;
  /** Whether the box opens as soon as it is seen. */
  autoPlay?: boolean;
  /**
   * Called when the opening animation ends. Without the loaded animation it isn't called, so the
   * download itself must not wait for it.
   */
  onBoxOpen?: () => void;
  /** Shows what comes out of the opened box. */
  detailsVisible?: boolean;
  /**
   * Its presence brings up the download button; leave it out once there is nothing to offer.
   */
  downloadHandler?: () => void;
  /**
   * Brings up the second button in the same way, independently of the download button.
   */
  interruptHandler?: () => void;
  /**
   * Has an effect only together with the interrupt handler.
   */
  interruptButtonText?: string;
  /** Drawn below the texts. */
  children?: ReactNode;
  /**
   * The base from which the ids of the picture, texts, progress and buttons are formed.
   */
  testID?: string;
}

/** The view of a download of the recognition database, from its offer on. */
export function RegulaLoader({
  title,
  description,
  progressPercentage,
  autoPlay = true,
  onBoxOpen,
  detailsVisible = false,
  downloadHandler,
  interruptHandler,
  interruptButtonText = 'Прервать',
  children,
  testID,
}: RegulaLoaderProps) {
  // Called unconditionally, so it covers the offer as well as the running download.
  useKeepAwake();
  return (
    <View style={styles.whole} testID={testID}>
      <View style={styles.picturePlace}>
        <View style={styles.picture} testID={testId(testID, 'Animation')}>
          <RegulaAnimation
            isLoopShown={detailsVisible}
            isPlaying={autoPlay}
            onBoxOpen={onBoxOpen}
          />
        </View>
      </View>
      <ScrollView
        alwaysBounceVertical={false}
        contentContainerStyle={styles.texts}
        style={styles.textPlace}
      >
        <View aria-live="polite">
          {title ? (
            <TextStyled
              accessibilityRole="header"
              style={styles.title}
              testID={testId(testID, 'Title')}
            >
              {title}
            </TextStyled>
          ) : null}
          {description ? (
            <TextStyled style={styles.description} testID={testId(testID, 'Description')}>
              {description}
            </TextStyled>
          ) : null}
        </View>
        {progressPercentage ? (
          <TextStyled
            accessibilityLabel="Загружено"
            accessibilityRole="progressbar"
            aria-valuemax={100}
            aria-valuemin={0}
            aria-valuenow={Number(progressPercentage)}
            style={styles.progress}
            testID={testId(testID, 'Progress')}
          >
            Загружено {progressPercentage}%
          </TextStyled>
        ) : null}
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        {downloadHandler && (
          <ButtonOneTap
            onPress={downloadHandler}
            testID={testId(testID, 'DownloadButton')}
            title="Скачать"
          />
        )}
        {interruptHandler && (
          <ButtonOneTap
            onPress={interruptHandler}
            testID={testId(testID, 'InterruptButton')}
            title={interruptButtonText}
            type="secondary"
          />
        )}
      </View>
    </View>
  );
}

/**
 * The picture gets the height that texts and buttons leave, and their minimum heights keep it from
 * jumping as they come and go. On a height of 800, 800 - 180 - 132 leaves 488 and the picture
 * keeps its 420; on 640 only 328 is left and it shrinks to that. The text area must not grow, or
 * it would take a share of the picture's room.
 */
const styles = StyleSheet.create({
  whole: { flex: 1 },
  picturePlace: { flexGrow: 1, flexBasis: 0, justifyContent: 'flex-end' },
  picture: { flexShrink: 1, height: 420 },
  textPlace: { flexGrow: 0 },
  texts: { minHeight: 180, paddingVertical: 16, paddingHorizontal: HORIZONTAL_PAGE_PADDING },
  title: {
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 22,
    lineHeight: 26,
    marginBottom: 16,
    textAlign: 'center',
  },
  description: { lineHeight: 22, textAlign: 'center' },
  progress: { marginTop: 18, color: colors.lightGray, textAlign: 'center' },
  buttons: { minHeight: 132, justifyContent: 'flex-end', alignItems: 'center' },
});
