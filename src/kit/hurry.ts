import { beckon, popIn } from '../framework/parts';
import { soundManager } from '../framework/soundManager';
import { Component, Node, type NodeProps, sprite } from '../stage';
import { freeRoom, PLAY_MIDDLE } from './room';

/** Tells that a tap anywhere saves the player the rest, when he can do nothing but watch. */
export const hurrySign = (place: NodeProps = {}): Node =>
  new Node(
    'hurry',
    { order: 2600, active: false, width: 96, height: 96, ...place },
    beckon(
      sprite('ui/round-violet', { height: 96 }).append(sprite('ui/sign-skip', { height: 44 })),
    ),
  );

/** The same at the foot of a panel at `PLAY_MIDDLE`, but never so low that the page's buttons are in its way. */
export const hurryAtFoot = (y: number): Node =>
  hurrySign({ y: Math.max(y, freeRoom().bottom + 56 - PLAY_MIDDLE) });

export function offerHurry(sign: Node, on = true): void {
  if (sign.active === on) return;
  sign.active = on;
  if (on) popIn(sign);
}

/** How much faster they are for whoever has seen enough, and seconds until he is told. */
const QUICK = 3;
const SEEN = 1;

/** Who has drawn all ways can only watch, unless he taps: then those who walk them hurry. */
export class Haste extends Component<{ sign: Node }> {
  /** By how much they are quicker. */
  factor = 1;
  /** Somebody walks. */
  isUnderWay = false;

  override onLoad(): void {
    this.given.sign.onTouch({ start: () => this.tap() }, this);
  }

  setOff(): void {
    this.isUnderWay = true;
    this.after(SEEN, () => {
      if (this.isUnderWay && this.factor === 1) offerHurry(this.given.sign);
    });
  }

  tap(): void {
    if (!this.isUnderWay || this.factor > 1) return;
    this.factor = QUICK;
    soundManager.playSound('glide');
    offerHurry(this.given.sign, false);
  }

  arrive(): void {
    this.isUnderWay = false;
    this.factor = 1;
    this.cancelAll();
    offerHurry(this.given.sign, false);
  }
}
