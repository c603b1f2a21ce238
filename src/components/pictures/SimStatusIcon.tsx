/*
 * Draws a 20 by 16 card with its lower right corner cut off, in the one colour the caller passes.
 */
import Svg, { Path } from 'react-native-svg';
import { testId } from '../testId';

interface SimStatusIconProps {
  color: string;
  testID?: string;
}

/** The SIM card whose colour tells how far its sale has come. */
export function SimStatusIcon({ color, testID }: SimStatusIconProps) {
  // The even-odd rule makes the second outline, from x 4 to 11, a hole, so whatever lies behind
  // the icon shows through it.
  return (
    <Svg
      fill="none"
      height={16}
      testID={testId(testID, 'Svg$jmi04k')}
      viewBox="0 0 20 16"
      width={20}
    >
      <Path
        d="M3 0H17A3 3 0 0 1 20 3V10L14 16H3A3 3 0 0 1 0 13V3A3 3 0 0 1 3 0ZM5 4.5A1 1 0 0 0 4 5.5V10.5A1 1 0 0 0 5 11.5H10A1 1 0 0 0 11 10.5V5.5A1 1 0 0 0 10 4.5Z"
        fill={color}
        fillRule="evenodd"
        testID={testId(testID, 'Svg.Path$7hop5a')}
      />
    </Svg>
  );
}
