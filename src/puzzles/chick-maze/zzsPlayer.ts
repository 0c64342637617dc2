import { uiModule } from '../../framework/boxes';
import { Actor, actor } from '../../kit/actors';
import { titleEdge } from '../../shell/levels';
import {
  Component,
  type Direction,
  directions,
  Node,
  type PictureName,
  type Point,
  Sprite,
  sprite,
} from '../../stage';

const angles: Record<Direction, number> = { right: 0, up: 90, left: 180, down: -90 };

/** As the chick is seen on its way; to the right it is the left one mirrored. */
const looks: Record<Direction, PictureName> = {
  up: 'figures/chick-back',
  down: 'figures/chick',
  left: 'figures/chick-side',
  right: 'figures/chick-side',
};

/** Seconds until an arrow has been seen. */
const GLANCE = 0.4;

/** The chick. Whoever has paid for a tip sees an arrow from it for each step of the way. */
export class zzsPlayer extends Component<{ arrow: Node; sweat: Node; pitch: number }> {
  private tips: readonly Direction[] = [];
  private steps = 0;
  private isNews = false;
  private readonly seen = () => {
    this.isNews = false;
  };

  showTip(tips: readonly Direction[]): void {
    this.tips = tips;
    this.showTips();
  }

  turn(way: Direction): void {
    const figure = this.node.child('figure');
    if (!figure) return;
    figure.need(Sprite).picture = looks[way];
    figure.scaleX = way === 'right' ? -1 : 1;
  }

  /** Sets out. A step off the way that was paid for ends the arrows; answers whether it did. */
  leave(way: Direction, place: Point, seconds: number): boolean {
    const tip = this.tips[this.steps++];
    this.given.arrow.active = false;
    this.node.need(Actor).step(this.steps % 2 === 0);
    this.node.stopTweens();
    this.node.tween().to(seconds, place);
    if (!tip || tip === way) return false;
    this.tips = [];
    // On the title, which hides neither the doors nor the clock.
    uiModule.showMessageBox('你跟小鸡有仇对吧？', undefined, titleEdge() + 50);
    return true;
  }

  /** Whether a tap is only one more in the old direction: nobody can have seen yet that the arrow has turned. */
  overlooks(way: Direction): boolean {
    const tip = this.tips[this.steps];
    return this.isNews && tip !== undefined && tip !== way;
  }

  /** The next arrow. */
  showTips(): void {
    const { arrow, pitch } = this.given;
    const tip = this.tips[this.steps];
    arrow.active = tip !== undefined;
    if (!tip) return;
    this.isNews = true;
    this.cancel(this.seen);
    this.after(GLANCE, this.seen);
    const { x, y } = directions[tip];
    arrow.position = { x: x * pitch * 0.62, y: -y * pitch * 0.62 };
    arrow.angle = angles[tip];
  }

  /** It can hardly hold out any longer. */
  hurry(): void {
    const { sweat } = this.given;
    sweat.active = true;
    const { y } = sweat;
    sweat
      .tween()
      .set({ y, opacity: 255 })
      .to(0.5, { y: y + 14 }, 'quadOut')
      .to(0.2, { opacity: 0 })
      .wait(0.2)
      .forever();
  }

  /** Faces the player, with a hop onto what stands there. */
  sit(place: Point): void {
    this.turn('down');
    this.given.sweat.active = false;
    const { x, y } = this.node;
    this.node.stopTweens();
    this.node
      .tween()
      .to(0.16, { x: (x + place.x) / 2, y: Math.max(y, place.y) + 40 }, 'quadOut')
      .to(0.14, { ...place, scaleY: 0.9 }, 'quadIn')
      .to(0.2, { scaleY: 1 }, 'backOut')
      .wait(0.3)
      .call(() => this.node.need(Actor).hop(2));
    this.splash();
  }

  /** When it sits down, and once more. */
  private splash(): void {
    const { pitch } = this.given;
    for (const [i, way] of [-1, 1, -0.5, 0.5, -0.8, 0.8].entries()) {
      const size = pitch * 0.16;
      const drop = sprite('things/drop', { width: size, y: -pitch * 0.3, order: -1, opacity: 0 });
      this.node.append(drop);
      const [far, high] = [way * pitch * 0.55, pitch * (0.25 + 0.1 * (i % 3))];
      drop
        .tween()
        .wait(i < 2 ? 0.3 : 0.95)
        .set({ opacity: 255 })
        .to(0.22, { x: far * 0.6, y: high - pitch * 0.3 }, 'quadOut')
        .to(0.28, { x: far, y: -pitch * 0.5, opacity: 0 }, 'quadIn');
    }
  }
}

export function chick(pitch: number): Node {
  const arrow = sprite('ui/sign-right', { name: 'tipNode', width: pitch * 0.42, color: 0x7a3ff2 });
  const sweat = new Node(
    'sweat',
    { y: pitch * 0.22 },
    sprite('things/drop', { x: -pitch * 0.3, width: pitch * 0.14, angle: 30 }),
    sprite('things/drop', { x: pitch * 0.3, width: pitch * 0.14, angle: -30 }),
  );
  arrow.active = false;
  sweat.active = false;
  const player = actor('chick', { height: pitch });
  // Its picture leaves room for hats: so the chick itself is in the middle of the cell.
  player.height = pitch * 0.7;
  player.append(arrow, sweat);
  const look = { name: 'player', order: 2 };
  return Object.assign(player, look).add(zzsPlayer, { arrow, sweat, pitch });
}
