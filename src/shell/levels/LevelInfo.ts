import type { GAME_MODE } from '../../framework/modes';

/** A level in a mode's list. */
export interface LevelEntry {
  /** The family of puzzles that it comes from, and the name of its solution there. */
  family: string;
  solution: string;
  bundleName: string;
  /** The prefab; none where the mode's whole scene is the puzzle. */
  name?: string;
  /** Whose scene hosts the level, when it isn't the list's own mode. */
  mode?: GAME_MODE;
  title: string;
  tips: string;
  /** The words of the tip only cheer: the solution is drawn below them. */
  showsWay?: boolean;
  winText: string;
  loseText: string;
  /** The tips page offers power, too. */
  reward?: boolean;
  /** The number by which a whole-scene mode finds its own data. */
  level?: number;
  /** In no menu: only authors and tests open it. */
  sample?: boolean;
}

/** What a level is told when it begins. Its mode is the one in whose list the player met it. */
export interface LevelInfo extends LevelEntry {
  mode: GAME_MODE;
  /** Its number in that mode. */
  place: number;
}

/** The levels of a mode by their numbers, which may leave gaps. */
export type LevelList = Readonly<Record<number, LevelEntry>>;

export type LevelLists = Partial<Record<number, LevelList>>;
