import box from '@/assets/images/animations/box.json';
import loop from '@/assets/images/animations/loop.json';
import opening from '@/assets/images/animations/opening.json';
import { VectorAnimation } from '@/platform/vectorAnimation';

interface RegulaAnimationProps {
  isPlaying: boolean;
  /** What comes out of the box, over and over. */
  isLoopShown: boolean;
  onBoxOpen?: () => void;
}

/** A box that opens; each part lies over the last one. */
export const RegulaAnimation = ({ isPlaying, isLoopShown, onBoxOpen }: RegulaAnimationProps) => (
  <>
    <VectorAnimation isPlaying={isPlaying} onEnd={onBoxOpen} source={opening} />
    {isLoopShown && <VectorAnimation isLooping isPlaying={isPlaying} source={loop} />}
    <VectorAnimation isPlaying={isPlaying} source={box} />
  </>
);
