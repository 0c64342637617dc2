import { uiModule } from '../../framework/boxes';
import { Actor, actor } from '../../kit/actors';
import { Component, type Direction, directions, type Node, sprite } from '../../stage';

const angles: Record<Direction, number> = { right: 0, up: 90, left: 180, down: -90 };

/** The chick. Whoever has paid for a tip sees an arrow from it for each step of the way. */
export class zzsPlayer extends Component<{ arrow: Node; pitch: number }> {
  private tips: readonly Direction[] = [];
  private steps = 0;

  showTip(tips: readonly Direction[]): void {
    this.tips = tips;
    this.showTips();
  }

  /** Sets out. A step off the way that was paid for ends the arrows. */
  leave(way: Direction): void {
    const tip = this.tips[this.steps++];
    this.given.arrow.active = false;
    this.node.need(Actor).step(this.steps % 2 === 0);
    if (!tip || tip === way) return;
    this.tips = [];
    uiModule.showMessageBox('你跟小鸡有仇对吧？');
  }

  /** The next arrow. */
  showTips(): void {
    const { arrow, pitch } = this.given;
    const tip = this.tips[this.steps];
    arrow.active = tip !== undefined;
    if (!tip) return;
    const { x, y } = directions[tip];
    arrow.position = { x: x * pitch * 0.62, y: -y * pitch * 0.62 };
    arrow.angle = angles[tip];
  }
}

export function chick(pitch: number): Node {
  const arrow = sprite('ui/sign-right', { name: 'tipNode', width: pitch * 0.42, color: 0x7a3ff2 });
  arrow.active = false;
  const player = actor('chick', { height: pitch * 1.1 });
  player.append(arrow);
  return Object.assign(player, { name: 'player', order: 2 }).add(zzsPlayer, { arrow, pitch });
}
