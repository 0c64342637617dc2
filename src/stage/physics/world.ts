import { type Body as LibraryBody, type Joint as LibraryJoint, World } from 'planck';
import type { Body } from './body';
import type { Joint } from './joints';

export const world = new World();

/** Where joints hold that have no second body. */
export const ground = world.createBody();

/** What takes part in the world now. */
export const bodies: Body[] = [];
export const joints = new Set<Joint>();

/** Bodies that are `bulky`. */
export const bulky = new WeakSet<LibraryBody>();

/** Until the next step. The library would ask again and again what can't skip through any more. */
world.on('post-solve', (contact) => {
  const bodies = [contact.getFixtureA().getBody(), contact.getFixtureB().getBody()];
  if (bodies.some((body) => bulky.has(body))) contact.setEnabled(false);
});

/** Brings the world in line with what levels did to their nodes since it was last looked at. */
export function catchUp(): void {
  for (const body of bodies) body.followNode();
  for (const joint of joints) joint.join();
}

/** Bodies that sleep don't notice that something static near them changed: they would hang. */
export function wakeAround(core: LibraryBody): void {
  for (let edge = core.getContactList(); edge; edge = edge.next) edge.other?.setAwake(true);
  for (let piece = core.getFixtureList(); piece; piece = piece.getNext())
    world.queryAABB(piece.getAABB(0), (near) => {
      near.getBody().setAwake(true);
      return true;
    });
}

/** The library ends joints together with either body, and must not be asked to do it again. */
const ended = new WeakSet<LibraryJoint>();
world.on('remove-joint', (joint) => ended.add(joint));

export const isWhole = (joint: LibraryJoint | null | undefined): boolean =>
  !!joint && !ended.has(joint);

export function endJoint(joint: LibraryJoint | null | undefined): void {
  if (joint && isWhole(joint)) world.destroyJoint(joint);
}
