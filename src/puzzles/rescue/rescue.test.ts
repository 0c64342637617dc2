import { beforeAll, describe, expect, it } from 'vitest';
import { LevelBase, PAGE } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { Collider } from '../../stage/physics';
import { testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions, { forgiving: true });

let game: Player;
beforeAll(async () => {
  game = await startGame();
});

const points = (...places: [x: number, y: number][]): Point[] => places.map(([x, y]) => ({ x, y }));

/** Wakes the stage and helps nobody. */
const aside = points([650, 900], [720, 900]);

/** Leans on the stone next to the cliff, until that falls. */
const prop = points([508, 250], [508, 481], [610, 250], [513, 250]);

describe('somebody without help is lost to', () => {
  it.each([
    ['spikes below', 'POTK_DU_1', points([280, 500], [420, 500])],
    [
      'spikes behind a thin stick, over which he steps',
      'POTK_DU_4',
      points([250, 400], [346, 400]),
    ],
    ['spikes above a fan', 'POTK_DU_9', points([170, 315], [560, 315])],
    ['spikes below a seesaw', 'POTK_DU_11', aside],
    ['a line drawn in the earth below him', 'POTK_DU_11', points([30, 300], [200, 300])],
    ['a barrier', 'POTK_DU_12', aside],
    ['a swinging ball', 'POTK_DU_7', points([20, 900], [100, 900])],
    ['a friend whom no boulder hits', 'POTK_DU_8', points([185, 330], [185, 560])],
    ['a saw', 'POTK_DU_10', aside],
    ['a rising trap', 'POTK_DU_6', aside],
    ['a trap that did not wait for him', 'POTK_DU_13', points([70, 590], [450, 590])],
    ['the depth', 'POTK_DU_5', aside],
    ['a falling rock', 'DrawLine_PIM_1', aside],
    ['a seesaw that hurls him', 'DrawLine_PIM_3', points([40, 500], [80, 500])],
    ['falling stones', 'DrawLine_PIM_4', aside],
    ['a prop that pushes him off the cliff', 'DrawLine_PIM_4', prop],
  ])('%s', async (_hazard, prefab, draw) => {
    await game.openPrefab(prefab);
    await game.play([{ draw }]);
    const ended = () => game.isOpen(PAGE.LOSEPAGE) || game.isOpen(PAGE.WINPAGE);
    await game.until(ended, 12);
    expect(game.isOpen(PAGE.LOSEPAGE)).toBe(true);
  });
});

it('is stuck when nobody gets any further, until another line helps', async () => {
  await game.openPrefab('POTK_DU_11');
  const level = game.level.need<LevelBase>(LevelBase);
  await game.play([{ draw: points([440, 480], [540, 500]) }]);
  await game.until(() => level.isStuck, 12);
  await game.play(solutions.POTK_DU_11);
  await game.until(() => level.won, 12);
  expect(level.isStuck).toBe(false);
});

it('lets nothing fall on him who has been saved, even without his roof', async () => {
  await game.openPrefab('DrawLine_PIM_1');
  await game.play(solutions.DrawLine_PIM_1);
  await game.until(() => game.level.need<LevelBase>(LevelBase).won, 8);
  game.level.find('LineNode')?.destroy();
  const [rock, man] = ['rock', 'man'].map((name) => game.find(name));
  for (let i = 0; i < 80; i++) {
    await game.steps(1);
    expect(rock.y - man.y).toBeGreaterThan(110);
  }
});

it('walks safely on a bridge over fans: no wind gets through', async () => {
  await game.openPrefab('POTK_DU_9');
  await game.play([{ draw: points([144, 325], [202, 421], [548, 421], [577, 325]) }]);
  await game.until(() => game.level.need<LevelBase>(LevelBase).won, 12);
});

it('keeps the barrier shut as long as nothing lies in its basket', async () => {
  await game.openPrefab('POTK_DU_12');
  await game.play([{ draw: points([20, 1000], [20, 900]) }, { wait: 4 }]);
  expect(Math.abs(game.find('barrier').angle)).toBeLessThan(2);
});

it.each([
  [
    'a line that holds the ball, and pushes',
    'DrawLine_PIM_2',
    points([354, 735], [308, 735], [308, 799], [460, 799], [460, 270]),
    '线把我推下去了！',
  ],
  [
    'a roof and the ball',
    'DrawLine_PIM_2',
    points([290, 270], [290, 500], [460, 500], [460, 270]),
    '铁球太重，挡不住！',
  ],
  [
    'a rock, while the big one has a roof',
    'DrawLine_PIM_9',
    points([90, 300], [90, 640], [330, 640], [330, 300]),
    '我才是小人！',
  ],
  [
    'a roof without feet',
    'DrawLine_PIM_7',
    points([190, 340], [190, 600], [560, 600], [560, 340]),
    '要是有把伞就好了！',
  ],
  ['a line from above', 'DrawLine_PIM_2', points([340, 500], [420, 500]), '线撞到我了！'],
  [
    'a line that pushes him off the screen',
    'POTK_DU_3',
    points([115, 517], [231, 401]),
    '我出界了！',
  ],
])('says what has hit him: %s', async (_, prefab, draw, words) => {
  await game.openPrefab(prefab);
  await game.play([{ draw }]);
  await game.until(() => game.said.includes(words), 8, words);
});

describe('drawing', () => {
  const lines = (): Node[] => [...game.level.below()].filter((node) => node.name === 'LineNode');

  it('makes a body of exactly what the finger drew, however sharp its turns are', async () => {
    const draw = points([150, 600], [300, 900], [160, 610], [400, 900], [170, 620]);
    for (const slowness of [0.2, 3]) {
      await game.openPrefab('DrawLine_PIM_1');
      await game.play([{ draw }], { slowness });
      const [line] = lines();
      const outline = line.need(Collider).worldOutline.map((point) => game.level.toLocal(point));
      for (const corner of draw) {
        const nearest = Math.min(...outline.map((point) => distance(point, corner)));
        expect(nearest).toBeLessThan(13);
      }
    }
  });

  it('needs a real stroke; until then nothing moves', async () => {
    await game.openPrefab('DrawLine_PIM_1');
    const rock = game.find('rock');
    const before = rock.position;
    const way = points([100, 500], [300, 500]);
    await game.play([
      { tap: { x: 300, y: 500 } },
      { draw: points([300, 500], [306, 503]) },
      { wait: 1 },
    ]);
    expect(lines()).toEqual([]);
    expect(rock.position).toEqual(before);
    // Of two fingers one draws.
    await game.play([{ fingers: [way, way.map(({ x, y }) => ({ x, y: y + 200 }))] }]);
    expect(lines()).toHaveLength(1);
  });
});
