/// <reference types="vite/types/importMeta.d.ts" />

import { fetchSolution } from '../../bundles';
import { type LevelRow, rows, solutionName } from '../../bundles/rows';
import { LevelBase, MainRoot } from '../../shell/levels';
import type { Ideas, Move, Solution } from '../../shell/solution';
import { stage } from '../../stage';
import { Body } from '../../stage/physics';
import { type Manner, type Player, seeded, startGame } from '../player';
import { lostTo, watchCulprits } from './culprit';
import { nonsense } from './nonsense';

const files = import.meta.glob<{ ideas: Ideas }>('../../puzzles/*/ideas.ts');

const HANDS = 20;
const RANDOM_PLAYS = 60;
/** Seconds from the last touch on, within which a try must be decided. */
const PATIENCE = 12;

/** How tries of one kind ended; the losses by what caused them. */
export interface Tally {
  play: string;
  won: number;
  /** The level showed that it was stuck, which another move may mend. */
  stuck: number;
  /** Nothing told the player how his try had ended. */
  open: number;
  lost: Record<string, number>;
}

export interface Findings {
  level: string;
  name: string;
  title: string;
  tallies: Tally[];
  /** Something falls or walks by itself, so that every try must come to an end. */
  moves: boolean;
  faults: string[];
}

/** Up to 12 px off, 6 % larger or smaller, trembling, half to double speed. */
function unsteadyHand(seed: number): Manner {
  const random = seeded(seed + 1);
  const between = (from: number, to: number) => from + (to - from) * random();
  const turn = between(0, 2 * Math.PI);
  return {
    shift: { x: 12 * Math.cos(turn), y: 12 * Math.sin(turn) },
    size: between(0.94, 1.06),
    tremble: between(0, 4),
    slowness: 2 ** between(-1, 1),
  };
}

/** Plays one level again and again in a started game. */
class Trials {
  constructor(
    private readonly game: Player,
    private readonly row: LevelRow,
  ) {}

  /** The level, once it has told how the try ended. */
  private verdict(): LevelBase | undefined {
    return stage.canvas.getAllBelow(LevelBase).find((level) => level.hadEnd || level.isStuck);
  }

  private async tryOnce(moves: Iterable<Move>, manner: Manner, tally: Tally): Promise<void> {
    const { game, row } = this;
    await game.open(row.list, row.place);
    for (const move of moves) {
      if (this.verdict()?.hadEnd) break;
      await game.play([move], manner);
    }
    for (let step = 0; step < PATIENCE * 60 && !this.verdict(); step++) await game.steps(1);
    const level = this.verdict();
    if (!level) tally.open++;
    else if (level.won) tally.won++;
    else if (!level.hadEnd) tally.stuck++;
    else tally.lost[lostTo()] = (tally.lost[lostTo()] ?? 0) + 1;
  }

  async hands(play: string, solution: Solution): Promise<Tally> {
    const tally = { play, won: 0, stuck: 0, open: 0, lost: {} };
    for (let hand = 0; hand < HANDS; hand++)
      await this.tryOnce(solution, unsteadyHand(hand), tally);
    return tally;
  }

  async nonsense(solution: Solution): Promise<Tally> {
    const tally = { play: 'nonsense', won: 0, stuck: 0, open: 0, lost: {} };
    for (let seed = 1; seed <= RANDOM_PLAYS; seed++)
      await this.tryOnce(nonsense(solution, seeded(seed * 7919)), {}, tally);
    return tally;
  }
}

let game: Player | undefined;

/** Plays a level, given as "MODE:NUMBER", with unsteady hands and then without any sense. */
export async function tryLevel(level: string): Promise<Findings> {
  if (!game) watchCulprits();
  game ??= await startGame();
  game.faults.length = 0;
  const row = rows.find((other) => levelOf(other) === level);
  const entry = row && MainRoot.LevelSystem.GetSignleLevelInfo(row.list, row.place);
  const solution = entry && (await fetchSolution(entry));
  if (!solution) throw new Error(`${level} has no solution`);
  const trials = new Trials(game, row);
  const tallies = [await trials.hands('solution', solution)];
  const { ideas } = (await files[`../../puzzles/${row.family}/ideas.ts`]?.()) ?? {};
  for (const [name, idea] of Object.entries(ideas?.[solutionName(row)] ?? {}))
    tallies.push(await trials.hands(name, idea));
  tallies.push(await trials.nonsense(solution));
  const moves = stage.canvas.getAllBelow(Body).some((body) => body.type === 'dynamic');
  const faults = game.faults.map((words) => words.join(' '));
  return { level, name: solutionName(row), title: row.title, tallies, moves, faults };
}

const levelOf = (row: LevelRow): string => `${row.list}:${row.place}`;

/** All levels that a word means: "4:13", "4:1-12", "4", a prefab's name or a family's. */
export function levelsFor(word: string): string[] {
  const [, mode, from, to = from] = /^(\d+)(?::(\d+)(?:-(\d+))?)?$/.exec(word) ?? [];
  const isMeant = (row: (typeof rows)[number]) => {
    if (!mode) return row.prefab === word || row.family === word;
    const number = row.place;
    return row.list === Number(mode) && (!from || (number >= Number(from) && number <= Number(to)));
  };
  return rows
    .filter(isMeant)
    .sort((a, b) => a.list - b.list || a.place - b.place)
    .map(levelOf);
}
export { misses, written } from './report';
