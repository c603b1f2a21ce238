/*
 * Turns a Bodymovin drawing into nested SVG groups. A group whose tracks all stand still gets a
 * plain `transform`; if one moves, its tracks become SVG animations, each as long as the whole
 * drawing. They share the clock of the `svg` element, which the effect in `VectorAnimation`
 * rewinds, pauses and runs. The clock reports no end, so a timer of the same length calls `onEnd`.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { Keyframe, Outline, Shape, Track, Transform, VectorAnimationProps } from './index';

/*
 * A browser draws and moves vectors by itself. The player that the phones' library would have here
 * is larger than all the script of the first screen.
 */

interface Duration {
  frames: number;
  seconds: number;
  isEndless: boolean;
}

/**
 * A still value may be an array too, but one of numbers; keyframes are objects.
 */
const isMoving = (k: Track['k']): k is Keyframe[] => Array.isArray(k) && typeof k[0] === 'object';
/**
 * A still value becomes a single keyframe: 50 gives `[{ t: 0, s: [50] }]`.
 */
const keyframesOf = ({ k }: Track): Keyframe[] => (isMoving(k) ? k : [{ t: 0, s: [k].flat() }]);
/**
 * Sizes and opacity come in percent, so a scale of 100 makes `1 0.5` of `[100, 50]`.
 */
const valuesOf = (track: Track, scale = 1) =>
  keyframesOf(track).map(({ s }) => s.map((part) => part / scale).join(' '));

/** How a value goes, as SVG wants it: values, their times from 0 to 1, and the curves in between. */
function courseOf(track: Track, duration: Duration, scale?: number) {
  const values = valuesOf(track, scale);
  const times = keyframesOf(track).map(({ t }) => t / duration.frames);
  // A keyframe without handles gets `0 0 1 1`, an even pace.
  const curves = keyframesOf(track).map(({ o = { x: 0, y: 0 }, i = { x: 1, y: 1 } }) =>
    [o.x, o.y, i.x, i.y].join(' '),
  );
  // Values and times must be equal in number, with one curve fewer, or the browser drops the
  // animation. Of 60 frames with 0 at frame 15 and 90 at 45, the times are `0;0.25;0.75;1` and the
  // values `0;0;90;90`. The last keyframe's curve falls on the closing stretch, where nothing
  // changes.
  return {
    calcMode: 'spline',
    dur: `${duration.seconds}s`,
    fill: 'freeze',
    // From the very beginning to the very end.
    keySplines: ['0 0 1 1', ...curves].join(';'),
    keyTimes: [0, ...times, 1].join(';'),
    repeatCount: duration.isEndless ? 'indefinite' : 1,
    values: [values[0], ...values, values.at(-1)].join(';'),
  };
}

function Movement({ transform, duration }: { transform: Transform; duration: Duration }) {
  const { p, r, s, o } = transform;
  // Without `sum` each transform would replace the one before. Added up, they apply in the order
  // written: translate, rotate, scale, as in `placeOf`.
  const move = { additive: 'sum', attributeName: 'transform' } as const;
  return (
    <>
      <animateTransform {...move} {...courseOf(p, duration)} type="translate" />
      <animateTransform {...move} {...courseOf(r, duration)} type="rotate" />
      <animateTransform {...move} {...courseOf(s, duration, 100)} type="scale" />
      <animate attributeName="opacity" {...courseOf(o, duration, 100)} />
    </>
  );
}

const placeOf = ({ p, r, s }: Transform) =>
  `translate(${valuesOf(p)}) rotate(${valuesOf(r)}) scale(${valuesOf(s, 100)})`;

/** Each point has a handle towards the last one and one towards the next, relative to itself. */
function pathOf({ c: isClosed, v: points, i: handlesIn, o: handlesOut }: Outline) {
  const sum = ([x = 0, y = 0]: number[] = [], [byX = 0, byY = 0]: number[] = []) =>
    `${x + byX} ${y + byY}`;
  // From point 0 0 with handle 2 3 to point 10 0 with handle -2 3 this gives `C2 3 8 3 10 0`.
  const curveTo = (to: number, from: number) =>
    `C${sum(points[from], handlesOut[from])} ${sum(points[to], handlesIn[to])} ${sum(points[to])}`;
  const curves = points.map((_, index) => (index ? curveTo(index, index - 1) : ''));
  // `Z` alone would close the outline with a straight line, so the curve back to the first point
  // is drawn before it.
  const closing = isClosed ? `${curveTo(0, points.length - 1)}Z` : '';
  return `M${sum(points[0])}${curves.join('')}${closing}`;
}

/**
 * Parts run from 0 to 1, so `[1, 0.5, 0, 1]` gives `rgb(255,128,0)`. Without a paint the attribute
 * is left out, and the outer group's colour holds.
 */
const colorOf = (paint?: Shape) =>
  paint?.c && `rgb(${paint.c.k.slice(0, 3).map((part) => Math.round(part * 255))})`;

const isTransform = (shape: Shape): shape is Shape & Transform => shape.ty === 'tr';

/**
 * The shapes are drawn backwards, as the format lists the topmost first while SVG paints the last
 * on top.
 */
function Group({ shapes, duration }: { shapes: Shape[]; duration: Duration }) {
  const partOf = (kind: string) => shapes.find(({ ty }) => ty === kind);
  const stroke = partOf('st');
  const transform = shapes.find(isTransform);
  const { p, r, s, o } = transform ?? {};
  // One moving track is enough to hand all four to `Movement`. The plain `transform` is then left
  // out, as the animations would add to it.
  const moves = [p, r, s, o].some((track) => track && isMoving(track.k));
  return (
    <g
      fill={colorOf(partOf('fl'))}
      stroke={colorOf(stroke)}
      strokeWidth={stroke?.w?.k}
      transform={transform && !moves ? placeOf(transform) : undefined}
    >
      {transform && moves && <Movement duration={duration} transform={transform} />}
      {[...shapes].reverse().map(({ it, ks }, index) => {
        if (it) return <Group duration={duration} key={index} shapes={it} />;
        return ks && <path d={pathOf(ks.k)} key={index} />;
      })}
    </g>
  );
}

const isStillnessWanted = () =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ?? false;

export function VectorAnimation({
  source,
  isPlaying,
  isLooping = false,
  onEnd,
}: VectorAnimationProps) {
  const { w, h, fr, op, layers } = source;
  const seconds = op / fr;
  const duration = { frames: op, seconds, isEndless: isLooping };
  const drawing = useRef<SVGSVGElement>(null);
  // Calls the newest `onEnd` without making it a dependency, so a new handler does not restart the
  // drawing.
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    const isStill = isStillnessWanted();
    drawing.current?.pauseAnimations();
    // With reduced motion a drawing that does not loop goes straight to its last frame, which
    // `freeze` holds.
    drawing.current?.setCurrentTime(isPlaying && isStill ? seconds : 0);
    if (!isPlaying) return;
    if (!isStill) drawing.current?.unpauseAnimations();
    if (isLooping) return;
    // Runs for a still drawing too, so `onEnd` comes after the same wait. Stopping or unmounting
    // clears it.
    const ending = setTimeout(end, seconds * 1000);
    return () => clearTimeout(ending);
  }, [isPlaying, isLooping, seconds]);

  return (
    <svg
      aria-hidden
      fill="none"
      ref={drawing}
      strokeLinecap="round"
      strokeLinejoin="round"
      style={{ position: 'absolute', width: '100%', height: '100%' }}
      viewBox={`0 0 ${w} ${h}`}
    >
      {[...layers].reverse().map(({ ind, ks, shapes }) => (
        <Group duration={duration} key={ind} shapes={[...shapes, { ty: 'tr', ...ks }]} />
      ))}
    </svg>
  );
}
