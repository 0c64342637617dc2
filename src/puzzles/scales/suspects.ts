import { pick } from '../../kit/pick';
import { stage } from '../../stage';

/** A sheep weighs 1, the heavy one half as much again. */
const EXTRA = 0.5;

interface Weighing {
  left: readonly number[];
  right: readonly number[];
}

/** Where a sheep was when it was weighed. */
const sideOf = ({ left, right }: Weighing, sheep: number): 'left' | 'right' | 'none' =>
  left.includes(sheep) ? 'left' : right.includes(sheep) ? 'right' : 'none';

/**
 * Who is the heavy one? Whoever begins with too few sheep on the pans learns too little; then it may
 * turn out to be another one, but always one that fits all that the balance has shown.
 */
export class Suspects {
  heavy: number;
  private readonly weighings: Weighing[] = [];
  /** All that still fits. */
  private left: readonly number[];
  private isHopeless = false;
  private isWeak = false;

  constructor(count: number) {
    this.left = Array.from({ length: count }, (_, i) => i);
    this.heavy = Math.floor(stage.random() * count);
  }

  /** How much heavier the left pan is. */
  weigh(weighing: Weighing): number {
    const { left, right } = weighing;
    const isFirst = this.weighings.length === 0;
    if (isFirst && left.length === right.length && left.length > 0 && left.length < 3) {
      this.isWeak = true;
      this.isHopeless = left.length === 1;
      this.heavy = pick(this.left.filter((one) => sideOf(weighing, one) === 'none'));
    }
    if (!isFirst && this.isWeak) this.leaveDoubt(weighing);
    this.weighings.push(weighing);
    const side = sideOf(weighing, this.heavy);
    this.left = this.left.filter((one) => sideOf(weighing, one) === side);
    const extra = side === 'left' ? EXTRA : side === 'right' ? -EXTRA : 0;
    const difference = left.length - right.length + extra;
    if (!isFirst && this.isWeak && difference !== 0) this.isHopeless = true;
    return difference;
  }

  /** Where the beam would give the heavy one away, it is one of several others. */
  private leaveDoubt(weighing: Weighing): void {
    const alike = (sheep: number) =>
      this.left.filter((one) => sideOf(weighing, one) === sideOf(weighing, sheep));
    if (alike(this.heavy).length > 1) return;
    this.heavy = this.left.find((one) => alike(one).length > 1) ?? this.heavy;
  }

  /** Whether that is the heavy one; nobody wins by a guess that he could not know to be right. */
  choose(sheep: number): boolean {
    const others = this.left.filter((one) => one !== sheep);
    const isGuess = this.weighings.length === 0 || this.isHopeless;
    if (sheep === this.heavy && isGuess && others.length > 0) this.heavy = pick(others);
    return sheep === this.heavy;
  }
}
