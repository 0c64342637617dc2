import { Actor } from '../../kit/actors';
import { solidActor } from '../../kit/draw';
import { remark } from '../../kit/remark';
import { Component, type Node, type Point } from '../../stage';
import { Body, type Contact, type ContactListener } from '../../stage/physics';

/** Rocks bounce off him. */
class GrownUp extends Component implements ContactListener {
  private hasSaidSo = false;

  onContactBegin({ other }: Contact): void {
    if (this.hasSaidSo || other.node.name !== 'rock') return;
    this.hasSaidSo = true;
    const actor = this.node.need(Actor);
    actor.mood = 'happy';
    actor.hop(1);
    remark(this.node, '我是大人，不怕！', { tail: 'left' });
  }
}

/** As tall as two; x and y are the middle of his feet. */
export function grownUp(place: Point): Node {
  const who = solidActor('man', { ...place, height: 290 }).add(GrownUp);
  who.name = 'grown-up';
  who.need(Body).type = 'static';
  return who;
}
