export { findWin, type Rules, searchWin } from './rules';
export { TurnLevel } from './TurnLevel';
export { TIP, tipLine } from './tipLine';
export { playLive, playOn, playTurns, playWin, type Touches } from './touches';
