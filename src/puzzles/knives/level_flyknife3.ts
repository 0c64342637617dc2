import { soundManager } from '../../framework/soundManager';
import { type Node, times } from '../../stage';
import { Body, type Collider } from '../../stage/physics';
import { level_flyknife } from './level_flyknife';
import { shatter } from './plates';

/** What a speed-up bar adds each time. */
const BOOST = 1.1;

/** With bars that speed knives up, and blocks that go when they are hit. */
export class level_flyknife3 extends level_flyknife {
  /** How often knives were sped up. */
  private boosts = 0;

  override CollisionEnterFun(other: Collider, own: Collider): void {
    const { node } = other;
    if (node.name === 'jiasutiao') this.speedUp(own.node.need(Body));
    else if (node.name === 'fenlie' || node.name === 'xiaoshi') {
      if (node.name === 'fenlie') this.split(own.node);
      soundManager.playSound('tandao');
      shatter(node);
    } else super.CollisionEnterFun(other, own);
  }

  /** The bars sing higher and higher. */
  private speedUp(knife: Body): void {
    knife.velocity = times(knife.velocity, BOOST);
    this.boosts++;
    soundManager.playSound(`line${Math.min(6, this.boosts)}`);
  }

  /** A second knife goes where the first one came from. */
  private split(knife: Node): void {
    const second = knife.clone();
    knife.parent?.append(second);
    second.need(Body).velocity = times(knife.need(Body).velocity, -1);
  }
}
