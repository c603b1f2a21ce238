export type Pair = [x: number, y: number];

/** What a value is, or for one that changes, what it is at which frames. */
type Track<Value> = Value | Record<number, Value>;

/** What moves as one. Figures and their parts are listed from the back to the front. */
export interface Figure {
  /** SVG, drawn around the point on which the figure turns and from which it grows. */
  drawing?: string;
  parts?: Figure[];
  place?: Track<Pair>;
  /** In degrees. */
  turn?: Track<number>;
  /** 1 is as drawn. */
  size?: Track<Pair>;
  /** From 0 to 1. */
  opacity?: Track<number>;
  /** How values move from one frame to the next: the handles of CSS's `cubic-bezier`. */
  pace?: readonly [number, number, number, number];
}

export interface Animation {
  frames: number;
  figures: Figure[];
}

/** Reduces a drawing to paths with absolute places. */
type ToPaths = (drawing: string) => string;

const EASE = [0.4, 0, 0.3, 1] as const;

const rounded = (value: number) => Math.round(value * 100) / 100;
const still = (value: unknown) => ({ a: 0, k: value });

function trackOf(track: Track<number> | Track<Pair>, pace: Figure['pace'], scale = 1) {
  const scaled = (value: number | Pair) => [value].flat().map((part) => rounded(part * scale));
  if (typeof track === 'number') return still(rounded(track * scale));
  if (Array.isArray(track)) return still(scaled(track));
  const [outX, outY, inX, inY] = pace ?? EASE;
  const curve = { o: { x: outX, y: outY }, i: { x: inX, y: inY } };
  const steps = Object.entries<number | Pair>(track);
  return {
    a: 1,
    k: steps.map(([frame, value], index) => ({
      t: Number(frame),
      s: scaled(value),
      ...(index < steps.length - 1 && curve),
    })),
  };
}

const transformOf = ({ place = [0, 0], turn = 0, size = [1, 1], opacity = 1, pace }: Figure) => ({
  a: still([0, 0]),
  p: trackOf(place, pace),
  r: trackOf(turn, pace),
  s: trackOf(size, pace, 100),
  o: trackOf(opacity, pace, 100),
});

const groupOf = (name: string, content: object[], figure: Figure = {}) => ({
  ty: 'gr',
  nm: name,
  it: [...content, { ty: 'tr', ...transformOf(figure) }],
});

const NOWHERE: Pair = [0, 0];
const wayOf = ([x, y]: Pair, [fromX, fromY]: Pair): Pair => [
  rounded(x - fromX),
  rounded(y - fromY),
];

/** The lines of a path as points, each with a handle towards the last one and one to the next. */
function outlinesOf(path: string) {
  const outlines: { c: boolean; v: Pair[]; i: Pair[]; o: Pair[] }[] = [];
  let last = NOWHERE;
  for (const [, command = '', numbers = ''] of path.matchAll(/([A-Z])([^A-Z]*)/g)) {
    const places = [...numbers.matchAll(/(\S+) (\S+)/g)].map(
      ([, x, y]): Pair => [Number(x), Number(y)],
    );
    const to = places.at(-1) ?? last;
    if (command === 'M') outlines.push({ c: false, v: [], i: [], o: [] });
    const outline = outlines.at(-1);
    if (!outline || !'MLCZ'.includes(command)) throw new Error(`Not to be drawn: ${path}`);
    if (command === 'Z') {
      outline.c = true;
      continue;
    }
    const [handleOut = last, handleIn = to] = command === 'C' ? places : [];
    if (command !== 'M') outline.o.splice(-1, 1, wayOf(handleOut, last));
    outline.v.push(wayOf(to, NOWHERE));
    outline.i.push(wayOf(handleIn, to));
    outline.o.push(NOWHERE);
    last = to;
  }
  return outlines;
}

const attributeOf = (element: string, name: string) =>
  new RegExp(` ${name}="([^"]*)"`).exec(element)?.[1];

function paintOf(color?: string) {
  const [red = 0, green = 0, blue = 0] = (color?.match(/[\da-f]{2}/g) ?? []).map(
    (part) => Number.parseInt(part, 16) / 255,
  );
  return {
    c: still([red, green, blue, 1].map((part) => Math.round(part * 1000) / 1000)),
    o: still(100),
  };
}

/** One form of a drawing that has been reduced to plain paths. */
function shapeOf(element: string) {
  const [fill, stroke] = ['fill', 'stroke'].map((name) => attributeOf(element, name));
  const width = Number(attributeOf(element, 'stroke-width') ?? 1);
  const outlines = outlinesOf(attributeOf(element, 'd') ?? '');
  return groupOf('Shape', [
    ...outlines.map((outline) => ({ ty: 'sh', ks: still(outline) })),
    // Ends and corners are round.
    ...(stroke !== 'none' ? [{ ty: 'st', ...paintOf(stroke), w: still(width), lc: 2, lj: 2 }] : []),
    ...(fill !== 'none' ? [{ ty: 'fl', ...paintOf(fill) }] : []),
  ]);
}

/** Vector animations name what lies in front first. */
function shapesOf({ drawing = '', parts = [] }: Figure, toPaths: ToPaths): object[] {
  const paths = toPaths(drawing);
  if (paths.includes(' transform=')) throw new Error(`Only figures can be placed: ${drawing}`);
  const drawn = (paths.match(/<path [^>]*>/g) ?? []).map(shapeOf);
  const moving = parts.map((part) => groupOf('Part', shapesOf(part, toPaths), part));
  return [...drawn, ...moving].reverse();
}

/** Writes an animation in the form that players of vector animations read. */
export function bodymovinOf({ frames, figures }: Animation, toPaths: ToPaths) {
  const layers = figures.map((figure, index) => ({
    ddd: 0,
    ind: index + 1,
    ty: 4,
    nm: `Figure ${index + 1}`,
    sr: 1,
    ks: transformOf(figure),
    ao: 0,
    shapes: shapesOf(figure, toPaths),
    ip: 0,
    op: frames,
    st: 0,
    bm: 0,
  }));
  const canvas = { w: 160, h: 234, ddd: 0 };
  const time = { fr: 20, ip: 0, op: frames };
  return { v: '5.0.1', ...time, ...canvas, assets: [], layers: layers.reverse() };
}
