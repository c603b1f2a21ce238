import { StyleSheet, Text, type TextProps } from 'react-native';
import { colors } from '@/app/config/colors';
import { fonts, LARGEST_TYPE } from '../theme/fonts';

interface TextStyledProps extends TextProps {
  /** The title look in place of the body look. */
  title?: boolean;
}

/** The one text element of the app. */
export function TextStyled({ title = false, style, ...textProps }: TextStyledProps) {
  return (
    <Text
      maxFontSizeMultiplier={LARGEST_TYPE}
      {...textProps}
      style={[title ? styles.title : styles.body, style]}
    />
  );
}

const styles = StyleSheet.create({
  body: { fontFamily: fonts.KumraTextSansWebSHORT, fontSize: 15, color: colors.black },
  title: { fontFamily: fonts.KumraTextSansWebSHORTbold, fontSize: 18, color: colors.black },
});
