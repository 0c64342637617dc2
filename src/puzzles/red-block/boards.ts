/** There the red beam leaves on the left and comes back through the exit. */
export const ROUND_THE_BACK = 'normalMode/Level_KAV_RedBlock3';

/**
 * Each beam has its own letter, R is the red one. The comment tells how many slides it takes at
 * least to win.
 */
export const boards: Record<string, string> = {
  // 2 slides
  Level_KAV_RedBlock1: `
    . . . . . .
    . . . . A .
    . . R R A .
    . . . . . .
    . . . . . .
    . . . . . .`,
  // 4 slides
  Level_KAV_RedBlock2: `
    . . . . . .
    . . . A A .
    . R R B . C
    . . . B . C
    . . D D . .
    . . . . . .`,
  // 5 slides
  Level_KAV_RedBlock3: `
    . A A A . .
    . . B . . .
    R R B . . C
    . . D . . C
    . . D . E E
    . . . . . .`,
  // 6 slides
  Level_KAV_RedBlock4: `
    . . . . A A
    . B B C C C
    R R D . . E
    . . D . . E
    . . D . . F
    . . . . . F`,
  // 7 slides
  Level_KAV_RedBlock5: `
    . . . . A B
    . . . . A B
    . . R R A B
    . . . C D D
    . . . C . .
    . . . C . .`,
  // 8 slides
  Level_KAV_RedBlock6: `
    . A A . . .
    . . . . B C
    . R R D B C
    . . . D B .
    . . E F F .
    . . E . . .`,
  // 9 slides
  Level_KAV_RedBlock7: `
    . A A A B .
    . C . . B .
    . C R R B .
    D D . . . .
    . . . E F F
    . . . E . .`,
  // 10 slides
  Level_KAV_RedBlock8: `
    . A A A . B
    . . C C . B
    R R D . . E
    . . D . . E
    . . F . . .
    . . F . . .`,
  // 11 slides
  Level_KAV_RedBlock9: `
    A . . . B B
    A . . . . .
    R R C . . D
    E E C F F D
    . . G H . D
    . . G H I I`,
  // 12 slides
  Level_KAV_RedBlock10: `
    A B B B C .
    A . D D C E
    A R R F G E
    H . . F G .
    H . . I J J
    K K . I . .`,
  // 13 slides
  Level_KAV_RedBlock11: `
    . A B B C D
    . A . . C D
    . R R E . D
    . . F E G G
    . . F H H H
    . I I I J J`,
  // 14 slides
  Level_KAV_RedBlock12: `
    . . A B B C
    . . A D D C
    R R A E . .
    F F F E . .
    G H . . I I
    G H J J K K`,
  // 16 slides
  Level_KAV_RedBlock13: `
    A A B C D D
    E . B C . F
    E G B R R F
    H G I I . J
    H . . . . J
    H . K K L L`,
  // 18 slides
  Level_KAV_RedBlock14: `
    A B B C C .
    A . . D . .
    R R . D . .
    E F F D G G
    E H I I J K
    . H L L J K`,
  // 20 slides
  Level_KAV_RedBlock15: `
    . . A A B B
    . C C C . D
    R R E . F D
    . . E G F H
    I J K G . H
    I J K G L L`,
  // 22 slides
  Level_KAV_RedBlock16: `
    A B B B C C
    A . D E E E
    R R D . . F
    G H I I J F
    G H . . J K
    L L L . J K`,
  // 25 slides
  Level_KAV_RedBlock17: `
    . . A B B B
    C . A D . .
    C R R D E F
    G G H H E F
    . I . J E F
    . I . J K K`,
  // 28 slides
  Level_KAV_RedBlock18: `
    A B B B . .
    A . C D D D
    R R C E . .
    F F G E H H
    . I G J J K
    . I L L . K`,
  // 31 slides
  Level_KAV_RedBlock19: `
    A A . B C C
    D D . B . .
    E R R F . .
    E . G F H H
    I . G J J K
    I L L L . K`,
  // 38 slides
  Level_KAV_RedBlock20: `
    A . B . C C
    A . B . D E
    R R B . D E
    . F G G G E
    H F . I J J
    H K K I . .`,

  // ---- Of the main list

  'normalMode/Level_KAV_RedBlock': `
    . . A A . .
    . . . . B .
    R R C . B .
    . . C . B .
    . . . . . .
    . . . . D D`,
  // What is in the way can only go up.
  'normalMode/Level_KAV_RedBlock2': `
    . . . . . .
    . . . . . .
    R R A B C D
    . . A B C D
    E E E F F F
    . . . . . .`,
  // The way to the right never gets free.
  [ROUND_THE_BACK]: `
    . . A B B .
    . . A . . .
    R R A . . .
    . . . C C C
    . . D . . .
    . . D E E .`,

  // Lower case breaks after three taps.
  RedBlock_Brittle: `
    B B B C C C
    . . . . . .
    R R a . . .
    . . a . . .
    D D D E E E
    . . . . . .`,
};
