import type { ProgressBar } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import type { Customer } from '../../kit/customer';
import { demonstrate } from '../../kit/guide';
import { sayLoose, wriggle } from '../../kit/hop';
import { hush, remark } from '../../kit/remark';
import { COUNTING, type Reading } from '../../kit/scale';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { cellPlace, type Node, type Point, plus, type Touch } from '../../stage';
import { Ware } from './Ware';

/** Seconds from one plea to be taken off the scale to the next. */
const PLEA = 1.6;
/** So many things on the scale are many. */
const MANY = 6;
/** How wide things may lie on the scale. */
const PLATE = 310;

export interface Till {
  /** What lies on its rectangle is paid for. */
  plate: Node;
  /** Holds what is on the plate. */
  basket: Node;
  /** Holds what a finger carries, above everything else. */
  hand: Node;
  reading: Reading;
  /** How much of the wish is there already. */
  gauge: ProgressBar;
  customer: Customer;
  /** Where the goods lie: the tick covers them, not the scale. */
  shelves: Point;
  /** What the customer wants to spend, in hundredths. */
  winMeatWeight: number;
  winLabelArr: string[];
  norLabelArr: string[];
  /** When it costs more than that. */
  moreLabelArr: string[];
  /** What the goods say when exactly these lie on the scale. */
  hints: Readonly<Record<string, string>>;
  /** And when there are many small ones. */
  crowded?: string;
}

/** Where something was before a finger took it. */
export interface Home {
  parent: Node;
  index: number;
  position: Point;
}

interface Held {
  ware: Ware;
  home: Home;
}

/** The player puts goods on a scale until together they cost what the customer wants to spend. */
export abstract class PriceLevel<Given extends object = object> extends LevelBase<Given & Till> {
  private held: Held | null = null;
  private lesson?: Node;
  /** Who has put something on the scale only taps to see what turns up. */
  private isTaught = false;

  /** What can be taken now, without the scale. */
  protected abstract get goods(): Ware[];

  /** How much smaller things get on the scale, where there must be room for many. */
  protected abstract readonly shrunk: number;

  /** What a finger takes there, if it isn't on the scale. */
  protected abstract take(at: Point): Ware | undefined;

  /** Something was let go beside the scale. */
  protected abstract putAway(ware: Ware, home: Home): void;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const start = (touch: Touch) => {
      this.lesson?.destroy();
      if (this.verdict || this.held) return;
      const at = this.node.toWorld(touch.in(this.node));
      const ware = this.onScale.filter(({ node }) => node.holds(at)).at(-1) ?? this.take(at);
      if (ware) this.pickUp(ware);
    };
    const move = (touch: Touch) => {
      const node = this.held?.ware.node;
      if (node) node.position = plus(node.position, touch.movedIn(this.given.hand));
    };
    const lift = (touch: Touch) => this.letGo(touch);
    this.node.onTouch({ start, move, lift, lose: () => this.putBack() }, this);
    sayLoose(this, () => this.goods.map(({ node }) => node));
    return super.Init(levelInfo);
  }

  get onScale(): Ware[] {
    return this.given.basket.getAllBelow(Ware);
  }

  get cents(): number {
    return this.onScale.reduce((sum, { cents }) => sum + cents, 0);
  }

  protected pickUp(ware: Ware): void {
    const { node } = ware;
    const { parent, position } = node;
    if (!parent) return;
    this.held = { ware, home: { parent, position, index: parent.children.indexOf(node) } };
    node.moveTo(this.given.hand, { keepPlace: true });
    ware.isHeld = true;
    // It may still be on its way to its place.
    node.stopTweens();
    node.tween().to(0.1, { scaleX: 1, scaleY: 1 });
    soundManager.playSound('luozi');
  }

  /** What was held lies on the scale now, or beside it. */
  private put({ ware, home }: Held, isPaid: boolean): void {
    this.held = null;
    ware.isHeld = false;
    if (isPaid) this.lay(ware);
    else this.putAway(ware, home);
    this.weigh();
  }

  private putBack(): void {
    if (this.held) this.put(this.held, this.held.home.parent === this.given.basket);
  }

  private letGo(touch: Touch): void {
    if (!this.held) return;
    this.put(this.held, this.given.plate.holds(this.held.ware.node.worldPosition));
    const way = [touch.startIn(this.node), this.given.plate.worldPosition];
    if (!this.isTaught && touch.isTap) this.lesson = demonstrate(this.node, way);
  }

  protected lay({ node }: Ware): void {
    this.isTaught = true;
    node.moveTo(this.given.basket, { keepPlace: true });
    soundManager.playSound('plate');
  }

  /** In rows above the number, as large as they can be without hiding each other. */
  private tidy(): void {
    const { basket, plate, reading } = this.given;
    const wares = this.onScale;
    const [first] = wares;
    if (!first) return;
    const floor = plate.toLocal(reading.node.worldPosition).y + 58;
    const room = plate.height / 2 - 56 - floor;
    const count = wares.length;
    const scaleFor = (columns: number) =>
      Math.min(
        this.shrunk,
        PLATE / columns / first.node.width,
        room / Math.ceil(count / columns) / first.height,
      );
    const [columns] = wares.map((_, i) => i + 1).sort((a, b) => scaleFor(b) - scaleFor(a));
    const scale = scaleFor(columns);
    const rows = Math.ceil(count / columns);
    const middle = floor + room / 2 + ((first.height - first.node.height) / 2) * scale;
    wares.forEach(({ node }, i) => {
      const cell = cellPlace(i % columns, Math.floor(i / columns), {
        columns,
        rows,
        width: PLATE / columns,
        height: room / rows,
      });
      const place = basket.toLocal(plate.toWorld(plus(cell, { x: 0, y: middle })));
      node.stopTweens();
      node.tween().to(0.15, { ...place, scaleX: scale, scaleY: scale });
    });
  }

  /** So much may still be spent. Tells whether anything is cheap enough. */
  protected showWhatFits(cents: number): boolean {
    return cents >= 0;
  }

  private weigh(): void {
    const { customer, crowded, hints, moreLabelArr, norLabelArr, winLabelArr, winMeatWeight } =
      this.given;
    const { gauge, plate, reading } = this.given;
    const { cents } = this;
    const names = this.onScale.map(({ node }) => node.name).sort();
    const hint = hints[names.join(' + ')] ?? (names.length === MANY ? crowded : undefined);
    if (cents === winMeatWeight) this.conclude('won');
    reading.count(cents / 100);
    reading.isTooMuch = cents > winMeatWeight;
    gauge.share = cents / winMeatWeight;
    this.tidy();
    hush(plate);
    const fits = this.showWhatFits(winMeatWeight - cents);
    this.cancelAll();
    // Something must go back.
    if (!fits && !this.won)
      this.every(PLEA, () => {
        for (const { node } of this.onScale) wriggle(node);
      });
    this.after(COUNTING, () => {
      if (this.won) {
        customer.say(winLabelArr);
        customer.feel('happy');
        soundManager.playSound('guestYes');
      } else if (cents > winMeatWeight) {
        customer.say(moreLabelArr);
        customer.feel('scared');
        soundManager.playSound('guestMore');
      } else {
        // With nothing on the scale his last words still hold.
        if (names.length > 0) customer.say(norLabelArr);
        customer.feel('calm');
      }
      if (hint) remark(plate, hint, {}, 4);
    });
    if (this.won) this.after(1, () => this.Win(this.given.shelves));
  }
}
