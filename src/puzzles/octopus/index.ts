import { beckon, button, colours, pressable } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Point, type Prefab, type Shape, sprite } from '../../stage';
import { KAV_Octopus } from './KAV_Octopus';
import { BANK, DECK, SEEN, UP } from './places';

/** The ends of the bridge: all of it lies in the octopus's sight. */
const [FROM, TO] = [SEEN - 14, 196];
const SURFACE = -236;
const DEEP = 1000;

const waves = (y: number, shift: number): Point[] =>
  Array.from({ length: 41 }, (_, i) => ({
    x: -400 + i * 20,
    y: y + 7 * Math.sin((i * 20 + shift) / 34),
  }));

const sea = (y: number, shift: number, fill: number, edge: number): Shape[] => {
  const line = waves(y, shift);
  const polygon = [...line, { x: 400, y: -DEEP }, { x: -400, y: -DEEP }];
  return [
    { polygon, fill },
    { line, stroke: { color: edge, width: 7 } },
  ];
};

/** Boards on two ropes, with a rail behind whoever crosses. */
function bridge(): Node {
  const rail = (height: number, sag: number): Point[] =>
    Array.from({ length: 21 }, (_, i) => {
      const share = i / 20;
      return {
        x: FROM + (TO - FROM) * share,
        y: DECK + height - sag * 4 * share * (1 - share),
      };
    });
  const rope = (line: Point[]): Shape => ({ line, stroke: { color: 0xa5633a, width: 9 } });
  const boards: Shape[] = [];
  for (let x = FROM + 4; x < TO; x += 27)
    boards.push({
      box: { x, y: DECK - 26, width: 23, height: 24 },
      corner: 6,
      fill: boards.length % 2 ? 0xdda972 : 0xe6b887,
    });
  const hangers = [0.2, 0.4, 0.6, 0.8].map((share): Shape => {
    const x = FROM + (TO - FROM) * share;
    const top = DECK + 92 - 40 * 4 * share * (1 - share);
    return {
      line: [
        { x, y: DECK - 10 },
        { x, y: top },
      ],
      stroke: { color: 0xc58a55, width: 6 },
    };
  });
  return drawing({ name: 'bridge' }, rope(rail(92, 40)), ...hangers, rope(rail(-24, 0)), ...boards);
}

/** Earth from the edge of the screen to the bridge. */
const bank = (edge: number, side: number): Node =>
  sprite('ui/ground', { x: edge + side * 120, y: DECK + 12, anchorY: 1 });

/** A pink arm, standing in the water. */
function arm(): Node {
  const line = Array.from({ length: 13 }, (_, i) => ({
    x: 16 * Math.sin(i / 2.4),
    y: i * 32,
  }));
  const suckers = line.slice(2, -1).map((at): Shape => ({ circle: at, radius: 7, fill: 0xffc2d4 }));
  return drawing(
    { name: 'sh_1', y: SURFACE - 30, opacity: 0 },
    { line, stroke: { color: colours.harm, width: 52 } },
    { line, stroke: { color: 0xff6f9c, width: 42 } },
    ...suckers,
  );
}

function octopusLevel(): Node {
  const Octopus = sprite('things/octopus-red', { name: 'Octopus', height: 250, y: UP });
  const gaze = drawing(
    { name: 'gaze' },
    {
      polygon: [
        { x: -60, y: UP + 70 },
        { x: SEEN, y: DECK + 130 },
        { x: TO, y: DECK + 130 },
        { x: 60, y: UP + 70 },
      ],
      fill: 0xff8fa6,
      alpha: 0.4,
    },
  );
  const Click = pressable(
    { name: 'Click', y: 90, width: 190, height: 280, click: click(KAV_Octopus, 'CanWin') },
    Object.assign(beckon(sprite('ui/round-violet', { width: 84 })), { y: 118 }).append(
      sprite('ui/sign-undo', { height: 48, y: 5 }),
    ),
  );
  Click.active = false;
  const sheep = actor('sheep', { height: 150 });
  const People = new Node('People', { x: -BANK, y: DECK }, sheep, Click);
  const btnStart = beckon(
    button({
      name: 'btn_Yellow',
      colour: 'green',
      label: '过桥',
      width: 260,
      y: -420,
      click: click(KAV_Octopus, 'OnBtnMoveStart'),
    }),
  );
  const tentacle = arm();
  const level = new Node(
    'level',
    {},
    sprite('things/cloud', { x: -190, y: 340, height: 90 }),
    sprite('things/cloud', { x: 210, y: 270, height: 70 }),
    drawing({}, ...sea(-110, 0, 0x9fdcff, 0xd8f3ff)),
    gaze,
    Octopus,
    bridge(),
    bank(FROM, -1),
    bank(TO, 1),
    tentacle,
    People,
    drawing({}, ...sea(SURFACE, 50, 0x54b9f2, 0xbfeaff)),
    sprite('things/fish-striped', { x: -262, y: -330, height: 84 }),
    sprite('things/turtle', { x: 258, y: -392, height: 80 }),
    btnStart,
    task('章鱼看见谁过桥，就把谁打回去。怎样才能过桥？'),
  );
  return level.add(KAV_Octopus, { Octopus, People, Click, gaze, tentacle, btnStart });
}

export const prefabs: Record<string, Prefab> = { Level_KAV_Octopus1: octopusLevel };
