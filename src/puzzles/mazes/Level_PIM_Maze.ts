import { hearFinger } from '../../kit/board';
import { teachAgain } from '../../kit/guide';
import { hop, land } from '../../kit/hop';
import { Haste } from '../../kit/hurry';
import { remark } from '../../kit/remark';
import { type Vain, VainLines } from '../../kit/vain';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { Danger, Roller } from './dangers';
import { Food } from './Food';
import { playStep, Trail } from './Trail';

/** Seconds for each px. */
const PACE = 0.003;
/** From the danger. */
export const TOO_NEAR = 60;
const THERE = 40;
/** So far from the end of his line somebody takes the pen up again. */
const GRIP = 60;

/**
 * Somebody walks the way that was drawn, past a danger. A way that ends short may be drawn again, or be
 * drawn on as long as he is on it: a thumb slips easily.
 */
export class Level_PIM_Maze extends LevelBase<{
  mazePanel: Node;
  panNode: Node;
  draw: Node;
  man: Node;
  target: Node;
  danager?: Node;
  /** What that says to whoever came too near. */
  taunt?: string;
  vain: Node;
}> {
  private readonly trail = new Trail(this.given.panNode, this.given.draw);
  private canDraw = true;
  protected override readonly glad = [this.given.man, this.given.target];

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    let before = 0;
    hearFinger(this.given.mazePanel, this, 10, {
      start: (at) => {
        before = this.trail.points.length;
        if (this.canDraw) hop(this.given.man);
        else if (!this.verdict && this.haste.isUnderWay && this.endsShortAt(at)) this.drawOn();
        else this.haste.tap();
      },
      follow: (at) => {
        if (!this.canDraw) return;
        this.trail.lead(at);
        this.given.danager?.need(Danger).listen(this.given.panNode.position);
      },
      lift: () => {
        if (this.canDraw) this.walk();
      },
      lose: () => {
        if (this.canDraw) this.trail.goBack(before);
      },
    });
    return page;
  }

  private get haste(): Haste {
    return this.given.mazePanel.need(Haste);
  }

  private endsShortAt(place: Point): boolean {
    const { panNode, target } = this.given;
    return distance(panNode, place) < GRIP && distance(panNode, target) >= THERE;
  }

  private drawOn(): void {
    const { man } = this.given;
    man.stopTweens('walk');
    man.position = this.trail.origin;
    this.haste.arrive();
    this.canDraw = true;
  }

  private async walk(): Promise<void> {
    await this.goAlong();
    this.haste.arrive();
  }

  private async goAlong(): Promise<void> {
    const { mazePanel, man, target, danager, taunt = '' } = this.given;
    const { haste } = this;
    const { points } = this.trail;
    if (danager) land(danager);
    const isCaughtAt = (at: Point) => !!danager && distance(at, danager.position) < TOO_NEAR;
    const isThere = (at: Point) => distance(at, target.position) < THERE;
    this.canDraw = false;
    // Where something rolls about, only time will tell, and nobody may hurry it.
    if (!danager?.get(Roller)) {
      const end = points.find((at) => isCaughtAt(at) || isThere(at));
      if (end) this.conclude(isCaughtAt(end) ? 'lost' : 'won');
      haste.setOff();
    }
    for (const [i, point] of points.entries()) {
      playStep(i);
      await man
        .tween()
        .tagged('walk')
        .to((PACE * distance(man.position, point)) / haste.factor, { ...point })
        .end();
      if (danager && isCaughtAt(point)) {
        remark(mazePanel, taunt, { x: danager.x, y: danager.y + 110 });
        danager.child('reach')?.destroy();
        danager.need(Danger).strike(man);
        return this.Lose(danager);
      }
      if (!isThere(point)) continue;
      hop(man, 4, 20);
      target.get(Food)?.eat();
      return this.Win();
    }
    this.ShowWrong(target);
    this.trail.refuse();
    this.after(0.6, () => this.startOver());
  }

  override HasSetUp(): Vain {
    return this.given.vain.need(VainLines).with([this.trail.line]);
  }

  private startOver(): void {
    this.given.vain.need(VainLines).keep([this.trail.line]);
    teachAgain(this);
    this.trail.clear();
    this.given.man.position = this.given.panNode.position;
    this.canDraw = true;
  }
}
