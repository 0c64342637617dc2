import { type Background, background } from '../../framework/parts';
import { drawing, Node, type PictureName, type Shape, sprite, stage } from '../../stage';

/** Ground seen from above: its colour, that of soft patches, and that of small marks. */
const tones = {
  pasture: [0xc4ea93, 0xb6e182, 0x9fd168],
  mine: [0xeed9bf, 0xe6ccae, 0xd4b492],
  snow: [0xf1f8fd, 0xe4f0f9, 0xcfe2f0],
  street: [0xe6dff0, 0xdad1e8, 0xc8bcdb],
  night: [0x5d4fa6, 0x6658b1, 0x8577cc],
} as const;

const patches = [
  [120, 300, 150],
  [640, 420, 130],
  [250, 690, 170],
  [590, 830, 160],
  [90, 980, 120],
  [400, 1150, 190],
  [680, 1250, 140],
  [380, 60, 170],
  [130, 1400, 170],
  [560, -130, 150],
];

const marks = [
  [60, 470],
  [330, 400],
  [520, 250],
  [700, 640],
  [420, 560],
  [60, 800],
  [330, 900],
  [690, 1020],
  [500, 1010],
  [180, 1110],
  [180, 160],
  [620, 100],
  [300, 1300],
];

export type Tone = keyof typeof tones | Extract<Background, 'water' | 'wood'>;

const isGround = (tone: Tone): tone is keyof typeof tones => tone in tones;

/** Pale scenery above the stage, which only high screens show: x, y and width. */
const scenery: Record<Tone, readonly (readonly [PictureName, number, number, number])[]> = {
  pasture: [
    ['things/tree', 90, 1130, 150],
    ['things/bush', 250, 1100, 130],
    ['things/tree-fir', 660, 1140, 140],
  ],
  mine: [
    ['things/tree-stump', 120, 1130, 100],
    ['things/bush', 630, 1120, 150],
  ],
  snow: [
    ['things/tree-fir', 110, 1140, 140],
    ['things/snowman', 640, 1130, 120],
  ],
  street: [
    ['things/house', 130, 1140, 170],
    ['things/tree', 630, 1140, 140],
  ],
  water: [['things/island', 600, 1130, 190]],
  wood: [],
  night: [
    ['things/tree', 110, 1140, 150],
    ['things/tree-fir', 650, 1130, 140],
  ],
};

/** Fills the screen; things lie on it. */
export function floor(tone: Tone): Node {
  const isHigh = stage.extraHeight > 240;
  const things = (isHigh ? scenery[tone] : []).map(([picture, x, y, width]) =>
    sprite(picture, { x, y, width, opacity: 150 }),
  );
  return new Node('floor', {}, ground(tone), ...things);
}

function ground(tone: Tone): Node {
  if (!isGround(tone)) return new Node('ground', { x: 375, y: 667 }, background(tone));
  const [base, soft, mark] = tones[tone];
  const blobs: Shape[] = patches.flatMap(([x, y, radius]) => [
    { circle: { x, y }, radius, fill: soft },
    { circle: { x: x + radius * 0.8, y: y - radius * 0.25 }, radius: radius * 0.7, fill: soft },
  ]);
  const tufts: Shape[] = marks.flatMap(([x, y]) =>
    [-9, 0, 9].map((lean) => ({
      line: [
        { x, y },
        { x: x + lean, y: y + 15 - Math.abs(lean) / 2 },
      ],
      stroke: { color: mark, width: 5 },
    })),
  );
  const box = { x: -60, y: -500, width: 870, height: 2400 };
  return drawing({ name: 'ground' }, { box, fill: base }, ...blobs, ...tufts);
}
