import { randomSortArray } from '../../framework/data_control';
import { background, colours } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import { clamp, drawing, Node, type Prefab, sprite, stage, text } from '../../stage';
import { type Case, cases, pictureOf } from './cases';
import { Level_JOT_People } from './Level_JOT_People';
import { Strip } from './Strip';

const HEIGHT = 500;
/** Of a strip, from the hats down: hat, face and clothes, as parts of the height. */
const CUTS = [0, 0.372, 0.616, 1];
const WIDTH = 690;
const PITCH = 330;
const SHADE = 120;

/** A strip shows its slice of each picture, and nothing above or below. */
function stripOf({ people }: Case, part: number, order: readonly number[]): Node {
  const [top, end] = [CUTS[part] * HEIGHT, CUTS[part + 1] * HEIGHT];
  const height = end - top;
  const y = (top + end) / 2 - HEIGHT / 2;
  const slices = order.map(
    (who) => new Node(String(who), {}, sprite(pictureOf(people[who]), { height: HEIGHT, y })),
  );
  const size = { width: WIDTH, height, y: -y, clip: true };
  return new Node(`strip${part}`, size, ...slices).add(Strip, { slices, pitch: PITCH, first: 0 });
}

/**
 * Each strip begins with somebody who is neither the suspect nor his double. The double peeps in at one
 * side, and the suspect is farthest away: who only takes what he sees finds the wrong one first.
 */
function ordersFor({ okNum, double }: Case): number[][] {
  const plain = randomSortArray([0, 1, 2, 3].filter((who) => who !== okNum && who !== double));
  // Hat and clothes are never of the same person.
  return [plain, randomSortArray([...plain]), [...plain].reverse()].map(([first, other]) => {
    const [left, right] = randomSortArray([double, other]);
    return [first, right, okNum, left];
  });
}

/** On the wall; in the evening it is long, and lies down as far as it must to have room. */
function shadowOf({ people, okNum, isLong }: Case, wall: number): Node {
  const angle = (Math.acos(clamp((wall - 250) / 640, 0.14, 0.7)) * 180) / Math.PI;
  const size = isLong ? { width: 250, height: 640, angle } : { height: Math.min(380, wall - 50) };
  const shade = sprite(pictureOf(people[okNum]), { ...size, color: 0, opacity: SHADE });
  return new Node('shadow', {}, shade);
}

function lineUp(riddle: Case): Node {
  const { top, bottom, height } = freeRoom();
  const wall = height - HEIGHT - 70;
  const box = { x: -WIDTH / 2, y: -wall / 2, width: WIDTH, height: wall };
  const shadow = shadowOf(riddle, wall);
  const marks = riddle.isLong ? [] : [0.25, 0.5, 0.75];
  const lines = marks.map((share) => ({
    line: [-1, 1].map((side) => ({ x: (side * WIDTH) / 2 - side * 20, y: box.y + share * wall })),
    stroke: { color: 0xffffff, width: 6 },
  }));
  // As where the police take pictures.
  const heights = lines.map(({ line: [end] }, i) =>
    text(`${140 + 20 * i}cm`, { size: 30, color: colours.violet, x: end.x + 46, y: end.y + 24 }),
  );
  const poster = new Node(
    'wall',
    { y: top - 16 - wall / 2, width: WIDTH, height: wall, clip: true },
    drawing({}, { box, corner: 36, fill: 0xdccdf8 }, ...lines),
    ...heights,
    shadow,
  );
  const strips = ordersFor(riddle).map((order, part) => stripOf(riddle, part, order));
  const y = bottom + HEIGHT / 2 + 20;
  const panel = { x: -WIDTH / 2, y: -HEIGHT / 2 - 10, width: WIDTH, height: HEIGHT + 20 };
  const seams = CUTS.slice(1, 3).map((cut) => ({
    line: [-1, 1].map((side) => ({ x: (side * WIDTH) / 2, y: HEIGHT * (0.5 - cut) })),
    stroke: { color: colours.lavender, width: 4, dash: [14, 14] as [number, number] },
  }));
  const arrows = strips.flatMap((strip) =>
    [-1, 1].map((side) =>
      sprite(side < 0 ? 'ui/sign-left' : 'ui/sign-right', {
        x: side * 312,
        y: strip.y,
        height: 40,
        color: 0x9b7fe8,
      }),
    ),
  );
  const figure = new Node(
    'pvLayer',
    { y },
    drawing({}, { box: panel, corner: 36, fill: 0xfffdf7 }, ...seams),
    ...strips,
    ...arrows,
  );
  const level = new Node('lineUp', { width: stage.width, height: stage.height });
  level.append(background('paper'), poster, figure);
  if (riddle === cases.Level_JOT_people_1) {
    const middle = y + strips[0].y;
    level.add(Guide, { way: [120, -120].map((x) => ({ x, y: middle })), seconds: 0.5 });
  }
  return level.add(Level_JOT_People, { case: riddle, strips, shadow, figure });
}

export const prefabs: Record<string, Prefab> = fromEach(
  cases,
  (riddle: Case) => () => lineUp(riddle),
);
