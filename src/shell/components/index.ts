export { DragBase } from './DragBase';
export { Follow } from './Follow';
