import { PourLevel } from './PourLevel';
import { type Glass, pouring, type Waters } from './pour';
import * as riddles from './riddles';

/** Each tube wants an amount of its own. */
export class KAV_PourWater extends PourLevel<Waters> {
  protected readonly glasses = riddles.tubes;
  readonly rules = pouring(this.glasses);
}

/** One bottle is to hold an amount that no mark on the others gives. */
export class KAV_PourWater2 extends PourLevel<Waters> {
  protected readonly glasses: readonly Glass[] = riddles.fiveOfTen;
  readonly rules = pouring(this.glasses, 'some');
}

export class DU_PourWater2 extends PourLevel<Waters> {
  protected readonly glasses: readonly Glass[] = riddles.eightOfTen;
  readonly rules = pouring(this.glasses, 'some');
}

/** Four cups are filled to the brim, and none gives anything back. */
export class KAV_PourWater3 extends PourLevel<Waters> {
  protected readonly glasses = riddles.cups;
  readonly rules = pouring(this.glasses);
}
