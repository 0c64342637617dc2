import { type Grid, nextTo, stepTo } from '../../kit/board';
import type { Box, Point, Shape } from '../../stage';

/** A card's face and its lower lip. */
export type Look = readonly [face: number, lip: number];

export const plain: Look = [0xfffdf7, 0xb9a3dc];
export const selected: Look = [0xffd965, 0xd99b25];
/** It will be selected as soon as the board is free. */
export const expected: Look = [0xfff3c4, 0xcfb88f];
export const wrong: Look = [0xffb9c0, 0xda7f89];

/** One for each phrase; those of neighbours in the list are far apart. */
const ofPhrases: readonly Look[] = [
  [0xffc27a, 0xdd9142],
  [0x9cc8ff, 0x6597dc],
  [0xb4e77a, 0x82b945],
  [0xd9b6ff, 0xa97edb],
  [0x86dfd6, 0x4db0a6],
  [0xffe070, 0xd9ae35],
  [0xf2b3ec, 0xc782c0],
  [0xa5dcf5, 0x66abc9],
  [0xdbe27c, 0xabb142],
  [0xbcbdff, 0x8b8cdc],
  [0xffcaa5, 0xdb9767],
  [0x95e3ae, 0x5bb478],
  [0xe0cfa6, 0xb09c6b],
  [0xb3c8dc, 0x7f98b1],
  [0xffd48a, 0xd9a34c],
  [0xc8e4b8, 0x92b57f],
  [0xe3c1d6, 0xb28aa2],
];

export const lookOf = (phrase: number): Look => ofPhrases[phrase % ofPhrases.length];

/** From cell to cell, by the number of columns. */
export const pitches: Record<number, number> = { 6: 96, 8: 80, 9: 74 };

const GAP = 8;
const LIP = 6;

/** Where the cell before lies, in columns to the right and rows up, when the two are neighbours. */
export function wayBack(grid: Grid, cell: number, before = -1): Point | undefined {
  if (!nextTo(grid, cell).includes(before)) return undefined;
  const { x, y } = stepTo(grid, cell, before);
  return { x, y: -y };
}

/** A card, with a bridge over the gap to its neighbour when it is joined to one. */
export function cardShapes(pitch: number, [face, lip]: Look, neighbour?: Point): Shape[] {
  const size = pitch - GAP;
  const corner = pitch * 0.23;
  const box = { x: -size / 2, y: -size / 2, width: size, height: size };
  const card: Shape[] = [
    { box: { ...box, y: box.y - LIP }, corner, fill: lip },
    { box, corner, fill: face },
  ];
  if (!neighbour) return card;
  const { x, y } = neighbour;
  /** Lies across the gap, `width` along the way from card to card, its middle `aside` of it. */
  const plank = (width: number, height: number, aside = 0): Box => {
    const [w, h] = x === 0 ? [height, width] : [width, height];
    const middle = x === 0 ? { x: aside, y: (y * pitch) / 2 } : { x: (x * pitch) / 2, y: aside };
    return { x: middle.x - w / 2, y: middle.y - h / 2, width: w, height: h };
  };
  // The round corners are filled; the characters between them stay free.
  const edge = (size - corner) / 2;
  const gap = plank(GAP, size);
  const corners = [edge, -edge].map((aside) => plank(GAP + 2 * corner, corner, aside));
  const low = { ...corners[1], y: corners[1].y - LIP };
  return [
    ...(y === 0 ? [...card.slice(0, 1), { box: low, fill: lip }, card[1]] : card),
    ...[gap, ...corners].map((box): Shape => ({ box, fill: face })),
  ];
}
