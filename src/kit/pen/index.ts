export { MazePan } from './MazePan';
