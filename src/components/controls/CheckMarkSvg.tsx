/*
 * Draws a tick on a 24 by 24 canvas, black unless a colour is given. The tick is a closed outline,
 * so `color` goes to its fill and there is no stroke.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/app/config/colors';
import { testId } from '../testId';

interface CheckMarkSvgProps {
  color?: string;
  testID?: string;
}

export function CheckMarkSvg({ color = colors.black, testID }: CheckMarkSvgProps) {
  return (
    <Svg
      fill="none"
      height={24}
      testID={testId(testID, 'Svg$bcgz90')}
      viewBox="0 0 24 24"
      width={24}
    >
      <Path
        d="M7.13 12.12L10.67 15L16.63 7.86A1 1 0 0 1 18.17 9.14L11.57 17.04A1 1 0 0 1 10.17 17.18L5.87 13.68A1 1 0 0 1 7.13 12.12Z"
        fill={color}
        fillRule="evenodd"
        testID={testId(testID, 'Svg.Path$10sihbc')}
      />
    </Svg>
  );
}
