import { actor } from '../../kit/actors';
import { board as cells } from '../../kit/board';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { drawing, Node, type Prefab } from '../../stage';
import { PIECES } from './game';
import { berthOf, grid, heightOf, PITCH } from './layout';
import { level_4 } from './level_4';
import { wolf } from './wolf';

const everyone = Array.from({ length: PIECES }, (_, i) => i);

const level: Prefab = () => {
  const board = Object.assign(cells(grid, { pitch: PITCH }), { y: 0 });
  const sheep = everyone.map((one) => {
    const height = heightOf(one);
    const place = { ...berthOf(one, 'sheep'), width: height * 0.7, height, order: 20 };
    return new Node(`sheep ${one}`, place, actor('sheep', { y: -height / 2, height }));
  });
  const wolves = everyone.map((one) =>
    Object.assign(wolf(one), { ...berthOf(one, 'wolves'), order: 20 }),
  );
  const box = { x: -345, y: -68, width: 690, height: 62 };
  const meadow = drawing(
    { name: 'meadow', y: -382, width: 690, height: 100 },
    { box, corner: 31, fill: 0x98cf5f, alpha: 0.7 },
  );
  const size = { width: 750, height: 1000 };
  const area = new Node('area', { ...size, y: freeRoom().middle }, board, meadow);
  area.append(...wolves, ...sheep);
  return new Node(
    'level',
    {},
    area,
    task('用三只羊连线可胜利，大羊可以赶走小狼，小羊会被大狼赶走。'),
  ).add(level_4, { area, board, sheep, wolves, meadow });
};

export const prefabs: Record<string, Prefab> = { level_4: level };
