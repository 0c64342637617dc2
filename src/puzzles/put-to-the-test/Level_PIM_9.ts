import { LevelBase } from '../../shell/levels';
import type { Button } from '../../stage';

/** One of several buttons is the right one. */
export class Level_PIM_9 extends LevelBase {
  OnClickBlock(data: string, { node }: Button): void {
    if (this.hadEnd) return;
    if (data === '1') this.Win(node.position);
    else if (data === '0') this.ShowWrong(node);
  }
}
