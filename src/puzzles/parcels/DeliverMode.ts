import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { Face } from '../../kit/face';
import { hop, wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import {
  Drawing,
  type Label,
  length,
  minus,
  type Node,
  type Point,
  stage,
  times,
} from '../../stage';
import { CELL, sizeOf } from './cushion';
import { deliverCommodity } from './deliverCommodity';
import type { Pose } from './goods';
import { COLUMNS, covered, type Packed, pack } from './packing';

/** So many cells from its place a good still slips into it. */
const REACH = 0.72;
const GAP = 18;
const FITS = 0x91ccea;
const UNFIT = 0xf24e4e;
const KNOWN = 'First-delivers-click';

/** Where a good would lie if it were dropped, and whether it fits there. */
interface Aim extends Packed {
  fits: boolean;
}

/** Goods that change their shape have to be packed into a box. */
export class DeliverMode extends LevelBase<{
  goods: readonly Node[];
  /** Its middle is that of the cells. */
  box: Node;
  /** Shows which cells a good would take. */
  cells: Node;
  lid: Node;
  counter: Label;
  courier: Node;
  complete: Node;
  /** Of the box. */
  rows: number;
}> {
  private readonly all = this.given.goods.map((node) => node.need(deliverCommodity));
  private readonly homes = this.layOut();
  private isBusy = true;
  /** In the order in which they were packed. */
  private readonly packed: deliverCommodity[] = [];

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    hearSettling<deliverCommodity, Aim>(this.node, this, {
      things: () => (this.isBusy || this.verdict ? [] : this.inReach),
      away: (one, place) => one.away(place),
      nodeOf: ({ node }) => node,
      lift: (one) => {
        one.shrink(false);
        this.node.child('hint')?.destroy();
      },
      goalOf: (one) => this.aim(one),
      foretell: (_, aim) => this.foretell(aim),
      settle: (one, aim, isTap) => this.drop(one, isTap, aim),
    });
    return page;
  }

  /** All slide in from the left. */
  override start(): void {
    for (const one of this.all) {
      const { x, y } = this.homeOf(one);
      one.node.position = { x: x - 750, y };
      one.node.tween().to(0.9, { x }, 'quadOut');
    }
    this.after(0.95, () => {
      this.isBusy = false;
      this.teach();
    });
    this.count();
  }

  /** Once on each phone. */
  private teach(): void {
    if (stage.storage.get(KNOWN)) return;
    stage.storage.set(KNOWN, '10');
    const [, second] = this.all;
    wriggle(second.node);
    remark(this.node, '点击可变形', this.above(second), 6).name = 'hint';
  }

  private get waiting(): deliverCommodity[] {
    return this.all.filter(({ at }) => !at);
  }

  private get inReach(): deliverCommodity[] {
    const { children } = this.node;
    return [...this.all].sort((a, b) => children.indexOf(a.node) - children.indexOf(b.node));
  }

  /** Where each of them waits, from right to left: it has that place for itself, however wide it gets. */
  private layOut(): ReadonlyMap<deliverCommodity, Point> {
    const homes = new Map<deliverCommodity, Point>();
    for (const y of new Set(this.all.map(({ given }) => given.row))) {
      const row = this.all.filter(({ given }) => given.row === y);
      const width = row.reduce((sum, { widest }) => sum + widest + GAP, -GAP);
      let right = width / 2;
      for (const one of row) {
        homes.set(one, { x: right - one.widest / 2, y });
        right -= one.widest + GAP;
      }
    }
    return homes;
  }

  private homeOf(one: deliverCommodity): Point {
    return this.homes.get(one) ?? one.node.position;
  }

  /** The middle of a pose in the box, in the level's space. */
  placeOf({ pose, at }: Packed): Point {
    const { box, rows } = this.given;
    const { x, y } = sizeOf(pose);
    return {
      x: box.x + (at.x + x / 2 - COLUMNS / 2) * CELL,
      y: box.y - (at.y + y / 2 - rows / 2) * CELL,
    };
  }

  private cellsUnder(packed?: Packed): number[] {
    return (packed && covered(packed, this.given.rows)) ?? [];
  }

  private taken(besides: deliverCommodity): Set<number> {
    const others = this.all.filter((other) => other !== besides);
    return new Set(others.flatMap(({ packed }) => this.cellsUnder(packed)));
  }

  /** The nearest place where it fits; else the nearest of all, to show why it doesn't. */
  private aim(one: deliverCommodity): Aim | undefined {
    const taken = this.taken(one);
    const near: { aim: Aim; far: number }[] = [];
    for (let y = 0; y < this.given.rows; y++)
      for (let x = 0; x < COLUMNS; x++) {
        const packed = { pose: one.now, at: { x, y } };
        const way = times(minus(one.node, this.placeOf(packed)), 1 / CELL);
        if (Math.abs(way.x) > REACH || Math.abs(way.y) > REACH) continue;
        const cells = this.cellsUnder(packed);
        if (cells.length === 0) continue;
        const fits = !cells.some((cell) => taken.has(cell));
        near.push({ aim: { ...packed, fits }, far: length(way) + (fits ? 0 : 2) });
      }
    return near.sort((a, b) => a.far - b.far)[0]?.aim;
  }

  private foretell(aim?: Aim): void {
    const { cells, rows } = this.given;
    const shown = cells.need(Drawing).clear();
    shown.draw(
      ...this.cellsUnder(aim).map((cell) => ({
        box: {
          x: ((cell % COLUMNS) - COLUMNS / 2) * CELL + 3,
          y: (rows / 2 - 1 - Math.floor(cell / COLUMNS)) * CELL + 3,
          width: CELL - 6,
          height: CELL - 6,
        },
        corner: 18,
        fill: aim?.fits ? FITS : UNFIT,
      })),
    );
  }

  private drop(one: deliverCommodity, isTap: boolean, aim?: Aim): void {
    const { box, rows } = this.given;
    const isTakenOut = one.node.y < box.y - (rows / 2) * CELL;
    if (one.at && (isTap || isTakenOut))
      remark(this.node, '装进去就只能挪位置啦！', this.overCourier);
    if (aim?.fits) this.settle(one, aim.at);
    else if (one.at) this.goHome(one, one.at);
    else {
      glide(one.node, this.homeOf(one));
      soundManager.playSound(isTap ? 'boing' : 'glide');
      if (isTap) one.change();
      else one.shrink(true);
      if (!isTap && aim && one.canChange) remark(this.node, '点我变形试试！', this.above(one));
    }
  }

  /** Above it and all who wait beside it. */
  private above(one: deliverCommodity): Point {
    const { x, y } = one.at ? one.node : this.homeOf(one);
    const row = one.at ? [one] : this.waiting.filter(({ given }) => given.row === one.given.row);
    return { x, y: y + Math.max(...row.map(({ size }) => size.height)) / 2 + 50 };
  }

  private settle(one: deliverCommodity, at: Point): void {
    const isNew = !one.at;
    one.at = at;
    this.goHome(one, at);
    if (!isNew) return;
    this.packed.push(one);
    this.count();
    hop(this.given.courier);
    this.isStuck = pack(this.movable, this.given.rows) === null;
    if (this.isStuck) this.complain();
  }

  /** Whoever makes himself larger than he must is to blame. */
  private complain(): void {
    const plump = this.packed.find(({ canShrink }) => canShrink);
    if (plump) remark(this.node, '早知道先变小再进来……', this.above(plump), 3);
    else remark(this.node, '剩下的装不下了……', this.overCourier);
  }

  private goHome(one: deliverCommodity, at: Point): void {
    soundManager.playSound('plate');
    glide(one.node, this.placeOf({ pose: one.now, at }));
  }

  private get overCourier(): Point {
    const { courier } = this.given;
    return { x: courier.x, y: courier.y + 130 };
  }

  private count(): void {
    const packed = this.all.filter(({ at }) => at).length;
    showNumber(this.given.counter, `${packed}/${this.all.length}`);
  }

  /** What is packed may still be moved. */
  private get movable(): { poses: readonly Pose[] }[] {
    return this.all.map(({ poses }) => ({ poses }));
  }

  /** Leads on to a full box: a good is tapped into its shape, or carried to its place. */
  get nextMove(): Move | undefined {
    const { rows } = this.given;
    const plan = pack(this.all, rows) ?? pack(this.movable, rows);
    const isRight = (one: deliverCommodity, { at }: Packed) =>
      one.at?.x === at.x && one.at.y === at.y;
    for (const [i, one] of this.all.entries()) {
      const goal = plan?.[i];
      if (!goal || isRight(one, goal)) continue;
      const { position } = one.node;
      if (one.now !== goal.pose) return { tap: position };
      const taken = this.taken(one);
      if (this.cellsUnder(goal).some((cell) => taken.has(cell))) continue;
      return { draw: [position, this.placeOf(goal)] };
    }
    return undefined;
  }

  OnBtnSelectPeoPle(): void {
    const left = this.waiting.length;
    hop(this.given.courier);
    remark(this.node, left === 0 ? '可以出发啦！' : `还有${left}件没装！`, this.overCourier);
  }

  /** The box is closed, with whatever is in it. */
  async OnBtnComplet(): Promise<void> {
    if (this.isBusy || this.verdict) return;
    const { box, complete, courier, lid } = this.given;
    const left = this.waiting.map(({ node }) => node);
    this.conclude(left.length > 0 ? 'lost' : 'won');
    complete.active = false;
    lid.active = true;
    const face = lid.getBelow(Face);
    if (face && left.length > 0) face.look = 'sad';
    const { y } = lid;
    Object.assign(lid, { y: y + 420, opacity: 0 });
    lid.tween().to(0.4, { y, opacity: 255 }, 'bounceOut');
    this.after(0.15, () => soundManager.playSound('rockDrop'));
    await this.wait(0.8);
    if (left.length > 0) {
      this.Lose(...left.slice(0, 3));
      return;
    }
    for (const { node } of this.all) node.active = false;
    hop(courier, 3, 30);
    box.active = false;
    hop(lid, 2, 24);
    this.Win();
  }
}
