import type { Node } from './node';

/** The visible screen in design units. The width is fixed, the height follows the device. */
export const screen = { width: 750, height: 1334 };

/** The trees on the stage, the topmost first. */
export const roots: Node[] = [];
