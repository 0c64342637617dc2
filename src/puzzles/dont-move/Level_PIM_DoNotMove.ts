import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { remark } from '../../kit/remark';
import { type Culprit, GAME_EVENT, LevelBase, type LevelInfo, overPage } from '../../shell/levels';
import { direction, distance, type Node, type Prefab, stage, type Tween } from '../../stage';
import { DontMoveDialog } from './DontMoveDialog';

/** Where the ox is safe. */
const HOME = -300;
/** Seconds for a stretch of the way. */
const WALK = 3;
/** The arrow stops so far from the ox: nobody is hurt. */
const SHORT = 200;

/** An ox sneaks past a hunter, who hears every touch of the screen. */
export class Level_PIM_DoNotMove extends LevelBase<{
  /** One after the other, they tempt the player. */
  dialogPage: readonly Prefab[];
  ox: Node;
  bow: Node;
  arrow: Node;
  hunter: Node;
}> {
  private oxTween?: Tween<Node>;
  private readonly baits: Node[] = [];
  private readonly stepDistance = (this.given.ox.y - HOME) / this.given.dialogPage.length;

  override async Init(levelInfo: LevelInfo): Promise<void> {
    await super.Init(levelInfo);
    this.node.onTouch({ start: () => this.Lose() }, this);
    stage.bus.on(GAME_EVENT.DONOTMOVE_LOSE, () => this.Lose(), this);
    await this.Handle1();
    this.clear();
    this.given.ox.need(Actor).mood = 'happy';
    this.given.ox.need(Actor).hop();
    this.Win();
  }

  /** Resolves when all is over and nobody has touched anything. */
  private async Handle1(): Promise<void> {
    for (const prefab of this.given.dialogPage) {
      const bait = prefab();
      overPage(this.node).append(bait);
      this.baits.push(bait);
      await bait.need(DontMoveDialog).Anim();
      await this.walk();
    }
  }

  private async walk(): Promise<void> {
    const { ox } = this.given;
    let left = true;
    const step = () => {
      left = !left;
      ox.need(Actor).step(left);
      soundManager.playSound('step');
    };
    this.every(0.3, step, { first: 0.1, times: 9 });
    this.oxTween = ox.tween().by(WALK, { y: -this.stepDistance });
    await this.oxTween.end();
  }

  override update(): void {
    const { arrow, bow, ox } = this.given;
    if (this.verdict) return;
    const angle = direction(bow.position, ox.position) - 90;
    Object.assign(bow, { angle });
    Object.assign(arrow, { angle });
  }

  private clear(): void {
    for (const bait of this.baits) bait.destroy();
  }

  override Lose(...culprits: Culprit[]): void {
    if (this.verdict) return;
    this.conclude('lost');
    this.oxTween?.stop();
    this.cancelAll();
    this.clear();
    const { arrow, hunter, ox } = this.given;
    const far = distance(arrow.position, ox.position);
    const share = (far - SHORT) / far;
    const way = { x: (ox.x - arrow.x) * share, y: (ox.y - arrow.y) * share };
    soundManager.playSound('shejian');
    arrow.tween().by(0.0005 * far, way);
    remark(hunter, '听见你碰屏幕了！');
    this.after(1, () => super.Lose(...culprits, hunter));
  }
}
