import { inputSystem } from '../../shell/input';
import { LevelBase, PAGE } from '../../shell/levels';
import type { Move, Solution } from '../../shell/solution';
import { distance, type Node, type Point, stage } from '../../stage';
import { clock } from '../../stage/loop';
import { Body } from '../../stage/physics';
import type { Manner } from '../fingers';
import { type Player, seeded } from '../player';
import { forgetCulprit, lostTo } from './culprit';
import { isThere, nonsense } from './nonsense';

const HANDS = 20;
const RANDOM_PLAYS = 60;
/** Seconds from the last touch on, within which a try must be decided. */
const PATIENCE = 12;
/** When nothing has moved for so many seconds, nothing more will come. */
const STILL = 4;

/** How tries of one kind ended. */
export interface Tally {
  play: string;
  won: number;
  /** What the last winner did. */
  wonBy: Solution;
  /** The level showed that it was stuck, which another move may mend. */
  stuck: number;
  /** Nothing has begun: the level waits for a better move. */
  refused: number;
  /** Nothing told the player how his try had ended. */
  open: number;
  /** The largest share of the time that a try took to compute. */
  load: number;
  /** By what caused the loss. */
  lost: Record<string, number>;
}

/** 12 px off, up to 6 % larger or smaller, trembling, half to double speed; on low and high screens. */
function unsteadyHand(seed: number): Play {
  // Small seeds begin with almost the same number.
  const random = seeded((seed + 1) * 7919);
  const between = (from: number, to: number) => from + (to - from) * random();
  const turn = between(0, 2 * Math.PI);
  return {
    height: seed % 2 ? 1334 : 1624,
    shift: { x: 12 * Math.cos(turn), y: 12 * Math.sin(turn) },
    size: between(0.94, 1.06),
    tremble: between(0, 4),
    slowness: 2 ** between(-1, 1),
  };
}

/** Seconds by which a tap comes too early or too late where the moment counts. */
const TIMING = 0.05;
/** The same for whoever watches for the moment. */
const AIM = 0.02;

/**
 * What one wait before a tap is too long, the next one is shorter: whoever watches doesn't fall behind.
 * Before a button people wait until it answers.
 */
function mistimed(solution: Solution, hand: number): Solution {
  let late = 0;
  return solution.map((move, i) => {
    if (!('tap' in (solution[i + 1] ?? {}))) return move;
    const wave = Math.sin(2.4 * i + hand);
    // Who looks for the moment errs from there.
    if ('watch' in move) return { watch: (level) => longer(move.watch(level), AIM * wave) };
    if (!('wait' in move)) return move;
    const before = late;
    late = TIMING * wave;
    return { wait: Math.max(0, move.wait + late - before) };
  });
}

const longer = (move: Move | undefined, seconds: number): Move | undefined =>
  move && 'wait' in move ? { wait: Math.max(0, move.wait + seconds) } : move;

/** What the player can see of how his try went. */
type Verdict = 'won' | 'lost' | 'stuck' | 'refused' | undefined;

function count(tally: Tally, verdict: Verdict, made: Solution): void {
  if (verdict === 'lost') tally.lost[lostTo()] = (tally.lost[lostTo()] ?? 0) + 1;
  else tally[verdict ?? 'open']++;
  if (verdict === 'won') tally.wonBy = made;
}

/** Changes with every move of anything in the level. */
function sumOfPlaces(): number {
  let sum = 0;
  for (const { x, y, angle, active } of stage.canvas.below())
    sum = 0.999 * sum + x + 2 * y + 3 * angle + Number(active);
  return sum;
}

/** What falls, rolls or walks, and where it is now. */
const placesOfBodies = (): [Node, Point][] =>
  stage.canvas
    .getAllBelow(Body)
    .filter(({ type }) => type === 'dynamic')
    .map(({ node }) => [node, node.position]);

/** Px by which a pile settles without having been touched. */
const SETTLING = 3;

/** Neither have they moved nor has anybody joined them. */
const areThere = (places: readonly [Node, Point][]): boolean =>
  places.length > 0 &&
  places.length === placesOfBodies().length &&
  places.every(([node, place]) => node.isValid && distance(node.position, place) < SETTLING);

interface Play extends Manner {
  /** Of the screen. */
  height?: number;
}

/** Plays one level of a started game again and again. */
export class Trials {
  constructor(
    private readonly game: Player,
    private readonly mode: number,
    private readonly number: number,
  ) {}

  /** The level begins alike each time, and then chance has its own will. */
  private async tryOnce(
    tally: Tally,
    chance: number,
    moves: Iterable<Move>,
    { height, ...manner }: Play = {},
  ): Promise<void> {
    const { game } = this;
    await game.open(this.mode, this.number, height);
    stage.random = seeded((chance + 1) * 7919);
    forgetCulprit();
    const levels = stage.canvas.getAllBelow(LevelBase);
    const bodies = placesOfBodies();
    const made: Solution = [];
    const [steps, usage] = [clock.steps, process.cpuUsage()];
    for (const move of moves) {
      if (['won', 'lost'].includes(this.verdict(levels) ?? '')) break;
      // What it is about may have been lost by then.
      if ('in' in move && move.in && !isThere(move.in)) continue;
      made.push(move);
      await game.play([move], manner);
    }
    count(tally, await this.wait(levels, bodies), made);
    const seconds = (clock.steps - steps) / 60;
    tally.load = Math.max(tally.load, process.cpuUsage(usage).user / 1e6 / Math.max(1, seconds));
  }

  private verdict(levels: readonly LevelBase[]): Verdict {
    const ended = levels.find(({ hadEnd }) => hadEnd);
    if (ended?.won || this.game.isOpen(PAGE.WINPAGE)) return 'won';
    if (ended || this.game.isOpen(PAGE.LOSEPAGE)) return 'lost';
    return levels.some(({ isStuck }) => isStuck) || inputSystem.isStuck ? 'stuck' : undefined;
  }

  /** For a verdict, as long as one may still come. `bodies` is where they were before the first move. */
  private async wait(
    levels: readonly LevelBase[],
    bodies: readonly [Node, Point][],
  ): Promise<Verdict> {
    const verdict = () => this.verdict(levels);
    for (let second = 0, still = 0; second < PATIENCE && still < STILL && !verdict(); second++) {
      const before = sumOfPlaces();
      for (let step = 0; step < 60 && !verdict(); step++) await this.game.steps(1);
      still = sumOfPlaces() === before ? still + 1 : 0;
      if (second > 0 && !verdict() && areThere(bodies)) return 'refused';
    }
    return verdict();
  }

  async byHands(play: string, solution: Solution): Promise<Tally> {
    const tally = begin(play);
    for (let hand = 0; hand < HANDS; hand++)
      await this.tryOnce(tally, hand, mistimed(solution, hand), unsteadyHand(hand));
    return tally;
  }

  async nonsense(solution: Solution): Promise<Tally> {
    const tally = begin('nonsense');
    for (let seed = 1; seed <= RANDOM_PLAYS; seed++)
      await this.tryOnce(tally, seed, nonsense(solution, seeded(seed * 7919)));
    return tally;
  }
}

const begin = (play: string): Tally => ({
  play,
  won: 0,
  wonBy: [],
  stuck: 0,
  refused: 0,
  open: 0,
  load: 0,
  lost: {},
});
