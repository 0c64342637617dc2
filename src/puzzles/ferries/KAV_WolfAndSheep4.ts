import { uiModule } from '../../framework/boxes';
import { KAV_WolfAndSheep } from './KAV_WolfAndSheep';

const TRIPS = 3;

/** Here all trips to the far bank must carry alike many, and be three at least. */
export class KAV_WolfAndSheep4 extends KAV_WolfAndSheep {
  private trips = 0;
  private first = 0;

  protected override landed(count: number): void {
    if (!this.isFarBank) return;
    this.trips++;
    this.first ||= count;
    if (count !== this.first) this.fail('每次运的数量不同');
    else if (this.trips < TRIPS && this.everybody.every(({ isAcross }) => isAcross))
      this.fail('没有用三次运完');
  }

  private fail(reason: string): void {
    uiModule.showMessageBox(reason);
    this.Lose(this.given.Ferry);
  }
}
