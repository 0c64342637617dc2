import type { Body as LibraryBody, Contact as LibraryContact } from 'planck';
import type { Component } from '../component';
import type { Point } from '../geometry';
import { guarded } from '../log';
import { Body } from './body';
import { type Collider, colliderOf } from './collider';
import { toDegrees, toPixels } from './units';
import { world } from './world';

/** A meeting of two colliders, as one of them sees it. */
export interface Contact {
  own: Collider;
  other: Collider;
  /** Where they touch, in the world. None when one is a sensor. */
  points: Point[];
  /** Length 1, from the own collider to the other one. (0, 0) when one is a sensor. */
  normal: Point;
  /** The other body's speed just before they met: by now the impact has changed it. */
  otherVelocity: Point;
  otherAngularVelocity: number;
}

/**
 * What a component may implement to hear of its node's contacts, once for each pair of colliders,
 * however many pieces they have. The step is over then: everything may be changed.
 */
export interface ContactListener {
  onContactBegin?(contact: Contact): void;
  /** Also when the other one was hidden, destroyed or built anew. */
  onContactEnd?(contact: Contact): void;
}

/** Two colliders that touch, or did so since the last report. */
interface Pair {
  key: number;
  /** As each of the two sees their meeting. */
  views: [Contact, Contact];
  /** How many of their pieces touch. */
  touching: number;
  /** They met since the last report, if only for a moment. */
  met: boolean;
  /** What a level did parted them, such as building one anew. */
  parted: boolean;
  /** Whether their components were told of the beginning, but not yet of the end. */
  told: boolean;
}

const pairs = new Map<number, Pair>();
const changed = new Set<Pair>();

function viewsOf(contact: LibraryContact, a: Collider, b: Collider): [Contact, Contact] {
  const [bodyA, bodyB] = [contact.getFixtureA().getBody(), contact.getFixtureB().getBody()];
  const touch = contact.getManifold().pointCount > 0 ? contact.getWorldManifold(null) : null;
  const points = touch?.points.slice(0, touch.pointCount).map(toPixels) ?? [];
  const { x, y } = touch?.normal ?? { x: 0, y: 0 };
  const view = (own: Collider, other: Collider, body: LibraryBody, normal: Point): Contact => ({
    own,
    other,
    points,
    normal,
    otherVelocity: toPixels(body.getLinearVelocity()),
    otherAngularVelocity: toDegrees(body.getAngularVelocity()),
  });
  return [view(a, b, bodyB, { x, y }), view(b, a, bodyA, { x: -x, y: -y })];
}

function change(contact: LibraryContact, by: 1 | -1): void {
  const a = colliderOf(contact.getFixtureA());
  const b = colliderOf(contact.getFixtureB());
  if (!a || !b) return;
  const key = Math.min(a.id, b.id) * 2 ** 26 + Math.max(a.id, b.id);
  const pair = pairs.get(key) ?? {
    key,
    views: viewsOf(contact, a, b),
    touching: 0,
    met: false,
    parted: false,
    told: false,
  };
  pairs.set(key, pair);
  if (by === 1 && pair.touching === 0) {
    pair.met = true;
    pair.views = viewsOf(contact, a, b);
  }
  pair.touching += by;
  if (pair.touching === 0 && !world.isLocked()) pair.parted = true;
  changed.add(pair);
}

world.on('begin-contact', (contact) => change(contact, 1));
world.on('end-contact', (contact) => change(contact, -1));

function tell(pair: Pair, what: 'onContactBegin' | 'onContactEnd'): void {
  pair.told = what === 'onContactBegin';
  for (const view of pair.views) {
    const { node } = view.own;
    if (node.get(Body)?.contacts === false) continue;
    for (const component of [...node.components]) {
      const listener: Component & ContactListener = component;
      if (listener[what] && component.isValid)
        guarded(component.label, () => listener[what]?.(view));
    }
  }
}

/** Called after each step. What the callbacks part in turn is told at once. */
export function tellContacts(): void {
  for (const pair of changed) {
    changed.delete(pair);
    const { met, parted, told, touching, views } = pair;
    pair.met = false;
    pair.parted = false;
    // A row of pieces that slides along lets go and touches within one step: that is no news.
    if (told && (parted || touching === 0)) tell(pair, 'onContactEnd');
    if (met && (parted || !told) && views.every(({ own }) => own.counts))
      tell(pair, 'onContactBegin');
    if (pair.touching > 0) continue;
    if (pair.told) changed.add(pair);
    else pairs.delete(pair.key);
  }
}
