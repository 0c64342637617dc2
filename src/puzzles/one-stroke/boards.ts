import { type BoardLook, type Grid, readGrid } from '../../kit/board';
import { bulbEye, faceEye } from './things';

interface PlainBoard extends BoardLook {
  grid: Grid;
  /** Cells over which a hand shows newcomers how to begin. */
  guide?: number[];
  /** It is a robot, who wakes up in the end. */
  isAsleep?: boolean;
}

/** Boards that only want to be walked, from anywhere, by the names of their levels. */
export const plainBoards: Record<string, PlainBoard> = {
  // A face: the way runs around its eyes.
  Level_PIM_OneDraw: {
    grid: readGrid(`
      . . . .
      . # # .
      . . . .
      . . . .
    `),
    things: { '#': faceEye },
    tone: 'skin',
    guide: [0, 3, 7],
  },
  // A robot on two feet: a way can only begin or end in a dead end.
  Level_PIM_OneDraw2: {
    grid: readGrid(`
      _ . . . . _
      . . # # . .
      . . . . . .
      _ . . . . _
      _ . _ _ . _
      . . _ _ . .
    `),
    things: { '#': bulbEye },
    tone: 'steel',
    ground: 0x6a5cb0,
    isAsleep: true,
  },
};

/** The orange tree and its trunk (t). Cells under the orange (o) are shut until it is gone. */
export const orangeTree = readGrid(`
  _ _ . . _ _
  _ . . . . _
  . . o o . .
  . . o o . .
  _ _ t t _ _
  _ _ t t _ _
`);

/** The golf green. From the tee (S) it works only with the ball (b) in the hole (h). */
export const golf = readGrid(`
  _ _ h _ _
  . . . . .
  . . b . .
  . . . . .
  . . . . .
  _ _ S _ _
`);

/** The pencil. It can't be drawn from the flag (S), only from its tip (i). */
export const pencil = readGrid(`
  _ i _
  w w w
  . . .
  . S .
  . . .
  . . .
  . . .
`);

/** Twelve ducks in a pond whose shore (h) needn't be visited. Five lines are enough, with a run-up. */
export const ducks = readGrid(`
  h h h h h h
  h h . . h h
  h . . . . h
  h . . . . h
  h h . . h h
  h h h h h h
`);

// In what follows W is a wolf and each dot a sheep.

/** The moon, with the wolf on its tip. */
export const moon = readGrid(`
  _ . . . _ _
  . . . . _ _
  . . . _ _ W
  . . . _ _ .
  . . . . . .
  _ . . . . _
`);

/** The butterfly. Its middle is no place to begin; the portal (o) on its wing is. */
export const butterfly = readGrid(`
  . . _ _ . .
  . . . . . .
  . . . . . .
  _ . . W . _
  . . . . . .
  . o _ _ . .
`);

/** The crown. The stroke must end on the green sheep (G), so he belongs on a point of the crown. */
export const crown = readGrid(`
  W _ . . _ o
  . . . . . .
  . . . G . .
  . # . . # .
  . . o . . .
`);

/** The castle has four towers: three wolves begin on one each, and one of them ends on the fourth. */
export const castle = readGrid(`
  W _ W _ W _ .
  . . . . . . .
  _ . . # . . _
  _ . . # . . _
  _ . . . . . _
`);

/** Two pastures. A cloud hides the sheep between them (h), without whom nobody gets across. */
export const pastures = readGrid(`
  W . _ _ . .
  . . _ _ . .
  . . h h . .
  . . _ _ . .
`);
