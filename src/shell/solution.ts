import { type Node, type Point, type Reading, stage } from '../stage';

/**
 * One thing a player does. Places are in the space of the level's root node, or of the node that
 * `in` names.
 */
export type Move =
  /** One finger through these points. */
  | { draw: Point[]; in?: string; seconds?: number }
  /** A place, or the middle of the node of that name. */
  | { tap: Point | string; in?: string }
  /** Several fingers at once. */
  | { fingers: Point[][]; in?: string; seconds?: number }
  /** A button by its node's name. */
  | { press: string }
  /** How the phone is held, as its sensor feels it: upright it reads 9.8 along y. */
  | { tilt: Reading }
  /** Seconds. */
  | { wait: number }
  /**
   * What a player does who watches for the right moment: asked in every step until it answers. An
   * answer to wait so many seconds tells when the next move's moment comes. A tip shows `shows`, else
   * what the answer is now.
   */
  | { watch: Watch; shows?: Move };

export type Watch = (level: Node) => Move | undefined;

/** A way to win a level. */
export type Solution = Move[];

const RESTART = 'RestartBtn';

/** The way on from where nothing wins any more. */
export const startAgain: Solution = [{ press: RESTART }];

export const isNewStart = (move: Move): boolean => 'press' in move && move.press === RESTART;

/** What a tip knows of the running level. */
export interface WayToWin {
  moves: Solution;
  /** From where the player has got to, else from the start. */
  leads: boolean;
}

/** What players try first, by what it is, for each level by the name of its solution. */
export type Ideas = Record<string, Record<string, Solution>>;

/** The root node of the running level; a scene that is the puzzle itself has none besides its own. */
export const levelRoot = (): Node => stage.canvas.find('LevelNode') ?? stage.canvas;
