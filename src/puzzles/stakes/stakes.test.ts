import { beforeAll, describe, expect, it } from 'vitest';
import { cellIn, cellsWith, type Grid, readGrid } from '../../kit/board';
import { middleOf, readField } from '../../kit/meadow';
import type { Move } from '../../shell/solution';
import { distance, minus, type Point } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { corners, crossings, fold, meals, walk } from './boards';
import { JOT_Gongzhu } from './JOT_Gongzhu';
import { exitsOf } from './JOT_Jingcha';
import { level_yzw } from './level_yzw';
import rows from './levels.json';
import { Crossing } from './rules/Crossing';
import { fewestStakes } from './rules/cut';
import { Ground } from './rules/Ground';
import { outcomeOf } from './rules/outcome';
import { solutions } from './solutions';
import { langNode, yangNode } from './view/animals';
import { woodNode } from './view/things';
import { yangZhuanwanNode } from './yangZhuanwanNode';

testLevels(rows, solutions);

const drawn = (grid: Grid) => cellsWith(grid, '+').length;

describe('the fence of the tip is as short as can be', () => {
  const cellsOf = {
    fold: (grid: Grid) => [cellsWith(grid, 'W', 'D'), cellsWith(grid, 'S')],
    meals: (grid: Grid) => [cellsWith(grid, 'W'), cellsWith(grid, 'S', 'C')],
    corners: (grid: Grid) => [cellsWith(grid, 'S', 'T'), exitsOf(grid).map(({ cell }) => cell)],
  };
  const boards = Object.entries({ fold, meals, corners }).flatMap(([kind, all]) =>
    Object.entries(all).map(([name, board]) => [name, board, cellsOf[kind as 'fold']] as const),
  );
  it.each(boards)('%s', (_, { drawing }, ends) => {
    const grid = readGrid(drawing);
    const [from, to] = ends(grid);
    expect(fewestStakes(grid, from, to)).toHaveLength(drawn(grid));
  });

  /** Whether so many more stakes can win. One that nobody's search comes across changes nothing. */
  function canWin(grid: Grid, stakes: readonly number[], more: number): boolean {
    const ground = new Ground(grid);
    for (const cell of stakes) ground.stakes.add(cell);
    const seen = new Set<number>();
    const isOpen = ground.isOpen.bind(ground);
    ground.isOpen = (cell) => {
      if (ground.takesStake(cell)) seen.add(cell);
      return isOpen(cell);
    };
    if (outcomeOf(new Crossing(ground)) === 'won') return true;
    return more > 0 && [...seen].some((cell) => canWin(grid, [...stakes, cell], more - 1));
  }
  it.each(Object.entries(crossings))('%s', (_, { drawing }) => {
    const grid = readGrid(drawing);
    expect(canWin(grid, cellsWith(grid, '+'), 0)).toBe(true);
    expect(canWin(grid, [], drawn(grid) - 1)).toBe(false);
  });
});

it('gives players what they need, or one stake more', () => {
  const generous = ['level_lrcm_1', 'level_xianjing_5'];
  for (const [name, { drawing, stakes }] of Object.entries({
    ...fold,
    ...corners,
    ...meals,
    ...crossings,
  })) {
    const needed = drawn(readGrid(drawing));
    expect(generous.includes(name) ? [50] : [needed, needed + 1], name).toContain(stakes);
  }
});

describe('in the running game', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const boards = { ...fold, ...corners, ...meals, ...crossings, ...walk };
  /** A finger's way over cells, given by column and row. */
  const draw = (name: keyof typeof boards, ...cells: [x: number, y: number][]): Move => {
    const field = readField(boards[name].drawing);
    const place = ([x, y]: [number, number]): Point =>
      middleOf(field, cellIn(field.grid, { x, y }));
    return { draw: cells.map(place), in: 'GameArea' };
  };
  const ok = { press: 'okButton' };

  it.each<[string, mode: number, place: number, Move[]]>([
    ['a wolf that finds the gap', 19, 1, [draw('level_gongzhu_1', [1, 1]), ok]],
    ["a wolf in sheep's clothing", 19, 6, [draw('level_gongzhu_6', [4, 4], [6, 4]), ok]],
    ['a thief in uniform', 100, 33, [draw('level_jingcha_3', [6, 7], [9, 7]), ok]],
    ['sheep that get away', 24, 1, [draw('level_langyang_1', [0, 5]), ok]],
    ['a chick that is shut in', 19, 20, [draw('level_lrcm_2', [4, 3], [4, 4]), ok]],
    ["sheep that can't get over the bridge", 19, 15, [draw('level_xycc_1', [2, 3], [3, 3]), ok]],
    ['a wolf that goes round the pits', 19, 24, [draw('level_xianjing_1', [1, 1]), ok]],
    ['a sheep that walks into a pit', 19, 33, [draw('level_yzw_5', [14, 23])]],
  ])('is lost to %s', async (_, mode, place, moves) => {
    await game.open(mode, place);
    await game.play(moves);
    expect(await outcome(game)).toBe('lost');
  });

  it.each<[string, place: number, Move]>([
    ['across all the meadow', 19, draw('level_lrcm_1', [10, 0], [10, 13])],
    ['around the chick', 19, draw('level_lrcm_1', [2, 0], [1, 1], [2, 2], [3, 1], [2, 0])],
    ['all around', 28, draw('level_xianjing_5', [2, 1], [10, 1], [10, 14], [2, 14], [2, 1])],
  ])('fifty stakes are no use %s', async (_, place, fence) => {
    await game.open(19, place);
    await game.play([fence, ok]);
    expect(await outcome(game)).toBe('lost');
  });

  it('offers to begin after every stroke, and sheep are afraid for three seconds', async () => {
    await game.open(19, 2);
    await game.play([draw('level_gongzhu_2', [6, 5], [7, 5])]);
    expect(game.level.child('btns')?.active).toBe(true);
    await game.play(solutions.level_gongzhu_2);
    const { length } = game.level.getAllBelow(woodNode);
    const hammering = 0.05 * length + 0.8;
    await game.play([{ wait: hammering + 2.8 }]);
    expect(game.level.need(JOT_Gongzhu).hadEnd).toBe(false);
    await game.play([{ wait: 0.4 }]);
    expect(game.level.need(JOT_Gongzhu).hadEnd).toBe(true);
  });

  it('lets a sheep that has turned back from the left feel a stake before its head', async () => {
    await game.open(19, 29);
    const stakes: [number, number][] = [
      [9, 16],
      [8, 14],
      [4, 13],
    ];
    await game.play(stakes.map((cell) => draw('level_yzw_1', cell)));
    const { sheep } = game.level.need(level_yzw).given;
    const turnsLeft: number[] = [];
    let before = sheep.need(yangZhuanwanNode).direct;
    await game.until(() => {
      const { direct } = sheep.need(yangZhuanwanNode);
      if (direct !== before && direct === 'left') turnsLeft.push(sheep.x);
      before = direct;
      return turnsLeft.length === 2;
    }, 10);
    const { pitch } = readField(walk.level_yzw_1.drawing);
    expect((turnsLeft[0] - turnsLeft[1]) / pitch).toBeCloseTo(1, 1);
  });

  it.each<[string, place: number, Move[], words: string]>([
    ['to fetch a stake from the counter', 19, [{ tap: 'stakes' }], '直接画在地上！'],
    [
      'to stop a sheep by its head',
      33,
      [{ wait: 1 }, draw('level_yzw_5', [13, 21]), { wait: 1.5 }],
      '矮一点才挡得住我！',
    ],
    [
      'to set a stake right before its feet',
      33,
      [draw('level_yzw_5', [5, 23])],
      '太近啦，别扎到我！',
    ],
  ])('answers who tries %s', async (_, place, moves, words) => {
    await game.open(19, place);
    await game.play([...moves, { wait: 0.1 }]);
    expect(game.said).toEqual([words]);
  });

  it('lets hunters stop on the cell before their prey, however small it is', async () => {
    await game.open(24, 1);
    await game.play(solutions.level_langyang_1);
    expect(await outcome(game)).toBe('won');
    const { pitch } = readField(corners.level_langyang_1.drawing);
    const prey = game.level.getAllBelow(yangNode);
    for (const { node } of game.level.getAllBelow(langNode)) {
      const away = Math.min(...prey.map((one) => distance(one.node.position, node.position)));
      expect(away / pitch).toBeLessThan(1.5);
    }
  });

  it('lets sheep that meet at the last cabbage stand side by side', async () => {
    await game.open(19, 15);
    await game.play(solutions.level_xycc_1);
    expect(await outcome(game)).toBe('won');
    const [one, other] = game.level.getAllBelow(yangNode).map(({ node }) => node.x);
    expect(Math.abs(one - other)).toBeGreaterThan(40);
  });

  it('stops a sheep that hurries by the same stakes', async () => {
    await game.open(19, 33);
    const hurries = [0, 1, 2].flatMap((): Move[] => [{ press: 'hurryButton' }, { wait: 1 }]);
    await game.play([...solutions.level_yzw_5, ...hurries]);
    expect(await outcome(game)).toBe('won');
  });

  it('takes a thumb that trembles on the edge of small cells for a tap', async () => {
    await game.open(19, 33);
    const field = readField(walk.level_yzw_5.drawing);
    const { x, y } = middleOf(field, cellIn(field.grid, { x: 14, y: 22 }));
    const edge = field.pitch * 0.45;
    const tremble = [0, 5].map((way) => ({ x: x + edge + way, y: y + edge }));
    await game.play([{ draw: tremble, in: 'GameArea' }]);
    expect(game.level.child('GameArea')?.getAllBelow(woodNode)).toHaveLength(1);
  });

  it('sets no stake behind whoever is tapped, but goes on behind him', async () => {
    await game.open(24, 1);
    const stakes = () => game.level.child('GameArea')?.getAllBelow(woodNode);
    await game.play([draw('level_langyang_1', [9, 4])]);
    expect(stakes()).toHaveLength(0);
    await game.play([draw('level_langyang_1', [9, 4], [11, 4])]);
    expect(stakes()).toHaveLength(3);
  });

  it('follows a fast finger without a gap', async () => {
    await game.open(19, 8);
    await game.play([{ ...draw('level_gongzhu_8', [1, 4], [7, 3]), seconds: 1 / 60 } as Move]);
    const pitch = readField(fold.level_gongzhu_8.drawing).pitch;
    const stakes = game.level.child('GameArea')?.getAllBelow(woodNode) ?? [];
    expect(stakes).toHaveLength(7);
    stakes.slice(1).forEach(({ node }, i) => {
      const { x, y } = minus(node.position, stakes[i].node.position);
      expect(Math.max(Math.abs(x), Math.abs(y))).toBeCloseTo(pitch);
    });
  });
});
