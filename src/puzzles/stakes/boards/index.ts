import { fold } from './fold';

export { fold };

export const allBoards = { ...fold };
