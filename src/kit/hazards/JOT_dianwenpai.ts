import { soundManager } from '../../framework/soundManager';
import { Component, Node, type NodeProps, sprite } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { JOT_mafeng } from '../bees';
import { isShielded } from './shield';

/** Bees that touch it are gone, unless a line is between them. */
export class JOT_dianwenpai
  extends Component<{ picture: Node; flash: Node }>
  implements ContactListener
{
  private isBoomIng = false;

  onContactBegin({ other: { node } }: Contact): void {
    if (!node.get(JOT_mafeng) || isShielded(this.node, node)) return;
    this.startboomAni();
    node.destroy();
  }

  startboomAni(): void {
    if (this.isBoomIng) return;
    this.isBoomIng = true;
    soundManager.playSound('zap');
    const { picture, flash } = this.given;
    flash.active = true;
    flash.scale = 0;
    flash
      .tween()
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .to(0.2, { scaleX: 0, scaleY: 0 })
      .call(() => {
        flash.active = this.isBoomIng = false;
      });
    picture.tween().to(0.05, { y: 4 }).to(0.05, { y: -4 }).to(0.05, { y: 0 }).repeat(2);
  }
}

/** A board that kills bees; x and y are its middle. Everybody else may touch it. */
export function electricBoard({ width = 160, ...props }: NodeProps & { width?: number }): Node {
  const picture = sprite('things/electric-plate', { width });
  const flash = sprite('things/lightning', { height: 110, y: 30, active: false });
  return new Node('board', { ...props, width, height: 0.42 * width }, picture, flash)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width: 0.96 * width, height: 0.38 * width } } })
    .add(JOT_dianwenpai, { picture, flash });
}
