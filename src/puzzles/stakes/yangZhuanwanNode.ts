import { type Direction, directions, type Node, type Point, plus, times } from '../../stage';
import { yangNode } from './view/animals';

const degrees: Readonly<Record<Direction, number>> = { right: 0, up: 90, left: 180, down: 270 };

/** Turns that may go on like this before one sees that they never end. */
const PATIENCE = 7;

/** How far before it an arrow lies. */
const AHEAD = 66;

/** In px per second. */
const WALK = 100;
const RUN = 320;

/** Walks straight on until it is told to turn. */
export class yangZhuanwanNode extends yangNode {
  /** Until it turns. */
  isHurrying = false;
  direct: Direction = 'right';
  private readonly directArr: Direction[] = [];
  private isWalking = false;

  /** False when it only goes to and fro, or up and down a staircase. */
  moveByDirect(direction: Direction): boolean {
    const { directArr } = this;
    const [last, ...earlier] = [1, 3, 5, 7].map((turns) => directArr.at(-turns));
    if (directArr.length > PATIENCE && earlier.every((other) => other === last)) {
      this.stopMove();
      return false;
    }
    directArr.push(direction);
    this.direct = direction;
    this.isWalking = true;
    this.isHurrying = false;
    this.point('jiantou', direction, times(directions[direction], AHEAD));
    return true;
  }

  private get speed(): number {
    return this.isHurrying ? RUN : WALK;
  }

  /** A small arrow shows where it will turn when something is in its way. */
  announce(turn: Direction): void {
    const ahead = times(directions[this.direct], AHEAD);
    this.point('side', turn, plus(ahead, times(directions[turn], 52)));
  }

  private point(name: string, direction: Direction, { x, y }: Point): void {
    const place = { x, y: 40 - y, angle: degrees[direction], active: true };
    Object.assign(this.node.child(name) ?? {}, place);
  }

  private get arrows(): Node[] {
    return this.node.children.filter(({ name }) => name === 'jiantou' || name === 'side');
  }

  stopMove(): void {
    this.isWalking = false;
    for (const arrow of this.arrows) arrow.active = false;
  }

  /** Goes on to where it will turn. */
  setTzPos(place: Point, then: () => void): void {
    this.isWalking = false;
    const { x, y } = this.node;
    const way = Math.abs(place.x - x) || Math.abs(place.y - y);
    this.node
      .tween()
      .to(way / this.speed, { ...place })
      .call(then);
  }

  override update(seconds = 1 / 60): void {
    if (this.isWalking) {
      const { x, y } = directions[this.direct];
      this.node.position = plus(this.node.position, times({ x, y: -y }, this.speed * seconds));
    }
    super.update();
  }
}
