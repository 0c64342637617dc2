import { corners } from './catch';
import { crossings } from './crossings';
import { fold as meadows } from './fold';
import { harvest } from './harvest';
import { meals } from './meals';
import { walk } from './walk';

export { corners, crossings, meals, walk };

export const fold = { ...meadows, ...harvest };

/** Where everybody waits until the fence is ready. */
export const fenceBoards = { ...fold, ...corners, ...crossings, ...meals };
