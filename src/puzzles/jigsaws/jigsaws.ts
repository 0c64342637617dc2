import { type Box, cornersOf, type Node, type Point, sprite } from '../../stage';
import { bars } from './bars';
import { ride, sigh, treat } from './films';
import type { SubPuzzle } from './SubPuzzle';
import type { Laid, Shape } from './shape';

export interface JigsawPiece {
  name: string;
  shape: Shape;
  picture: () => Node;
  /** How it lies at first, smaller, seen from the tray's middle. */
  tray: Laid;
  /** How it lies in the end, seen from the frame's middle. */
  goal: Laid;
  canMirror?: boolean;
  /** Sleeps until somebody picks it. */
  asleep?: boolean;
  /** Lies upon the others, whichever was laid last. */
  onTop?: boolean;
}

export interface Jigsaw {
  /** Of the frame's inside. */
  width: number;
  height: number;
  ground: number;
  /** Of what waits in the tray. */
  small: number;
  pieces: readonly JigsawPiece[];
  /** Shows what becomes of it when all is whole; answers for how many seconds. */
  finish: (frame: Node, pieces: readonly SubPuzzle[]) => number;
  /** A fold down its middle tells how two pieces fit into the frame. */
  folded?: boolean;
  /** Somebody may have a word to say about a wrong idea. */
  comment?: (frame: Node, pieces: readonly SubPuzzle[]) => void;
}

const box = (x: number, y: number, width: number, height: number): Box => ({ x, y, width, height });

const point = (x: number, y: number): Point => ({ x, y });

const LENGTH = 500;
const HEIGHT = 195;

/**
 * A horse stands on a card; where its back and belly are, the riders may cover it. Its mane leaves room
 * for somebody who leans back, as only those do who look where it looks.
 */
const horseShape: Shape = {
  outline: cornersOf(box(-LENGTH / 2, -HEIGHT / 2, LENGTH, HEIGHT)),
  solid: [
    box(-242, -90, 189, 126),
    box(55, -90, 187, 134),
    box(165, -90, 60, 163), // the mane
  ].map(cornersOf),
};

/** Two riders on their saddles, one upside down below the other. */
const ridersShape: Shape = {
  outline: [
    point(-46, 250),
    point(46, 250),
    point(46, 46),
    point(115, 46),
    point(115, -46),
    point(46, -46),
    point(46, -250),
    point(-46, -250),
    point(-46, -46),
    point(-115, -46),
    point(-115, 46),
    point(-46, 46),
  ],
  corners: [point(0, 250), point(0, -250)],
  solid: [
    box(-106, -40, 212, 80),
    box(-38, -160, 76, 320),
    box(-47, 160, 60, 82), // his head
    box(-13, -242, 60, 82), // hers
  ].map(cornersOf),
};

const tired = () => sprite('tricks/horse-tired', { width: LENGTH, height: HEIGHT });

/** Two tired horses, back to back, become two that gallop. */
const horses: Jigsaw = {
  width: 2 * HEIGHT,
  height: LENGTH,
  ground: 0xfff0d0,
  small: 0.62,
  finish: ride,
  comment: sigh,
  folded: true,
  pieces: [
    {
      name: 'ma',
      shape: horseShape,
      picture: tired,
      asleep: true,
      tray: { x: -165, y: 78, angle: 0, mirrored: false },
      goal: { x: HEIGHT / 2, y: 0, angle: 90, mirrored: false },
    },
    {
      name: 'ma copy',
      shape: horseShape,
      picture: tired,
      asleep: true,
      tray: { x: -165, y: -78, angle: 0, mirrored: false },
      goal: { x: -HEIGHT / 2, y: 0, angle: -90, mirrored: false },
    },
    {
      name: 'qishi',
      shape: ridersShape,
      canMirror: true,
      onTop: true,
      picture: () => sprite('tricks/horse-riders', { width: 230, height: LENGTH }),
      tray: { x: 185, y: 0, angle: 0, mirrored: false },
      goal: { x: 0, y: 0, angle: 0, mirrored: false },
    },
  ],
};

const lying = (x: number, angle: number, mirrored = false): Laid => ({
  x,
  y: 0,
  angle,
  mirrored,
});

/** The only way has one piece the other way round. */
const chocolate: Jigsaw = {
  width: 550,
  height: 440,
  ground: 0xffe7a8,
  small: 0.45,
  finish: treat,
  pieces: bars(
    `
      L L L L Y
      L P U U Y
      P P U Y Y
      P P U U Y
    `,
    // However they are turned there, each has room.
    { L: lying(-264, 90), P: lying(-79, 180), U: lying(81, 90), Y: lying(266, 0, true) },
  ),
};

export const jigsaws: Record<string, Jigsaw> = {
  Level_PIM_Puzzle3: horses,
  Level_PIM_Puzzle1: chocolate,
};
