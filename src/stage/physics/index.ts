export type { ColliderShape } from '../overlap/shape';
export { Body, type BodyProps, type BodyType } from './body';
export { Collider, type ColliderProps } from './collider';
export type { Contact, ContactListener } from './contacts';
export { TouchDrag } from './drag';
export type { Group } from './groups';
export { Hinge, Rope, Weld } from './joints';
export { physics, type RayHit } from './physics';
