import Svg, { Path } from 'react-native-svg';
import { colors } from '@/app/config/colors';

/** A file of its own: the pad comes up without it, and so without the library for drawing. */
export function DeleteIconSvg({
  color = colors.black,
  testID,
}: {
  color?: string;
  testID?: string;
}) {
  return (
    <Svg height={32} testID={testID} viewBox="0 0 32 32" width={32}>
      <Path
        d="M0 16L8.6 5.4A4 4 0 0 1 11.7 4H28A4 4 0 0 1 32 8V24A4 4 0 0 1 28 28H11.7A4 4 0 0 1 8.6 26.6Z M18.7 14.09l3.7-3.7a1.35 1.35 0 0 1 1.91 1.91l-3.7 3.7 3.7 3.7a1.35 1.35 0 0 1-1.91 1.91l-3.7-3.7-3.7 3.7a1.35 1.35 0 0 1-1.91-1.91l3.7-3.7-3.7-3.7a1.35 1.35 0 0 1 1.91-1.91z"
        fill={color}
        fillRule="evenodd"
      />
    </Svg>
  );
}
