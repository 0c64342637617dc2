import { soundManager } from '../../framework/soundManager';
import { wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import type { Node } from '../../stage';
import { Dye } from './Dye';
import { JOT_ConenectLine } from './JOT_ConenectLine';
import { RIVER } from './places';

/** All wade through the river, which washes false colours off them: only then one sees who is who. */
export class Ford extends JOT_ConenectLine {
  protected readonly shore = RIVER.y;
  protected readonly lament = '看清我的颜色呀！';
  protected readonly advice = '先按开始！';

  /** Whoever is touched shows who can be dragged instead. */
  protected equip(node: Node): void {
    node.onTouch({ start: () => this.pointOutHosts() }, this);
  }

  private pointOutHosts(): void {
    this.given.hosts.forEach(wriggle);
  }

  protected meetWater(node: Node, isFirst: boolean): void {
    if (isFirst) {
      remark(node, '哎呀，掉色了！');
      this.pointOutHosts();
    }
    soundManager.playSound('splash');
    node.getBelow(Dye)?.washOff();
  }

  protected arrive(node: Node): void {
    this.vanish(node);
  }
}
