import { beforeAll, describe, expect, it } from 'vitest';
import { findWin } from '../../kit/turns';
import type { Solution } from '../../shell/solution';
import { Label } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { dangers, rulesOf, type Trip, type Turn } from './crossing';
import { rivers } from './crossings';
import { KAV_WolfAndSheep } from './KAV_WolfAndSheep';
import rows from './levels.json';
import { Passenger } from './passengers';
import { play, solutions } from './solutions';

testLevels(rows, solutions);

it.each([
  ['狐,羊羊,人', '狐羊', true],
  ['狐,羊羊,人', '狐羊羊', false],
  ['狼狼,牛,人', '狼狼牛牛', false],
  ['狼狼,牛,人', '狼狼牛', true],
  ['狼狼,牛,人', '狼狼牛人', false],
  ['狼,羊', '狼羊羊羊', true],
])('the rule %s means that on a bank with %s somebody is eaten: %s', (rule, bank, eaten) => {
  expect(dangers({ cast: '', rules: [rule] }, [...bank])).toHaveLength(eaten ? 1 : 0);
});

it('gets nobody across in equal trips when the first one carries a single sheep', () => {
  const rules = rulesOf(rivers.Level_KAV_WolfAndSheep4);
  const first = [0, 'row'] as const;
  expect(findWin(rules, first.reduce<Trip>(rules.after, rules.start))).toBeNull();
});

describe('a ferry', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  it.each<[string, string, Turn[]]>([
    ['leaves the wolf with the sheep', 'Level_KAV_WolfAndSheep', [0, 3, 'row']],
    ['leaves two wolves with a sheep', 'Level_KAV_WolfAndSheep2', [3, 4, 'row']],
    ['parts the big sheep', 'Level_KAV_WolfAndSheep3', [1, 2, 'row']],
    ['carries all at once', 'Level_KAV_WolfAndSheep4', [0, 1, 2, 3, 4, 5, 6, 'row']],
    [
      'carries two, and then three',
      'Level_KAV_WolfAndSheep4',
      [0, 1, 'row', 1, 'row', 2, 3, 'row'],
    ],
    ['is too heavy', 'Level_KAV_WolfAndSheep5', [0, 3, 'row']],
    ['leaves the cow with the cabbage', 'Level_DU_CrossRiver', [0, 1, 'row']],
  ])('that %s loses', async (_, prefab, turns) => {
    await game.openPrefab(prefab);
    await game.play(play(rivers[prefab], ...turns));
    expect(await outcome(game)).toBe('lost');
  });

  it.each<[string, Turn[], eaten: string[]]>([
    ['Level_KAV_WolfAndSheep', [0, 2, 'row'], ['菜3']],
    ['Level_DU_CrossRiver', [0, 'row'], ['羊1', '菜2']],
  ])('is lost when all have had their meal: %s', async (prefab, turns, eaten) => {
    await game.openPrefab(prefab);
    await game.play(play(rivers[prefab], ...turns).slice(0, -1));
    await game.until(() => game.level.getBelow(KAV_WolfAndSheep)?.hadEnd, 5);
    const all = game.level.getAllBelow(Passenger).map(({ node }) => node);
    expect(all.filter(({ active }) => !active).map(({ name }) => name)).toEqual(eaten);
  });

  it('keeps everybody on his seat until he is brought ashore', async () => {
    const prefab = 'Level_KAV_WolfAndSheep2';
    await game.openPrefab(prefab);
    const seat = () => game.find('狼1').x;
    await game.play([{ tap: '狼0' }, { wait: 0.3 }, { tap: '狼1' }, { wait: 0.5 }]);
    const before = seat();
    await game.play([{ tap: '狼0' }, { wait: 0.5 }]);
    expect(seat()).toBe(before);
    await game.openPrefab(prefab);
    const lastTrip = solutions[prefab].findLastIndex((move) => 'press' in move);
    await game.play([...solutions[prefab].slice(0, lastTrip + 1), { wait: 2 }]);
    expect(game.level.getBelow(KAV_WolfAndSheep)?.hadEnd).toBe(false);
    expect(game.said).toContain('带我上岸！');
    await game.play(solutions[prefab].slice(lastTrip + 1));
    expect(await outcome(game)).toBe('won');
  });

  it('threatens nobody while the last ones land one by one', async () => {
    const prefab = 'Level_KAV_WolfAndSheep3';
    await game.openPrefab(prefab);
    const lastTrip = solutions[prefab].findLastIndex((move) => 'press' in move);
    await game.play(solutions[prefab].slice(0, lastTrip + 1));
    for (const move of solutions[prefab].slice(lastTrip + 1)) {
      await game.play([move]);
      expect(game.find('Ferry').parent?.find('thought')).toBeFalsy();
    }
    expect(await outcome(game)).toBe('won');
  });

  it('takes aboard whom a finger brings, two at most, and nobody on the way', async () => {
    await game.openPrefab('Level_KAV_WolfAndSheep');
    const bring = (name: string): Solution => {
      const { x, y } = game.level.toLocal(game.find(name).worldMiddle);
      return [
        {
          draw: [
            { x, y },
            { x: 0, y: -90 },
          ],
        },
        { wait: 0.3 },
      ];
    };
    for (const name of ['人0', '羊1', '狼2']) await game.play(bring(name));
    const aboard = () => game.find('Ferry').children.map(({ name }) => name);
    expect(aboard()).toEqual(['raft', '人0', '羊1']);
    await game.play([{ press: 'btn_Yellow' }, { tap: '菜3' }, { tap: '羊1' }, { wait: 1.5 }]);
    expect(aboard()).toEqual(['raft', '人0', '羊1']);
  });

  it('answers who presses again that it is under way', async () => {
    await game.openPrefab('Level_DU_CrossRiver');
    const board = ['人0', '羊1', '菜2'].flatMap((tap): Solution => [{ tap }, { wait: 0.3 }]);
    await game.play([...board, { press: 'btn_Yellow' }, { wait: 0.3 }, { press: 'btn_Yellow' }]);
    expect(game.find('message').need(Label).text).toBe('船正在移动!!');
  });
});
