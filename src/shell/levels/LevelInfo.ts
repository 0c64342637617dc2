import type { GAME_MODE } from '../../framework/modes';

/** What a level is told when it begins. */
export interface LevelInfo {
  bundleName: string;
  /** The mode in whose list the player met the level; another one's scene may host it. */
  mode: GAME_MODE;
  /** The prefab; none where the mode's whole scene is the puzzle. */
  name?: string;
  title: string;
  tips: string;
  winText: string;
  loseText: string;
  /** The tips page offers power, too. */
  reward?: boolean;
  /** The number by which a whole-scene mode finds its own data. */
  level?: number;
}
