import { AccelerometerMgr } from '../../framework/hosts/motion';
import { Component, direction, type Overlap, type Point } from '../../stage';

/** Steps that two flames must touch. */
const CATCH = 50;
const TURN = 0.1;

/** A flame leans as the phone does, and catches fire from another one. */
export class Fire extends Component {
  /** To be told, once, when it has caught fire. */
  firedFun?: (fire: Fire) => void;
  private flag = true;
  private fireCount = 0;
  private timeCount = 0;
  private targetDir: Point = { x: 0, y: 0 };

  override start(): void {
    AccelerometerMgr.StartAccelerometer(this, ({ x, y }) => {
      if (this.flag) this.targetDir = { x, y };
    });
  }

  onOverlapEnter(other: Overlap): void {
    if (other.node.get(Fire)) this.fireCount++;
  }

  onOverlapExit(other: Overlap): void {
    if (!other.node.get(Fire)) return;
    this.fireCount--;
    this.timeCount = 0;
  }

  override update(): void {
    if (this.fireCount > 0 && ++this.timeCount === CATCH) this.burn();
    const { node, targetDir } = this;
    const isTilted = targetDir.x !== 0 || targetDir.y !== 0;
    const goal = isTilted ? direction({ x: 0, y: 0 }, targetDir) - 90 : 0;
    // The short way around.
    const way = ((((goal - node.angle + 180) % 360) + 360) % 360) - 180;
    node.angle += way * TURN;
  }

  private burn(): void {
    const { firedFun, node } = this;
    // What burns already has nobody to tell.
    if (!firedFun) return;
    this.firedFun = undefined;
    node
      .tween()
      .to(0.7, { scaleX: 1, scaleY: 1 }, 'backOut')
      .call(() => firedFun(this));
  }

  /** It stands still and upright, wherever its parent is. */
  Reset(): void {
    this.flag = false;
    this.targetDir = { x: 0, y: 0 };
    Object.assign(this.node, { x: 0, y: 0 });
    this.node.tween().to(0.2, { angle: 0 });
  }
}
