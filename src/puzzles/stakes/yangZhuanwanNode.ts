import { type Direction, directions, type Node, type Point, plus, times } from '../../stage';
import { yangNode } from './view/animals';

const degrees: Readonly<Record<Direction, number>> = { right: 0, up: 90, left: 180, down: 270 };

/** Turns that may go on like this before one sees that they never end. */
const PATIENCE = 7;

/** Walks straight on until it is told to turn. */
export class yangZhuanwanNode extends yangNode {
  /** In px per second. */
  readonly speed = 100;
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
    const { x, y } = directions[direction];
    const arrow = this.arrow;
    if (arrow)
      Object.assign(arrow, { active: true, angle: degrees[direction], x: 62 * x, y: 40 - 62 * y });
    return true;
  }

  private get arrow(): Node | undefined {
    return this.node.child('jiantou');
  }

  stopMove(): void {
    this.isWalking = false;
    if (this.arrow) this.arrow.active = false;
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
