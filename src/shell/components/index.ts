export { Drag } from './Drag';
export { DragBase } from './DragBase';
export { Follow } from './Follow';
export { HeadChar } from './HeadChar';
export { Mass } from './Mass';
export { TweenAnim } from './TweenAnim';
export { Ulme_SimpleAni_icon } from './Ulme_SimpleAni_icon';
export { widgetNode, widgetNodeCustom } from './widgetNode';
