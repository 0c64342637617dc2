import { between, distance, type Point, plus, times, turned, unit } from '../../stage';

/** A land by its corners; those that share a border have two corners in common. */
export interface Land {
  name: string;
  corners: readonly string[];
}

/** Lands on the sea, between named points. */
export interface WorldMap {
  points: Readonly<Record<string, Point>>;
  lands: readonly Land[];
  /** What a sheep lets the wolves know who have shot first. */
  hint?: string;
}

/** Sheep live on green land (`lv`), wolves on blue. */
export const isGreen = ({ name }: Land): boolean => name.startsWith('lv');

const at = (x: number, y: number): Point => ({ x, y });
const land = (name: string, corners: string): Land => ({ name, corners: corners.split(' ') });

export const maps = {
  // Green, blue, green, blue, from north to south.
  Level_JOT_Discolour1: {
    points: {
      a: at(-250, 400),
      b: at(20, 425),
      c: at(265, 385),
      d: at(-325, 205),
      e: at(-10, 170),
      f: at(320, 215),
      g: at(-330, -10),
      h: at(25, -40),
      i: at(330, 0),
      j: at(-325, -225),
      k: at(-25, -245),
      l: at(322, -215),
      m: at(-235, -440),
      n: at(30, -460),
      o: at(250, -430),
    },
    lands: [
      land('lv_1', 'a b e d'),
      land('lv_2', 'b c f e'),
      land('lan_1', 'd e f i h g'),
      land('lv_3', 'g h k j'),
      land('lv_4', 'h i l k'),
      land('lan_2', 'j k n m'),
      land('lan_3', 'k l o n'),
    ],
  },
  // Three green coasts around one blue land. Two wolves live beyond.
  Level_JOT_Discolour2: {
    points: {
      a: at(-105, 130),
      b: at(105, 130),
      c: at(150, -10),
      d: at(70, -130),
      e: at(-70, -130),
      f: at(-150, -10),
      g: at(-150, 285),
      h: at(150, 285),
      i: at(110, 440),
      j: at(-110, 440),
      k: at(-335, -90),
      l: at(-165, -290),
      m: at(-225, -455),
      n: at(-350, -330),
      o: at(335, -90),
      p: at(165, -290),
      q: at(225, -455),
      r: at(350, -330),
    },
    lands: [
      land('lan_1', 'a b c d e f'),
      land('lv_1', 'a b h g'),
      land('lan_2', 'g h i j'),
      land('lv_2', 'f e l k'),
      land('lan_3', 'k l m n'),
      land('lv_3', 'c d p o'),
      land('lv_4', 'o p q r'),
    ],
    hint: '我也会射哦！',
  },
} satisfies Record<string, WorldMap>;

export const areNeighbours = (one: Land, other: Land): boolean =>
  one !== other && one.corners.filter((corner) => other.corners.includes(corner)).length > 1;

/** Borders swing to and fro, the same from both sides. */
function border(from: Point, to: Point): Point[] {
  const isForward = from.x < to.x || (from.x === to.x && from.y < to.y);
  const side = turned(unit(plus(to, times(from, -1))), isForward ? 90 : -90);
  const waves = Math.max(1, Math.round(distance(from, to) / 130));
  return Array.from({ length: 12 }, (_, i) => {
    const share = i / 12;
    const along = isForward ? share : 1 - share;
    return plus(between(from, to, share), times(side, 9 * Math.sin(along * waves * 2 * Math.PI)));
  });
}

export const outlineOf = ({ points }: WorldMap, { corners }: Land): Point[] =>
  corners.flatMap((corner, i) => border(points[corner], points[corners[(i + 1) % corners.length]]));

/** Where its inhabitant stands. */
export function middleOf({ points }: WorldMap, { corners }: Land): Point {
  const sum = corners.reduce((all, corner) => plus(all, points[corner]), at(0, 0));
  return times(sum, 1 / corners.length);
}
