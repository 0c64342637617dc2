import { hearFinger } from '../../kit/board';
import { teachAgain } from '../../kit/guide';
import { hop, land } from '../../kit/hop';
import { Haste } from '../../kit/hurry';
import { remark } from '../../kit/remark';
import { VainLines } from '../../kit/vain';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { Danger } from './dangers';
import { Errand } from './errands';
import { Food } from './Food';
import { PACE, playStep, Trail } from './Trail';

/** Whose way ends nearer than this to his goal has arrived. */
export const THERE = 40;
/** So near a finger means the end of a line, or the goal. */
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
  private readonly lair = this.given.danager?.position;
  /** Whose line is being drawn, if it isn't the walker's. */
  private errand?: Errand;
  protected override readonly glad = [this.given.man, this.given.target];

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    let before = 0;
    /** It has begun at the goal, and draws nothing. */
    let isMisled = false;
    hearFinger(this.given.mazePanel, this, 10, {
      start: (at) => {
        before = this.trail.points.length;
        this.errand = this.errandAt(at);
        isMisled = !this.errand && this.canDraw && distance(at, this.given.target) < GRIP;
        if (this.errand) return;
        if (isMisled) remark(this.given.man, '从我这里开始画！');
        if (this.canDraw) hop(this.given.man);
        else if (!this.verdict && this.haste.isUnderWay && this.endsShortAt(at)) this.drawOn();
        else this.haste.tap();
      },
      follow: (at) => {
        if (!this.canDraw || isMisled) return;
        if (this.errand) {
          this.errand.lead(at);
          return;
        }
        const { target, panNode, danager } = this.given;
        // The line snaps to the goal as soon as it counts.
        this.trail.lead(distance(at, target) < THERE ? target.position : at);
        danager?.need(Danger).listen(panNode.position);
      },
      lift: () => {
        if (this.errand) this.send(this.errand);
        else if (this.canDraw) this.walk();
      },
      lose: () => {
        if (this.errand) this.errand.drop();
        else if (this.canDraw) this.trail.goBack(before);
      },
    });
    return page;
  }

  private errandAt(at: Point): Errand | undefined {
    const errand = this.canDraw ? this.given.danager?.get(Errand) : undefined;
    return errand?.begin(at) ? errand : undefined;
  }

  /** Whoever is led elsewhere may come across the walker. */
  private async send(errand: Errand): Promise<void> {
    const { man, danager } = this.given;
    this.canDraw = false;
    const isMet = await errand.run(man);
    if (isMet && danager) this.strike(danager, '送上门的点心！');
    else this.canDraw = true;
  }

  private tauntOf({ position }: Node): string {
    const { taunt = '' } = this.given;
    return this.lair && distance(position, this.lair) > 1 ? '这儿我先来的！' : taunt;
  }

  private strike(danager: Node, words: string): void {
    remark(danager, words);
    danager.need(Danger).strike(this.given.man);
    this.Lose(danager);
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
    const { man, target, danager } = this.given;
    const { haste } = this;
    const { points } = this.trail;
    if (danager) land(danager);
    const isCaughtAt = (at: Point) => !!danager?.need(Danger).reaches(at);
    const isThere = (at: Point) => distance(at, target.position) < THERE;
    this.canDraw = false;
    const end = points.find((at) => isCaughtAt(at) || isThere(at));
    if (end) this.conclude(isCaughtAt(end) ? 'lost' : 'won');
    haste.setOff();
    for (const [i, point] of points.entries()) {
      playStep(i);
      await man
        .tween()
        .tagged('walk')
        .to((PACE * distance(man.position, point)) / haste.factor, { ...point })
        .end();
      if (danager && isCaughtAt(point)) return this.strike(danager, this.tauntOf(danager));
      if (!isThere(point)) continue;
      hop(man, 4, 20);
      target.get(Food)?.eat();
      return this.Win();
    }
    danager?.get(Errand)?.meet(man);
    this.ShowWrong(target);
    this.trail.refuse();
    this.after(0.6, () => this.startOver());
  }

  private startOver(): void {
    this.given.vain.need(VainLines).keep([this.trail.line]);
    teachAgain(this);
    this.trail.clear();
    this.given.man.position = this.given.panNode.position;
    this.canDraw = true;
  }
}
