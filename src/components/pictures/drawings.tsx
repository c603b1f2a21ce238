/*
 * Holds small vector drawings that share one look. The line drawings hand a path to Lines, which
 * sets the stroke, the round ends and the 24-unit square, so a new one needs little more than its
 * path in those units. The star and the chevrons are filled shapes and build their own Svg.
 * Everything here goes through the firm style, which keeps a drawing from shrinking in a flex row.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/app/config/colors';

/**
 * Size is the side of the square in layout units. The view box stays the same, so the stroke grows
 * with it: 1.75 at size 24 becomes 3.5 at 48. The colour is a stroke for line drawings and a fill
 * for chevrons.
 */
interface DrawingProps {
  size?: number;
  color?: string;
  testID?: string;
}

/** In a browser a long text beside a drawing would squeeze it. */
const firm = { flexShrink: 0 };

/** Lines on a square of 24 units; what they say stands beside them in words. */
const Lines = ({
  path,
  size = 24,
  color = colors.black,
  testID,
}: DrawingProps & { path: string }) => (
  <Svg
    aria-hidden
    fill="none"
    height={size}
    style={firm}
    testID={testID}
    viewBox="0 0 24 24"
    width={size}
  >
    <Path d={path} stroke={color} strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.75} />
  </Svg>
);

// The home screen's tiles and rows

export const SimSvg = (props: DrawingProps) => (
  <Lines
    path="M12 14v4M14.17 2a2 2 0 0 1 1.42.59l3.82 3.82A2 2 0 0 1 20 7.83V20a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM8 14h8M10 10h4a2 2 0 0 1 2 2v4a2 2 0 0 1-2 2h-4a2 2 0 0 1-2-2v-4a2 2 0 0 1 2-2z"
    {...props}
  />
);
/**
 * Nothing is filled, so the rear card would show through the front one. Its outline therefore
 * breaks off at x 9, where the front card begins.
 */
export const MnpSimIconSvg = (props: DrawingProps) => (
  <Lines
    path="M9 17.5H4.5a2 2 0 0 1-2-2v-11a2 2 0 0 1 2-2h4.2a2 2 0 0 1 1.4.6l2.4 2.4M11 7h5.7a2 2 0 0 1 1.4.6l2.8 2.8a2 2 0 0 1 .6 1.4v7.7a2 2 0 0 1-2 2H11a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2zM12.5 13.5h5v4.5h-5zM12.5 15.75h5"
    {...props}
  />
);
/**
 * The props come after the size, so a caller's size replaces the 28. A size passed as undefined
 * replaces it too, and Lines then falls back to 24.
 */
export const OutletIconSvg = (props: DrawingProps) => (
  <Lines
    path="M15 21v-8a1 1 0 0 0-1-1h-4a1 1 0 0 0-1 1v8M3 10a2 2 0 0 1 .71-1.53l7-6a2 2 0 0 1 2.58 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z"
    size={28}
    {...props}
  />
);
export const InternetOrderSvg = (props: DrawingProps) => (
  <Lines
    path="M21 13v6a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h6M21 3l-9 9M15 3h6v6"
    {...props}
  />
);
/**
 * A path has no circle command, so two half arcs of radius 10 run from x 2 to 22 and back. The
 * arcs of radius 14.5 between top and bottom are flatter and bulge only about 4 units to each
 * side.
 */
export const NetWorkSvg = (props: DrawingProps) => (
  <Lines
    path="M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0M12 2a14.5 14.5 0 0 0 0 20a14.5 14.5 0 0 0 0-20M2 12h20"
    {...props}
  />
);

// The settings' rows

export const LocationSvg = (props: DrawingProps) => (
  <Lines
    path="M20 10c0 5-5.54 10.2-7.4 11.8a1 1 0 0 1-1.2 0C9.54 20.2 4 15 4 10a8 8 0 0 1 16 0M9 10a3 3 0 1 0 6 0a3 3 0 1 0-6 0"
    {...props}
  />
);
export const PassportSvg = (props: DrawingProps) => (
  <Lines
    path="M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM8.5 10a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0-7 0M8 18h8"
    size={25}
    {...props}
  />
);
export const LockSvg = (props: DrawingProps) => (
  <Lines
    path="M5 10h14a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-8a2 2 0 0 1 2-2zM7 10V7a5 5 0 0 1 10 0v3M12 15v2"
    {...props}
  />
);
export const FingerPrintSvg = (props: DrawingProps) => (
  <Lines
    path="M12 10a2 2 0 0 0-2 2c0 1.02-.1 2.51-.26 4M14 13.12c0 2.38 0 6.38-1 8.88M17.29 21.02c.12-.6.43-2.3.5-3.02M2 12a10 10 0 0 1 18-6M2 16h.01M21.8 16c.2-2 .13-5.35 0-6M5 19.5C5.5 18 6 15 6 12a6 6 0 0 1 .34-2M8.65 22c.21-.66.45-1.32.57-2M9 6.8a6 6 0 0 1 9 5.2v2"
    {...props}
  />
);
/**
 * The side arcs turn inwards and cut half-round notches of radius 3 into the ticket. The strokes
 * of length .01 are dots: their round ends alone give them a width of 1.75.
 */
export const PromoCodeSvg = (props: DrawingProps) => (
  <Lines
    path="M2 9a3 3 0 1 1 0 6v2a2 2 0 0 0 2 2h16a2 2 0 0 0 2-2v-2a3 3 0 1 1 0-6V7a2 2 0 0 0-2-2H4a2 2 0 0 0-2 2ZM9 9h.01M15 9l-6 6M15 15h.01"
    {...props}
  />
);
export const QuestionMarkSvg = (props: DrawingProps) => (
  <Lines
    path="M2 12a10 10 0 1 0 20 0a10 10 0 1 0-20 0M9 9.5a3 2.5 0 0 1 6 0c0 2-2 2-3 3.5M12 17h.01"
    {...props}
  />
);
/**
 * Three quarters of a circle run from the left by way of the bottom to the top; the flatter arc
 * then leads on to the arrowhead at 3, 8.
 */
export const VersionIconSvg = (props: DrawingProps) => (
  <Lines path="M3 12a9 9 0 1 0 9-9 9.75 9.75 0 0 0-6.74 2.74L3 8M3 3v5h5M12 7v5l4 2" {...props} />
);
export const ExitSvg = (props: DrawingProps) => (
  <Lines path="M16 17l5-5-5-5M21 12H9M9 21H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2h4" {...props} />
);

/**
 * The side is called dimensions here, not size, and the colour is fixed, so these props cannot be
 * swapped with DrawingProps.
 */
interface StarSvgProps {
  dimensions?: number;
  testID?: string;
}

/** The mark of the operator's own staff. */
export const StarSvg = ({ dimensions = 24, testID }: StarSvgProps) => (
  <Svg height={dimensions} style={firm} testID={testID} viewBox="0 0 24 24" width={dimensions}>
    <Path
      d="M12 1.6l3.2 6.6 7.2 1-5.2 5.1 1.2 7.2-6.4-3.4-6.4 3.4 1.2-7.2-5.2-5.1 7.2-1z"
      fill={colors.blue}
    />
  </Svg>
);

export const ChevronRightSvg = ({ size = 24, color = colors.black, testID }: DrawingProps) => (
  <Svg aria-hidden height={size} style={firm} testID={testID} viewBox="0 0 24 24" width={size}>
    <Path d="M9.7 5.3l6.7 6.7-6.7 6.7-1.4-1.4 5.3-5.3-5.3-5.3z" fill={color} />
  </Svg>
);

/**
 * Its view box is a tight 7 by 13 instead of the square, so it carries no margin of its own, and
 * its size cannot be set.
 */
export const ChevronLeftSvg = ({ color = colors.black, testID }: Omit<DrawingProps, 'size'>) => (
  <Svg aria-hidden height={13} style={firm} testID={testID} viewBox="0 0 7 13" width={7}>
    <Path d="M5.8.7L7 1.9 2.4 6.5 7 11.1l-1.2 1.2L0 6.5z" fill={color} />
  </Svg>
);
