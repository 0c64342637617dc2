import { soundManager } from '../../framework/soundManager';
import { raise } from '../../kit/carry';
import { wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { clamp, type Node } from '../../stage';
import { Dragged } from './dragging';
import { BELOW, CLEAR, JOT_ConenectLine } from './JOT_ConenectLine';
import type { Mover, Water } from './Lanes';
import { RIVER, SHORE, START } from './places';

/** Seconds from one plea to be lifted over to the next. */
const PATIENCE = 3;

/** The river is deep: all cars are lifted onto the same bridge, so the places have to come to them. */
export class Crossing extends JOT_ConenectLine {
  protected readonly shore = SHORE;
  protected readonly lament = '我的车位没来接我！';
  protected readonly advice = '先换好车位，\n再按开始！';

  protected override get barrier(): Water {
    return { gone: SHORE - START, bridge: RIVER.bridge };
  }

  override start(): void {
    super.start();
    const { bridge } = this.given;
    const start = () => remark(bridge, '我搬不动，搬车位吧！', BELOW);
    bridge.onTouch({ start }, this);
    this.every(PATIENCE, () => {
      for (const [mover, node] of this.nodes) if (this.lanes.isWaiting(mover)) wriggle(node);
    });
  }

  protected equip(node: Node, mover: Mover): void {
    node.add(JOT_ContMoveItem, { level: this, mover });
  }

  protected meetWater(node: Node, isFirst: boolean): void {
    if (isFirst) remark(node, '没有桥，抱我去桥那边！', BELOW);
    soundManager.playSound('honk');
    wriggle(node);
  }

  /** From now on he goes wherever his host does. */
  protected arrive(node: Node, host: Node): void {
    node.touchListeners.length = 0;
    node.moveTo(host, { keepPlace: true });
    node.tween().to(0.15, { x: 0, y: 0, scaleX: 0.9, scaleY: 0.9 }, 'quadOut');
  }

  /** Somebody was let go: in the lane with the bridge he goes on, elsewhere he goes back. */
  drop(mover: Mover, node: Node): void {
    const { position } = node;
    const { bridge } = this.given;
    const isOver = START + mover.gone > RIVER.y;
    mover.isHeld = false;
    if (Math.abs(position.x - bridge.x) < bridge.width / 2) {
      mover.lane = RIVER.bridge;
      // Nobody is set down beyond the bridge, where he might have arrived already.
      const farthest = isOver ? mover.gone : RIVER.y - START;
      mover.gone = clamp(position.y - START, 0, farthest);
    } else if (position.y > SHORE + CLEAR / 2) {
      remark(node, isOver ? '让车位来接我！' : '我不会飞，走桥吧！', BELOW);
    }
    this.lanes.sort();
  }
}

/** Somebody who can be lifted over to another lane. */
class JOT_ContMoveItem extends Dragged<{ level: Crossing; mover: Mover }> {
  protected mayDrag(): boolean {
    return !this.given.level.hadEnd;
  }

  protected override lifted(): void {
    super.lifted();
    this.given.mover.isHeld = true;
  }

  protected dropped(): void {
    raise(this.node, false);
    this.given.level.drop(this.given.mover, this.node);
  }
}
