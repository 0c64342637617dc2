import { blink, colours, popIn } from '../../framework/parts';
import { Actor, feel } from '../../kit/actors';
import { tipOver } from '../../kit/hop';
import { Node, type Point, sprite, text, turned } from '../../stage';
import { FLOOR } from './room';

/** The farther he is to throw, the farther he leans back, and crouches. */
export function swingBack(thrower: Node, angle: number, far: number): void {
  const [picture] = thrower.children;
  const effort = Math.min(1, far / 400);
  const away = turned({ x: 0, y: 1 }, angle).x;
  Object.assign(picture, { angle: 16 * effort * away, scaleY: 1 - 0.1 * effort });
}

export function throwForward(thrower: Node): void {
  const [picture] = thrower.children;
  picture
    .tween()
    .to(0.1, { angle: -picture.angle, scaleY: 1.12 }, 'quadIn')
    .to(0.25, { angle: 0, scaleY: 1 }, 'backOut');
}

/** The bubble shrinks and flickers, so that its end can be foreseen. */
export function wearOff(bubble: Node, seconds: number): void {
  const flicker = () => blink(bubble, 60, 0.08);
  bubble
    .tween()
    .wait(seconds - 0.4)
    .call(flicker);
  bubble
    .tween()
    .to(seconds, { scale: 0.86 })
    .to(0.08, { scale: 1.3 })
    .call(() => bubble.destroy());
}

/** Somebody gets a cold sweat. */
export function startle(who: Node): void {
  feel(who, 'scared');
  const drops = sprite('things/sweat', { x: 52, y: 48, height: 44 });
  who.append(drops);
  popIn(drops);
}

/** Something was hit: it gives way, swells and trembles. */
export function shake(node: Node): void {
  const { angle } = node;
  node
    .tween()
    .to(0.03, { angle: angle + 8, scaleX: 0.86, scaleY: 0.86 })
    .to(0.05, { angle: angle - 8, scaleX: 1.14, scaleY: 1.14 })
    .to(0.05, { angle: angle + 5, scaleX: 1, scaleY: 1 })
    .to(0.03, { angle: angle - 3 })
    .to(0.03, { angle });
}

/** Counts the hits of one flight, above whoever was hit last; the count before would lie in the way. */
export function showCombo(count: number, { x, y }: Point, layer: Node): void {
  const outline = { color: colours.violet, width: 10 };
  const look = { size: 90, color: colours.white, font: 'title', outline } as const;
  const words = text(`X ${count}`, { name: 'combo', ...look });
  layer.child('combo')?.destroy();
  Object.assign(words, { x, y: y + 90, order: 9, scale: 0.5 });
  layer.append(words);
  words
    .tween()
    .to(0.2, { scale: 0.8 }, 'backOut')
    .wait(1.5)
    .to(0.06, { opacity: 0 })
    .call(() => words.destroy());
}

/** Somebody lies there. */
export function fallOver(who: Node, layer: Node): void {
  feel(who, 'sad');
  tipOver(leave(who, layer));
}

/**
 * The board spins out of the picture; who stood before it comes up again behind the counter. Answers
 * with the place where he will be seen.
 */
export function tumble(who: Node, layer: Node): Node {
  feel(who, 'scared');
  const picture = leave(who, layer);
  picture.order = 8;
  picture.child('string')?.destroy();
  const way = picture.worldPosition.x < 0 ? 1 : -1;
  const window = openWindow(picture.x + 60 * way, layer);
  picture
    .tween()
    .together(
      (part) => part.by(0.95, { angle: way * 900, x: way * 60 }),
      (part) => part.by(0.3, { y: 150 }, 'quadOut').by(0.65, { y: -1400 }, 'quadIn'),
    )
    .call(() => {
      peep(picture, window);
      picture.destroy();
    });
  return window;
}

/** Where heads fit side by side behind the counter. */
const PLACES = [-275, -165, -55, 55, 165, 275];

/** Above the counter, where nobody else is. */
function openWindow(near: number, layer: Node): Node {
  const others = layer.children.filter(({ name }) => name === 'peep' || name === 'playNode');
  const [x = near] = PLACES.filter((free) =>
    others.every((one) => Math.abs(one.x - free) > 80),
  ).sort((a, b) => Math.abs(a - near) - Math.abs(b - near));
  const box = { x, y: FLOOR + 120, width: 200, height: 240, clip: true, order: 7 };
  const window = new Node('peep', box);
  layer.append(window);
  return window;
}

/** Dizzy, with stars over the head. */
function peep({ children }: Node, window: Node): void {
  const figure = children.find((child) => child.get(Actor));
  if (!figure) return;
  feel(figure, 'sad');
  const stars = [-1, 0, 1].map((i) =>
    sprite('things/star', { ...turned({ x: 0, y: 60 }, -28 * i), height: 24 }),
  );
  const ring = new Node('stars', { y: 30, angle: -16 }, ...stars);
  ring.tween().to(0.3, { angle: 16 }, 'sineInOut').to(0.3, { angle: -16 }, 'sineInOut').forever();
  Object.assign(figure, { x: 0, y: 0 });
  const head = new Node('head', { y: -190 }, figure, ring);
  window.append(head);
  head.tween().to(0.3, { y: -92 }, 'backOut');
}

/** What is seen of somebody stays when he himself goes. */
function leave(who: Node, layer: Node): Node {
  const [picture] = who.children;
  picture.moveTo(layer, { keepPlace: true });
  picture.scale = who.scale;
  who.destroy();
  return picture;
}
