import { beforeAll, describe, expect, it } from 'vitest';
import { findWin, playTurns, TurnLevel } from '../../kit/turns';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { bolt, jostle } from './answers';
import { fields, rulesOf } from './fields';
import { type Herd, herding, type Step, THROWS } from './herd';
import { ideas } from './ideas';
import { readLand } from './land';
import rows from './levels.json';
import { sentences } from './sentences';
import { leading, solutions } from './solutions';

testLevels(rows, solutions);

it('tells in words how to win, as the rules have it', () => {
  const told = rows
    .flatMap(({ levels }) => Object.values(levels))
    .flatMap((level) =>
      typeof level === 'object' && 'tips' in level && level.tips.startsWith('1.') ? [level] : [],
    );
  expect(told.length).toBe(4);
  for (const { prefab, tips } of told) expect(tips).toBe(sentences(fields[prefab]));
});

it.each(['level_3', 'level_6', 'level_4_notuse'])('%s can be won whatever chance wants', (name) => {
  for (let luck = 0; luck < THROWS; luck++)
    expect(findWin(rulesOf(fields[name], luck)), `throw ${luck}`).not.toBeNull();
});

describe('a single animal', () => {
  // It stands on B; a pen, an exit and a meadow lie beside it.
  const answers = (herders: string, exits = 'D') => {
    const land = readLand({
      drawing: 'A B C D E',
      paths: 'BA BC BD',
      pens: 'C',
      exits,
      herders,
      animals: 'B',
    });
    const { animals, end } = bolt(land, herding(land, bolt).start);
    return ['ABCDE'[animals[0]], end];
  };
  it.each([
    ['takes an exit', 'E', 'D', ['D', 'escaped']],
    ['would rather not go into the pen', 'DE', 'E', ['A', undefined]],
    ['goes into the pen when nothing else is left', 'AD', 'D', ['C', 'penned']],
    ['stays where no way is free', 'ACD', 'D', ['B', undefined]],
  ])('%s', (_, herders, exits, answer) => {
    expect(answers(herders, exits)).toEqual(answer);
  });
});

it('lets a cow take the first free point, unless the cows or the farmers are stuck', () => {
  const { land } = fields.level_3;
  const after = (herders: number[], animals: number[]) =>
    jostle((stuck) => stuck === 2)(land, { herders, animals, luck: 0 });
  // The free point is the top: only its neighbours B and C reach it.
  expect(after([1, 4], [2, 3]).animals).toEqual([0, 3]);
  expect(after([1, 2], [3, 4]).end).toBe('penned');
  // Chance lets the one at the top go, and the farmers below can't follow.
  expect(after([3, 4], [0, 1])).toMatchObject({ animals: [2, 1], end: 'cornered' });
});

describe('herding', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });
  const level = () => game.level.need(TurnLevel<Herd, Step>);

  it.each(Object.entries(ideas))('%s can be lost', async (prefab, wrong) => {
    for (const idea of Object.values(wrong)) {
      await game.openPrefab(prefab);
      await game.play(idea);
      expect(await outcome(game)).toBe('lost');
    }
  });

  it.each([
    // While the first one walks, and while the animal answers.
    ['Level_KAV_FamerAndCattle', 0.2, true],
    ['level_7', 0.2, false],
    ['level_7', 0.7, true],
  ])('%s lets another herder be chosen after %f s: %s', async (name, wait, isChosen) => {
    await game.openPrefab(name);
    const lead = leading(fields[name]);
    const { start } = rulesOf(fields[name]);
    const step = [...rulesOf(fields[name]).turns(start)].find(([herder]) => herder === 0);
    if (!step) throw new Error('the first one can go');
    await game.play([...lead(step, start).slice(0, 2), { wait }]);
    const there = level().now;
    const next = [...rulesOf(fields[name]).turns(there)].find(([herder]) => herder === 1);
    if (!next) throw new Error('the second one can go');
    const [choose, go] = lead(next, there);
    await game.play([choose, { wait: 1.2 }, go]);
    expect(level().now.herders[1] === next[1]).toBe(isChosen);
  });

  it('sends nobody down, to a taken point or past one', async () => {
    await game.openPrefab('level_7');
    const { start } = rulesOf(fields.level_7);
    const lead = leading(fields.level_7);
    // From B and D neither to A below, nor to each other, nor across the land.
    for (const step of [
      [1, 0],
      [1, 3],
      [2, 8],
    ] satisfies Step[])
      await game.play(lead(step, start));
    expect(level().now.herders).toEqual(start.herders);
  });

  it('tells why a cow in a corner far from the pen is not caught', async () => {
    const field = fields.Level_KAV_FamerAndCattle;
    await game.openPrefab('Level_KAV_FamerAndCattle');
    // Farmers on both exits; then one goes around by A to B, and she is left on C.
    const steps: Step[] = [
      [0, 6],
      [0, 3],
      [1, 8],
      [1, 5],
      [0, 0],
      [0, 1],
    ];
    await game.play(playTurns(rulesOf(field), steps, leading(field)));
    expect(level().now).toMatchObject({ animals: [2] });
    expect(game.said.join()).toContain('牛棚不在旁边');
  });

  it('shows that nothing can be won any more', async () => {
    const field = fields.Level_KAV_FamerAndCattle;
    await game.openPrefab('Level_KAV_FamerAndCattle');
    // From J to H: the cow will always find a way around.
    await game.play(leading(field)([0, 7], rulesOf(field).start));
    await game.until(() => level().isStuck, 5);
  });
});
