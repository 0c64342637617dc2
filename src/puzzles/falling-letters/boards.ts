import { colours } from '../../framework/parts';
import { chute } from '../../kit/bodies';
import { between, drawing, type Node, type Point, type Shape, sprite } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { boomBlock } from './BoomBlock';
import { BUBBLES } from './letter';

type Place = readonly [x: number, y: number];

/** What letters fall on, and what they must touch. Places are seen from the screen's middle. */
export interface Ground {
  targets: readonly Place[];
  /** Ways of wood, from corner to corner. */
  chutes?: readonly (readonly Place[])[];
  /** Soapy ones: what stands on its feet slides down as it stands. */
  slides?: readonly (readonly Place[])[];
  pegs?: readonly Place[];
  /** Basins of soap water: what falls into one rises in a bubble. */
  basins?: readonly Place[];
  /** Crates that burst when a letter hits them. */
  crates?: readonly Place[];
}

/** Where letters are typed, and what is below. */
export interface Board {
  /** The row of its keys in the keyboard table, from 0, and the level's number for its letters. */
  levelid: number;
  id: number;
  /** The left end of the input frame, on the letters' baseline. */
  frame: Place;
  cells: number;
  /** The width of a cell. */
  size: number;
  /** One for each level that shares the prefab. */
  grounds: readonly Ground[];
}

const PEG = 15;
const BASIN = { width: 120, height: 60 };

const point = ([x, y]: Place): Point => ({ x, y });

const peg = (place: Place): Node =>
  drawing(
    { name: 'peg', ...point(place) },
    { circle: { x: 0, y: 0 }, radius: PEG, fill: colours.woodEdge },
    { circle: { x: -1, y: 2 }, radius: PEG - 4, fill: colours.wood },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: PEG }, restitution: 0.3 });

const SOAP = 28;

const slide = (places: readonly Place[]): Node => {
  const line = places.map(point);
  // They drip from it.
  const bubbles = line.slice(1).flatMap((end, i) =>
    [0.2, 0.5, 0.8].map((share, k) => {
      const size = 20 + 10 * ((i + k) % 3);
      const { x, y } = between(line[i], end, share);
      return sprite('things/soap-bubble', { x, y: y - 18 - size / 2, width: size, height: size });
    }),
  );
  return drawing(
    { name: 'slide' },
    { line, stroke: { color: 0x1f62bf, width: SOAP } },
    { line, stroke: { color: 0x7fd3ff, width: SOAP - 8 } },
    { line, stroke: { color: 0xe8f9ff, width: 7 }, shift: { x: 0, y: 5 } },
  )
    .append(...bubbles)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line, width: SOAP }, friction: 0.05 });
};

/** Foam in a dish. */
const basin = (place: Place): Node => {
  const { width, height } = BASIN;
  const foam = [-0.38, -0.2, 0, 0.2, 0.38].map((share, i): Shape => {
    const circle = { x: share * width, y: i % 2 ? 16 : 8 };
    return { circle, radius: 21 - 3 * Math.abs(i - 2), fill: 0xe8f9ff };
  });
  const dish = Array.from({ length: 13 }, (_, i): Point => {
    const turn = Math.PI * (1 + i / 12);
    return { x: (width / 2 + 8) * Math.cos(turn), y: 8 + 0.9 * height * Math.sin(turn) };
  });
  const bubble = (x: number, y: number, size: number) =>
    sprite('things/soap-bubble', { x, y, width: size, height: size });
  return drawing({ name: 'basin', ...point(place) }, ...foam, {
    polygon: dish,
    fill: 0x7fd3ff,
    stroke: { color: 0x1f62bf, width: 6 },
  })
    .append(bubble(-34, 34, 30), bubble(14, 44, 40), bubble(44, 28, 24))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: BASIN }, sensor: true, tag: BUBBLES });
};

/** What stands in the letters' way. */
export const obstacles = ({
  chutes = [],
  slides = [],
  pegs = [],
  basins = [],
  crates = [],
}: Ground): Node[] => [
  ...chutes.map((line) => chute(...line.map(point))),
  ...slides.map(slide),
  ...pegs.map(peg),
  ...basins.map(basin),
  ...crates.map((place) => boomBlock(point(place))),
];

/** By the names of their levels. */
export const boards: Readonly<Record<string, Board>> = {
  level_character_1: {
    levelid: 0,
    id: 1,
    frame: [-192, 257],
    cells: 6,
    size: 64,
    grounds: [
      // The left way is long and the right one steep: what slides well must go to the left.
      // The right star lies low, so that several pairs win.
      {
        targets: [
          [-300, -227],
          [310, -230],
        ],
        chutes: [
          [
            [-180, -12],
            [80, 118],
            [180, -32],
          ],
        ],
      },
      // Whatever slides to the left takes a bath, and rises to its star in a bubble.
      {
        targets: [
          [-280, 97],
          [293, -86],
        ],
        chutes: [
          [
            [-160, -19],
            [-33, 104],
            [175, -21],
          ],
        ],
        basins: [[-261, -141]],
      },
    ],
  },
  level_character_2: {
    levelid: 1,
    id: 2,
    frame: [-192, 210],
    cells: 6,
    size: 64,
    grounds: [
      // The stars hang high above a soapy hill: only who is tall and stays on his feet touches them.
      {
        targets: [
          [-320, 78],
          [230, 105],
        ],
        slides: [
          [
            [-345, -65],
            [-325, -115],
            [0, 20],
            [325, -115],
            [345, -65],
          ],
        ],
      },
    ],
  },
};
