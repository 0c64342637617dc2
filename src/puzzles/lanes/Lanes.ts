import { STEP } from '../../stage/loop';

/** Somebody on his way up a lane. */
export interface Mover {
  kind: number;
  lane: number;
  /** How far he has come. */
  gone: number;
  speed: number;
  /** Somebody has lifted him up. */
  isHeld: boolean;
}

export interface Arrival {
  who: Mover;
  /** Who received him. */
  host: number;
}

/** After so many px, with a bridge in one lane. All others end there. */
export interface Water {
  gone: number;
  bridge: number;
}

/** Seconds from wave to wave, and how much faster each of them is. */
const WAVE = 1.5;
const HASTE = 1.3;
/** Those in one lane who are nearer than this are moved apart. */
const CLOSE = 40;
const APART = 60;

/**
 * Waves of movers go up their lanes, one of each kind at a time, faster and faster. At the upper ends
 * stand hosts who want their own kind and can trade places.
 */
export class Lanes {
  readonly movers: Mover[] = [];
  /** How many of his kind each host has received. */
  readonly counts: number[];
  private steps = 0;

  constructor(
    /** The kind of host at the end of each lane. */
    readonly hosts: number[],
    private readonly terms: {
      length: number;
      speed: number;
      /** So many of his kind each host wants. */
      wanted: number;
      water?: Water;
    },
  ) {
    this.counts = hosts.map(() => 0);
  }

  get isFull(): boolean {
    return this.counts.every((count) => count >= this.terms.wanted);
  }

  trade(one: number, other: number): void {
    const { hosts } = this;
    [hosts[one], hosts[other]] = [hosts[other], hosts[one]];
  }

  /** Answers who has arrived. */
  step(): Arrival[] {
    const { length, wanted, water } = this.terms;
    const wave = this.steps / Math.round(WAVE / STEP);
    // Who waits at the water would never be fewer.
    if (Number.isInteger(wave) && (!water || wave < wanted)) this.send(wave);
    this.steps++;
    for (const mover of this.movers)
      if (!mover.isHeld) mover.gone = Math.min(mover.gone + mover.speed * STEP, this.wayOf(mover));
    const there = this.movers.filter(({ isHeld, gone }) => !isHeld && gone >= length);
    return there.map((who) => {
      this.movers.splice(this.movers.indexOf(who), 1);
      const host = this.hosts[who.lane];
      if (host === who.kind) this.counts[host] = Math.min(wanted, this.counts[host] + 1);
      return { who, host };
    });
  }

  /** How far somebody gets in his lane. */
  private wayOf({ lane, gone }: Mover): number {
    const { water } = this.terms;
    return !water || lane === water.bridge || gone > water.gone ? Infinity : water.gone;
  }

  isWaiting(mover: Mover): boolean {
    return !mover.isHeld && mover.gone === this.wayOf(mover);
  }

  /** Nobody is under way. */
  get isCalm(): boolean {
    return this.movers.every((mover) => this.isWaiting(mover));
  }

  private send(wave: number): void {
    const speed = this.terms.speed * HASTE ** wave;
    this.hosts.forEach((_, kind) => {
      this.movers.push({ kind, lane: kind, gone: 0, speed, isHeld: false });
    });
    this.sort();
    for (const mover of this.movers) if (!mover.isHeld) mover.speed = speed;
  }

  /** Nobody stands on somebody else. */
  sort(): void {
    for (const lane of this.hosts.keys()) {
      const row = this.movers
        .filter((mover) => mover.lane === lane && !mover.isHeld)
        .sort((a, b) => b.gone - a.gone);
      for (let i = 1; i < row.length; i++)
        if (row[i - 1].gone - row[i].gone < CLOSE) row[i].gone -= APART;
    }
  }
}
