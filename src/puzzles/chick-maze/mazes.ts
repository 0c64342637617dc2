/** The mazes by the names of their prefabs. */
export const mazes = {
  Level_NES_4: `
    .  .   _
    .> tr| G
    .  tr| Str-
    .  bl| _`,
  Level_NES_3: `
    _   G    Sbl| _
    .   tr|v bl|  .
    bl| .    bl|v .
    _   .    .    bl|`,
  Level_NES_2: `
    S   _   _
    tr| .>  G
    tr| tr| .
    br- .   tr-
    .   _   _`,
  Level_NES_5: `
    _    .    .   _   _
    Str| tl-> bl- .   _
    .    bl|> bl| tr| G
    _    _    .   .   _`,
  Level_NES_1: `
    _ .   .   _
    _ bl- bl| _
    G bl| bl| S
    _ .   .   _`,
};
