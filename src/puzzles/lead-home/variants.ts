import type { JoinEnd } from '../../kit/join';
import { KAV_NewConenectLine } from './KAV_NewConenectLine';
import type { Terms } from './rules/March';
import type { Road } from './rules/Road';

/** A line may begin at either end. */
export class KAV_ConectLineDownToUp extends KAV_NewConenectLine {
  /** What is special about the walk. */
  static readonly terms: Partial<Terms> = {};

  protected override mayStart(end: JoinEnd): boolean {
    const partners = this.given.ends.filter((other) => this.isPartner(end, other));
    return this.isWaiting(end) || partners.some((other) => this.isWaiting(other));
  }
}

/** They must arrive one after another. */
export class PIM_NewConenectLine extends KAV_ConectLineDownToUp {
  static override readonly terms = { inOrder: true };
}

/** On each line one follows the other. */
export class PIM_NewConenectLine2 extends KAV_ConectLineDownToUp {
  static override readonly terms = { space: 1 };
}

/** The same, and the first ones set off before the last line is there. */
export class PIM_NewConenectLine3 extends KAV_ConectLineDownToUp {
  static override readonly terms = { space: 0.5, patience: 2 };

  protected override joined(line: number): void {
    const road = this.roads.get(line);
    if (road) this.MoveStart(new Map([[line, road]]));
    this.callWaiting();
  }
}

/** One sets off on each line, and fetches others on his way. */
export class PIM_NewConenectLine6 extends KAV_ConectLineDownToUp {
  static override readonly terms = { patience: 2 };
}

/** The same, and where they come from it says how many are still inside. */
export class PIM_NewConenectLine4 extends PIM_NewConenectLine6 {
  protected override MoveStart(roads: ReadonlyMap<number, Road>): void {
    this.given.preview.fill(roads);
    super.MoveStart(roads);
  }

  protected override cameOut(line: number): void {
    this.given.preview.empty(line);
  }
}

/** Where ways touch, all arrive at the same moment. */
export class PIM_NewConenectLine5 extends KAV_ConectLineDownToUp {
  static override readonly terms: Partial<Terms> = { inTime: true };
}

/** The same, and nothing may be left lying. */
export class PIM_NewConenectLine7 extends PIM_NewConenectLine5 {
  static override readonly terms = { inTime: true, takesAll: true };
}
