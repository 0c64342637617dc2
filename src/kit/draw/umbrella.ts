import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, minus, Node, sprite, times, unit } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { Actor } from '../actors';
import { LINE } from './addLine';

/** Px/s. */
const BOUNCE = 330;

/** What comes near bounces off, but neither lines nor what he stands on. */
class Umbrella extends Component<{ feet: number }> implements ContactListener {
  onContactBegin({ other: { node } }: Contact): void {
    const body = node.get(Body);
    if (body?.type !== 'dynamic' || node.name === LINE || node.get(Actor)) return;
    const { x, y } = minus(body.worldCenter, this.node.worldPosition);
    if (y < this.given.feet) return;
    const way = { x, y: Math.abs(y) + 40 };
    body.velocity = times(unit(way), BOUNCE);
    soundManager.playSound('boing');
  }
}

/** Whoever is saved already opens it when something is still coming down on him. */
export function openUmbrella(man: Node): void {
  if (man.child('umbrella')) return;
  const { height } = man;
  const picture = sprite('things/umbrella', { y: 0.52 * height, width: 150 });
  const umbrella = new Node('umbrella', { order: -1 }, picture)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: 0.5 * height + 30 }, sensor: true })
    .add(Umbrella, { feet: -0.4 * height });
  man.append(umbrella);
  popIn(picture);
}
