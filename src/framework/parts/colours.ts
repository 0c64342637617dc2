/** The game's palette. What hurts has the rim `harm`; nothing else in a level has that colour. */
export const colours = {
  ink: 0x4b2e5a,
  violet: 0x6a3fc4,
  deepViolet: 0x482ca3,
  night: 0x2f1d45,
  white: 0xffffff,
  lavender: 0xbfa9de,
  locked: 0x8d7aad,
  harm: 0xdb285c,
  orange: 0xff9424,
  green: 0x43bd4c,
  /** Small plates with white words on them have these. */
  deepGreen: 0x23873f,
  deepOrange: 0xc4510a,
  deepBlue: 0x1f6fd0,
  wood: 0xd08f52,
  woodEdge: 0x9a5a36,
} as const;
