import { distance, type Point } from '../../../stage';
import { STEP } from '../../../stage/loop';
import { inTime } from './inTime';
import type { Road } from './Road';

/** Gives whoever takes it some more of his kind: "+3", or "x2" for all that he has by then. */
export interface Bubble {
  at: Point;
  gives: string;
}

/** Stops whoever comes too near. */
export interface Danger {
  at(): Point;
  /** Nobody knows where it will be. */
  isMoving?: boolean;
  reach: number;
}

/** How all walk, and what is asked of them. */
export interface Terms {
  /** Px per second. */
  speed: number;
  /** How many must have a way before everybody is judged. */
  need: number;
  /** Two who come as near as this have met. */
  near: number;
  /** Seconds from one to the next where they come one after another, without an end. */
  space?: number;
  /** They arrive in the order of their lines. */
  inOrder?: boolean;
  /** Where ways touch, everybody arrives at the same moment. */
  inTime?: boolean;
  /** How many of each line must arrive; of those who come without an end, one is enough. */
  wanted?: readonly number[];
  /** Nothing may be left lying. */
  takesAll?: boolean;
  /** Seconds in which something may still go wrong. */
  patience?: number;
  bubbles?: readonly Bubble[];
  dangers?: readonly Danger[];
  /** Where the lines end, when nobody else may go there. */
  doors?: readonly Point[];
}

export interface Marcher {
  line: number;
  road: Road;
  speed: number;
  /** Px on his road; less than 0 while he waits for his turn. */
  gone: number;
  /** Takes bubbles, and leads those who come out of them. */
  leads: boolean;
}

export type News =
  | { what: 'out' | 'home'; who: Marcher }
  | { what: 'took'; who: Marcher; bubble: number }
  | { what: 'met'; who: Marcher; other: Marcher }
  | { what: 'hurt'; who: Marcher; danger: number }
  | { what: 'strayed'; who: Marcher; door: number };

/** How it ended; for lines that did not do what was asked of them. */
export interface End {
  won: boolean;
  failed: readonly number[];
}

/** Px within which somebody takes a bubble, or is at a door. */
const REACH = 48;
/** Seconds between those who come out of a bubble. */
const QUEUE = 0.2;

export const placeOf = ({ road, gone }: Marcher): Point => road.at(gone);

/** How many there are once a bubble is taken. */
export function grown(count: number, gives: string): number {
  const number = Number(gives.slice(1));
  if (gives.includes('+')) return count + number;
  return gives.includes('x') ? count * number : count;
}

/** Everybody walks his way, and whatever happens on it. It knows nothing of what can be seen. */
export class March {
  /** Those who have not arrived. */
  marchers: Marcher[] = [];
  /** By line: how many have arrived. */
  readonly arrived: number[];
  /** By line: how many there are, with those who have not come out yet. */
  readonly counts: number[];
  /** Those that nobody has taken. */
  readonly bubbles: Map<number, Bubble>;
  end?: End;
  /** What will be the end if nothing else happens: a moment passes from the last arrival on. */
  verdict?: End & { at: number };
  private readonly starts = new Map<number, { road: Road; at: number }>();
  private steps = 0;
  private news: News[] = [];

  constructor(
    private readonly terms: Terms,
    /** Seconds for each step. */
    private readonly grain = STEP,
  ) {
    this.arrived = Array(terms.need).fill(0);
    this.counts = Array(terms.need).fill(1);
    this.bubbles = new Map(terms.bubbles?.entries());
  }

  get time(): number {
    return this.steps * this.grain;
  }

  get hasBegun(): boolean {
    return this.starts.size > 0;
  }

  /** Those who are out and on their way. */
  get walking(): Marcher[] {
    return this.marchers.filter(({ gone }) => gone >= 0);
  }

  /** Lets those set off for whom these ways were drawn. */
  start(roads: ReadonlyMap<number, Road>): void {
    const { speed, inTime: isTimed } = this.terms;
    const first = roads.get(0);
    for (const [line, road] of roads) {
      this.starts.set(line, { road, at: this.steps });
      this.send(line, isTimed && first ? inTime(first, road, speed) : speed);
    }
  }

  /** How it ends when all are on their way. Nobody knows that before where dangers move. */
  foresee(): End | undefined {
    if (this.terms.dangers?.some(({ isMoving }) => isMoving)) return undefined;
    const ahead = new March(this.terms, this.grain);
    while (!ahead.end) {
      const now = [...this.starts].filter(([, { at }]) => at === ahead.steps);
      ahead.start(new Map(now.map(([line, { road }]) => [line, road])));
      ahead.step();
    }
    return ahead.end;
  }

  private send(line: number, speed = this.terms.speed): void {
    const start = this.starts.get(line);
    if (start) this.add({ line, road: start.road, speed, gone: 0, leads: true });
  }

  private add(marcher: Marcher): void {
    this.marchers.push(marcher);
    if (marcher.gone >= 0) this.news.push({ what: 'out', who: marcher });
  }

  /** Answers what has happened. */
  step(): News[] {
    this.steps++;
    this.stream();
    this.marchers = this.marchers.filter((marcher) => this.walk(marcher));
    const { walking } = this;
    for (const marcher of walking) {
      if (marcher.leads) this.take(marcher);
      this.watch(marcher);
    }
    this.meet(walking);
    this.judge();
    const { news } = this;
    this.news = [];
    return news;
  }

  private stream(): void {
    const { space } = this.terms;
    if (!space) return;
    const rhythm = Math.round(space / this.grain);
    for (const [line, { at }] of this.starts) if ((this.steps - at) % rhythm === 0) this.send(line);
  }

  /** Answers whether he is still on his way. */
  private walk(marcher: Marcher): boolean {
    const waited = marcher.gone < 0;
    marcher.gone += marcher.speed * this.grain;
    if (waited && marcher.gone >= 0) this.news.push({ what: 'out', who: marcher });
    if (marcher.gone < marcher.road.length) return true;
    marcher.gone = marcher.road.length;
    this.arrived[marcher.line]++;
    this.news.push({ what: 'home', who: marcher });
    const late = this.arrived.indexOf(0);
    if (this.terms.inOrder && late >= 0 && late < marcher.line) this.fail([late]);
    return false;
  }

  private take(marcher: Marcher): void {
    const { line, road, speed } = marcher;
    for (const [bubble, { at, gives }] of this.bubbles) {
      if (distance(placeOf(marcher), at) > REACH) continue;
      this.bubbles.delete(bubble);
      const before = this.counts[line];
      this.counts[line] = grown(before, gives);
      for (let i = 0; i < this.counts[line] - before; i++)
        this.add({ line, road, speed, gone: -i * QUEUE * speed, leads: false });
      this.news.push({ what: 'took', who: marcher, bubble });
    }
  }

  private watch(who: Marcher): void {
    const { dangers = [], doors = [] } = this.terms;
    const at = placeOf(who);
    const danger = dangers.findIndex((one) => distance(at, one.at()) < one.reach);
    if (danger >= 0) this.fail([who.line], { what: 'hurt', who, danger });
    const end = doors[who.line];
    const door = doors.findIndex((one) => one !== end && distance(at, one) < REACH);
    if (door >= 0) this.fail([who.line], { what: 'strayed', who, door });
  }

  /** Those of one line are used to each other. */
  private meet(walking: readonly Marcher[]): void {
    const places = walking.map(placeOf);
    for (const [i, who] of walking.entries())
      for (let j = i + 1; j < walking.length && !this.end; j++) {
        const other = walking[j];
        if (who.line !== other.line && distance(places[i], places[j]) < this.terms.near)
          this.fail([who.line, other.line], { what: 'met', who, other });
      }
  }

  private fail(failed: number[], news?: News): void {
    if (news) this.news.push(news);
    this.end ??= { won: false, failed };
  }

  private judge(): void {
    this.verdict ??= this.judged();
    if (this.verdict && this.steps >= this.verdict.at) this.end ??= this.verdict;
  }

  private judged(): (End & { at: number }) | undefined {
    const { need, space, takesAll, patience = 0 } = this.terms;
    const wanted = space ? undefined : this.terms.wanted;
    if (this.starts.size < need || this.arrived.includes(0)) return undefined;
    if ((wanted || takesAll) && this.marchers.length > 0) return undefined;
    const failed = this.arrived.flatMap((count, line) =>
      count < (wanted?.[line] ?? 1) ? [line] : [],
    );
    const won = failed.length === 0 && !(takesAll && this.bubbles.size > 0);
    return { won, failed, at: this.steps + Math.round(patience / this.grain) };
  }
}
