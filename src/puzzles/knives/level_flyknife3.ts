import { soundManager } from '../../framework/soundManager';
import { type Node, times } from '../../stage';
import { Body, type Collider } from '../../stage/physics';

import { level_flyknife } from './level_flyknife';
import { shatter } from './plates';

/** What a speed-up bar adds each time. */
const BOOST = 1.1;

/** With bars that speed knives up, and blocks that go when they are hit. */
export class level_flyknife3 extends level_flyknife {
  override CollisionEnterFun(other: Collider, own: Collider): void {
    const knife = own.node;
    const body = knife.need(Body);
    const { node } = other;
    if (node.name === 'jiasutiao') body.velocity = times(body.velocity, BOOST);
    else if (node.name === 'fenlie' || node.name === 'xiaoshi') {
      if (node.name === 'fenlie') this.split(knife);
      soundManager.playSound('tandao');
      shatter(node);
    } else super.CollisionEnterFun(other, own);
  }

  /** A second knife goes where the first one came from. */
  private split(knife: Node): void {
    const second = knife.clone();
    knife.parent?.append(second);
    second.need(Body).velocity = times(knife.need(Body).velocity, -1);
  }
}
