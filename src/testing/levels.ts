import { beforeAll, describe, expect, it } from 'vitest';
import { type LevelGroup, named, rowsOf } from '../bundles/rows';
import { type LevelInfo, MainRoot, PAGE } from '../shell/levels';
import type { Solution } from '../shell/solution';
import type { Accident, Manner } from './fingers';
import { type Player, startGame } from './player';

interface Play extends Manner {
  height?: number;
}

/** A low and a high screen. */
const screens: Play[] = [{ height: 1334 }, { height: 1624 }];
/** What a person's hand does differently each time. */
const hands: Play[] = [
  { shift: { x: -8, y: 0 } },
  { shift: { x: 8, y: 0 } },
  { slowness: 0.5 },
  { slowness: 2 },
];

/** What hands do by accident on a bus. */
const accidents: Accident[] = ['thumb rests', 'thumb brushes', 'stroke is lost'];
/** From the last touch on, in seconds. */
const PATIENCE = 40;

/** Waits until the level has ended. */
export async function outcome(game: Player): Promise<'won' | 'lost'> {
  const ended = () => game.isOpen(PAGE.WINPAGE) || game.isOpen(PAGE.LOSEPAGE);
  await game.until(ended, PATIENCE, 'the level ends');
  await game.steps(1);
  return game.isOpen(PAGE.WINPAGE) ? 'won' : 'lost';
}

async function win(game: Player, level: LevelInfo, solution: Solution, play: Play): Promise<void> {
  const { mode, place } = level;
  game.faults.length = 0;
  await game.open(mode, place, play.height);
  await game.play(solution, play);
  expect.soft(await outcome(game), JSON.stringify(play)).toBe('won');
  const { LevelSystem } = MainRoot;
  expect.soft(LevelSystem.GetCurrLevel(mode)).toBe(LevelSystem.GetNextLevel(mode, place));
  expect.soft(game.faults).toEqual([]);
}

/**
 * Tests that every level of a family's `levels.json` can be won by its solution. Solutions of levels
 * with physics must be `forgiving`: a hand that goes elsewhere or slower wins, too. Accidents change
 * nothing, unless `anyTouchCounts`; in some levels a stroke that the phone takes away is a `lostTry`.
 */
export function testLevels(
  groups: readonly LevelGroup[],
  solutions: Readonly<Record<string, Solution>>,
  { forgiving = false, anyTouchCounts = false, lostTry = [] as readonly string[] } = {},
): void {
  const plays = forgiving ? [...screens, ...hands] : screens;
  describe('every level can be won', () => {
    let game: Player;
    beforeAll(async () => {
      game = await startGame();
    });
    for (const level of rowsOf(groups)) {
      const { mode, place, bundleName, solution: name, title } = level;
      it(`${mode}:${place} ${name} ${title}`, async () => {
        const solution = named(solutions, bundleName, name);
        if (!solution) throw new Error(`${name} has no solution`);
        for (const play of plays) await win(game, level, solution, play);
        for (const accident of anyTouchCounts ? [] : accidents)
          if (accident !== 'stroke is lost' || !lostTry.includes(name))
            await win(game, level, solution, { accident });
      });
    }
  });
}
