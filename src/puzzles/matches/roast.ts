import { soundManager } from '../../framework/soundManager';
import { type Node, type PictureName, type Point, sprite } from '../../stage';

/** Roasted over a true equation; each level has another treat. */
const treats: readonly PictureName[] = [
  'things/corn',
  'things/drumstick',
  'things/mushroom',
  'things/fish-fried',
  'things/potato',
  'things/shrimp',
];

export const treatOf = (level: number): PictureName => treats[(level - 1) % treats.length];

const PITCH = 78;
const SHELF = 215;

/** As many as the equation says jump out of the fire, one after the other. */
export function roast(layer: Node, treat: PictureName, count: number, fire: Point): void {
  soundManager.playSound('sizzle');
  for (let i = 0; i < count; i++) {
    const one = sprite(treat, { ...fire, height: 84, scale: 0 });
    const x = (i - (count - 1) / 2) * PITCH;
    layer.append(one);
    one
      .tween()
      .wait(0.09 * i)
      .set({ scaleX: 0.3, scaleY: 0.3 })
      .together(
        (part) => part.to(0.4, { x, scaleX: 1, scaleY: 1, angle: 360 }),
        (part) => part.to(0.25, { y: SHELF + 70 }, 'quadOut').to(0.15, { y: SHELF }, 'quadIn'),
      );
  }
}
