import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { Board, cellWith, type Grid, pitchOf, placeOf, walkableCells } from '../../kit/board';
import { fitted } from '../../kit/fitted';
import { PLAY_MIDDLE } from '../../kit/room';
import { DragBase } from '../../shell/components';
import { type Box, Component, drawing, length, Node, type Touch, text, times } from '../../stage';

const SHADE = { fill: colours.night, alpha: 0.2 };

/** A pupil that follows the finger. */
class Gaze extends Component<{ reach: number }> {
  override start(): void {
    const eye = this.node.parent;
    const look = (touch: Touch) => {
      if (!eye) return;
      const way = touch.in(eye);
      this.node.position = times(way, this.given.reach / Math.max(1, length(way)));
    };
    eye?.parent?.onTouch({ start: look, move: look }, this);
  }
}

/** One of two eyes in a face. */
export const faceEye = (size: number): Node => {
  const pupil = drawing(
    { name: 'pupil', x: size * 0.06, y: -size * 0.06 },
    { circle: { x: 0, y: 0 }, radius: size * 0.25, fill: colours.ink },
    { circle: { x: -size * 0.09, y: size * 0.11 }, radius: size * 0.08, fill: 0xffffff },
  ).add(Gaze, { reach: size * 0.14 });
  const white = drawing({}, { circle: { x: 0, y: 0 }, radius: size * 0.46, fill: 0xffffff });
  return new Node('eye', {}, white, pupil);
};

/** Shines the brighter, the more of its board has been visited. */
class Glow extends Component {
  override update(): void {
    const board = this.node.parent?.parent?.get(Board);
    if (board)
      this.node.opacity = (255 * board.visitedCells.length) / walkableCells(board.grid).length;
  }
}

/** One of two bulbs that light up with the board. */
export const bulbEye = (size: number): Node => {
  const lit = fitted('things/bulb', size).add(Glow);
  return new Node('eye', {}, fitted('things/bulb-off', size), lit);
};

/** Stands where the stroke begins. */
export const startFlag = (size: number): Node =>
  new Node(
    'startFlag',
    {},
    Object.assign(fitted('things/flag', size * 0.7), { x: 6, y: 14 }),
    text('起点', {
      size: 28,
      color: 0xffffff,
      outline: { color: colours.violet, width: 8 },
      y: -size * 0.36,
    }),
  );

/** Turns, since it can do something. */
export const portal = (size: number): Node => {
  const node = fitted('things/portal', size);
  node.tween().by(6, { angle: -360 }).forever();
  return node;
};

/** The colour and the flag tell it from the others. */
export const greenSheep = (size: number): Node => {
  const flag = Object.assign(fitted('things/flag', size * 0.5), { x: size * 0.34, y: size * 0.3 });
  const sheep = Object.assign(fitted('figures/head-sheep', size), { color: 0x9be86a });
  return new Node('lvSheep', {}, sheep, flag);
};

/** Hangs in the middle of the tree, over four cells. */
export const orange = (): Node =>
  Object.assign(fitted('things/orange', 226, 'hideNode'), { y: PLAY_MIDDLE }).add(DragBase);

/** Stands below the tree, and looks up. */
export const hungryPig = (): Node => actor('pig', { x: 222, y: PLAY_MIDDLE - 318, height: 170 });

/** Lies on the cell with the sign b. */
export function golfBall(grid: Grid): Node {
  const pitch = pitchOf(grid);
  const { x, y } = placeOf(grid, cellWith(grid, 'b'), pitch);
  const radius = pitch * 0.34;
  const dimples = [
    [-0.35, -0.3],
    [0.05, -0.55],
    [0.42, -0.15],
    [0, -0.05],
    [0.3, 0.35],
  ].map(([dx, dy]) => ({
    circle: { x: dx * radius, y: dy * radius },
    radius: radius * 0.1,
    fill: 0xdcc9ee,
  }));
  const ball = drawing(
    { name: 'picture' },
    { circle: { x: 0, y: -8 }, radius, ...SHADE },
    { circle: { x: 0, y: 0 }, radius, fill: 0xcdbbe0 },
    { circle: { x: -2, y: 3 }, radius: radius * 0.93, fill: 0xffffff },
    ...dimples,
  );
  const place = { x, y: PLAY_MIDDLE + y, width: pitch, height: pitch };
  return new Node('hideNode', place, ball).add(DragBase);
}

/** Lies beside the board. */
export function eraser(): Node {
  const part = (x: number, y: number, width: number, height: number): Box => ({
    x: x - width / 2,
    y: y - height / 2,
    width,
    height,
  });
  return drawing(
    { name: 'rubber', x: 270, y: -300, angle: 25, width: 140, height: 100 },
    { box: part(4, -8, 138, 84), corner: 20, ...SHADE },
    { box: part(0, 0, 138, 82), corner: 20, fill: 0xffffff },
    { box: part(-30, 0, 66, 70), corner: 14, fill: 0xff8fb0 },
    { box: part(22, 0, 82, 70), corner: 12, fill: 0x3590f4 },
    { box: part(-8, 0, 24, 70), fill: 0x3590f4 },
    { box: part(24, 20, 62, 12), corner: 6, fill: 0x7fd3ff },
  ).add(DragBase);
}
