import { guarded } from './log';
import { taking } from './loop';
import type { Node } from './node';

const over = (power: number) => ({
  in: (t: number) => t ** power,
  out: (t: number) => 1 - (1 - t) ** power,
  inOut: (t: number) => (t < 0.5 ? (2 * t) ** power / 2 : 1 - (2 - 2 * t) ** power / 2),
});
const quad = over(2);
const cubic = over(3);
const quart = over(4);
const quint = over(5);
const BACK = 1.70158;
const backIn = (t: number) => t * t * ((BACK + 1) * t - BACK);

const easings = {
  linear: (t: number) => t,
  quadIn: quad.in,
  quadOut: quad.out,
  quadInOut: quad.inOut,
  cubicIn: cubic.in,
  cubicOut: cubic.out,
  cubicInOut: cubic.inOut,
  quartIn: quart.in,
  quartOut: quart.out,
  quartInOut: quart.inOut,
  quintIn: quint.in,
  quintOut: quint.out,
  sineIn: (t: number) => 1 - Math.cos((t * Math.PI) / 2),
  sineOut: (t: number) => Math.sin((t * Math.PI) / 2),
  sineInOut: (t: number) => (1 - Math.cos(t * Math.PI)) / 2,
  expoIn: (t: number) => (t === 0 ? 0 : 2 ** (10 * t - 10)),
  backIn,
  backOut: (t: number) => 1 - backIn(1 - t),
  backInOut: (t: number) => (t < 0.5 ? backIn(2 * t) / 2 : 1 - backIn(2 - 2 * t) / 2),
  elasticOut: (t: number) =>
    t === 0 || t === 1 ? t : 2 ** (-10 * t) * Math.sin((t * 10 - 0.75) * ((2 * Math.PI) / 3)) + 1,
  bounceOut: (t: number) => {
    const hop = [1 / 2.75, 2 / 2.75, 2.5 / 2.75, 1].findIndex((end) => t < end || end === 1);
    const middle = [0, 1.5, 2.25, 2.625][hop] / 2.75;
    return 7.5625 * (t - middle) ** 2 + [0, 0.75, 0.9375, 0.984375][hop];
  },
};
export type Easing = keyof typeof easings;

type NumberKeys<T> = { [K in keyof T]-?: T[K] extends number ? K : never }[keyof T];
/** The numbers of a target that a tween may change; `color` is blended by its three parts. */
type Goals<T> = Partial<Pick<T, NumberKeys<T>>>;

interface Action {
  /** Uses up to `seconds`; returns what it left over, or a negative number while it goes on. */
  advance(seconds: number): number;
  begin?(): void;
}

const blend = (from: number, to: number, share: number): number => {
  const part = (shift: number) => {
    const a = (from >> shift) & 255;
    const b = (to >> shift) & 255;
    return Math.round(a + (b - a) * share) << shift;
  };
  return part(16) | part(8) | part(0);
};

class Change<T extends object> implements Action {
  private time = 0;
  private from: number[] = [];
  private to: number[] = [];
  private keys: string[];
  private values: Record<string, number>;

  constructor(
    target: T,
    private seconds: number,
    private goals: Goals<T>,
    private easing: Easing,
    private relative: boolean,
  ) {
    this.keys = Object.keys(goals);
    // `Goals` lets only numbers of the target through.
    this.values = target as Record<string, number>;
  }

  begin(): void {
    const goals = Object.values<number>(this.goals as Record<string, number>);
    this.time = 0;
    this.from = this.keys.map((key) => this.values[key]);
    this.to = goals.map((goal, i) => goal + (this.relative ? this.from[i] : 0));
  }

  advance(seconds: number): number {
    this.time += seconds;
    // The tiny allowance lets 0.1 s end after 6 steps, exactly on the goal.
    const done = this.time > this.seconds - 1e-9;
    const share = done ? 1 : easings[this.easing](this.time / this.seconds);
    const { values } = this;
    this.keys.forEach((key, i) => {
      const from = this.from[i];
      const to = this.to[i];
      if (done) values[key] = to;
      else if (key === 'color') values[key] = blend(from, to, share);
      else values[key] = from + (to - from) * share;
    });
    return done ? Math.max(0, this.time - this.seconds) : -1;
  }
}

class Wait implements Action {
  private time = 0;
  constructor(private seconds: number) {}
  begin(): void {
    this.time = 0;
  }
  advance(seconds: number): number {
    this.time += seconds;
    return this.time > this.seconds - 1e-9 ? Math.max(0, this.time - this.seconds) : -1;
  }
}

class Call implements Action {
  constructor(
    private who: string,
    private run: () => unknown,
  ) {}
  advance(seconds: number): number {
    guarded(this.who, this.run);
    return seconds;
  }
}

class Together implements Action {
  private running: Sequence[] = [];
  constructor(private parts: Sequence[]) {}
  begin(): void {
    this.running = [...this.parts];
    for (const part of this.parts) part.begin();
  }
  advance(seconds: number): number {
    let left = seconds;
    for (const part of this.running) {
      const rest = part.advance(seconds);
      if (rest < 0) continue;
      this.running = this.running.filter((other) => other !== part);
      left = Math.min(left, rest);
    }
    return this.running.length === 0 ? left : -1;
  }
}

class Sequence implements Action {
  readonly actions: Action[] = [];
  private at = 0;
  private begun = false;
  private rounds = 0;
  times = 1;

  constructor(private life: { over: boolean }) {}

  begin(): void {
    this.rounds = 0;
    this.rewind();
  }
  private rewind(): void {
    this.at = 0;
    this.begun = false;
  }
  advance(seconds: number): number {
    let left = seconds;
    while (!this.life.over) {
      if (this.at === this.actions.length) {
        this.rounds++;
        // A round that takes no time must not repeat within one step for ever.
        if (this.rounds >= this.times) return left;
        this.rewind();
        if (left === seconds) return -1;
      }
      const action = this.actions[this.at];
      if (!this.begun) action.begin?.();
      this.begun = true;
      left = action.advance(left);
      if (left < 0) return -1;
      this.at++;
      this.begun = false;
    }
    return -1;
  }
}

/**
 * Changes numbers over time. Steps are chained and follow one another; it begins by itself:
 * `node.tween().to(0.3, { scale: 1 }, 'backOut').wait(1).call(() => node.destroy())`.
 */
export class Tween<T extends object> {
  private sequence: Sequence;
  private resolvers: (() => void)[] = [];
  tag?: string | number;

  constructor(
    readonly target: T,
    readonly owner?: Node,
    /** Shared by all chains of one tween, so that none goes on when it is stopped. */
    private life = { over: false },
  ) {
    this.sequence = new Sequence(life);
    taking.tweens.add(this);
  }

  to(seconds: number, goals: Goals<T>, easing: Easing = 'linear'): this {
    return this.chain(new Change(this.target, seconds, goals, easing, false));
  }

  by(seconds: number, changes: Goals<T>, easing: Easing = 'linear'): this {
    return this.chain(new Change(this.target, seconds, changes, easing, true));
  }

  set(goals: Goals<T>): this {
    return this.to(0, goals);
  }

  wait(seconds: number): this {
    return this.chain(new Wait(seconds));
  }

  call(run: () => unknown): this {
    return this.chain(new Call(this.owner?.name ?? 'tween', run));
  }

  /** Several chains at once; what follows waits for the longest. */
  together(...parts: ((part: Tween<T>) => unknown)[]): this {
    const sequences = parts.map((fill) => {
      const part = new Tween(this.target, this.owner, this.life);
      taking.tweens.delete(part);
      fill(part);
      return part.sequence;
    });
    return this.chain(new Together(sequences));
  }

  /** Plays everything chained so far this many times. */
  repeat(times: number): this {
    const round = this.sequence;
    round.times = times;
    this.sequence = new Sequence(this.life);
    return this.chain(round);
  }

  forever(): this {
    return this.repeat(Infinity);
  }

  tagged(tag: string | number): this {
    this.tag = tag;
    return this;
  }

  /** Resolves when the last step is done; never when the tween is stopped or its node goes. */
  end(): Promise<void> {
    return new Promise((resolve) => this.resolvers.push(resolve));
  }

  /** Nothing of it happens any more, no call either. */
  stop(): void {
    this.life.over = true;
    taking.tweens.delete(this);
  }

  /** Called by the loop. */
  advance(seconds: number): void {
    if (this.owner && !this.owner.isLive) {
      if (!this.owner.isValid) this.stop();
      return;
    }
    if (this.sequence.advance(seconds) < 0) return;
    taking.tweens.delete(this);
    for (const resolve of this.resolvers) resolve();
  }

  private chain(action: Action): this {
    this.sequence.actions.push(action);
    return this;
  }
}
