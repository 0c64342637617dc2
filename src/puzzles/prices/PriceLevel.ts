import type { ProgressBar } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import type { Customer } from '../../kit/customer';
import { COUNTING, type Reading } from '../../kit/scale';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { clamp, type Node, type Point, plus, type Touch } from '../../stage';
import { Ware } from './Ware';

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
}

/** Where something was before a finger took it. */
export interface Home {
  parent: Node;
  index: number;
  position: Point;
}

/** The player puts goods on a scale until together they cost what the customer wants to spend. */
export abstract class PriceLevel<Given extends object = object> extends LevelBase<Given & Till> {
  private held: { ware: Ware; home: Home } | null = null;
  isSold = false;

  /** How much smaller things get on the scale, where there must be room for many. */
  protected abstract readonly shrunk: number;

  /** What a finger takes there, if it isn't on the scale. */
  protected abstract take(at: Point): Ware | undefined;

  /** Something was let go beside the scale. */
  protected abstract putAway(ware: Ware, home: Home): void;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const start = (touch: Touch) => {
      if (this.isSold || this.held) return;
      const at = this.node.toWorld(touch.in(this.node));
      const ware = this.onScale.filter(({ node }) => node.holds(at)).at(-1) ?? this.take(at);
      if (ware) this.pickUp(ware);
    };
    const move = (touch: Touch) => {
      const node = this.held?.ware.node;
      if (node) node.position = plus(node.position, touch.movedIn(this.given.hand));
    };
    this.node.onTouch({ start, move, lift: () => this.letGo() }, this);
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
    // It may still be on its way to its place.
    node.stopTweens();
    node.tween().to(0.1, { scaleX: 1, scaleY: 1 });
    soundManager.playSound('luozi');
  }

  private letGo(): void {
    if (!this.held) return;
    const { ware, home } = this.held;
    this.held = null;
    if (this.given.plate.holds(ware.node.worldPosition)) this.lay(ware);
    else this.putAway(ware, home);
    this.weigh();
  }

  /** On the plate, above the number and not over its edges. */
  protected lay({ node }: Ware): void {
    const { basket, plate, reading } = this.given;
    const { shrunk } = this;
    node.moveTo(basket, { keepPlace: true });
    node.stopTweens();
    const { x, y } = plate.toLocal(node.worldPosition);
    const side = Math.max(0, (320 - shrunk * node.width) / 2);
    const floor = plate.toLocal(reading.node.worldPosition).y + 50 + (shrunk * node.height) / 2;
    const top = Math.max(floor, (plate.height - 140 - shrunk * node.height) / 2);
    const place = plate.toWorld({ x: clamp(x, -side, side), y: clamp(y, floor, top) });
    node.tween().to(0.15, { ...basket.toLocal(place), scaleX: shrunk, scaleY: shrunk });
    soundManager.playSound('plate');
  }

  /** So much may still be spent. */
  protected showWhatFits(_cents: number): void {}

  private weigh(): void {
    const { customer, moreLabelArr, norLabelArr, winLabelArr, winMeatWeight } = this.given;
    const { gauge, reading } = this.given;
    const { cents } = this;
    this.isSold = cents === winMeatWeight;
    reading.count(cents / 100);
    reading.isTooMuch = cents > winMeatWeight;
    gauge.share = cents / winMeatWeight;
    this.showWhatFits(winMeatWeight - cents);
    this.cancelAll();
    this.after(COUNTING, () => {
      if (this.isSold) {
        customer.say(winLabelArr);
        customer.feel('happy');
        soundManager.playSound('guestYes');
      } else if (cents > winMeatWeight) {
        customer.say(moreLabelArr);
        customer.feel('scared');
        soundManager.playSound('guestMore');
      } else {
        customer.say(norLabelArr);
        customer.feel('calm');
      }
    });
    if (this.isSold) this.after(1, () => this.Win(this.given.shelves));
  }
}
