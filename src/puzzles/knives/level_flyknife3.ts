import { soundManager } from '../../framework/soundManager';
import { playNote } from '../../kit/lineNote';
import { type Node, times } from '../../stage';
import { Body, type Collider } from '../../stage/physics';
import { Knife } from './Knife';
import { level_flyknife } from './level_flyknife';
import { shatter } from './plates';

/** What a speed-up bar adds each time. */
const BOOST = 1.1;

/** With bars that speed knives up, and blocks that go when they are hit. */
export class level_flyknife3 extends level_flyknife {
  protected override readonly sight: number = 90;

  override CollisionEnterFun(other: Collider, own: Collider): void {
    const { node } = other;
    if (node.name === 'jiasutiao') this.speedUp(own.node.need(Knife));
    else if (node.name === 'fenlie' || node.name === 'xiaoshi') {
      if (node.name === 'fenlie') this.split(own.node);
      soundManager.playSound('fddsMode/tandao');
      shatter(node);
    } else super.CollisionEnterFun(other, own);
  }

  /** The bars sing higher and higher. */
  private speedUp(knife: Knife): void {
    knife.speedUp(BOOST);
    soundManager.playSound('fddsMode/throwKnife');
    playNote(knife.boosts);
  }

  /** A second knife goes where the first one came from. */
  private split(knife: Node): void {
    const second = knife.clone();
    knife.parent?.append(second);
    second.need(Body).velocity = times(knife.need(Body).velocity, -1);
  }
}
