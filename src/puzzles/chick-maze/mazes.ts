/** The mazes by the names of their prefabs. */
export const mazes = {
  Level_NES_4: `
    .  .   _
    .> tr- G
    .  tr| Str-
    .  tl| _`,
  Level_NES_3: `
    _   G    Sbl| _
    .   tl-v bl-  .
    br| .    tl|v .
    _   .    .    tl-`,
  Level_NES_2: `
    S   _   _
    tr- .>  G
    tr- tr| .
    br- .   tl|
    .   _   _`,
  Level_NES_5: `
    _    .    .   _   _
    Sbl- tl|> tr- .   _
    .    bl-> br- tr| G
    _    _    .   .   _`,
  Level_NES_1: `
    _ .   .   _
    _ bl- bl| _
    G bl| bl| S
    _ .   .   _`,
};
