/**
 * The mazes by the names of their prefabs. None asks for a long way: the chick runs into a door, and
 * must think of the side by which it goes out, so that this door falls shut where it is not in the way.
 */
export const mazes = {
  Level_NES_4: `
    .  .    _
    .> br|  G
    .  tr-  Str-
    .  bl|  _`,
  Level_NES_3: `
    _   G    Stl| _
    .   tr-v tr-  .
    bl| .    tr-v .
    _   .    .    br|`,
  Level_NES_2: `
    S   _   _
    tr- .>  G
    bl- tr| .
    tl- .   tl-
    .   _   _`,
  Level_NES_5: `
    _    .    .   _   _
    Stl| tl-> bl- .   _
    .    br-> tl- tl- G
    _    _    .   .   _`,
  Level_NES_1: `
    _ .   .   _
    _ bl- tl| _
    G tl| bl| S
    _ .   .   _`,
};
