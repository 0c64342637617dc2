import { ellipse, stroke } from '../../kit/strokes';
import type { Ideas, Solution } from '../../shell/solution';
import type { Point } from '../../stage';
import { solutions } from './solutions';

/** How people throw a rope around everything at once. */
const rings = (middle: Point, wide = 320, high = 270): Record<string, Solution> => ({
  'a ring from below': [{ draw: ellipse(middle, wide, high) }],
  'a ring the other way round': [{ draw: ellipse(middle, wide, high, -90, -360) }],
  'a ring from above': [{ draw: ellipse(middle, wide, high, 90) }],
  'a ring from the right': [{ draw: ellipse(middle, wide, high, 0) }],
  'a ring that stays open': [{ draw: ellipse(middle, wide, high, -100, -290) }],
});

/** The same from the other side, where both sides of a place look alike. */
const mirrored = (name: string): Record<string, Solution> => ({
  'from the other side': solutions[name].map((move) =>
    'draw' in move ? { draw: move.draw.map(({ x, y }) => ({ x: 750 - x, y })) } : move,
  ),
});

export const ideas: Ideas = {
  Level_JOT_DLSSZNew_1: rings({ x: 375, y: 700 }),
  Level_JOT_DLSSZNew_2: { ...rings({ x: 375, y: 690 }), ...mirrored('Level_JOT_DLSSZNew_2') },
  Level_JOT_DLSSZNew_3: rings({ x: 375, y: 780 }, 290, 190),
  Level_JOT_DLSSZNew_5: rings({ x: 375, y: 700 }),
  Level_JOT_DLSSZNew_8: rings({ x: 375, y: 715 }, 310, 260),
  Level_JOT_DLSSZNew_9: {
    'both rabbits': stroke(
      [375, 340],
      [90, 440],
      [90, 680],
      [300, 680],
      [375, 590],
      [450, 680],
      [660, 680],
      [660, 440],
      [390, 340],
    ),
    ...rings({ x: 375, y: 690 }, 330, 330),
    'a ring around the moon alone': [{ draw: ellipse({ x: 375, y: 850 }, 170, 170) }],
  },
  Level_JOT_DLSSZ_1: {
    'a ring around everything': [{ draw: ellipse({ x: 375, y: 720 }, 330, 290) }],
    ...mirrored('Level_JOT_DLSSZ_1'),
  },
  Level_JOT_DLSSZ_3: { ...rings({ x: 375, y: 720 }), ...mirrored('Level_JOT_DLSSZ_3') },
  Level_JOT_DLSSZ_4: {
    'a ring through the gap and the gate': stroke(
      [150, 340],
      [130, 530],
      [70, 700],
      [100, 900],
      [350, 970],
      [650, 880],
      [660, 680],
      [560, 530],
      [240, 340],
    ),
    'in a wide bow through the gap': stroke(
      [230, 340],
      [245, 530],
      [400, 610],
      [680, 640],
      [650, 900],
      [330, 960],
      [60, 860],
      [60, 640],
      [130, 530],
      [150, 340],
    ),
  },
  Level_JOT_DLSSZ_5: {
    'the three in white': [{ draw: ellipse({ x: 375, y: 570 }, 340, 130) }],
    'a bow around the wolf': stroke(
      [430, 340],
      [700, 600],
      [640, 1000],
      [380, 950],
      [330, 720],
      [70, 680],
      [80, 460],
      [320, 340],
    ),
    ...rings({ x: 375, y: 700 }, 335, 290),
  },
  Level_JOT_DLSSZ_9: rings({ x: 375, y: 640 }, 200, 120),
};
