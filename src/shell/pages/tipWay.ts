import { colours } from '../../framework/parts';
import { distance, drawing, type Node, type Point, type Shape, sprite, stage } from '../../stage';
import type { Move, Solution } from '../solution';

/** How fast the hand shows the way, in px per second. */
const HAND_SPEED = 420;
/** Longer ways are only begun: a tip, not the whole solution. */
const MOST_MOVES = 12;

/** The ways of the fingers on the screen; one point for a tap. */
function linesOf(move: Move, level: Node): Point[][] {
  const middleOf = (name: string): Point[][] => {
    const node = stage.canvas.find(name) ?? stage.overlay.find(name);
    return node ? [[node.worldMiddle]] : [];
  };
  if ('wait' in move) return [];
  if ('press' in move) return middleOf(move.press);
  const space = move.in === undefined ? level : (stage.canvas.find(move.in) ?? level);
  const place = (point: Point) => space.toWorld(point);
  if ('draw' in move) return [move.draw.map(place)];
  if ('fingers' in move) return move.fingers.map((line) => line.map(place));
  return typeof move.tap === 'string' ? middleOf(move.tap) : [[place(move.tap)]];
}

/** Dashed, since the player did not draw it. */
function shapesOf(line: Point[]): Shape[] {
  const violet = { color: 0x7a3ff2, width: 11 };
  if (line.length === 1)
    return [
      { circle: line[0], radius: 44, fill: colours.white, alpha: 0.5 },
      { circle: line[0], radius: 44, stroke: violet },
    ];
  return [
    { line, stroke: { color: colours.white, width: 22 }, alpha: 0.85 },
    { line, stroke: { ...violet, dash: [20, 24] } },
  ];
}

/** Leads a hand along the lines, again and again. */
function lead(hand: Node, lines: Point[][]): void {
  const tween = hand.tween();
  for (const line of lines) {
    tween.set({ ...line[0], opacity: 0 }).to(0.2, { opacity: 255 });
    if (line.length === 1)
      tween.to(0.15, { scaleX: 0.85, scaleY: 0.85 }).to(0.15, { scaleX: 1, scaleY: 1 });
    line.slice(1).forEach((point, i) => {
      tween.to(distance(line[i], point) / HAND_SPEED, { ...point });
    });
    tween.wait(0.2).to(0.2, { opacity: 0 });
  }
  tween.wait(0.6).forever();
}

/** Draws a way to win over the level. False when there is nothing to show. */
export function showWay(layer: Node, solution: Solution, level: Node): boolean {
  const lines = solution.slice(0, MOST_MOVES).flatMap((move) => linesOf(move, level));
  if (lines.length === 0) return false;
  const hand = sprite('things/hand', { height: 110, anchorX: 0.36, anchorY: 0.97 });
  layer.append(drawing({}, ...lines.flatMap(shapesOf)), hand);
  lead(hand, lines);
  return true;
}
