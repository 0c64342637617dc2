import { type Field, readField } from '../../kit/meadow';

/** No buttons stand below a maze. */
const HEIGHT = 880;

export const fieldOf = (map: string): Field => readField(map, HEIGHT);

/** # hedge, . grass, Y a tree outside the maze, S the sheep, W the wolf, D the door. */
export const mazes = {
  Level_JOT_migong_1: `
    # # # # # # # # # #
    # . . # # . . . . #
    # . . # . . # # . #
    # . . S . . . # . #
    # . . . . . . . . #
    # . . . . . . . . #
    # . . . . . . . . #
    # . . . . . . . . #
    # . . . . . . . . #
    # . # . . . . . . #
    # # # # . . # # . #
    # . . . . W . . . #
    # # # # # D # # # #
  `,
  Level_JOT_migong_2: `
    Y Y Y Y # # # # # #
    Y Y # # . . . . . #
    Y # . . . . . . . #
    # S . . . # # . . #
    # . . . . . . . . #
    # . . . # . . . . #
    # . . . . . . . # Y
    # . . . . . . . # Y
    # # . . . . # # Y Y
    # # # W . . # Y Y Y
    # # # D # # Y Y Y Y
  `,
  Level_JOT_migong_3: `
    Y Y Y Y # # Y Y Y Y
    Y Y # # . . # # Y Y
    Y Y # . S . . # Y Y
    Y Y # . . # . # Y Y
    Y Y # . # # . # Y Y
    Y Y # . # # . # Y Y
    Y # . . . # . . # Y
    # . . . . . . . . #
    # . . . # . . . . #
    # # . . . # . . . D
    # # . . . W . . # #
    # # # # # # # # # #
  `,
  Level_JOT_migong_4: `
    # # # # # # # # # #
    # . . . . . . . . #
    # . # . . S . . . #
    # . . . # . . . . #
    # # . . . . # . . #
    # . . . . . . . . #
    D . . . . . . . . #
    # # . . . . . . . #
    # . . . . # . . . #
    # . . # . . . . . #
    # . . . . . . # . #
    # . . . # . . . W #
    # # # # # # # # # #
  `,
  Level_JOT_migong_5: `
    # # # # # # # # # #
    # # . . . . . . # #
    # . . . . . . . . #
    # . . . # . . . # #
    # # . . . . # S . #
    D . . . . . . . . #
    # . . . . . . . . #
    # . W . . # . . . #
    # # . . . . . . . #
    # . . # . . . . . #
    # . . . . . . # . #
    # # . . . . . . # #
    # # # # # # # # # #
  `,
};
