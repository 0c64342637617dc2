import { Actor, type Mood } from '../../kit/actors';
import { tipOver } from '../../kit/hop';
import type { Node } from '../../stage';

export function feel(who: Node, mood: Mood): void {
  const one = who.getBelow(Actor);
  if (one) one.mood = mood;
}

/** Something was hit. */
export function shake(node: Node): void {
  const { angle } = node;
  node
    .tween()
    .to(0.03, { angle: angle + 8 })
    .to(0.06, { angle: angle - 8 })
    .to(0.03, { angle })
    .repeat(3);
}

/** Somebody lies there. */
export function fallOver(who: Node, layer: Node): void {
  feel(who, 'sad');
  tipOver(leave(who, layer));
}

/** Somebody flies out of the picture, head over heels. */
export function tumble(who: Node, layer: Node): void {
  feel(who, 'scared');
  const picture = leave(who, layer);
  picture.order = 8;
  const turn = picture.worldPosition.x < 0 ? 250 : -250;
  picture
    .tween()
    .together(
      (part) => part.by(1.1, { angle: turn, x: -turn / 4 }),
      (part) => part.by(0.25, { y: 110 }, 'quadOut').by(0.85, { y: -1600 }, 'quadIn'),
    )
    .call(() => picture.destroy());
}

/** What is seen of somebody stays when he himself goes. */
function leave(who: Node, layer: Node): Node {
  const [picture] = who.children;
  picture.moveTo(layer, { keepPlace: true });
  who.destroy();
  return picture;
}
