import { soundManager } from '../../framework/soundManager';
import { GAME_EVENT } from '../../shell/levels';
import { Component, type Playing, stage } from '../../stage';

/** How it comes and goes. */
export enum Bait {
  FADES = 0,
  /** Its child "Box" drops in from above, while the others go on. */
  DROPS = 1,
  /** Its child "Bag" pops up. */
  POPS = 2,
  /** It rings. */
  CALLS = 3,
}

/** How long it tempts. */
const STAY = 5;

/** Something over the page that asks for a touch. Whoever touches it has moved. */
export class DontMoveDialog extends Component<{ type: Bait }> {
  private ringing: Playing | null = null;

  override onLoad(): void {
    // Its buttons keep their touches.
    this.node.onTouch({ watch: true, start: () => this.betray() }, this);
  }

  private betray(): void {
    stage.bus.emit(GAME_EVENT.DONOTMOVE_LOSE);
    this.node.destroy();
  }

  override onDestroy(): void {
    this.ringing?.stop();
  }

  private ring(): void {
    this.ringing = soundManager.playSound('normalMode/shipin');
    soundManager.playVibrate();
  }

  /** Resolves when the next thing may happen; never when it was touched. */
  async Anim(): Promise<void> {
    const { node } = this;
    const { type } = this.given;
    const go = () => node.destroy();
    if (type === Bait.DROPS) {
      const box = node.find('Box');
      box?.tween().wait(0.5).by(0.6, { y: -660 }, 'backOut').wait(STAY).call(go);
      return;
    }
    if (type === Bait.POPS) {
      const bag = node.find('Bag') ?? node;
      bag.scale = 0;
      await bag.tween().to(0.3, { scaleX: 1, scaleY: 1 }, 'backOut').wait(STAY).call(go).end();
      return;
    }
    if (type === Bait.CALLS) {
      this.ring();
      this.after(3, () => this.ring());
    }
    node.opacity = 0;
    await node.tween().wait(0.5).to(0.2, { opacity: 255 }).wait(STAY).call(go).end();
  }
}
