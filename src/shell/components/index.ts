export { Drag } from './Drag';
export { DragBase } from './DragBase';
export { Follow } from './Follow';
export { Mass } from './Mass';
export { TweenAnim } from './TweenAnim';
export { widgetNode } from './widgetNode';
