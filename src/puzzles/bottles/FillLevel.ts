import { colours, deathPuff, stars, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { boxAround, drawing, length, Node, type Point, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** A container seen from the side: its wall from one lip to the other. */
export interface Container {
  wall: readonly Point[];
  color: number;
}

const THICK = 22;
/** Seconds that a full container rocks, and in which it empties while the player is praised. */
const ROCKS = 0.6;
const JUMPS = 1.4;
/** Seconds from its leap to the stars around each thing. */
const BURST = 0.36;
/** Slower things have come to rest, and after so many seconds all others, too. */
const SLOW = 20;
const PATIENCE = 6;

const rim = ({ wall }: Container): number => Math.min(wall[0].y, wall[wall.length - 1].y);

/** Glass with a bright edge, and the line that nothing may cross. */
function glass({ wall, color }: Container): Shape[] {
  const line = [...wall];
  const [left, right] = [line[0].x, line[line.length - 1].x];
  const y = rim({ wall, color }) + THICK;
  const most = [
    { x: left - 30, y },
    { x: right + 30, y },
  ];
  return [
    { polygon: line, fill: color, alpha: 0.28 },
    { line, stroke: { color, width: THICK } },
    { line, stroke: { color: 0xffffff, width: 6 }, alpha: 0.7, shift: { x: -3, y: 3 } },
    { line: most, stroke: { color: colours.harm, width: 7, dash: [16, 14] } },
  ];
}

export function container(plan: Container): Node {
  const { x, y, width, height } = boxAround(plan.wall);
  const area = { width, height, anchorX: -x / width, anchorY: -y / height };
  return drawing({ name: 'bg', ...area }, ...glass(plan))
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { line: plan.wall, width: THICK }, friction: 0.25 });
}

/** Things fall into a container, and none may stick out of it in the end. */
export abstract class FillLevel<Given extends object = object> extends LevelBase<
  Given & { plan: Container; bgNode: Node; GameArea: Node }
> {
  /** What the player has pressed. */
  readonly chosen: string[] = [];
  private isShaking = false;

  override start(): void {
    this.given.bgNode.onTouch({ start: () => this.shake() }, this);
  }

  protected get things(): Node[] {
    return this.given.GameArea.children;
  }

  /** Where things begin to fall. */
  protected get mouth(): Point {
    const { wall } = this.given.plan;
    return { x: (wall[0].x + wall[wall.length - 1].x) / 2, y: rim(this.given.plan) + 190 };
  }

  /** What lies outside, or higher than the container's lips; the uppermost first. */
  protected get spilt(): Node[] {
    const { plan } = this.given;
    const [left, right] = [plan.wall[0].x, plan.wall[plan.wall.length - 1].x];
    const xs = plan.wall.map(({ x }) => x);
    const highest = rim(plan) + THICK + 4;
    const spilt = this.things.filter((thing) => {
      const { x, y, height } = thing.need(Collider).worldBox;
      const middle = thing.x;
      const isOut = middle < Math.min(left, ...xs) || middle > Math.max(right, ...xs);
      return isOut || this.given.GameArea.toLocal({ x, y: y + height }).y > highest;
    });
    return spilt.sort((a, b) => b.y - a.y);
  }

  /** Something appears above the container, with a puff of smoke behind it. */
  protected drop(thing: Node, isSmoky = true): void {
    this.given.GameArea.append(thing);
    soundManager.playSound('line1');
    if (!isSmoky) return;
    const scale = Math.max(0.5, thing.width / 150);
    const place = this.node.toLocal(thing.worldPosition);
    this.node.append(new Node('smoke', { ...place, scale, order: -1 }, deathPuff()));
  }

  /** What has fallen past the container falls for ever. */
  protected get isCalm(): boolean {
    const floor = Math.min(...this.given.plan.wall.map(({ y }) => y));
    return this.things.every((one) => one.y < floor || length(one.need(Body).velocity) < SLOW);
  }

  /** Until the last thing has rolled to its place; some seconds at least. */
  protected async calm(seconds: number): Promise<void> {
    await this.wait(seconds);
    for (let waited = 0; waited < PATIENCE; waited += 0.1) {
      if (this.isCalm) return;
      await this.wait(0.1);
    }
  }

  /** The container rocks, and for joy one thing after the other shoots out of it, the uppermost first. */
  protected jumpOut(): void {
    this.conclude('won');
    soundManager.playSound('ding');
    wag(this.given.bgNode, 6, 2, 0.1);
    // Below, out of the way of what flies.
    const { x, y } = this.node.toLocal({ x: 0, y: this.given.bgNode.worldBox.y });
    remark(this.node, '装好啦，放烟花！', { x, y: y - 80, tail: 'above' }, 2.2);
    const fromTop = [...this.things].sort((a, b) => b.y - a.y);
    for (const [i, thing] of fromTop.entries()) {
      const leap = ROCKS + (i / fromTop.length) * JUMPS;
      this.after(leap, () => {
        // Nothing holds it up, not even a narrow neck.
        thing.need(Collider).enabled = false;
        thing.need(Body).gravityScale = -9;
      });
      this.after(leap + BURST, () => {
        const place = this.node.toLocal(thing.worldPosition);
        this.node.append(Object.assign(stars(9), place));
      });
    }
    // The tick takes the place of what has flown away.
    const middle = this.node.toLocal(this.given.bgNode.worldMiddle);
    this.after(ROCKS + JUMPS, () => this.Win(middle));
  }

  /** A touch shakes the container a little; so does what can't be done. */
  protected shake(): void {
    if (this.isShaking || this.verdict) return;
    this.isShaking = true;
    this.given.bgNode
      .tween()
      .to(0.1, { angle: 2 })
      .to(0.2, { angle: -2 })
      .to(0.1, { angle: 0 })
      .call(() => {
        this.isShaking = false;
      });
  }
}
