import { wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { DragBase } from '../../shell/components';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { Button, Component, type Node } from '../../stage';
import { type DiscMove, hanno, type Peg } from './moves';

/** Between two pegs, and from disc to disc on one. */
export const PEG_DISTANCE = 200;
export const DISC_HEIGHT = 84;

/** How high a disc flies over its peg while the way is shown. */
const FLIGHT = 250;

/** Of a tower. The smallest is number 1. */
export class Disc extends Component<{ id: number }> {
  get ID(): number {
    return this.given.id;
  }
}

const numberOf = (disc: Node): number => disc.need(Disc).ID;

const isOnTop = (disc: Node): boolean => disc === disc.parent?.children.at(-1);

function wobble(disc?: Node): void {
  if (disc) wag(disc, 4, 2);
}

/** Brings a tower from A to C, one disc at a time and never a larger one onto a smaller. */
export class Hannota extends LevelBase<{
  /** Their children are their discs, from the lowest on. */
  pegs: Readonly<Record<Peg, Node>>;
  autoPlay: Node;
  /** Waits for the tower at C. */
  guest: Node;
}> {
  /** Under the player's finger. */
  private held?: Node;
  private isShowing = false;

  private get pegs(): Node[] {
    return Object.values(this.given.pegs);
  }

  /** From the largest to the smallest, wherever they are. */
  private get discs(): Node[] {
    return this.pegs.flatMap((peg) => peg.children).sort((a, b) => numberOf(b) - numberOf(a));
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    for (const disc of this.discs) {
      const lose = () => this.giveUp(disc);
      disc.onTouch({ start: () => this.grab(disc), lift: () => this.drop(disc), lose }, this);
    }
    this.setAllPointTopCanMove();
    return super.Init(levelInfo);
  }

  /** Only what is on top can be dragged, and one disc at a time. */
  private setAllPointTopCanMove(): void {
    for (const disc of this.discs) {
      const isFree = isOnTop(disc) && (this.held ?? disc) === disc;
      disc.need(DragBase).CanMove(isFree && !this.isShowing && !this.hadEnd);
    }
  }

  private grab(disc: Node): void {
    if (this.held || this.isShowing || this.hadEnd) return;
    if (!isOnTop(disc)) {
      wobble(disc);
      return;
    }
    disc.stopTweens();
    this.held = disc;
    this.raise(disc);
    this.setAllPointTopCanMove();
  }

  private drop(disc: Node): void {
    if (this.held !== disc) return;
    this.held = undefined;
    const peg = this.pegUnder(disc);
    const top = peg?.children.at(-1);
    if (peg && (!top || numberOf(top) >= numberOf(disc))) {
      disc.moveTo(peg, { keepPlace: true });
      soundManager.playSound('luozi');
    } else if (top) {
      soundManager.playSound('error');
      wobble(top);
    }
    this.settle(disc);
    this.checkWin();
    this.setAllPointTopCanMove();
  }

  private giveUp(disc: Node): void {
    if (this.held !== disc) return;
    this.held = undefined;
    this.settle(disc);
    this.setAllPointTopCanMove();
  }

  /** The peg that the disc's middle is nearest to. */
  private pegUnder(disc: Node): Node | undefined {
    const { x } = disc.worldPosition;
    return this.pegs.find((peg) => Math.abs(peg.worldPosition.x - x) <= PEG_DISTANCE / 2);
  }

  /** Lets a disc glide to its place on its peg. */
  private settle(disc: Node): void {
    const slot = disc.parent?.children.indexOf(disc) ?? 0;
    disc.tween().to(0.15, { x: 0, y: slot * DISC_HEIGHT }, 'quadOut');
  }

  private checkWin(): void {
    const { pegs, guest } = this.given;
    if (pegs.C.children.length < this.discs.length) return;
    const actor = guest.need(Actor);
    actor.mood = 'happy';
    actor.hop();
    this.Win();
  }

  /** Shows all the moves. Watching wins nothing. */
  async AutoPlay(): Promise<void> {
    if (this.isShowing || this.hadEnd) return;
    const button = this.given.autoPlay.need(Button);
    button.interactable = false;
    this.isShowing = true;
    this.held = undefined;
    this.setAllPointTopCanMove();
    await this.putBack();
    for (const move of hanno(this.discs.length)) await this.action(move);
    this.isShowing = false;
    button.interactable = true;
    this.setAllPointTopCanMove();
  }

  private async putBack(): Promise<void> {
    const { discs } = this;
    for (const disc of discs) {
      disc.stopTweens();
      disc.angle = 0;
      disc.moveTo(this.given.pegs.A, { keepPlace: true });
    }
    for (const disc of discs) this.settle(disc);
    await this.wait(0.3);
  }

  private async action({ disc: number, from, to }: DiscMove): Promise<void> {
    const { pegs } = this.given;
    const disc = pegs[from].children.find((other) => numberOf(other) === number);
    if (!disc) return;
    this.raise(disc);
    const x = pegs[to].x - pegs[from].x;
    await disc.tween().to(0.5, { y: FLIGHT }, 'sineInOut').to(0.5, { x }, 'sineInOut').end();
    const y = pegs[to].children.length * DISC_HEIGHT;
    disc.moveTo(pegs[to], { keepPlace: true });
    await disc.tween().to(0.5, { y }, 'sineInOut').wait(0.5).end();
  }

  /** Its peg is drawn over the others. */
  private raise(disc: Node): void {
    for (const peg of this.pegs) peg.order = peg === disc.parent ? 1 : 0;
  }
}
