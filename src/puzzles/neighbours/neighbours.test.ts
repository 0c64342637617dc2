import { beforeAll, describe, expect, it } from 'vitest';
import { playTurns } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import rows from './levels.json';
import { NearJudge } from './NearJudge';
import { type Deed, MIDDLE, rulesOf } from './quarrel';
import { atFirst, solutions, wayOn } from './solutions';
import { villages } from './villages';

testLevels(rows, solutions);

describe('neighbours', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const settle = async (name: string, ...deeds: Deed[]) => {
    await game.openPrefab(name);
    const village = villages[name];
    await game.play(playTurns(rulesOf(village), deeds, atFirst(village)));
    return game.level.need(NearJudge);
  };

  it.each<[string, string, Deed[], number[]]>([
    [
      'at a corner',
      'Level_PIM_NearJudge2',
      [
        [0, 1],
        [1, 8],
      ],
      [1, 0],
    ],
    [
      'on one plot',
      'Level_SU_NearJudge7',
      [
        [0, 3],
        [1, 3],
      ],
      [1, 0],
    ],
    ['who live there already', 'Level_SU_NearJudge5', [[4, 12]], [4, 1, 2]],
  ])('quarrel %s', async (_, name, deeds, quarrel) => {
    const level = await settle(name, ...deeds);
    expect(level.now.quarrel).toEqual(quarrel);
    expect(await outcome(game)).toBe('lost');
  });

  it.each<[string, string, Deed[]]>([
    [
      '斜着也算相邻！',
      'Level_PIM_NearJudge2',
      [
        [0, 1],
        [1, 8],
      ],
    ],
    [
      '别挡着我看月亮！',
      'Level_PIM_NearJudge1',
      [
        [0, 0],
        [1, 3],
      ],
    ],
    [
      '这里有人啦！',
      'Level_PIM_NearJudge1',
      [
        [0, 0],
        [1, 0],
      ],
    ],
    ['我在泡澡呢！', 'Level_SU_NearJudge5', [[4, 16]]],
    ['嘘，自己人！', 'Level_SU_NearJudge5', [[4, 3]]],
  ])('say %s, and nobody else speaks', async (words, name, deeds) => {
    await settle(name, ...deeds);
    await game.until(() => game.said.includes(words), 1, words);
    expect(game.said).toEqual([words]);
  });

  it.each<[string, string, Deed[]]>([
    [
      'wolves',
      'Level_PIM_NearJudge3',
      [
        [0, 0],
        [1, 1],
      ],
    ],
    ['a bee and a pig', 'Level_SU_NearJudge5', [[4, 16]]],
  ])('%s fight for a second and a half, whatever they say', async (_, name, deeds) => {
    const level = await settle(name, ...deeds);
    // Half a second has gone by since the last one was dropped.
    await game.play([{ wait: 0.9 }]);
    expect(level.hadEnd).toBe(false);
    await game.play([{ wait: 0.2 }]);
    expect(level.hadEnd).toBe(true);
  });

  it('stay where they live, also the masked bee when it is recognised', async () => {
    const level = await settle('Level_SU_NearJudge5', [4, 3]);
    const { plots } = villages.Level_SU_NearJudge5;
    const draw = [plots[4].middle, plots[9].middle];
    await game.play([{ draw, in: 'land' }, { wait: 0.5 }]);
    expect(level.people[0].position).toEqual(plots[4].middle);
  });

  it('of one kind bear each other where there are clans', async () => {
    const level = await settle('Level_SU_NearJudge7', [0, 0], [1, 1], [2, 2]);
    expect(level.now.quarrel).toBeUndefined();
  });

  it('are none on a middle that was pulled out, which takes its rider along and stays there', async () => {
    const level = await settle('Level_PIM_NearJudge3', [0, MIDDLE], 'pull');
    const [rider] = level.people;
    const [middle] = level.given.gridRoot.children;
    expect(rider.position).toEqual(middle.position);
    const { position } = middle;
    // Beside its rider it can be touched, but not dragged.
    const edge = { x: position.x + 80, y: position.y };
    await game.play([{ draw: [edge, { x: 80, y: 0 }], in: 'land' }, { wait: 0.5 }]);
    expect(middle.position).toEqual(position);
    await game.play((await wayOn(game.level)) ?? []);
    expect(await outcome(game)).toBe('won');
  });

  it('can be fetched again from wherever they were dropped', async () => {
    const level = await settle('Level_PIM_NearJudge2');
    const [home] = level.people.map(({ position }) => position);
    await game.play([{ draw: [home, { x: -400, y: -900 }], in: 'land' }, { wait: 0.6 }]);
    await game.play((await wayOn(game.level)) ?? []);
    expect(await outcome(game)).toBe('won');
  });

  it('keep their middle when it is not pulled right out', async () => {
    const level = await settle('Level_PIM_NearJudge4');
    await game.play([
      {
        draw: [
          { x: 0, y: 0 },
          { x: 90, y: -150 },
        ],
        in: 'land',
      },
      { wait: 0.6 },
    ]);
    expect(level.now.isFree).toBeUndefined();
    expect(level.given.gridRoot.children[MIDDLE].position).toEqual({ x: 0, y: 0 });
  });
});
