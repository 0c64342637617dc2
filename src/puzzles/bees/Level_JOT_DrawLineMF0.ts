import { JOT_tanhuang } from '../../kit/hazards';
import { Level_JOT_DrawLineMF } from './Level_JOT_DrawLineMF';

/** Of several springs only the one below him is loaded. */
export class Level_JOT_DrawLineMF0 extends Level_JOT_DrawLineMF {
  protected override fireSprings(): void {
    this.given.tanhuangNode?.need(JOT_tanhuang).tanqi();
  }
}
