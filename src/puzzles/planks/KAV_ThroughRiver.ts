import { uiModule } from '../../framework/boxes';
import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { feel } from '../../kit/actors';
import { cellIn, placeOf } from '../../kit/board';
import { LevelBase } from '../../shell/levels';
import { clamp, Drawing, minus, Node, type Point, plus, type Touch } from '../../stage';
import { Plank, plank, plankPlace, trace } from './planks';
import type { Laid, River, Stacks } from './river';
import type { Stack } from './Stack';
import { getOver, solve } from './solve';
import { PITCH } from './steps';
import type { ThroughItem } from './ThroughItem';
import { drawnWay, landing } from './tipLine';

/** A plank goes back when it is let go below this. */
const LOWEST = -345;
/** From the stack on, it must at least be carried so far up. */
const LEAST_RISE = 80;

/** Where a plank may have been meant when it doesn't fit where it is: a thumb is not exact. */
const aims: readonly Point[] = [
  [0, 0],
  [0, -0.35],
  [0, 0.35],
  [-0.35, 0],
  [0.35, 0],
].map(([x, y]) => ({ x: x * PITCH, y: y * PITCH }));

/** Messages hide nothing there, seen from the screen's middle. */
const FAR_BANK = 320;

interface Grip {
  touch: Touch;
  plank: Plank;
  /** From the finger to the plank. */
  offset: Point;
}

/** Planks are laid over a river; then the sheep go wherever they lead. */
export class KAV_ThroughRiver extends LevelBase<{
  river: River;
  GameArea: Node;
  stacks: readonly Stack[];
  /** How many planks there are at first. */
  counts: Stacks;
  sheep: readonly ThroughItem[];
  /** What stands in the river, by cell. */
  things: ReadonlyMap<number, Node>;
  TipLine: Node;
  btnPour: Node;
}> {
  private grip: Grip | null = null;
  private isWalking = false;
  private isWhole = false;
  private solved?: readonly Laid[];

  override start(): void {
    for (const stack of this.given.stacks)
      stack.node.onTouch(
        this.carrying((touch) => this.take(stack, touch)),
        this,
      );
    this.showWays();
  }

  /** A way to win, which is only looked for when somebody asks for it. */
  private get plan(): readonly Laid[] {
    const { river, counts } = this.given;
    if (!this.solved) [this.solved] = solve(river, counts);
    return this.solved ?? [];
  }

  /** A plank that is not where the way to win has it, and one that it still lacks. */
  compare(): { wrong?: Laid; missing?: Laid } {
    const { laid, plan } = this;
    const strange = (others: readonly Laid[]) => (one: Laid) =>
      !others.some(({ type, cell }) => type === one.type && cell === one.cell);
    return { wrong: laid.find(strange(plan)), missing: plan.find(strange(laid)) };
  }

  /** Shows where each plank belongs. */
  protected override Trace(): void {
    const { GameArea, river } = this.given;
    GameArea.child('traces')?.destroy();
    const traces = this.plan.map((one) => Object.assign(trace(one.type), plankPlace(river, one)));
    GameArea.append(new Node('traces', { order: 0.5 }, ...traces));
  }

  private carrying(start: (touch: Touch) => void) {
    return {
      start,
      move: (touch: Touch) => this.carry(touch),
      lift: (touch: Touch) => this.drop(touch),
      lose: (touch: Touch) => this.putBack(touch),
    };
  }

  private get isOpen(): boolean {
    return !this.grip && !this.isWalking && !this.hadEnd;
  }

  private get laid(): Plank[] {
    return this.given.GameArea.getAllBelow(Plank).filter(({ cell }) => cell >= 0);
  }

  private take(stack: Stack, touch: Touch): void {
    if (!this.isOpen) return;
    if (stack.BoardNum === 0) {
      uiModule.showMessageBox('板子不够了', undefined, FAR_BANK);
      return;
    }
    stack.BoardNum--;
    const node = plank(stack.given.type);
    // It hangs on the middle of the thumb, wherever that has touched the stack.
    node.position = touch.in(this.given.GameArea);
    this.given.GameArea.append(node);
    node.onTouch(
      this.carrying((again) => this.grab(node.need(Plank), again)),
      this,
    );
    this.grab(node.need(Plank), touch);
  }

  private grab(held: Plank, touch: Touch): void {
    if (!this.isOpen) return;
    const { GameArea } = this.given;
    const offset = minus(held.node.position, touch.in(GameArea));
    this.grip = { touch, plank: held, offset };
    Object.assign(held.node, { order: 3000, scale: 1.08 });
    this.carry(touch);
  }

  private carry(touch: Touch): void {
    const { grip } = this;
    if (touch !== grip?.touch) return;
    grip.plank.node.position = plus(touch.in(this.given.GameArea), grip.offset);
    this.showWays();
  }

  private drop(touch: Touch): void {
    const { grip } = this;
    if (touch !== grip?.touch) return;
    const place = this.target(grip);
    this.grip = null;
    const { plank: held } = grip;
    if (place) {
      held.cell = place.cell;
      soundManager.playSound('lineDrop');
    } else if (held.cell < 0 || held.node.y < LOWEST) this.BackOneBoard(held);
    if (held.cell >= 0) this.lay(held);
    this.showWays();
  }

  private putBack(touch: Touch): void {
    const { grip } = this;
    if (touch !== grip?.touch) return;
    this.grip = null;
    if (grip.plank.cell < 0) this.BackOneBoard(grip.plank);
    else this.lay(grip.plank);
    this.showWays();
  }

  private lay({ node, cell, left }: Plank): void {
    const { grid } = this.given.river;
    node.tween().to(0.1, { ...minus(placeOf(grid, cell, PITCH), left), scaleX: 1, scaleY: 1 });
    node.order = 1;
  }

  /** Where the held plank would lie; null where it can't. */
  private target({ plank: held }: Grip): Laid | null {
    const { river, stacks } = this.given;
    const { node, type, left } = held;
    const stack = stacks.find(({ given }) => given.type === type);
    const lowest = held.cell < 0 ? (stack?.node.y ?? 0) + LEAST_RISE : LOWEST;
    if (node.y < lowest) return null;
    const others = this.laid.filter((other) => other !== held);
    // Whoever drops a wide one right over a cell always gets it to the right, however the thumb trembles.
    const at = plus(node.position, { x: 0.8 * left.x, y: left.y });
    return (
      aims
        .map((aside) => ({ type, cell: this.getGridPosByRealPos(plus(at, aside)) }))
        .find((place) => river.CheckCanPut(place, others)) ?? null
    );
  }

  /** The river's cell that is nearest to a point. */
  private getGridPosByRealPos({ x, y }: Point): number {
    const { grid } = this.given.river;
    return cellIn(grid, {
      x: clamp(Math.floor(x / PITCH + grid.columns / 2), 0, grid.columns - 1),
      y: clamp(Math.floor(grid.rows / 2 - y / PITCH), 1, grid.rows - 2),
    });
  }

  private BackOneBoard(held: Plank): void {
    const stack = this.given.stacks.find(({ given }) => given.type === held.type);
    if (stack) stack.BoardNum++;
    held.cell = -1;
    held.node.destroy();
  }

  /** Shows how far the sheep would get, also over the plank that is still in the hand. */
  private showWays(): void {
    const { grip } = this;
    const { sheep, TipLine, river } = this.given;
    const held = grip && this.target(grip);
    const planks: Laid[] = this.laid.filter((one) => one !== grip?.plank);
    if (held) planks.push(held);
    TipLine.need(Drawing)
      .clear()
      .draw(
        ...(held ? landing(river, held) : []),
        ...sheep.flatMap((one) => drawnWay(river, one, planks)),
      );
    const ends = sheep.map((one) => one.wayOver(planks).walk.ending);
    this.offerStart(!held && ends.every((ending) => ending === 'goal'));
  }

  /** Whoever starts too early gets wet: the button calls only when all ways are whole. */
  private offerStart(isWhole: boolean): void {
    if (isWhole === this.isWhole) return;
    this.isWhole = isWhole;
    invite(this.given.btnPour, isWhole);
  }

  OnBtnStartMove(): void {
    if (!this.isOpen) return;
    const { river, sheep, btnPour, TipLine } = this.given;
    this.isWalking = true;
    btnPour.active = false;
    TipLine.active = false;
    const planks = this.laid;
    if (getOver(river, planks)) this.conclude('won');
    for (const one of sheep) one.MoveStart(this, planks);
  }

  CheckGameWin(): void {
    if (!this.given.sheep.every(({ GameWin }) => GameWin)) return;
    soundManager.playSound('bleat');
    this.Win();
  }

  thingOn(cell: number): Node {
    return this.given.things.get(cell) ?? this.given.GameArea;
  }

  /** The wolf that guards a cell leaps on whoever is there. */
  leap(cell: number, prey: Node): void {
    const wolf = this.thingOn(this.given.river.guarded.get(cell) ?? cell);
    uiModule.showMessageBox('羊被狼逮住了', undefined, FAR_BANK);
    soundManager.playSound('Attack');
    wolf.order = prey.order + 1;
    const { x, y } = prey;
    wolf
      .tween()
      .to(0.5, { x, y: y + 20 }, 'quadOut')
      .call(() => {
        feel(wolf, 'happy');
        this.Lose(wolf);
      });
  }
}
