import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/app/config/colors';
import { BouncedTouchable } from '../buttons/BouncedTouchable';
import { testId } from '../testId';
import { TextStyled } from '../text/TextStyled';
import { fonts } from '../theme/fonts';
import { DeleteIconSvg } from './DeleteIconSvg';

export const DELETE_KEY = 'del';
/** The key that is left to the screen. */
export const FREE_KEY = '';

interface NumPadButtonProps {
  /** A digit, `DELETE_KEY` or `FREE_KEY`. */
  item: string;
  onPress?: (item: string) => void;
  /** Leaves the place of the key empty. */
  isAbsent?: boolean;
  /** The face of the free key. */
  children?: ReactNode;
  testID?: string;
}

/** A key of the code pad. It hears of nothing that is entered, so a digit redraws no other key. */
export function NumPadButton({ item, onPress, isAbsent, children, testID }: NumPadButtonProps) {
  const isFree = item === FREE_KEY;
  if (isAbsent || (isFree && !children)) return <View style={styles.key} />;

  const isDigit = !isFree && item !== DELETE_KEY;
  return (
    <BouncedTouchable
      accessibilityLabel={item === DELETE_KEY ? 'Удалить' : undefined}
      onPress={() => onPress?.(item)}
      style={[styles.key, isDigit && styles.ring]}
      testID={testID}
    >
      {children}
      {isDigit && (
        <TextStyled style={styles.digit} testID={testId(testID, 'TextStyled')}>
          {item}
        </TextStyled>
      )}
      {item === DELETE_KEY && <DeleteIconSvg testID={testId(testID, 'DeleteIconSvg')} />}
    </BouncedTouchable>
  );
}

const SIZE = 80;
const GAP_ACROSS = 12;
const GAP_ALONG = 6;
export const KEY_WIDTH = SIZE + 2 * GAP_ACROSS;
export const KEY_HEIGHT = SIZE + 2 * GAP_ALONG;

const styles = StyleSheet.create({
  key: {
    width: SIZE,
    height: SIZE,
    marginVertical: GAP_ALONG,
    marginHorizontal: GAP_ACROSS,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ring: { borderWidth: 1, borderColor: colors.slightlyBlue },
  digit: { fontFamily: fonts.KumraDisplaySerifWebSHORT, fontSize: 32 },
});
