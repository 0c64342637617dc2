/*
 * Builds the level from `START`: a tile for each cell, an animal for each cell that is no hole, a
 * frame, and the count of runs below. The component gets the tiles in the order of cells, but
 * finds the animals by name.
 */
import { background, colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab, text } from '../../stage';
import { floor, PITCH, placeOf } from './ground';
import { Level_REM_Moving } from './Level_REM_Moving';
import { RUNS, SIDE, START } from './prowl';

function level(): Node {
  const size = SIDE * PITCH;
  // Holes get a tile too, as a trade can turn them into road; the index in `tiles` must stay the
  // cell.
  const tiles = [...START].map((kind, cell) =>
    drawing({ name: 'road', ...placeOf(cell) }, ...floor(kind === 'N', false)),
  );
  // Skipping holes does not shift the numbers: after the hole on 3 comes `cell 4`.
  // `Level_REM_Moving` looks the animals up by these names.
  const animals = [...START].flatMap((kind, cell) => {
    if (kind === 'N') return [];
    const one = actor(kind === 'C' ? 'cat' : 'mouse', { height: kind === 'C' ? 154 : 144 });
    return [Object.assign(one, { name: `cell ${cell}`, ...placeOf(cell) })];
  });
  const box = { x: -size / 2 - 14, y: -size / 2 - 14, width: size + 28, height: size + 28 };
  const frame = drawing(
    { name: 'frame' },
    { box, corner: 44, fill: 0x8fc96a, stroke: { color: 0xffffff, width: 8 } },
  );
  // The whole free room can be swiped over.
  const { height, middle } = freeRoom();
  const GameNode = new Node(
    'GameNode',
    { width: 750, height, y: middle + 20 },
    frame,
    ...tiles,
    ...animals,
  );
  // The same words as `run` writes later, here with no run made.
  const lb_MoveCount = text(`已移动次数:0/${RUNS}`, {
    name: 'lb_MoveCount',
    y: middle - size / 2 - 56,
    size: 44,
    color: colours.ink,
    outline: { color: 0xffffff, width: 10 },
  });
  return new Node('prowl', {}, background('meadow'), GameNode, lb_MoveCount).add(Level_REM_Moving, {
    GameNode,
    tiles,
    lb_MoveCount,
  });
}

export const prefabs: Record<string, Prefab> = { Level_REM_Moving: level };
