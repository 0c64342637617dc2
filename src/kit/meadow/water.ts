import { soundManager } from '../../framework/soundManager';
import {
  type Box,
  Component,
  drawing,
  type Node,
  type Point,
  type Shape,
  sprite,
} from '../../stage';
import { acrossFrom, cellAt, cellsWith, nextCell, nextTo } from '../board';
import { type Field, middleOf, someWith } from './field';
import type { Look } from './looks';
import { patch } from './patch';

const wet = ['~', '=', 'B'];

export const water = (field: Field, [shore, side, face]: Look['water']): Shape[] => [
  ...patch(field, wet, { fill: shore, grow: 3 }),
  ...patch(field, wet, { fill: side, grow: -3 }),
  ...patch(field, wet, { fill: face, grow: -3, lift: -7 }),
];

/** Lets what floats drift. */
export class riverNode extends Component {
  override onEnable(): void {
    this.node.tween().to(1.8, { x: 7 }, 'sineInOut').to(1.8, { x: -7 }, 'sineInOut').forever();
  }
}

/** Waves, and somebody who swims in the widest water. */
export function river(field: Field, { water, swimmer }: Look): Node {
  const { grid, pitch } = field;
  const [, , , color] = water;
  const shapes = someWith(field, '~', 0.3).map((cell) => {
    const { x, y } = middleOf(field, cell);
    const line = [-12, -6, 0, 6, 12].map((dx, i) => ({ x: x + dx, y: y - 4 + (i % 2) * 5 }));
    return { line, stroke: { color, width: 4 } };
  });
  const node = drawing({ name: 'river' }, ...shapes).add(riverNode);
  const isOpen = (cell: number) => grid.signs[cell] === '~';
  const wide = cellsWith(grid, '~').find(
    (cell) => [...nextTo(grid, cell), ...acrossFrom(grid, cell)].filter(isOpen).length === 8,
  );
  // Boats need the water for themselves.
  if (swimmer && wide !== undefined && !grid.signs.includes('B'))
    node.append(sprite(swimmer, { height: Math.max(50, pitch), ...middleOf(field, wide) }));
  return node;
}

const PLANKS = 4;
const wood = { beam: 0xa5633a, planks: [0xdda972, 0xe6b887] };

/** Clatters under whoever runs over it. */
export class bridgeNode extends Component<{ field: Field }> {
  tread(place: Point): void {
    const { grid, pitch } = this.given.field;
    if (grid.signs[cellAt(grid, place, pitch)] === '=') soundManager.playSound('lineDrop');
  }
}

export const bridges = (field: Field): Node =>
  drawing({ name: 'bridges' }, ...planks(field)).add(bridgeNode, { field });

/** They lie across the way. */
const planks = (field: Field): Shape[] =>
  cellsWith(field.grid, '=').flatMap((cell) => {
    const { grid, pitch } = field;
    const { x, y } = middleOf(field, cell);
    const isWater = (side: 'up' | 'down') => '~B'.includes(grid.signs[nextCell(grid, cell, side)]);
    const isUpright = !isWater('up') && !isWater('down');
    /** Shares of the cell along the way, and how far it stays away from the sides. */
    const piece = (from: number, to: number, margin: number): Box => {
      const [along, length] = [(from - 0.5) * pitch, (to - from) * pitch];
      const [across, width] = [margin - pitch / 2, pitch - 2 * margin];
      return isUpright
        ? { x: x + across, y: y + along, width, height: length }
        : { x: x + along, y: y + across, width: length, height: width };
    };
    const boards = Array.from({ length: PLANKS }, (_, i) => ({
      box: piece((i + 0.1) / PLANKS, (i + 0.9) / PLANKS, 5),
      corner: 4,
      fill: wood.planks[i % 2],
    }));
    return [{ box: piece(0, 1, 3), fill: wood.beam }, ...boards];
  });
