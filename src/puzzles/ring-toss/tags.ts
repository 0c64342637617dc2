/** Of a doughnut: its ring, and what lands on the floor. */
export const RING = 3;
export const LANDING = 555;
/** Of the stick: where doughnuts count, and where they are partly behind it. */
export const SCORE = 10;
export const DEPTH = 100;
