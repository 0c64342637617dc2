import { soundManager } from '../../framework/soundManager';
import { Component, drawing, Node, type NodeProps, sprite } from '../../stage';
import { Body, Collider, type Contact, type ContactListener, Hinge } from '../../stage/physics';
import { JOT_mafeng } from '../bees';
import { isShielded } from './shield';

/** Bees that touch it are gone, unless a line is between them. */
export class JOT_dianwenpai
  extends Component<{ picture: Node; flash: Node }>
  implements ContactListener
{
  private isBoomIng = false;

  onContactBegin({ other: { node } }: Contact): void {
    if (!node.get(JOT_mafeng) || isShielded(this.given.picture, node)) return;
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
    picture.tween().to(0.05, { x: 4 }).to(0.05, { x: -4 }).to(0.05, { x: 0 }).repeat(2);
  }
}

const cord = (rope: number): Node => {
  const line = [
    { x: 0, y: 0 },
    { x: 0, y: -rope },
  ];
  return drawing({ name: 'cord' }, { line, stroke: { color: 0xa5633a, width: 10 } });
};

/**
 * A board that kills bees; everybody else may touch it. x and y are its middle. On a `rope` it
 * swings: then they are where that hangs, and `angle` is how it begins.
 */
export function electricBoard({
  width = 160,
  rope = 0,
  ...props
}: NodeProps & { width?: number; rope?: number }): Node {
  const at = { x: 0, y: -rope };
  const picture = sprite('things/electric-plate', { ...at, width });
  const flash = sprite('things/lightning', { height: 110, y: 30 - rope, active: false });
  const shape = { box: { width: 0.96 * width, height: 0.38 * width }, at };
  const board = new Node('board', props, ...(rope ? [cord(rope)] : []), picture, flash)
    .add(Body, { type: rope ? 'dynamic' : 'static' })
    .add(Collider, { shape, density: 12 })
    .add(JOT_dianwenpai, { picture, flash });
  return rope ? board.add(Hinge) : board;
}
