import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { LevelBase } from '../../shell/levels';
import { Component, Label, type Node, type Touch } from '../../stage';
import { Body, type Contact, type ContactListener } from '../../stage/physics';

const FLOOR = -186.8;
/** Px/s upwards after a kick, at least. */
const KICK = 550;
/** Px beside the shuttlecock from which on it is kicked sideways. */
const SIDE = 50;

/** A shuttlecock must not touch the ground. */
export class level_1 extends LevelBase<{
  player: Node;
  heart: Node;
  countNum: Node;
  passCount: number;
}> {
  /** Where the player runs to. */
  private touchPosX = 0;
  private counts = 0;

  override start(): void {
    const { player, heart, countNum } = this.given;
    this.after(0.8, () => soundManager.playMusic('dahuajiao'));
    const follow = (touch: Touch) => {
      this.touchPosX = touch.in(this.node).x;
    };
    const end = () => {
      this.touchPosX = player.x;
    };
    player.onTouch({ start: follow, move: follow, end }, this);
    for (const node of [heart, countNum]) {
      node.opacity = 0;
      node.tween().to(0.3, { opacity: 255 });
    }
  }

  override update(): void {
    const { player, countNum, passCount } = this.given;
    player.need(Body).velocity = { x: this.touchPosX - player.x, y: 0 };
    player.y = FLOOR;
    showNumber(countNum.need(Label), `过关：${this.counts}/${passCount}`);
    if (this.counts === passCount) this.succeed();
  }

  count(): void {
    if (this.counts < this.given.passCount) {
      soundManager.playSound('fantasticMode/tanhaung');
      this.counts++;
    } else this.succeed();
  }

  private finish(): void {
    soundManager.stopMusic();
    this.OffTouchMove(this.given.player);
    this.given.player.need(Actor).rest();
  }

  private succeed(): void {
    if (this.verdict) return;
    this.finish();
    this.Win();
  }

  fail(shuttlecock: Node): void {
    if (this.verdict) return;
    this.finish();
    this.given.heart.tween().to(0.2, { opacity: 0 });
    this.Lose(shuttlecock);
  }
}

/** It counts once on its way up and down again. */
export class level_1_shutle extends Component<{ level_1?: level_1 }> implements ContactListener {
  private canAddScore = true;

  onContactBegin({ other: { node } }: Contact): void {
    const level = this.given.level_1;
    if (!level) return;
    if (node.name === 'player' && !level.verdict) {
      const beside = node.x - this.node.x;
      const angle = Math.abs(beside) > SIDE ? 14 * Math.sign(beside) : 0;
      const figure = node.need(Actor).given.figure;
      figure.tween().to(0.08, { angle }).wait(0.2).to(0.1, { angle: 0 });
      if (this.canAddScore) level.count();
      this.canAddScore = false;
    } else if (node.name === 'floor') {
      this.node.need(Body).velocity = { x: 0, y: 0 };
      level.fail(this.node);
    } else if (node.name === 'resumeNode') this.canAddScore = true;
  }

  onContactEnd({ other: { node } }: Contact): void {
    if (node.name !== 'player' || !this.given.level_1 || this.given.level_1.verdict) return;
    const body = this.node.need(Body);
    const { x, y } = body.velocity;
    if (Math.abs(y) < KICK) body.velocity = { x, y: KICK };
  }
}
