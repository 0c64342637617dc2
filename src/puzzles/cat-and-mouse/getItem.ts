import { soundManager } from '../../framework/soundManager';
import { sparks } from '../../kit/bodies';
import { Component, Label, type Node, type Overlap, type OverlapListener } from '../../stage';
import { RotatePlayer } from './RotatePlayer';

/** A number that lies around. It can be taken once, and is always upright. */
export class getItem
  extends Component<{ ValueChange: number; ShowValue: Node }>
  implements OverlapListener
{
  private WasUse = false;

  override update(): void {
    const { ValueChange, ShowValue } = this.given;
    this.node.angle = -(this.node.parent?.angle ?? 0);
    ShowValue.need(Label).text = ValueChange > 0 ? `+${ValueChange}` : String(ValueChange);
  }

  onOverlapEnter({ node }: Overlap): void {
    const player = node.get(RotatePlayer);
    if (this.WasUse || !player) return;
    this.WasUse = true;
    this.node.active = false;
    const { ValueChange } = this.given;
    player.addChangeValue(ValueChange);
    if (ValueChange > 0) {
      soundManager.playSound('ding');
      if (node.parent) sparks(node.parent, node.position);
    } else {
      soundManager.playVibrate();
      soundManager.playSound('error');
    }
  }
}
