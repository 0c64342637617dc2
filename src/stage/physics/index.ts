export { Body, type BodyProps, type BodyType } from './body';
export { Collider, type ColliderProps } from './collider';
export type { Contact, ContactListener } from './contacts';
export { type DragListener, TouchDrag } from './drag';
export { Hinge, Rope, Weld } from './joints';
export { physics, type RayHit } from './physics';
