import type { GAME_MODE } from '../../framework/modes';

/** The player's progress in each mode, and the road into a level. */
export class LevelSystem {
  /** The current level moves on, also past the last one: the next load begins at 1 again. */
  AddLevel(_mode: GAME_MODE, _delta = 1): void {}
}
