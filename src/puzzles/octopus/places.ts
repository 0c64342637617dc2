/** Where the sheep stands on either bank, seen from the middle of the bridge. */
export const BANK = 258;
/** Upon the bridge and both banks. */
export const DECK = 30;
/** The octopus over the water and under it. */
export const UP = -143;
export const DOWN = -380;
/** From here on it sees who is on the bridge. */
export const SEEN = -120;
