import { soundManager } from '../../framework/soundManager';
import { GAME_EVENT } from '../../shell/levels';
import { Component, type Node, type Overlap, type OverlapListener, stage } from '../../stage';

/** Tags of the zones of the hunter: he shoots to the left, or upwards. */
export const AIMS = { left: 0, up: 1 } as const;

const FAR = 1000;

/** Whoever touches a thorn flies away, and the level is lost. */
class Tender<Given extends object = object> extends Component<Given> implements OverlapListener {
  onOverlapEnter({ node }: Overlap): void {
    if (node.name !== 'ci') return;
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_OVER, node);
    soundManager.playSound('boing');
    this.node.stopTweens();
    this.node.tween().to(1, { x: -FAR, y: FAR });
  }
}

export class jot_ropeYang extends Tender {}

/** Sways to and fro when it is turned. */
export class jot_ropeCi extends Tender<{ moveTime?: number; moveDis?: number }> {
  override start(): void {
    const { node } = this;
    const { moveTime = 0.5, moveDis = 10 } = this.given;
    const reach = Math.sin((node.worldAngle * Math.PI) / 180) * moveDis;
    const { x } = node;
    if (Math.abs(reach) < 1e-6) return;
    node
      .tween()
      .to(moveTime, { x: x + reach }, 'sineInOut')
      .to(moveTime, { x: x - reach }, 'sineInOut')
      .forever();
  }
}

/** Shoots when a sheep comes into one of his zones, and then loads again. */
export class jot_ropeLieren
  extends Component<{ bullet: Node; shootTime?: number }>
  implements OverlapListener
{
  private canShoot = true;

  onOverlapEnter({ node }: Overlap, { tag }: Overlap): void {
    if (node.name !== 'yang' || !this.canShoot) return;
    this.canShoot = false;
    const { bullet, shootTime = 1 } = this.given;
    this.after(shootTime, () => {
      this.canShoot = true;
    });
    if (tag !== AIMS.left && tag !== AIMS.up) return;
    const shot = Object.assign(bullet.clone(), { active: true });
    this.node.append(shot);
    if (tag === AIMS.up) shot.angle = 0;
    soundManager.playSound('shejian');
    shot
      .tween()
      .by(1, tag === AIMS.up ? { y: FAR } : { x: -FAR })
      .call(() => shot.destroy());
  }
}
