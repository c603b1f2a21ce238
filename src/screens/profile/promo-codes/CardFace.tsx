import type { ReactNode } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import type { PromocodeEntry } from '@/api/groups/simcard';
import { colors } from '@/app/config/colors';
import { HeaderButton } from '@/components/page/HeaderButton';
import { PromoCodeSvg } from '@/components/pictures/drawings';
import { testId } from '@/components/testId';
import { TextStyled } from '@/components/text/TextStyled';
import { fonts } from '@/components/theme/fonts';

/** What each of the two faces is given. */
export interface CardFaceProps {
  item: PromocodeEntry;
  onPressCode: () => void;
  /** Turns the card over. */
  onPressInfo: () => void;
  testID?: string;
}

interface Look {
  /** The button that turns the card over. */
  corner: ReactNode;
  copyIcon: ImageSourcePropType;
  lines: string[];
}

/** A face of a card: the code, and something about it. */
export const CardFace = ({
  item,
  onPressCode,
  corner,
  copyIcon,
  lines,
  testID,
}: Omit<CardFaceProps, 'onPressInfo'> & Look) => (
  <>
    <View style={styles.corners}>
      <PromoCodeSvg color={colors.blue} />
      {corner}
    </View>
    <View style={styles.code}>
      <TextStyled style={styles.value} testID={testId(testID, 'Code')}>
        {item.value.toUpperCase()}
      </TextStyled>
      <HeaderButton
        accessibilityLabel="Скопировать промокод"
        icon={copyIcon}
        onPress={onPressCode}
        reach={10}
        testID={testId(testID, 'CopyButton')}
      />
    </View>
    {lines.map((line) => (
      <TextStyled key={line} style={styles.line}>
        {line}
      </TextStyled>
    ))}
  </>
);

const styles = StyleSheet.create({
  corners: { flexDirection: 'row', justifyContent: 'space-between' },
  // Far enough below the corner that a thumb hits the one button or the other.
  code: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 17, marginBottom: 10 },
  value: {
    flex: 1,
    // In a browser a long word would not break without it.
    minWidth: 0,
    fontFamily: fonts.KumraDisplaySerifWebSHORTbold,
    fontSize: 24,
    lineHeight: 30,
  },
  line: { minHeight: 22, color: colors.darkGray, lineHeight: 22 },
});
