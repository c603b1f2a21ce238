/*
 * Draws an order's status as a small chip: the number chooses the colours, and the text is shown
 * as it came.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/app/config/colors';
import { TextStyled } from '@/components/text/TextStyled';

/**
 * Statuses that share a look refer to one constant, so they change colour together.
 */
const trouble = { backgroundColor: colors.dirtyPurple };
const resting = { backgroundColor: colors.slightlyBlue };
const underWay = { backgroundColor: colors.dirtyGreen };

/**
 * A number not listed here yields undefined despite the type, and the chip then keeps its base
 * style.
 */
const looks: Record<number, ViewStyle> = {
  [-1]: trouble,
  0: { backgroundColor: colors.white, borderColor: colors.slightlyBlue },
  10: { backgroundColor: colors.dirtyBlue },
  20: resting,
  30: underWay,
  35: trouble,
  40: underWay,
  50: underWay,
  60: underWay,
  90: resting,
  99: resting,
  100: resting,
};

interface StatusComponentProps {
  /**
   * 0 is a status of its own, hence the comparison with undefined instead of a test for truth.
   */
  statusId?: number;
  statusText?: string;
  testID?: string;
}

/** An order's status in the server's words. */
export const StatusComponent = ({ statusId, statusText, testID }: StatusComponentProps) => (
  <View style={[styles.chip, statusId !== undefined && looks[statusId]]} testID={testID}>
    <TextStyled style={styles.text}>{statusText}</TextStyled>
  </View>
);

/**
 * The transparent border keeps all chips the same size as that of status 0, whose border is
 * coloured.
 */
const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  text: { fontSize: 12, textAlign: 'center' },
});
