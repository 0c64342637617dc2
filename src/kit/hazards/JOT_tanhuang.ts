import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  Node,
  type NodeProps,
  type Point,
  Sprite,
  sprite,
  stage,
  turned,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { JOT_mfLine, mafengMan } from '../bees';

/** Hurls whoever stands on it when play begins, or the line. */
export class JOT_tanhuang
  extends Component<{
    picture: Node;
    /** Px/s. */
    tanli?: number;
    /** It fires again at every `tanqiNum`-th touch. */
    isForever?: boolean;
    tanqiNum?: number;
  }>
  implements ContactListener
{
  /** Whoever touches it now is hurled. */
  private isOpen = false;
  private touches = 0;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DL_TanHuang, this.tanqi, this);
  }

  tanqi(): void {
    this.after(0.3, this.fire);
  }

  private readonly fire = () => {
    const { picture } = this.given;
    soundManager.playSound('boing');
    picture.need(Sprite).picture = 'things/spring';
    this.isOpen = true;
    // What rests on it touches it anew.
    this.node.need(Collider).apply();
    this.after(0.1, () => {
      this.isOpen = false;
    });
    this.after(0.6, () => {
      picture.need(Sprite).picture = 'things/spring-pressed';
    });
  };

  onContactBegin({ other: { node } }: Contact): void {
    const { tanli = 800, isForever, tanqiNum = 10 } = this.given;
    const line = node.get(JOT_mfLine);
    const man = node.get(mafengMan);
    if (this.isOpen) {
      const up: Point = turned({ x: 0, y: tanli }, this.node.worldAngle);
      if (man) node.need(Body).velocity = up;
      line?.setlinearVelocity(up);
      this.isOpen = false;
    } else if (isForever && this.touches % tanqiNum === 0 && (man || line)) this.tanqi();
    this.touches++;
  }
}

/** A spring that is held down until play begins; x and y are the middle of its foot. */
export function spring({
  width = 100,
  tanli,
  isForever,
  tanqiNum,
  ...props
}: NodeProps & Omit<JOT_tanhuang['given'], 'picture'> & { width?: number }): Node {
  const picture = sprite('things/spring-pressed', { width, anchorY: 0 });
  const height = 0.7 * width;
  return new Node('spring', { ...props, width, height }, picture)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width: 0.92 * width, height }, at: { x: 0, y: height / 2 } } })
    .add(JOT_tanhuang, { picture, tanli, isForever, tanqiNum });
}
