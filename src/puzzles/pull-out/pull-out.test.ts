import { beforeAll, describe, expect, it, vi } from 'vitest';
import { soundManager } from '../../framework/soundManager';
import { GAME_MODE, LevelBase } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { Label, type Node, stage } from '../../stage';
import { Body } from '../../stage/physics';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { pulls, solutions, wayOn } from './solutions';

/** What has been pulled out stays so. */
const lostTry = [
  'Level_JOT_ChouJiMu2',
  'DragBlock_PIM_2',
  'DragBlock_PIM_3',
  'DragBlock_PIM_7',
  'DragBlock_PIM_16',
  'DragBlock_JOT_28',
];

testLevels(rows, solutions, { forgiving: true, lostTry });

describe('a tower', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const places = rows.flatMap(({ list, levels }) =>
    Object.keys(levels).map((place) => [list, place]),
  );
  it.each(places)('%s:%s stands still until it is touched', async (list, place) => {
    await game.open(Number(list), Number(place), 1334);
    const bodies = game.level.getAllBelow(Body).map(({ node }) => ({ node, ...node.position }));
    await game.steps(180);
    for (const { node, x, y } of bodies)
      expect(Math.hypot(node.x - x, node.y - y), node.name).toBeLessThan(4);
  });

  const knockOver = [
    { x: 240, y: -270 },
    { x: 240, y: -130 },
    { x: -330, y: -130 },
  ];
  it.each<[string, string, Solution]>([
    ['the dog falls', 'DragBlock_PIM_1', pulls('DragBlock_PIM_1', 'a< b< c<')],
    ['only a slack rope is left', 'DragBlock_PIM_4', pulls('DragBlock_PIM_4', 'd> c> b>')],
    ['a cradle leans too far', 'Level_PIM_Block2', pulls('Level_PIM_Block2', 'a< d<')],
    ['the sheep misses the wolf', 'DragBlock_PIM_11', pulls('DragBlock_PIM_11', 'e< c>')],
    ['the ruler hits the bottle', 'Level_JOT_ChouJiMu', [{ draw: knockOver }]],
  ])('is lost when %s', async (_, prefab, moves) => {
    await game.openPrefab(prefab);
    await game.play(moves);
    expect(await outcome(game)).toBe('lost');
  });

  it('forgives a slow swing of the ruler', async () => {
    await game.openPrefab('Level_JOT_ChouJiMu');
    await game.play(solutions.Level_JOT_ChouJiMu.map((swing) => ({ ...swing, seconds: 1.2 })));
    expect(await outcome(game)).toBe('won');
  });

  it.each([
    ['stays when quick fingers whip blocks out', 'DragBlock_PIM_5', 'e< d> c<', 0.1, 'won'],
    ['falls when the lowest one is pulled slowly', 'DragBlock_PIM_5', 'e<', 2, 'lost'],
    ['stays when slow ones pull to and fro', 'DragBlock_PIM_5', 'a< b> c<', 1.5, 'won'],
    ['stays when a smooth leg is slowly moved inwards', 'DragBlock_PIM_2', 'a>2 b>', 1, 'won'],
    ['lets the sheep down when its plank is pulled slowly', 'Level_PIM_Block5', 'b<', 2, 'won'],
    ['lets it down through two floors, too', 'DragBlock_PIM_9', 'a< d>', 2, 'won'],
  ])('%s', async (_, prefab, plan, seconds, end) => {
    await game.openPrefab(prefab);
    const moves = pulls(prefab, plan);
    await game.play(moves.map((move) => ('draw' in move ? { ...move, seconds } : move)));
    expect(await outcome(game)).toBe(end);
  });

  it('is not won by the first of three sheep', async () => {
    await game.openPrefab('DragBlock_PIM_31');
    await game.play([...pulls('DragBlock_PIM_31', 'a<'), { wait: 5 }]);
    expect(level().hadEnd).toBe(false);
  });

  it('counts every sheep of a pile around the wolf', async () => {
    await game.openPrefab('DragBlock_PIM_31');
    await game.play(pulls('DragBlock_PIM_31', 'c> a< b>'));
    expect(await outcome(game)).toBe('won');
  });

  it('shows the way on from where the player is, and in the end a new start', async () => {
    await game.openPrefab('DragBlock_PIM_31');
    const next = () => wayOn(game.level)?.flatMap((move) => ('in' in move ? move.in : []));
    expect(next()).toEqual(['a', 'c', 'b']);
    await game.play(pulls('DragBlock_PIM_31', 'a<'));
    expect(next()).toEqual(['c', 'b']);
    for (const name of ['b', 'c']) game.find(name).destroy();
    await game.steps(1);
    expect(next()).toEqual([]);
    level().isStuck = true;
    expect(wayOn(game.level)).toEqual([{ press: game.find('RestartBtn').name }]);
  });

  it('is stuck only after something has been moved', async () => {
    await game.open(GAME_MODE.DRAG_BLOCK, 10);
    const pull = (name: string): Solution => [
      { in: name, draw: [0, -150].map((x) => ({ x, y: 0 })) },
      { wait: 5 },
    ];
    await game.play(pull('marble'));
    expect(level().isStuck).toBe(false);
    await game.play(pull('a'));
    expect(level().isStuck).toBe(true);
  });

  it('asks for a new start once nothing is left to pull', async () => {
    await game.openPrefab('DragBlock_PIM_10');
    const hints = [];
    for (const pull of ['a<', 'b>']) {
      await game.play([...pulls('DragBlock_PIM_10', pull), { wait: 5 }]);
      hints.push([level().isStuck, level().offersRetry]);
    }
    expect(hints).toEqual([
      [true, true],
      [true, false],
    ]);
  });

  it('asks for none when the wolf has got his sheep', async () => {
    await game.openPrefab('DragBlock_JOT_19');
    await game.play(pulls('DragBlock_JOT_19', 'a^2<4').slice(0, 1), { slowness: 0.5 });
    await game.until(() => level().hadEnd || level().isStuck, 10);
    expect([level().won, game.said]).toEqual([true, []]);
  });

  it.each([
    ['plank', 'DragBlock_JOT_22'],
    ['wide block', 'Level_PIM_Block2'],
  ])('lets a %s slip out that a finger brought to the edge of the screen', async (_, prefab) => {
    await game.openPrefab(prefab);
    const sounds = vi.spyOn(soundManager, 'playSound');
    const plank = game.find('a');
    const way = [0, -130].map((x) => ({ x, y: 0 }));
    await game.play([{ in: 'a', draw: way }, { wait: 1 }]);
    expect(plank.worldPosition.x + plank.width / 2).toBeLessThan(-stage.width / 2);
    expect(sounds.mock.calls.filter(([name]) => name === 'glide')).toHaveLength(1);
    sounds.mockRestore();
  });

  it('lets go of a block that only a corner still holds', async () => {
    await game.openPrefab('DragBlock_PIM_14');
    const block = game.find('a');
    const { y } = block;
    await game.play([{ in: 'a', draw: [0, -80].map((x) => ({ x, y: 0 })) }, { wait: 2 }]);
    expect(block.y).toBeLessThan(y - 100);
  });

  it('stays as it is once it is won', async () => {
    await game.openPrefab('DragBlock_PIM_12');
    await game.play(solutions.DragBlock_PIM_12);
    await game.until(() => level().won, 2);
    const { x } = game.find('d');
    await game.play(pulls('DragBlock_PIM_12', 'd<').slice(0, 1));
    expect(game.find('d').x).toBeCloseTo(x, 0);
  });

  /** Takes somebody or something away at once, or puts it back. */
  const put = async (node: Node, isOut: boolean) => {
    node.x += isOut ? 1000 : -1000;
    await game.steps(1);
  };
  const texts = () => ['BlockLess', 'TimeLess'].map((name) => game.find(name).need(Label).text);
  const level = () => stage.canvas.getAllBelow(LevelBase)[0];

  it('counts its blocks, and its countdown goes on where it stopped', async () => {
    await game.open(GAME_MODE.DRAG_BLOCK, 3);
    const [a, b, c] = ['a', 'b', 'e'].map((name) => game.find(name));
    for (const block of [a, b, c]) {
      block.need(Body).type = 'static';
      await put(block, true);
    }
    await game.steps(60);
    expect(texts()).toEqual(['剩余0块', '3.00']);
    await put(b, false);
    expect(game.level.find('TimeLess')?.active).toBe(false);
    await game.steps(60);
    await put(b, true);
    expect(texts()).toEqual(['剩余0块', '2.98']);
  });

  it('is judged after two seconds when the dog leaves it before', async () => {
    await game.open(GAME_MODE.DRAG_BLOCK, 3);
    const dog = game.find('Doge');
    dog.need(Body).type = 'static';
    await put(dog, true);
    await put(dog, false);
    await game.steps(150);
    expect(level().hadEnd).toBe(false);

    await game.open(GAME_MODE.DRAG_BLOCK, 3);
    await put(game.find('Doge'), true);
    await game.steps(90);
    expect(level().hadEnd).toBe(false);
    await game.steps(30);
    expect(level().hadEnd).toBe(true);
  });
});
