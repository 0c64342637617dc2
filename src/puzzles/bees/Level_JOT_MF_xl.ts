import { Node } from '../../stage';
import { JOT_Radar } from './JOT_Radar';
import { Level_JOT_DrawLineMF } from './Level_JOT_DrawLineMF';

const GAP = 50;

/** These bees find every way that is left open. */
export class Level_JOT_MF_xl extends Level_JOT_DrawLineMF {
  protected override readonly lessTimeNum = this.given.seconds ?? 8;

  protected override attack(): void {
    const { phyStage, protectedMan } = this.given;
    const radar = new Node('radar', { x: 25, y: 200 });
    phyStage.append(
      radar.add(JOT_Radar, { target: protectedMan, radarNum: { x: 15, y: 16 }, gap: GAP }),
    );
    for (const hive of this.hives) hive.setRadar(radar.need(JOT_Radar));
    super.attack();
  }
}
