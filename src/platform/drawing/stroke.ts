export interface Point {
  x: number;
  y: number;
}

/** Where a pen went from touching down to being lifted. */
export type Stroke = Point[];

/*
 * The line of a stroke is a curve through the middles between its points, which rounds off the
 * corners that a finger seen sixty times a second would draw. Its vector path grows by one piece
 * with every point, so a line can be drawn while the pen moves.
 */

export function pathFrom({ x, y }: Point) {
  'worklet';
  return `M${x} ${y}`;
}

export function pathOnward(last: Point, next: Point) {
  'worklet';
  return `Q${last.x} ${last.y} ${(last.x + next.x) / 2} ${(last.y + next.y) / 2}`;
}

export function pathTo({ x, y }: Point) {
  'worklet';
  return `L${x} ${y}`;
}

/** The same line as straight pieces, each about as long as `pieceLength`. */
export function lineOf(stroke: Stroke, pieceLength: number): Point[] {
  const line = stroke.slice(0, 1);
  let [from] = stroke;
  for (const [index, next] of stroke.entries()) {
    const last = stroke[index - 1];
    if (!from || !last) continue;
    const to = { x: (last.x + next.x) / 2, y: (last.y + next.y) / 2 };
    const pieces = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / pieceLength);
    for (let piece = 1; piece <= pieces; piece += 1) {
      const part = piece / pieces;
      const rest = 1 - part;
      line.push({
        x: rest * rest * from.x + 2 * rest * part * last.x + part * part * to.x,
        y: rest * rest * from.y + 2 * rest * part * last.y + part * part * to.y,
      });
    }
    from = to;
  }
  return [...line, ...stroke.slice(-1)];
}
