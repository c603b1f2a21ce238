/*
 * Builds the content of a notice once and puts it into a button or a plain `View`, depending on
 * whether there is an action.
 */
import { Image, type ImageSourcePropType, StyleSheet, View, type ViewStyle } from 'react-native';
import { ButtonOneTap } from '../buttons/ButtonOneTap';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';

export interface NoticePanelProps {
  mainText: string;
  /**
   * Sits in the subtitle's row, so it opens that row even without `subtitleText`.
   */
  icon?: ImageSourcePropType;
  /** Stands out under the text: what a press does. */
  subtitleText?: string;
  onPress?: () => void;
  testID?: string;
}

/** The common look of notices; their kind decides the colours. */
export function NoticePanel({
  mainText,
  icon,
  subtitleText,
  onPress,
  look,
  testID,
}: NoticePanelProps & { look: ViewStyle }) {
  // `Boolean` matters for an empty `subtitleText`: the bare condition would yield that string, and
  // React Native wants strings inside a text element.
  const content = (
    <>
      <TextStyled style={styles.text} testID={testId(testID, 'MainText')}>
        {mainText}
      </TextStyled>
      {Boolean(icon || subtitleText) && (
        <View style={styles.subtitle}>
          {icon && <Image source={icon} style={styles.icon} />}
          <TextStyled style={styles.subtitleText} testID={testId(testID, 'Subtitle')} title>
            {subtitleText}
          </TextStyled>
        </View>
      )}
    </>
  );
  // Both branches carry the same `testID` and styles. `look` comes after `panel`, so it can
  // override padding or corners as well as set colours.
  return onPress ? (
    <ButtonOneTap
      activeOpacity={0.7}
      buttonStyle={[styles.panel, look]}
      onPress={onPress}
      testID={testID}
    >
      {content}
    </ButtonOneTap>
  ) : (
    <View style={[styles.panel, look]} testID={testID}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 12, padding: 16, borderRadius: 10 },
  text: { lineHeight: 20 },
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  subtitleText: { flexShrink: 1 },
});
