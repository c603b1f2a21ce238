/*
 * Draws a speech bubble with three dots as a single path in a 24 by 24 view box, so width and
 * height just scale it.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/app/config/colors';

interface ChatIconSvgProps {
  width?: number;
  height?: number;
  fill?: string;
}

/**
 * Under the even-odd rule the inner outline is a hole and the dots within it are filled again.
 */
export const ChatIconSvg = ({ width = 24, height = 24, fill = colors.black }: ChatIconSvgProps) => (
  <Svg height={height} viewBox="0 0 24 24" width={width}>
    <Path
      d="M5 3h14a3 3 0 0 1 3 3v9a3 3 0 0 1-3 3H9.4l-4.9 3.9A.9.9 0 0 1 3 21.2V18a3 3 0 0 1-1-2.2V6a3 3 0 0 1 3-3Zm0 1.75A1.25 1.25 0 0 0 3.75 6v9.8c0 .5.3.8.6 1l.4.3v2.3l4-3.15H19A1.25 1.25 0 0 0 20.25 15V6A1.25 1.25 0 0 0 19 4.75ZM7.5 9.4a1.2 1.2 0 1 1 0 2.4 1.2 1.2 0 0 1 0-2.4Zm4.5 0a1.2 1.2 0 1 1 0 2.4 1.2 1.2 0 0 1 0-2.4Zm4.5 0a1.2 1.2 0 1 1 0 2.4 1.2 1.2 0 0 1 0-2.4Z"
      fill={fill}
      fillRule="evenodd"
    />
  </Svg>
);
