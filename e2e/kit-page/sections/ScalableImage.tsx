/*
 * Shows one inline drawing bounded by its width alone, then by width and height, and last a source
 * that has no picture. At 3:2 the drawing is 200 high when 300 wide, so the height of 100 is the
 * tighter limit.
 */
import { ScalableImage } from '@/components/pictures/ScalableImage';
import { State, States } from '../States';

/** A drawing of 1200 by 800 pixels. */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="800"><rect width="1200" height="800" fill="#8ce0fe"/><circle cx="600" cy="400" r="400" fill="#1f2229"/></svg>',
)}`;

export default function ScalableImageSection() {
  return (
    <States>
      <State name="300 wide">
        <ScalableImage source={PICTURE} testID="300" width={300} />
      </State>
      <State name="300 wide, at most 100 high">
        <ScalableImage height={100} source={PICTURE} testID="300x100" width={300} />
      </State>
      <State name="Not there">
        <ScalableImage source="/nothing.png" width={300} />
      </State>
    </States>
  );
}
