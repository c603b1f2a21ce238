/*
 * Draws a separator as an empty `View` filled with colour, one unit high unless told otherwise;
 * its width is left to the parent's layout.
 */
import { View } from 'react-native';
import { colors } from '@/app/config/colors';

interface SeparatorLineProps {
  lineHeight?: number;
  lineColor?: string;
  marginLeft?: number;
  testID?: string;
}

export function SeparatorLine({
  lineHeight = 1,
  lineColor = colors.veryLightGray,
  marginLeft,
  testID,
}: SeparatorLineProps) {
  return (
    <View style={{ height: lineHeight, backgroundColor: lineColor, marginLeft }} testID={testID} />
  );
}
