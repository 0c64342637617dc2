export { type BundleContent, Bundles } from './bundles';
export {
  Blocker,
  Button,
  type ButtonLook,
  type Click,
  click,
  clickBack,
  Newcomer,
} from './button';
export { Component } from './component';
export type { Connection, Reading, Sensor } from './device';
export { Drawing, drawing, type Shape } from './drawing';
export * from './geometry';
export { cellPlace, type Direction, directions, placeInGrid, placeInRow } from './layout';
export { log } from './log';
export { Node, type NodeProps } from './node';
export { Overlap, type OverlapListener } from './overlap';
export { outlinesOverlap } from './overlap/shape';
export { type PictureName, Sprite, sprite } from './pictures';
export { ScrollView } from './scroll';
export type { Playing } from './sound';
export { type Prefab, stage } from './stage';
export { Label, type TextStyle, text } from './text';
export type { Touch, TouchHandlers } from './touch';
export { Tween } from './tween';
