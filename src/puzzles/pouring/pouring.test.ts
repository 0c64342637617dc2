import { beforeAll, describe, expect, it } from 'vitest';
import { findWin, playTurns, type Rules } from '../../kit/turns';
import { LevelBase } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import { type Node, plus } from '../../stage';
import { outcome, testLevels } from '../../testing/levels';
import { type Player, startGame } from '../../testing/player';
import { judge } from './half';
import { KAV_PourWater3 } from './KAV_PourWater';
import { KAV_WaterInjection } from './KAV_WaterInjection';
import rows from './levels.json';
import { fuelling } from './petrol';
import { type Pour, poured, pouring, refusalOf } from './pour';
import * as riddles from './riddles';
import { solutions, tilt, turn } from './solutions';
import { type Deed, measuring, type Scales, weighing } from './weights';

// What has been poured stays so.
testLevels(rows, solutions, { lostTry: ['Level_KAV_PourWater4'] });

const pours = (words: string): Pour[] =>
  words.split(' ').map(([from, to]) => ({ from: Number(from), to: Number(to) }));

describe('the rules', () => {
  const glasses = [{ capacity: 7 }, { capacity: 3 }, { capacity: 4, isFixed: true }];

  it.each([
    ['as much as fits', [7, 1, 0], '01', [5, 3, 0], undefined],
    ['all that is there', [0, 2, 1], '12', [0, 0, 3], undefined],
    ['what a cup can not hold is spilled', [7, 0, 0], '02', [0, 0, 4], 2],
  ])('pour %s', (_, water, way, after, spilled) => {
    const [pour] = pours(way);
    expect(poured(glasses, { water }, pour)).toEqual(
      spilled === undefined ? { water: after } : { water: after, spilled },
    );
  });

  it('call a full glass full, even if there is nothing to pour', () => {
    expect(refusalOf(glasses, { water: [0, 3, 0] }, { from: 0, to: 1 })).toBe('full');
    expect(refusalOf(glasses, { water: [0, 2, 0] }, { from: 0, to: 1 })).toBe('empty');
  });

  it('stop a pour where the balance comes to rest, which costs a use; the tip shows the way of its words', () => {
    const deeds: Deed[] = [
      { put: 3, on: 'left' },
      { put: 4, on: 'left' },
      { put: 1, on: 'right' },
      { from: 0, to: 1 },
      { put: 1, on: 'left' },
      { off: 4 },
      { put: 2, on: 'right' },
      { from: 0, to: 2 },
      { from: 1, to: 2 },
      { off: 3 },
      { put: 1, on: 'left' },
      { from: 0, to: 1 },
    ];
    const last: Deed = { from: 1, to: 2 };
    expect(findWin(measuring)).toEqual([...deeds, last]);
    const seen: [string, number][] = [];
    let scales: Scales = weighing.start;
    for (const deed of deeds) {
      scales = weighing.after(scales, deed);
      if ('from' in deed) seen.push([scales.water.join(), scales.uses]);
    }
    expect(seen).toEqual([
      ['131,9,0', 2],
      ['115,9,16', 1],
      ['115,0,25', 1],
      ['90,25,25', 0],
    ]);
    // It has fallen, and everything is at home.
    expect([...scales.left, ...scales.right]).toEqual([]);
    expect(weighing.verdict(weighing.after(scales, last))).toBe('won');
  });

  it.each([
    [153, 45, false, 'won'],
    [150, -42.5, true, 'won'],
    [150, 4, true, 'won'],
    [150, 30, true, undefined],
    [192, 0, false, undefined],
    [170, 35, true, 'lost'],
    [120, 45, false, 'stuck'],
    [120, 45, true, 'lost'],
    [79, 70, false, 'lost'],
  ])('judge a cup with water up to %d at %d degrees', (water, angle, hasPoured, verdict) => {
    expect(judge(water, angle, hasPoured)).toBe(verdict);
  });
});

function carryOver(level: Node): Move {
  const ends = ['cup', 'LockCup'].map((name) => level.find(name)?.position ?? level.position);
  return { draw: ends };
}

function lift(level: Node): Move {
  const { position } = level.find('cup') ?? level;
  return { draw: [position, plus(position, { x: -120, y: 420 })] };
}

describe('a level', () => {
  let game: Player;
  beforeAll(async () => {
    game = await startGame();
  });

  const play = <State, Turn>(rules: Rules<State, Turn>, turns: Turn[]) =>
    playTurns(rules, turns, turn);

  it.each<[string, string, Solution]>([
    ['a cup runs over', 'Level_KAV_PourWater3', play(pouring(riddles.cups), pours('03'))],
    ['a car gets the wrong petrol', 'level_5', play(fuelling, pours('13 34'))],
    ['a car runs over', 'level_5', play(fuelling, pours('04'))],
    ['everything is poured over', 'Level_KAV_PourWater4', [{ watch: carryOver }]],
    ['a cup is turned too far', 'Level_KAV_PourWater4', tilt(0, 30, 60)],
    ['some water falls from high up', 'Level_KAV_PourWater4', [{ watch: lift }, ...tilt(0, 30)]],
  ])('is lost when %s', async (_, prefab, way) => {
    await game.openPrefab(prefab);
    await game.play(way);
    expect(await outcome(game)).toBe('lost');
  });

  it('is stuck as soon as no way wins any more, and says so', async () => {
    await game.openPrefab('Level_KAV_PourWater3');
    await game.play(play(pouring(riddles.cups), pours('02 23 02')));
    await game.steps(200);
    expect(game.level.getBelow(LevelBase)?.isStuck).toBe(false);
    await game.play(play(pouring(riddles.cups), pours('24 02 25')));
    await game.steps(300);
    expect(game.level.getBelow(LevelBase)?.isStuck).toBe(true);
  });

  it('leads a tip to where a glass stands while it still comes back from a pour', async () => {
    await game.openPrefab('Level_KAV_PourWater3');
    const level = game.level.getBelow(KAV_PourWater3);
    await game.play(play(pouring(riddles.cups), pours('02 23')));
    await game.until(() => level?.isFree, 5);
    expect(level?.isResting).toBe(false);
    const way = level?.wayOf({ from: 0, to: 2 });
    await game.steps(60);
    expect(way).toEqual([0, 2].map((i) => level?.given.vessels[i].position));
  });

  it('fills nothing at the tap while a bottle is carried or poured away', async () => {
    await game.openPrefab('Level_KAV_WaterInjection1');
    const begin = solutions.Level_KAV_WaterInjection1.slice(0, 2);
    await game.play([...begin, { wait: 3 }, { press: 'btnPour0' }, { press: 'Watertap' }]);
    await game.steps(200);
    expect(game.level.getBelow(KAV_WaterInjection)?.now.water).toEqual([0, 0]);
  });
});
