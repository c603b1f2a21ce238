import type { ReactNode } from 'react';

export interface Keyframe {
  t: number;
  s: number[];
  /** The curve's handles towards the next keyframe: out of this one, and into that. */
  o?: { x: number; y: number };
  i?: { x: number; y: number };
}

export interface Track {
  k: number | number[] | Keyframe[];
}

/** Place, turn, size and opacity. */
export interface Transform {
  p: Track;
  r: Track;
  s: Track;
  o: Track;
}

export interface Outline {
  c: boolean;
  v: number[][];
  i: number[][];
  o: number[][];
}

/** A group, an outline, a colour or the group's transform, as `ty` says. */
export interface Shape extends Partial<Transform> {
  ty: string;
  it?: Shape[];
  ks?: { k: Outline };
  c?: { k: number[] };
  w?: { k: number };
}

/** Bodymovin JSON, as far as the app's own drawings use it (scripts/bodymovin.ts writes them). */
export interface VectorAnimationSource {
  v: string;
  /** Frames a second, the first frame and the last. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: unknown[];
  layers: { ind: number; ks: Transform; shapes: Shape[] }[];
}

export interface VectorAnimationProps {
  source: VectorAnimationSource;
  /** Until then it stands at its first frame. */
  isPlaying: boolean;
  isLooping?: boolean;
  /** It has played to its end, where it stays. */
  onEnd?: () => void;
}

/** Fills the place in which it stands, as large as its proportions allow. */
export declare function VectorAnimation(props: VectorAnimationProps): ReactNode;
