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
  handlePressDual: (item: string) => void;
  bottomLeftButton?: ReactNode;
  onBottomLeftButtonPress?: () => void;
  code: string;
  isErrorOccurred: boolean;
  testID?: string;
}

/** A key of the code pad. */
export function NumPadButton({
  item,
  handlePressDual,
  bottomLeftButton,
  onBottomLeftButtonPress,
  code,
  isErrorOccurred,
  testID,
}: NumPadButtonProps) {
  const isFree = item === FREE_KEY;
  const isNothingToDelete = item === DELETE_KEY && (code === '' || isErrorOccurred);
  if ((isFree && !bottomLeftButton) || isNothingToDelete) return <View style={styles.key} />;

  const isDigit = !isFree && item !== DELETE_KEY;
  return (
    <BouncedTouchable
      accessibilityLabel={item === DELETE_KEY ? 'Удалить' : undefined}
      onPress={() => {
        handlePressDual(item);
        if (isFree) onBottomLeftButtonPress?.();
      }}
      style={[styles.key, isDigit && styles.ring]}
      testID={testID}
    >
      {isFree && bottomLeftButton}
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
