import { soundManager } from '../../framework/soundManager';
import { hop, land } from '../../kit/hop';
import { type Ink, ropeShapes } from '../../kit/line';
import { remark } from '../../kit/remark';
import { Component, Drawing, distance, type Node, type Point, plus, sprite } from '../../stage';
import { Mine, TOO_NEAR } from './dangers';
import { PACE, playStep, Trail } from './Trail';

/** So near a finger means whoever stands there. */
const GRIP = 64;

/** Lines can also begin at a danger: nobody expects that it wants one, too. */
export abstract class Errand extends Component<{
  pen: Node;
  draw: Node;
  ink: Ink;
  /** Where its line leads, if that matters. */
  goal?: Node;
}> {
  protected trail?: Trail;

  /** Answers whether the finger means this line. */
  begin(at: Point): boolean {
    const { pen, draw, ink, goal } = this.given;
    const from = [this.node, goal].find((end) => end && distance(end, at) < GRIP);
    if (!from) return false;
    hop(from);
    Object.assign(pen, { active: true, ...from.position });
    this.trail = new Trail(pen, draw, ink);
    return true;
  }

  lead(at: Point): void {
    this.trail?.lead(at);
  }

  drop(): void {
    this.trail?.clear();
    this.given.pen.active = false;
  }

  /** Somebody has ended his way elsewhere than at home. */
  meet(_man: Node): void {}

  /** What becomes of the line. Answers whether somebody was in its way. */
  abstract run(man: Node): Promise<boolean>;

  protected say(words: string): void {
    remark(this.node, words, { x: 0, y: 110 });
  }
}

/** Somebody who lies in the way goes for a walk, if only he is led. */
export class Stroll extends Errand {
  async run(man: Node): Promise<boolean> {
    const { node } = this;
    const points = this.trail?.points ?? [];
    if (points.length === 0) this.say('好无聊呀……');
    land(node);
    for (const [i, point] of points.entries()) {
      playStep(i);
      await node
        .tween()
        .to(PACE * distance(node, point), { ...point })
        .end();
      if (distance(node, man) < TOO_NEAR) return true;
    }
    if (points.length > 0) this.say('散散步真舒服！');
    this.drop();
    return false;
  }
}

/** Px from the light to where its flame is. */
const WICK = 34;

/** What has no feet can be led nowhere, but from a light to it a line is a fuse. */
export class Fuse extends Errand {
  private readonly spark = sprite('things/fire', { height: 54, active: false });

  override onLoad(): void {
    this.given.draw.append(this.spark);
  }

  async run(man: Node): Promise<boolean> {
    const { trail, node } = this;
    const { goal, pen } = this.given;
    if (!trail || !goal) return false;
    const isFromMine = distance(trail.origin, node) < GRIP;
    const isLaid = distance(pen, isFromMine ? goal : node) < GRIP;
    if (trail.points.length === 0) {
      if (isFromMine) this.say('不是这样点！');
    } else if (isLaid) await this.burn(isFromMine ? [...trail.points].reverse() : trail.points);
    else if (isFromMine) this.say('我又没长脚！');
    this.drop();
    if (isLaid) {
      remark(man, '过年啦！', { x: 0, y: 110 });
      node.removeComponent(this);
    }
    return false;
  }

  /** He may want to fetch the light. */
  override meet(man: Node): void {
    const { goal } = this.given;
    if (goal && distance(man, goal) < GRIP) remark(man, '烫烫烫！', { x: 0, y: 110 });
  }

  private async burn(way: readonly Point[]): Promise<void> {
    const { spark } = this;
    const { draw, goal } = this.given;
    spark.active = true;
    spark.position = plus(goal?.position ?? way[0], { x: 0, y: WICK });
    soundManager.playSound('sizzle');
    for (const [i, point] of way.entries()) {
      draw
        .need(Drawing)
        .clear()
        .draw(...ropeShapes(way.slice(i)));
      await spark
        .tween()
        .to(0.5 * PACE * distance(spark, point), { ...point })
        .end();
    }
    spark.active = false;
    await this.node.need(Mine).explode().wait(0.2).to(0.3, { opacity: 0 }).end();
  }
}
