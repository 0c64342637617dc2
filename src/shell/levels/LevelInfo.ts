import type { GAME_MODE } from '../../framework/modes';

/** What a level says of itself in its family's `levels.json`, beside the name of its prefab. */
export interface LevelFacts {
  title: string;
  /** What players read who buy a tip; without one they see the solution drawn. */
  tips: string;
  /** The words of the tip only cheer: the solution is drawn below them. */
  showsWay?: boolean;
  winText: string;
  loseText: string;
  /** The tips page offers power, too. */
  reward?: boolean;
  /** Whose scene hosts the level, when it isn't the list's own mode. */
  host?: GAME_MODE;
  /** The number by which a whole-scene mode finds its own data. */
  level?: number;
  /** The family brings the host's scene, although the level is a prefab. */
  scene?: boolean;
  /** In no player's list: only authors and tests open it. Its place is beyond 900. */
  sample?: boolean;
}

/** A level in a mode's list. */
export interface LevelEntry extends LevelFacts {
  /** The family of puzzles that it comes from, and the name of its solution there. */
  family: string;
  solution: string;
  /** The bundle that holds the prefab. */
  bundleName: string;
  /** The prefab; none where the mode's whole scene is the puzzle. */
  name?: string;
}

/** What a level is told when it begins. */
export interface LevelInfo extends LevelEntry {
  /** In whose list the player met it. */
  mode: GAME_MODE;
  /** Its number in that list, and so its identity: progress and addresses hang on it. */
  place: number;
}

/** The levels of a mode by their numbers, which may leave gaps. */
export type LevelList = Readonly<Record<number, LevelEntry>>;

export type LevelLists = Partial<Record<number, LevelList>>;
