import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { wriggle } from '../../kit/hop';
import { drawing, Node, type Point, sprite } from '../../stage';
import { jot_cutPolygonAni } from './jot_cutPolygonAni';

/** Seconds from one peep of the tail to the next. */
const PEEP = 3;
/** How far the tail comes out. */
const TAIL = 50;
const PINK = { skin: 0xff8fb8, rim: 0xffffff };

/** One of them hides in a bush. All that can be seen of him is the tip of his tail, and now and then more of it. */
export class Hideout extends jot_cutPolygonAni<{ hider: Node; bush: Node }> {
  override start(): void {
    super.start();
    this.given.hider.need(Actor).given.figure.opacity = 0;
    this.every(PEEP, () => this.peep());
  }

  private peep(): void {
    const { bush } = this.given;
    bush
      .child('tail')
      ?.tween()
      .by(0.4, { x: TAIL }, 'quadOut')
      .wait(0.5)
      .call(() => wriggle(bush))
      .by(0.15, { x: -TAIL }, 'quadIn');
  }

  protected override whenOver(fights: readonly Node[][]): void {
    const { bush, hider } = this.given;
    this.cancelAll();
    soundManager.playSound('kaigai');
    hider.need(Actor).given.figure.opacity = 255;
    hider.need(Actor).hop(1);
    bush
      .tween()
      .to(0.4, { y: bush.y - 40, scaleX: 1.3, scaleY: 0.3, opacity: 0 }, 'quadIn')
      .call(() => bush.destroy());
    this.say(hider, fights.length > 0 ? '嘿嘿，还有我呢！' : '咦，被你发现啦！', 2.4);
  }
}

/** A loop on its way out of the leaves. */
const curl: Point[] = Array.from({ length: 24 }, (_, i) => {
  const angle = 0.42 * i - 1.6;
  return { x: 2.1 * i + 13 * Math.cos(angle), y: 13 * Math.sin(angle) + 0.5 * i };
});

export function bushOver(hider: Node): Node {
  const { height } = hider;
  const tail = drawing(
    { name: 'tail', x: 0.45 * height - TAIL, y: -0.1 * height },
    { line: curl, stroke: { color: PINK.rim, width: 15 } },
    { line: curl, stroke: { color: PINK.skin, width: 8 } },
  );
  const leaves = sprite('things/bush', { width: 1.15 * height, y: -0.16 * height });
  const bush = new Node('bush', {}, tail, leaves);
  hider.append(bush);
  return bush;
}
