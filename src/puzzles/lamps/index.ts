import { actor } from '../../kit/actors';
import { board, fromEach, readGrid } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { drawing, Node, type Prefab } from '../../stage';
import { blockPicture } from './block';
import { boards } from './boards';
import { DARK, JOT_lookPlayer } from './JOT_lookPlayer';
import { boardPlace, CELL, homeOf } from './places';
import { pointState } from './rules';
import { UIBlock } from './UIBlock';

const sheep = (): Node => {
  const figure = actor('sheep', { height: 125, mood: 'scared', x: -18, y: -72 });
  return new Node('sheep', { order: 3, color: DARK, width: CELL, height: CELL }, figure);
};

/** Shows newcomers how a block gets onto the board. */
const guideWay = [homeOf(0), { x: -CELL, y: -1.5 * CELL }];

function lampLevel(map: string): Node {
  const look = { pitch: CELL, tone: 'night', ground: 0x3b2b70, things: { S: sheep } } as const;
  const GameArea = Object.assign(board(readGrid(map), look), { name: 'GameArea', ...boardPlace() });
  const blocks = pointState.map((parts, index) => {
    const home = homeOf(index);
    const laid = Object.assign(blockPicture(parts), { active: false, order: 2 });
    const held = blockPicture(parts);
    Object.assign(held, { ...home, name: 'held', order: 10, scale: 0.5 });
    const box = { x: -88, y: -88, width: 176, height: 176 };
    const well = drawing({ ...home }, { box, corner: 30, fill: 0xffffff, alpha: 0.14 });
    GameArea.append(well, laid, held);
    return held.add(UIBlock, { index, held, laid, home }).need(UIBlock);
  });
  if (map === boards.Level_lookPlayer_1) GameArea.add(Guide, { way: guideWay });
  return new Node('level', {}, GameArea).add(JOT_lookPlayer, { GameArea, blocks });
}

export const prefabs: Record<string, Prefab> = fromEach(boards, (map) => () => lampLevel(map));
