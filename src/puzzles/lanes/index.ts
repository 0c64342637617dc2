import { beckon, button, colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { Guide } from '../../kit/guide';
import { kindBadge } from '../../kit/join';
import { PLAY_MIDDLE } from '../../kit/room';
import {
  click,
  drawing,
  Node,
  type PictureName,
  type Prefab,
  type Shape,
  sprite,
  text,
} from '../../stage';
import { END, endOf, JOT_ConenectLine, laneX, START } from './JOT_ConenectLine';

const letters = ['b', 'c', 'd'];
const cars: PictureName[] = ['things/car-top-yellow', 'things/car-top-blue', 'things/car-top-red'];

interface Street {
  surface: number;
  edge: number;
  line: number;
  mover(kind: number): Node;
  host(kind: number): Node;
  order: number[];
  bridge: number;
  /** Nobody sees who comes before the doors open. */
  isShut?: boolean;
  /** How fast the first wave is, and how many each host wants. */
  MoveSpeed: number;
  receiveNum: number;
}

const holder = (...parts: Node[]): Node => new Node('picture', {}, ...parts);

const street: Street = {
  surface: 0xb8accf,
  edge: 0xe8e1f5,
  line: 0xffffff,
  mover: (kind) =>
    holder(sprite(cars[kind], { height: 120 }), kindBadge(letters[kind], { y: -8, scale: 0.9 })),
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
  order: [1, 2, 0],
  bridge: 1,
  // All is decided before they set off: then let it be over soon.
  MoveSpeed: 190,
  receiveNum: 3,
};

const pasture: Street = {
  surface: 0xf3dcae,
  edge: 0xdcbf86,
  line: 0xe9cc98,
  mover: (kind) =>
    holder(actor('sheep', { height: 118, y: -50 }), kindBadge(letters[kind], { y: -24 })),
  host: (kind) =>
    holder(actor('wolf', { height: 150, y: -66 }), kindBadge(letters[kind], { y: -28 })),
  order: [2, 0, 1],
  bridge: 1,
  isShut: true,
  MoveSpeed: 100,
  receiveNum: 4,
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

/** Whoever is lifted onto its planks goes on from there. */
const bridgeOver = (place: number): Node => {
  const planks = [0, 1, 2, 3].map((i): Shape => {
    const box = { x: -80, y: -62 + 32 * i, width: 160, height: 28 };
    return { box, corner: 9, fill: i % 2 ? 0xdda972 : 0xe6b887 };
  });
  const beam = { x: -84, y: -69, width: 168, height: 138 };
  const look = { name: 'Bridge', width: 190, height: 190 };
  const node = drawing(look, { box: beam, corner: 14, fill: 0xa5633a }, ...planks);
  return Object.assign(node, { x: laneX(place), y: -30 });
};

function laneLevel(look: Street): Node {
  const kinds = [0, 1, 2];
  const templates = kinds.map(
    (kind) =>
      new Node('mover', { width: 110, height: 130, x: laneX(kind), y: START }, look.mover(kind)),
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
      y: -20,
      order: 3000,
      click: click(JOT_ConenectLine, 'onOkBtn'),
    }),
  );
  const bridge = bridgeOver(look.bridge);
  const MoveLayer = new Node(
    'MoveLayer',
    { y: PLAY_MIDDLE },
    drawing({}, ...kinds.flatMap((place) => lane(place, look))),
    bridge,
    ...templates,
    ...doors,
    ...hosts,
    okBtn,
  );
  const { order, MoveSpeed, receiveNum } = look;
  const rules = { order, bridge, MoveSpeed, receiveNum };
  const given = { MoveLayer, templates, hosts, okBtn, doors, ...rules };
  // On the first board a hand shows that hosts can be moved.
  if (!look.isShut) MoveLayer.add(Guide, { way: [0, 2].map(endOf) });
  return new Node('level', {}, MoveLayer).add(JOT_ConenectLine, given);
}

export const prefabs: Record<string, Prefab> = {
  Level_JOT_ConttLine1: () => laneLevel(street),
  Level_JOT_ConttLine2: () => laneLevel(pasture),
};
