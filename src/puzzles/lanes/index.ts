import { beckon, button, colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { CarryLesson } from '../../kit/guide';
import { inkOf, kindBadge } from '../../kit/join';
import { PLAY_MIDDLE } from '../../kit/room';
import {
  click,
  drawing,
  minus,
  Node,
  type PictureName,
  type Prefab,
  type Shape,
  sprite,
  text,
} from '../../stage';
import { Crossing } from './Crossing';
import { Dye } from './Dye';
import { Ford } from './Ford';
import { JOT_ConenectLine, type LaneGiven } from './JOT_ConenectLine';
import { END, endOf, laneX, RIVER, START } from './places';
import { bridge, river } from './river';

const letters = ['b', 'c', 'd'];
const cars: PictureName[] = ['things/car-top-yellow', 'things/car-top-blue', 'things/car-top-red'];

interface Street {
  Level: new (given: LaneGiven) => JOT_ConenectLine;
  surface: number;
  edge: number;
  line: number;
  mover(kind: number): Node[];
  host(kind: number): Node;
  order: number[];
  /** Nobody sees who comes before the doors open. */
  isShut: boolean;
  /** How fast the first wave is, and how many each host wants. */
  MoveSpeed: number;
  receiveNum: number;
}

const holder = (...parts: Node[]): Node => new Node('picture', {}, ...parts);

const street: Street = {
  Level: Crossing,
  surface: 0xb8accf,
  edge: 0xe8e1f5,
  line: 0xffffff,
  mover: (kind) => [
    holder(sprite(cars[kind], { height: 120 }), kindBadge(letters[kind], { y: -8, scale: 0.9 })),
  ],
  host: (kind) => {
    const box = { x: -58, y: -72, width: 116, height: 144 };
    return holder(
      drawing(
        {},
        { box, corner: 18, fill: 0x8a7eb8 },
        { box, corner: 18, stroke: { color: 0xffffff, width: 8 } },
      ),
      text('P', { size: 64, color: 0xffffff, y: 26 }),
      kindBadge(letters[kind], { y: -34, scale: 1.2 }),
    );
  },
  order: [1, 0, 2],
  isShut: false,
  MoveSpeed: 170,
  receiveNum: 1,
};

const colored = (who: 'sheep' | 'wolf', kind: number, height: number): Node => {
  const [, color] = inkOf(letters[kind]);
  const figure = actor(who, { height, y: -0.43 * height, color });
  return holder(figure, kindBadge(letters[kind], { y: -0.2 * height }));
};

/** The sheep to the left and right are dyed in each other's colour. */
const pasture: Street = {
  Level: Ford,
  surface: 0xf3dcae,
  edge: 0xdcbf86,
  line: 0xe9cc98,
  mover: (kind) => {
    const picture = colored('sheep', kind, 118);
    if (kind === RIVER.bridge) return [picture];
    picture.active = false;
    const other = 2 - kind;
    const [color] = inkOf(letters[other]);
    return [picture, colored('sheep', other, 118).add(Dye, { picture, color })];
  },
  host: (kind) => colored('wolf', kind, 150),
  order: [2, 1, 0],
  isShut: true,
  MoveSpeed: 50,
  receiveNum: 2,
};

function lane(place: number, { surface, edge, line }: Street): Shape[] {
  const x = laneX(place);
  const box = { x: x - 84, y: START - 80, width: 168, height: END - START + 206 };
  return [
    { box, corner: 44, fill: surface, stroke: { color: edge, width: 12 } },
    {
      line: [
        { x, y: START - 30 },
        { x, y: END },
      ],
      stroke: { color: line, width: 8, dash: [26, 30] },
    },
  ];
}

function laneLevel(look: Street): Node {
  const kinds = [0, 1, 2];
  const templates = kinds.map(
    (kind) =>
      new Node('mover', { width: 110, height: 130, x: laneX(kind), y: START }, ...look.mover(kind)),
  );
  const hosts = kinds.map((kind) =>
    new Node('host', { width: 150, height: 170 }, look.host(kind)).append(
      text('', {
        name: 'count',
        size: 34,
        color: 0xffffff,
        y: 92,
        outline: { color: colours.violet, width: 9 },
      }),
    ),
  );
  const doors = look.isShut
    ? kinds.map((place) => sprite('things/door', { height: 168, x: laneX(place), y: START + 4 }))
    : [];
  const okBtn = beckon(
    button({
      name: 'okbtn',
      colour: 'green',
      label: '开 始',
      sign: 'ui/sign-play',
      width: 300,
      height: 110,
      y: 92,
      order: 3000,
      click: click(JOT_ConenectLine, 'onOkBtn'),
    }),
  );
  const planks = bridge();
  const road = drawing(
    { name: 'road', width: 750, height: 900 },
    ...kinds.flatMap((place) => lane(place, look)),
  );
  const MoveLayer = new Node(
    'MoveLayer',
    { y: PLAY_MIDDLE },
    road,
    river(),
    planks,
    ...templates,
    ...doors,
    ...hosts,
    okBtn,
  );
  const { Level, order, MoveSpeed, receiveNum } = look;
  const rules = { order, bridge: planks, MoveSpeed, receiveNum };
  const given = { MoveLayer, road, templates, hosts, okBtn, doors, ...rules };
  // On the first board a hand shows that hosts can be moved.
  if (!look.isShut) {
    const [first] = order;
    MoveLayer.add(CarryLesson, {
      thing: hosts[first],
      picture: look.host(first),
      by: minus(endOf(1), endOf(0)),
      // Its colour stays to be seen.
      grip: { x: 36, y: -52 },
    });
  }
  return new Node('level', {}, MoveLayer).add(Level, given);
}

export const prefabs: Record<string, Prefab> = {
  Level_JOT_ConttLine1: () => laneLevel(street),
  Level_JOT_ConttLine2: () => laneLevel(pasture),
};
