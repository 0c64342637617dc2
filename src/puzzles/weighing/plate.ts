/** Where the scale's plate lies on every screen, seen from the goods. */
export const PLATE = { x: -150, y: 428 };
