import { deathPuff } from '../../../framework/parts';
import { soundManager } from '../../../framework/soundManager';
import { Walker } from '../../../kit/units';
import { Component, Node, type PictureName, sprite } from '../../../stage';
import type { Animal } from './animals';

/** Carries whoever steps onto it over the water. */
export class shipNode extends Walker {}

export const boat = (pitch: number): Node =>
  new Node('boat', {}, sprite('things/raft', { width: pitch * 1.9, y: pitch * 0.2 })).add(shipNode);

/** What somebody would like to have. */
export class baiCaiNode extends Component<{ cell: number }> {
  private isEaten = false;

  eaten(): void {
    if (this.isEaten) return;
    this.isEaten = true;
    soundManager.playSound('PlayerEat');
    this.node.tween().to(0.15, { scaleX: 1.2, scaleY: 1.2 }).to(0.15, { scaleX: 0, scaleY: 0 });
  }
}

export function food(picture: PictureName, cell: number, pitch: number): Node {
  const height = Math.max(54, pitch * 0.85);
  return new Node('food', {}, sprite(picture, { height, anchorY: 0 })).add(baiCaiNode, { cell });
}

/** A pit with something in it that smells good. */
export class xianjingNode extends Component<{ cell: number }> {
  swallow(one: Animal): void {
    if (one.isGone) return;
    one.isGone = true;
    const { node } = one;
    soundManager.playSound('pitfall');
    one.show('scared');
    node.stopTweens();
    node
      .tween()
      .to(0.25, { x: this.node.x, y: this.node.y + 30 }, 'quadOut')
      .to(0.25, { y: this.node.y, scaleX: 0.5, scaleY: 0.3 }, 'quadIn')
      .to(0.1, { opacity: 0 });
  }
}

export function pit(cell: number, pitch: number): Node {
  const width = Math.max(64, pitch * 1.25);
  const hole = sprite('things/hole', { width, y: pitch * 0.3 });
  const bait = sprite('things/steak', { width: width * 0.72, y: pitch * 0.3 + width * 0.24 });
  return new Node('xianjing1', {}, hole, bait).add(xianjingNode, { cell });
}

/** How wide a puff gets. */
const PUFF = 230;

/** A stake drops in when it is set, and is driven home before the run. */
export class woodNode extends Component<{ post: Node; pitch: number }> {
  creatorAni(): void {
    const { post } = this.given;
    Object.assign(post, { y: 70, opacity: 0, scaleY: 1.2 });
    post
      .tween()
      .to(0.05, { opacity: 255 })
      .to(0.14, { y: -6 }, 'quadIn')
      .call(() => this.raiseDust())
      .to(0.08, { y: 0 }, 'quadOut');
  }

  /** No wider than a cell: it hides no stake beside this one. */
  private raiseDust(): void {
    this.node.append(Object.assign(deathPuff(), { scale: this.given.pitch / PUFF }));
  }

  playAni(delay = 0): void {
    const { post } = this.given;
    const hammer = sprite('things/hammer', { x: 34, y: post.height, height: 62, opacity: 0 });
    this.node.append(hammer);
    hammer
      .tween()
      .wait(delay)
      .to(0.1, { opacity: 255, angle: -30 })
      .to(0.1, { angle: 30 }, 'quadIn')
      .to(0.2, { angle: -30 }, 'quadOut')
      .to(0.1, { angle: 30 }, 'quadIn')
      .to(0.2, { angle: 0, opacity: 0 })
      .call(() => hammer.destroy());
    post
      .tween()
      .wait(delay + 0.2)
      .to(0.05, { scaleY: 1.1 })
      .wait(0.25)
      .to(0.05, { scaleY: 0.9 })
      .to(0.1, { scaleY: 1 });
  }

  /** Somebody has run against it: it holds. */
  shudder(angle: number): void {
    soundManager.playSound('knock');
    const { post } = this.given;
    post
      .tween()
      .to(0.05, { angle })
      .to(0.1, { angle: -angle / 2 })
      .to(0.1, { angle: 0 });
  }
}

export function stake(picture: PictureName, pitch: number): Node {
  const post = sprite(picture, { height: Math.max(42, pitch * 1.15), anchorY: 0.06 });
  return new Node('stake', {}, post).add(woodNode, { post, pitch });
}
