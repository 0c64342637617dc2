import type { Point, Shape } from '../../stage';

const DARK = 0x40343f;

/** The eyes of the head's picture as the wolf wears it, and the fur around each. */
const eyes = [
  { x: -12.7, y: 1.4, fur: 0x9c9c9d },
  { x: 10, y: 1.4, fur: 0xa8a8a9 },
];

/** Lids over both eyes; they curve up when the wolf smiles. */
const closed = (smiles: boolean): Shape[] =>
  eyes.flatMap(({ x, y, fur }): Shape[] => {
    const curve = smiles ? { y: y - 3, from: 25, to: 155 } : { y: y + 3, from: 205, to: 335 };
    const { from, to } = curve;
    return [
      { box: { x: x - 4, y: y - 6.5, width: 8, height: 13 }, corner: 4, fill: fur },
      { arc: { x, y: curve.y }, radius: 5, from, to, stroke: { color: DARK, width: 3 } },
    ];
  });

const wide = eyes.flatMap(({ x, y }): Shape[] => [
  { circle: { x, y: y + 1 }, radius: 8.5, fill: DARK },
  { circle: { x, y: y + 1 }, radius: 7, fill: 0xffffff },
  { circle: { x, y: y + 1 }, radius: 3, fill: DARK },
]);

const mouth = ({ x, y }: Point, width: number, height: number): Shape[] => [
  {
    box: { x: x - width / 2, y: y - height, width, height },
    corner: Math.min(width, height) / 2,
    fill: DARK,
  },
  { circle: { x, y: y - height + 4 }, radius: 3.5, fill: 0xf2788c },
];

/** What is drawn over the face for each thing that the wolf may feel. */
export const looks = {
  calm: [],
  blinking: closed(false),
  happy: [...closed(true), ...mouth({ x: -1, y: -24 }, 18, 10)],
  hungry: mouth({ x: -1, y: -24 }, 18, 13),
  sad: [
    ...[-1, 1].map(
      (side): Shape => ({
        line: [
          { x: -1.4 + side * 17, y: 9 },
          { x: -1.4 + side * 8, y: 13 },
        ],
        stroke: { color: DARK, width: 3.5 },
      }),
    ),
    { circle: { x: 15, y: -9 }, radius: 4.5, fill: 0x7fd4ff },
  ],
  scared: [...wide, ...mouth({ x: -1, y: -25 }, 12, 12)],
} satisfies Record<string, readonly Shape[]>;

export type Look = keyof typeof looks;
