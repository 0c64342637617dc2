import { button } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { DragBase } from '../../shell/components';
import { click, drawing, Node, type Prefab, type Shape, sprite } from '../../stage';
import { DISC_HEIGHT, Disc, Hannota, PEG_DISTANCE } from './Hannota';

/** The lowest disc's middle, seen from the middle of the screen. */
const LOWEST = 0;

const CREAM = 0xfffdf6;
const PINK = 0xffd3dc;

/** The cake's layers from the lowest on: face and shade. */
const colorPool = [
  [0xfd6144, 0xd23f2b],
  [0x53c0fd, 0x2f95d6],
  [0xffc024, 0xd9950f],
] as const;

/** A layer of cake, with icing that runs down its side. */
function layer([face, shade]: readonly [number, number], slot: number): Node {
  const id = colorPool.length - slot;
  const width = 100 + 40 * id;
  const height = DISC_HEIGHT;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const drops = Math.round(width / 36);
  const step = width / drops;
  const icing: Shape[] = Array.from({ length: drops }, (_, i) => {
    const x = box.x + i * step;
    const depth = 34 + ((i * 7 + slot * 3) % 4) * 6;
    return {
      box: { x, y: height / 2 - depth, width: step, height: depth },
      corner: step / 2,
      fill: CREAM,
    };
  });
  return drawing(
    { name: `disc${id}`, width, height, y: slot * height },
    { box, corner: 20, fill: shade },
    { box: { ...box, y: box.y + 8, height: height - 8 }, corner: 20, fill: face },
    ...icing,
    { box: { ...box, y: height / 2 - 26, height: 26 }, corner: 13, fill: CREAM },
  )
    .add(Disc, { id })
    .add(DragBase);
}

/** A table with a striped cloth, and a plate for each peg. */
function table(...pegs: Node[]): Node {
  const stripes = Array.from({ length: 15 }, (_, i) => {
    const x = (i - 7) * 46;
    const line = [
      { x, y: LOWEST - 35 },
      { x, y: LOWEST - 190 },
    ];
    return { line, stroke: { color: i % 2 ? PINK : CREAM, width: 46 } };
  });
  const shadow = stripes.map(
    ({ line }): Shape => ({
      line,
      stroke: { color: 0xd9a06b, width: 46 },
      shift: { x: 0, y: -10 },
    }),
  );
  const y = LOWEST - DISC_HEIGHT / 2 - 6;
  const plates = pegs.map(({ x }) => sprite('things/plate', { x, y, width: 194 }));
  const top = { x: -345, y: LOWEST - 70, width: 690, height: 60 };
  const board: Shape[] = [
    { box: { ...top, y: top.y - 8 }, corner: 20, fill: 0xe9bfc6 },
    { box: top, corner: 20, fill: CREAM },
  ];
  return new Node('table', {}, drawing({}, ...shadow, ...stripes, ...board), ...plates);
}

const level_hannota: Prefab = () => {
  const peg = (name: string, place: number, ...discs: Node[]) =>
    new Node(name, { x: place * PEG_DISTANCE, y: LOWEST }, ...discs);
  const layers = colorPool.map(layer);
  layers.at(-1)?.append(sprite('things/strawberry', { height: 64, y: DISC_HEIGHT / 2 + 18 }));
  const pegs = { A: peg('A', -1, ...layers), B: peg('B', 0), C: peg('C', 1) };
  const guest = actor('pig', { x: PEG_DISTANCE, y: -350, height: 200 });
  const autoPlay = button({
    name: 'autoPlay',
    colour: 'violet',
    label: '自动播放',
    sign: 'ui/sign-play',
    width: 340,
    x: -150,
    y: -344,
    click: click(Hannota, 'AutoPlay'),
  });
  const all = [table(pegs.A, pegs.B, pegs.C), pegs.A, pegs.B, pegs.C, guest, autoPlay];
  return new Node('level_hannota', {}, ...all).add(Hannota, { pegs, autoPlay, guest });
};

export const prefabs: Record<string, Prefab> = { level_hannota };
