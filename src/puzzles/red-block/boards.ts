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
    . . . . A .
    . . . . A .
    . R R . A .
    . . B . . .
    . . B . . .
    . . B C C .`,
  // 7 slides
  Level_KAV_RedBlock5: `
    . . . . . A
    . . . . . A
    . . R R . A
    . B B C C .
    . . . D . .
    . . . D E E`,
  // 8 slides
  Level_KAV_RedBlock6: `
    . . A A A B
    . . C . . B
    R R C . . .
    D D E E F F
    . . . . . .
    . . . . . .`,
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
    . . A . . .
    . . A . . .
    R R A . . .
    . . B B B C
    . . . . . C
    . . D D D C`,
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
    . . A . . B
    C . A D D B
    C R R E . F
    C . . E . F
    G . . H . .
    G . . H . .`,
  // 13 slides
  Level_KAV_RedBlock11: `
    . . . . A .
    . . . . A .
    . . R R A .
    B B C . . .
    . D C E E .
    . D C . . .`,
  // 14 slides
  Level_KAV_RedBlock12: `
    A . . B . .
    A . . B . C
    D R R E . C
    D F F E . C
    D . G H H .
    . . G I I .`,
  // 16 slides
  Level_KAV_RedBlock13: `
    . . A B . .
    . . A B . C
    R R A B . C
    D D . . . C
    . E F F . .
    . E . . . .`,
  // 18 slides
  Level_KAV_RedBlock14: `
    A . . B . .
    A . . B C C
    D . R R E .
    D F F G E .
    H H I G E J
    . . I K K J`,
  // 20 slides
  Level_KAV_RedBlock15: `
    . . A . . .
    . . A B C C
    R R A B . D
    . E E E . D
    . . . . . D
    . . F F F .`,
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
    . A B B B C
    . A . . . C
    . A R R . C
    D D E F . .
    . . E F G G
    . . E H H H`,
  // 28 slides
  Level_KAV_RedBlock18: `
    A B C C D D
    A B . . E .
    A B R R E .
    F F G . E .
    . . G H H H
    . I I J J .`,
  // 33 slides
  Level_KAV_RedBlock19: `
    A . B B B .
    A . . C D D
    A R R C . E
    F F G . . E
    H . G I I E
    H . G J J J`,
  // 46 slides
  Level_KAV_RedBlock20: `
    A B C C D E
    A B F . D E
    G . F R R H
    G I I J . H
    G . K J . H
    . . K L L L`,

  // ---- Of the main list

  'normalMode/Level_KAV_RedBlock': `
    . . A A . .
    . . . . B .
    R R C . B .
    . . C . B .
    . . . . . .
    . . . . . .`,
  // What is in the way can only go up. The beam there makes room for all only behind the first post,
  // which has to come down to let it pass.
  'normalMode/Level_KAV_RedBlock2': `
    . . A B B .
    . . A C . .
    R R . C D E
    . . . . D E
    F F F G G G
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
