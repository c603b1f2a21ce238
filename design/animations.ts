/*
 * Describes as plain data a box that opens, drops that splash from it and parts that rise out of
 * it. Two helpers turn a start frame and an offset into keyframes, so the tables hold little more
 * than timings and directions. The drops leave at frames 5 to 7 while the flaps swing open from 4
 * to 10, so those timings belong together.
 */
import type { Animation, Figure, Pair } from '../scripts/bodymovin';

/** Where the box stands, and where its contents come out. */
const FLOOR: Pair = [80, 216];
/**
 * The box is 58 high and stands at 216, so its upper edge is at 216 - 58 = 158.
 */
const MOUTH: Pair = [80, 158];

/** Flies a way out of the box, grows on it and is gone. */
function splash(drawing: string, turn: number, way: Pair, start: number): Figure {
  // With way [-44, -46] and start 5 the drawing leaves [80, 158] at frame 5, has its full size at
  // 10 and is gone at [36, 112] in frame 16.
  const [x, y] = MOUTH;
  return {
    drawing,
    turn,
    place: { [start]: MOUTH, [start + 11]: [x + way[0], y + way[1]] },
    size: { [start]: [0, 0], [start + 5]: [1, 1], [start + 11]: [0, 0] },
    pace: [0.2, 0.7, 0.4, 1],
  };
}

const drop =
  '<path class="line accent" d="M0 14C-7 14 -8 5 -5 -2C-3 -7 -1 -10 0 -15C1 -10 3 -7 5 -2C8 5 7 14 0 14Z" />';
/**
 * A string pattern replaces only the first match, which is enough while the class name occurs
 * once.
 */
const paleDrop = drop.replace('accent', 'sky');

/**
 * The origin is the middle of the rounded left end, so a turn swings it as on a hinge.
 */
const flap = '<rect class="line paper" x="-3.5" y="-3.5" width="49" height="7" rx="3.5" />';

const sim: Figure = { drawing: '<use href="#sim" />', place: [-14.5, -18] };
const spark: Figure = { drawing: '<use href="#spark" />' };
const plus: Figure = { drawing: '<path class="line" d="M0 -5V5M-5 0H5" />' };
const cross: Figure = { drawing: '<path class="line" d="M-3.5 -3.5L3.5 3.5M3.5 -3.5L-3.5 3.5" />' };
const ring: Figure = { drawing: '<circle class="line paper" r="4.5" />' };
const dot: Figure = { drawing: '<circle class="ink" r="1.75" />' };

/** Comes up out of the box, turning as it rises, and fades at its highest place. */
function rising(part: Figure, start: number, time: number, way: Pair, [from, to]: Pair): Figure {
  // With start 0, time 22 and way [-28, -122] the part goes from [73, 178] to [52, 56] and fades
  // from frame 17. A time under 5 would put the fade before the rise. In the loop no start + time
  // passes its 41 frames.
  const end = start + time;
  return {
    parts: [part],
    place: { [start]: [80 + way[0] / 4, 178], [end]: [80 + way[0], 178 + way[1]] },
    turn: { [start]: from, [end]: to },
    opacity: { [end - 5]: 1, [end]: 0 },
    pace: [0.25, 0.5, 0.5, 1],
  };
}

/** The box with the recognition of documents, which opens when that is being downloaded. */
export const animations: Record<string, Animation> = {
  opening: {
    frames: 22,
    figures: [
      { drawing: '<circle class="ground" r="66" />', place: [80, 150] },
      splash(paleDrop, -42, [-44, -46], 5),
      splash(drop, 4, [4, -78], 6),
      splash(paleDrop, 44, [46, -42], 7),
    ],
  },
  loop: {
    frames: 41,
    figures: [
      rising(ring, 1, 20, [38, -128], [0, 0]),
      rising(spark, 5, 20, [-54, -84], [0, 90]),
      rising(plus, 9, 20, [56, -78], [0, 40]),
      rising(dot, 12, 20, [-34, -142], [0, 0]),
      rising(cross, 17, 20, [-56, -98], [0, -40]),
      rising(spark, 20, 20, [-26, -146], [0, 90]),
      rising(ring, 21, 20, [-48, -70], [0, 0]),
      rising(dot, 18, 20, [52, -116], [0, 0]),
      rising(sim, 0, 22, [-28, -122], [8, -16]),
      rising(sim, 6, 23, [30, -112], [-8, 18]),
      rising(sim, 13, 23, [-8, -138], [10, -6]),
      rising(sim, 19, 22, [26, -120], [-10, 12]),
    ],
  },
  box: {
    frames: 22,
    figures: [
      {
        drawing: '<path class="line" d="M14 0H137M143 0H146M151 0H151.1" />',
        place: [0, FLOOR[1]],
      },
      {
        place: FLOOR,
        size: { 0: [1, 1], 4: [1.05, 0.9], 8: [0.97, 1.06], 13: [1, 1] },
        parts: [
          { drawing: '<rect class="line accent" x="-40" y="-58" width="90" height="58" rx="4" />' },
          { drawing: '<rect class="line paper" x="-46" y="-58" width="90" height="58" rx="4" />' },
          {
            size: [0.42, 0.42],
            place: [-13, -44],
            parts: [
              { drawing: '<use class="ink" href="#mark-card" />' },
              { drawing: '<use class="paper" href="#mark-chip" />' },
            ],
          },
          { drawing: flap, place: [-43, -60], turn: { 4: 0, 10: -140, 15: -122, 19: -126 } },
          { drawing: flap, place: [41, -60], turn: { 4: 180, 10: 320, 15: 302, 19: 306 } },
        ],
      },
    ],
  },
};
