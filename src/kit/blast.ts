import { soundManager } from '../framework/soundManager';
import { type Node, type NodeProps, sprite, type Tween } from '../stage';

/** The flash of something that may go off, unseen until then. In a prefab its picture comes in time. */
export const blast = (size: NodeProps): Node =>
  sprite('things/explosion', { ...size, active: false });

/** It goes off; what becomes of the flash is for the caller to say. */
export function goOff(flash: Node): Tween<Node> {
  Object.assign(flash, { active: true, scale: 0.2 });
  soundManager.playSound('boom');
  return flash.tween().to(0.15, { scaleX: 1, scaleY: 1 }, 'backOut');
}
