import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { playNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { drawing, Node, sprite } from '../../stage';
import type { SubPuzzle } from './SubPuzzle';
import { areAcross } from './shape';

const SPEED = 900;

function dust(parent: Node, x: number, y: number): void {
  const puff = drawing(
    { x, y, opacity: 200 },
    { circle: { x: 0, y: 0 }, radius: 16, fill: 0xfff3dc },
  );
  parent.append(puff);
  puff
    .tween()
    .to(0.5, { opacity: 0, scaleX: 2.4, scaleY: 2.4, y: y + 26 }, 'quadOut')
    .call(() => puff.destroy());
}

/** Rocks along on the spot, as horses do that gallop. */
function gallop(horse: Node): void {
  horse
    .child('picture')
    ?.tween()
    .to(0.14, { angle: 7, y: 14 }, 'quadOut')
    .to(0.14, { angle: -6, y: 0 }, 'quadIn')
    .forever();
}

/** The riders see what they sit on; then one horse after the other leaps out of the picture. */
export function ride(frame: Node, pieces: readonly SubPuzzle[]): number {
  const isUpsideDown = Math.abs(pieces[2].laid.angle % 360) === 180;
  const scale = frame.parent?.scale ?? 1;
  const meadow = freeRoom().bottom / scale - frame.y;
  frame.order = 1;
  for (const { node } of pieces) node.tween().wait(0.4).to(0.1, { opacity: 0 });
  soundManager.playSound('normalMode/whinny');
  (['tricks/gallop-man', 'tricks/gallop-girl'] as const).forEach((name, i) => {
    const isTop = (i === 0) !== isUpsideDown;
    const picture = sprite(name, { name: 'picture', width: 390, height: 237.5 });
    const horse = new Node('horse', { y: isTop ? 131 : -131, angle: isTop ? 0 : 180 }, picture);
    frame.append(horse);
    gallop(horse);
    horse
      .tween()
      .wait(isTop ? 1.3 : 0.9)
      .to(0.2, { y: (isTop ? 131 : -131) + 60, scaleX: 0.9, scaleY: 0.9 }, 'quadOut')
      .to(0.35, { x: isTop ? 100 : -60, y: meadow + (isTop ? 260 : 130), angle: 360 * i }, 'quadIn')
      .call(() => setOff(horse));
  });
  return 1.9;
}

/** Across the screen again and again, in a cloud of dust. */
function setOff(horse: Node): void {
  const { parent, x, y } = horse;
  const far = 640;
  const stamp = () => {
    if (!parent) return;
    soundManager.playSound('step');
    dust(parent, horse.x - 110, y - 95);
  };
  horse.tween().call(stamp).wait(0.28).repeat(18);
  horse
    .tween()
    .to((far - x) / SPEED, { x: far }, 'quadIn')
    .set({ x: -far })
    .to((2 * far) / SPEED, { x: far })
    .set({ x: -far })
    .to((2 * far) / SPEED, { x: far });
}

/** Who puts the riders on a horse as it stands there learns how tired it is, below the frame or in the tray. */
export function sigh({ parent, y }: Node, pieces: readonly SubPuzzle[]): void {
  const [one, other, riders] = pieces;
  const burdened = [one, other].find(({ piece }) => areAcross(piece, riders.piece));
  const isInTray = !!burdened?.isInTray;
  if (!burdened || !parent || (!isInTray && pieces.some((piece) => piece.isInTray))) return;
  const words = riders.laid.mirrored ? '咦？我们坐反了！' : '驮不动……\n好想背靠背躺一会儿';
  if (isInTray) remark(burdened.node, '先把我抬进框里嘛……', {}, 2.4);
  else remark(parent, words, { x: 0, y: y - 380, tail: 'above' }, 3);
}

/** The bar is whole: a wave goes through it, and a mouse takes the first bite. */
export function treat(frame: Node, pieces: readonly SubPuzzle[]): number {
  pieces.forEach(({ node }, i) => {
    node
      .tween()
      .wait(0.1 * i)
      .call(() => {
        playNote([1, 3, 5, 6][i]);
        hop(node, 1, 26);
      });
  });
  const { parent, x, y } = frame;
  const below = { x: x + 205, y: y - 305, order: 21, opacity: 0 };
  const mouse = sprite('figures/mouse-happy', { ...below, height: 150 });
  // As if something were missing there.
  const bites = [
    { x: 275, y: -220 },
    { x: 212, y: -212 },
    { x: 262, y: -158 },
  ].map((circle) => ({ circle, radius: 46, fill: 0xffe7a8 }));
  const inside = { x, y, width: 550, height: 440, clip: true, order: 20 };
  const bite = new Node('bite', inside, drawing({}, ...bites));
  mouse
    .tween()
    .wait(0.75)
    .set({ opacity: 255, scale: 0.2 })
    .to(0.25, { scaleX: 1, scaleY: 1 }, 'backOut')
    .call(() => {
      soundManager.playSound('PlayerEat');
      parent?.append(bite);
      hop(mouse, 3, 16);
    });
  parent?.append(mouse);
  return 1.5;
}
