import { stage } from '../stage';

/** One of them, by chance. */
export const pick = <T>(list: readonly T[]): T => list[Math.floor(stage.random() * list.length)];
