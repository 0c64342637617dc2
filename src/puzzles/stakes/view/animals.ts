import { colours, popIn } from '../../../framework/parts';
import { soundManager } from '../../../framework/soundManager';
import { Actor, actor, feel, type Who } from '../../../kit/actors';
import { bridgeNode } from '../../../kit/meadow';
import { remark } from '../../../kit/remark';
import { think } from '../../../kit/thought';
import { Walker } from '../../../kit/units';
import {
  Component,
  drawing,
  minus,
  Node,
  type PictureName,
  type Point,
  sprite,
  type Tween,
  times,
} from '../../../stage';
import type { woodNode } from './things';

/** Footprints tell for so long where somebody went. */
const PRINTS = 5;

/** Somebody on a cell, who shows how it ends for him. */
export class Animal extends Walker<{ cell: number }> {
  /** Out of play: he goes nowhere any more. */
  isGone = false;
  /** On a boat. */
  isCarried = false;

  Win(): void {
    this.show('happy');
    this.node.getBelow(Actor)?.hop();
  }

  Lose(): void {
    this.show('sad');
  }

  show(mood: Actor['mood']): void {
    feel(this.node, mood);
  }

  /** Dreams of something, or of nothing. */
  dream(of?: PictureName): void {
    const actor = this.node.getBelow(Actor);
    if (actor) think(actor.node, of);
  }

  override walk(places: readonly Point[], seconds: number): void {
    if (!this.isGone) super.walk(places, seconds);
  }

  /** Runs out of the picture. */
  vanish(): void {
    this.node.tween().to(0.2, { opacity: 0 });
  }

  protected override stride(left: boolean): void {
    if (this.isCarried) return;
    super.stride(left);
    const { x, y, parent } = this.node;
    parent?.getBelow(bridgeNode)?.tread({ x, y });
    const at = { x: x + (left ? -6 : 6), y };
    const print = drawing({}, { circle: at, radius: 5, fill: colours.ink, alpha: 0.3 });
    parent?.append(print);
    print
      .tween()
      .wait(PRINTS)
      .to(1, { opacity: 0 })
      .call(() => print.destroy());
  }
}

/** Hunts somebody. */
export class Hunter extends Animal {
  private isSulking = false;

  override Win(): void {
    this.node.child('anger')?.destroy();
    super.Win();
  }

  /** He is wider than a cell: his picture steps aside, so that his prey on the next one is seen. */
  makeRoom(prey: Point): void {
    const { node } = this;
    const way = node.x - prey.x;
    const width = node.getBelow(Actor)?.given.figure.width ?? 0;
    const x = Math.sign(way || prey.x) * Math.max(0, width - Math.abs(way));
    for (const part of node.children) part.tween().by(0.2, { x }, 'quadOut');
  }

  override Lose(): void {
    if (this.isSulking) return;
    this.isSulking = true;
    super.Lose();
    soundManager.playSound('sulk');
    const sign = sprite('things/anger', { name: 'anger', height: 34, x: 30, y: 74 });
    this.node.append(sign);
    popIn(sign);
  }

  /** Throws himself against a stake a few times before he sulks. Tells of each blow. */
  ram(stake: woodNode, hit: () => void): void {
    const { position } = stake.node;
    const angle = position.x > this.node.x ? -9 : 9;
    this.charge(position, () => {
      stake.shudder(angle);
      hit();
    }).call(() => this.Lose());
  }

  /** Three blows against what is there. */
  charge(at: Point, hit: () => void): Tween<Node> {
    const body = this.node.getBelow(Actor)?.node ?? this.node;
    const way = times(minus(at, this.node.position), 0.4);
    return body
      .tween()
      .by(0.18, times(way, -0.4), 'quadOut')
      .by(0.09, times(way, 1.4), 'quadIn')
      .call(hit)
      .by(0.2, times(way, -1), 'quadOut')
      .wait(0.13)
      .repeat(3);
  }

  /** Looks left and right, and sulks: there is no way. */
  baiTouAni(): void {
    if (this.isSulking) return;
    this.node
      .tween()
      .to(0.1, { scaleX: -1 })
      .wait(0.5)
      .to(0.1, { scaleX: 1 })
      .wait(0.5)
      .to(0.1, { scaleX: -1 })
      .to(0.1, { scaleX: 1 });
    this.Lose();
  }
}

export class langNode extends Hunter {}

export class lieRenNode extends Hunter {}

export class yangNode extends Animal {
  flinch(): void {
    this.node.getBelow(Actor)?.hop(1);
  }

  /** A cage comes down on him. */
  lockUp(): void {
    const height = 1.3 * (this.node.getBelow(Actor)?.node.height ?? 0);
    const cage = sprite('things/cage', { y: 0.46 * height + 120, height, opacity: 0 });
    this.node.append(cage);
    cage.tween().to(0.25, { y: 0.46 * height, opacity: 255 }, 'bounceOut');
  }
}

/** Somebody looks like another one until he throws off his disguise. */
export class Disguise extends Component<{
  is: Who;
  /** What he says if he was recognised, and if not. */
  found: string;
  missed: string;
}> {
  throwOff(isFound: boolean): void {
    const { node } = this;
    const { is, found, missed } = this.given;
    const before = node.getBelow(Actor)?.node;
    if (!before) return;
    soundManager.playSound('normalMode/plop');
    const after = actor(is, { height: before.height, mood: 'happy' });
    node.append(after);
    popIn(after, 0.2);
    before.destroy();
    remark(node, isFound ? found : missed);
  }
}

/** Somebody's figure, higher than a cell, so that his face can be read. */
export function animal(
  View: new (given: { cell: number }) => Animal,
  who: Who,
  cell: number,
  pitch: number,
  least = 86,
): Node {
  // A chick fills only half of its picture.
  const height = Math.max(least, pitch * 1.75) * (who === 'chick' ? 1.5 : 1);
  // Tells on which cell he stands, whose head is over the next one.
  const shadow = drawing(
    { scaleY: 0.5, y: pitch * 0.08 },
    { circle: { x: 0, y: 0 }, radius: pitch * 0.5, fill: 0x2f1d45, alpha: 0.22 },
  );
  return new Node(who, {}, shadow, actor(who, { height })).add(View, { cell });
}
