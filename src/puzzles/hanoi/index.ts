import { button } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { DragBase } from '../../shell/components';
import { click, drawing, Node, type Prefab, type Shape, sprite } from '../../stage';
import { DISC_HEIGHT, Disc, Hannota, PEG_DISTANCE } from './Hannota';

const DISCS = 3;
/** The lowest disc's middle, seen from the middle of the screen. */
const LOWEST = -80;

/** The cake's layers from the lowest on: face and shade. */
const colorPool = [
  [0xfd6144, 0xd23f2b],
  [0x53c0fd, 0x2f95d6],
  [0xffc024, 0xd9950f],
  [0x57d391, 0x35a86a],
  [0xa775fa, 0x7f4fd6],
] as const;

/** A layer of cake, with icing that runs down its side. */
function layer(slot: number): Node {
  const id = DISCS - slot;
  const width = 100 + 40 * id;
  const height = DISC_HEIGHT;
  const [face, shade] = colorPool[slot];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const drops = Math.round(width / 36);
  const step = width / drops;
  const icing: Shape[] = Array.from({ length: drops }, (_, i) => {
    const x = box.x + i * step;
    const depth = 34 + ((i * 7 + slot * 3) % 4) * 6;
    return {
      box: { x, y: height / 2 - depth, width: step, height: depth },
      corner: step / 2,
      fill: 0xfffdf6,
    };
  });
  return drawing(
    { name: `disc${id}`, width, height, y: slot * height },
    { box, corner: 20, fill: shade },
    { box: { ...box, y: box.y + 8, height: height - 8 }, corner: 20, fill: face },
    ...icing,
    { box: { ...box, y: height / 2 - 26, height: 26 }, corner: 13, fill: 0xfffdf6 },
  )
    .add(Disc, { id })
    .add(DragBase);
}

const plate = (x: number): Node =>
  sprite('things/plate', { x, y: LOWEST - DISC_HEIGHT / 2, width: 190 });

const level_hannota: Prefab = () => {
  const peg = (name: string, place: number, ...discs: Node[]) =>
    new Node(name, { x: place * PEG_DISTANCE, y: LOWEST }, ...discs);
  const layers = Array.from({ length: DISCS }, (_, slot) => layer(slot));
  const pegs = { A: peg('A', -1, ...layers), B: peg('B', 0), C: peg('C', 1) };
  const guest = actor('pig', { x: PEG_DISTANCE, y: -440, height: 170 });
  const autoPlay = button({
    ...{ name: 'autoPlay', colour: 'violet', label: '自动播放', width: 300, x: -140, y: -400 },
    click: click(Hannota, 'AutoPlay'),
  });
  const plates = [-1, 0, 1].map((place) => plate(place * PEG_DISTANCE));
  return new Node('level_hannota', {}, ...plates, pegs.A, pegs.B, pegs.C, guest, autoPlay).add(
    Hannota,
    { pegs, autoPlay, guest },
  );
};

export const prefabs: Record<string, Prefab> = { level_hannota };
