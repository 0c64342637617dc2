import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { cellAt, nextCell, spotOf, stepTo } from '../../kit/board';
import { middleOf } from '../../kit/meadow';
import { remark } from '../../kit/remark';
import {
  boxAround,
  type Direction,
  Drawing,
  directions,
  distance,
  type Node,
  stage,
} from '../../stage';
import { type StakeGiven, StakeLevel } from './StakeLevel';
import { baiCaiNode, xianjingNode } from './view/things';
import { yangZhuanwanNode } from './yangZhuanwanNode';

/** Beyond these columns and rows, from the upper left corner, the sheep has run away. */
const FIELD = { left: 2, right: 22, top: 2, low: 25 };

/** How near the sheep comes to what it eats or falls into, in cells. */
const CONTACT = 2.5;

/** Columns to the right and rows up from the cell at the sheep's feet. */
type Offset = readonly [right: number, up: number];
type Offsets = Readonly<Record<Direction, readonly Offset[]>>;

/** The sheep is three cells wide and high. These lie right in front of it. */
const ahead: Offsets = {
  up: [-1, 0, 1].map((x) => [x, 3]),
  down: [-1, 0, 1].map((x) => [x, -1]),
  left: [0, 1].map((y) => [-2, y]),
  right: [0, 1].map((y) => [2, y]),
};

/** These keep it from turning that way. */
const beside: Offsets = {
  ...ahead,
  up: [2, 3].flatMap((y) => [-1, 0, 1].map((x): Offset => [x, y])),
};

/** To both sides, then back. */
const turns: Readonly<Record<Direction, readonly [Direction, Direction, Direction]>> = {
  up: ['right', 'left', 'down'],
  down: ['right', 'left', 'up'],
  left: ['up', 'down', 'right'],
  right: ['up', 'down', 'left'],
};

/** A sheep that never stands still has to find the cabbage: it turns where stakes are in its way. */
export class level_yzw extends StakeLevel<
  StakeGiven & { moveDirect: Direction; sheep: Node; cabbage: Node; lane: Node; hurryButton: Node }
> {
  private readyDoTurn = false;
  /** Where it went before its last turn. */
  private beforeDirect?: Direction;
  private readonly turnsMade = new Set<string>();
  /** Stakes that it has slipped past. */
  private readonly missed = new Set<number>();
  /** Which side it takes when both are free. */
  private leaning: 0 | 1 = 0;

  private get sheep(): yangZhuanwanNode {
    return this.given.sheep.need(yangZhuanwanNode);
  }

  override start(): void {
    super.start();
    this.walk(this.given.moveDirect);
  }

  /** Whoever has set his stakes need not wait until it comes there. */
  hurry(): void {
    if (this.verdict) return;
    this.sheep.isHurrying = true;
    soundManager.playSound('bleat');
  }

  protected override endStroke(): void {
    const { hurryButton } = this.given;
    if (hurryButton.active || this.placed.size === 0) return;
    hurryButton.active = true;
    popIn(hurryButton);
  }

  /** False when it has gone to and fro for too long. */
  private walk(direction: Direction): boolean {
    this.leaning = stage.random() < 0.5 ? 0 : 1;
    this.beforeDirect = this.sheep.direct;
    return this.sheep.moveByDirect(direction);
  }

  /** Where it would go if something were in its way here. */
  private get turn(): Direction {
    const [one, other, back] = turns[this.sheep.direct];
    const sides = this.leaning === 0 ? [one, other] : [other, one];
    return sides.find((side) => !this.isBlocked(beside[side])) ?? back;
  }

  private get cell(): number {
    const { grid, pitch, sheep } = this.given;
    return cellAt(grid, sheep.position, pitch);
  }

  /** Never on the sheep itself. */
  protected override takesStake(cell: number): boolean {
    const { x, y } = stepTo(this.given.grid, this.cell, cell);
    return super.takesStake(cell) && Math.max(Math.abs(x), Math.abs(y)) > 1;
  }

  protected override nudge(cell: number): void {
    if (super.takesStake(cell)) this.dodge();
    else super.nudge(cell);
  }

  /** A stake would hit it: one has to stand farther ahead. */
  private dodge(): void {
    const { sheep } = this.given;
    soundManager.playSound('bleat');
    sheep.getBelow(Actor)?.hop(1);
    remark(sheep, '太近啦，别扎到我！');
  }

  private isBlocked(offsets: readonly Offset[]): boolean {
    return offsets.some(([x, up]) => {
      const cell = nextCell(this.given.grid, this.cell, { x, y: -up });
      return cell >= 0 && !this.ground.isOpen(cell);
    });
  }

  private isAt(node: Node): boolean {
    const { pitch, sheep } = this.given;
    return distance(node.position, sheep.position) < CONTACT * pitch;
  }

  override update(): void {
    this.showLane();
    if (this.verdict) return;
    const { GameArea, cabbage } = this.given;
    const pit = GameArea.getAllBelow(xianjingNode).find(({ node }) => this.isAt(node));
    if (this.isAt(cabbage)) this.eatBaicai();
    else if (pit) this.fall(pit);
    else if (!this.readyDoTurn) this.look();
  }

  /** Bright ground up to the next obstacle: a stake that stands there will stop the sheep. */
  private showLane(): void {
    const { lane, grid, pitch } = this.given;
    lane.need(Drawing).clear();
    if (this.verdict) return;
    const { direct } = this.sheep;
    const { x: right, y: down } = directions[direct];
    const cells: number[] = [];
    for (let i = -2; ; i++) {
      const line = ahead[direct].map(([x, up]) =>
        nextCell(grid, this.cell, { x: x + i * right, y: i * down - up }),
      );
      if (line.some((cell) => cell < 0 || !this.ground.isOpen(cell))) break;
      cells.push(...line);
    }
    if (cells.length === 0) return;
    const { x, y, width, height } = boxAround(cells.map((cell) => middleOf(this.given, cell)));
    const box = {
      x: x - pitch / 2,
      y: y - pitch / 2,
      width: width + pitch,
      height: height + pitch,
    };
    lane.need(Drawing).draw({ box, corner: 10, fill: 0xffffff, alpha: 0.35 });
  }

  /** Its head slips past a stake, unless it has just turned back from the left. */
  private get hasStakeAhead(): boolean {
    const { direct } = this.sheep;
    const isWary = direct === 'right' && this.beforeDirect === 'left';
    return this.isBlocked(isWary ? [...ahead.right, [2, 2]] : ahead[direct]);
  }

  private look(): void {
    const { x, y } = spotOf(this.given.grid, this.cell);
    const { direct } = this.sheep;
    if (x < FIELD.left || x > FIELD.right || y < FIELD.top || y > FIELD.low) this.lose();
    else if (this.hasStakeAhead) {
      this.readyDoTurn = true;
      const { grid } = this.given;
      const place = direct === 'up' ? nextCell(grid, this.cell, 'up') : this.cell;
      this.sheep.setTzPos(this.placeOf(place), () => this.doTurn());
    } else {
      this.sheep.announce(this.turn);
      this.slipPast();
    }
  }

  /** A stake before its head alone is too high to stop it. */
  private slipPast(): void {
    const x = { left: -2, right: 2, up: 0, down: 0 }[this.sheep.direct];
    const cell = nextCell(this.given.grid, this.cell, { x, y: -2 });
    if (x === 0 || !this.placed.has(cell) || this.missed.has(cell)) return;
    this.missed.add(cell);
    remark(this.given.sheep, '矮一点才挡得住我！');
  }

  private doTurn(): void {
    if (this.verdict) return;
    const next = this.turn;
    this.readyDoTurn = false;
    this.isStuck = this.left === 0 && this.hasTurnedHere(next);
    if (!this.walk(next)) this.lose();
  }

  /** Without stakes it will go on in the same circle for ever. */
  private hasTurnedHere(next: Direction): boolean {
    const turn = `${this.cell} ${next} ${this.placed.size}`;
    const isKnown = this.turnsMade.has(turn);
    this.turnsMade.add(turn);
    return isKnown;
  }

  private eatBaicai(): void {
    this.sheep.stopMove();
    this.given.cabbage.need(baiCaiNode).eaten();
    this.sheep.Win();
    this.Win();
  }

  private fall(pit: xianjingNode): void {
    this.conclude('lost');
    this.sheep.stopMove();
    pit.swallow(this.sheep);
    this.after(1.5, () => this.lose(pit.node));
  }

  private lose(culprit = this.given.sheep): void {
    this.sheep.stopMove();
    this.sheep.Lose();
    this.Lose(culprit);
  }
}
