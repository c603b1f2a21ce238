/*
 * Offers to recognise the client's document or to enter the data by hand, with tips on how to hold
 * the camera. The upper part switches between a short explanation with a link and the list of
 * tips; the buttons below stand outside that switch, so they work the same in both states. What a
 * button does is up to the caller, and the component itself only opens the tips and reports that
 * to analytics.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { trackEvent } from '@/app/analytics/analytics';
import { colors } from '@/app/config/colors';
import { ButtonOneTap } from '@/components/buttons/ButtonOneTap';
import { icons } from '@/components/pictures/icons';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { HORIZONTAL_PAGE_PADDING } from '@/components/theme/style';

/**
 * Serves both as the text of the link and as the heading of the tips that replace it.
 */
const HOW_TO = 'Как распознать документ';

/**
 * Each text is also the React key of its line, so no two may be equal. The numbers are part of the
 * texts and have to be changed by hand when a tip is added or moved.
 */
const TIPS = [
  '1. Подбери расстояние, при котором изображение камеры является четким и разборчивым.',
  '2. Помести документ в рамку.',
  '3. Старайся расположить камеру ровно над документом, без наклона.',
  '4. Избегай бликов на документе.',
  '5. Удостоверься, что руки или другие объекты не перекрывают текст документа.',
];

interface ScanDocumentHintPopupProps {
  onStartScanButtonPress: () => void;
  onManualInputButtonPress: () => void;
  /** With it the popup also offers to go on without a document. */
  onSkipPress?: () => void;
  /**
   * Changes only the label of the analytics event, not what is shown.
   */
  isMnp?: boolean;
  testID?: string;
}

/** The body of the popup that offers to have the client's document recognised. */
export function ScanDocumentHintPopup({
  onStartScanButtonPress,
  onManualInputButtonPress,
  onSkipPress,
  isMnp = false,
  testID,
}: ScanDocumentHintPopupProps) {
  // Goes one way: nothing here sets it back to false, so the tips stay open until the component is
  // unmounted.
  const [showsTips, setShowsTips] = useState(false);
  const openTips = () => {
    const label = isMnp ? 'mnp' : 'sell';
    // The link disappears once the tips are open, so the event is normally sent once for each time
    // the body is mounted.
    trackEvent('Sell_SIM', 'Client_Document', 'how_to_scan_document_tip_open', label);
    setShowsTips(true);
  };

  return (
    <View style={styles.body} testID={testID}>
      {showsTips ? (
        <View style={styles.tips}>
          <TextStyled accessibilityRole="header" style={styles.heading} title>
            {HOW_TO}
          </TextStyled>
          {TIPS.map((tip) => (
            <TextStyled key={tip} style={styles.tip}>
              {tip}
            </TextStyled>
          ))}
          <Image resizeMode="contain" source={icons.DocScanHintIcon} style={styles.picture} />
        </View>
      ) : (
        <>
          <TextStyled style={styles.text}>
            Попроси клиента предъявить документ, удостоверяющий личность. Сведения об абоненте,
            указанные в документе, можно распознать либо внести вручную.
          </TextStyled>
          <Pressable
            accessibilityRole="button"
            onPress={openTips}
            style={styles.link}
            testID={testId(testID, 'TipsLink')}
          >
            <Image source={icons.QuestionIcon} />
            <TextStyled style={styles.heading} title>
              {HOW_TO}
            </TextStyled>
          </Pressable>
        </>
      )}
      <ButtonOneTap
        buttonStyle={styles.scan}
        onPress={onStartScanButtonPress}
        testID={testId(testID, 'ScanButton')}
        title="Начать распознавание"
      />
      <ButtonOneTap
        onPress={onManualInputButtonPress}
        testID={testId(testID, 'ManualButton')}
        title="Ввести вручную"
        type="secondary"
      />
      {onSkipPress && (
        <ButtonOneTap
          onPress={onSkipPress}
          testID={testId(testID, 'SkipButton')}
          title="Пропустить"
          type="secondary"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { marginHorizontal: HORIZONTAL_PAGE_PADDING },
  text: { marginTop: 10, color: colors.gray, textAlign: 'center' },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, padding: 16 },
  heading: { fontSize: 15, textAlign: 'center' },
  tips: { gap: 6, marginBottom: 12 },
  tip: { fontSize: 14, color: colors.darkGray },
  picture: { alignSelf: 'center', height: 110 },
  scan: { marginBottom: 6 },
});
