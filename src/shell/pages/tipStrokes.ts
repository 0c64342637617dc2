import { colours } from '../../framework/parts';
import { distance, drawing, type Node, type Point, type Shape, stage, text } from '../../stage';
import type { Move, Solution, Watch } from '../solution';

/** Violet is the player's own line; more of them can be told apart. */
const inks = [0x7a3ff2, 0xff8a1f, 0x2f9e44, 0xe0479e, 0x2b8fe0];
/** Seconds for which a ring stays closed. */
export const NOW = 0.3;
/** More strokes than these would hide each other: each goes when the next one comes. */
export const MOST_AT_ONCE = 5;

/** What a finger does in a tip, on the screen: a line, or one point for a tap. */
export interface Stroke {
  line: readonly Point[];
  /** To which it belongs. */
  move: Move;
  /** The move's place among those that are shown. Strokes with the same one are made together. */
  turn: number;
  /** Tells when to begin, where that counts. */
  moment?: Watch;
}

function linesOf(move: Move, level: Node): Point[][] {
  const find = (name: string) => stage.canvas.find(name) ?? stage.overlay.find(name);
  // What can't be seen yet will ask for a press by itself.
  const middleOf = (name: string): Point[][] => {
    const node = find(name);
    return node?.isLive ? [[node.worldMiddle]] : [];
  };
  if ('wait' in move || 'watch' in move || 'tilt' in move) return [];
  if ('press' in move) return middleOf(move.press);
  const space = move.in === undefined ? level : (find(move.in) ?? level);
  const place = (point: Point) => space.toWorld(point);
  if ('draw' in move) return [move.draw.map(place)];
  if ('fingers' in move) return move.fingers.map((line) => line.map(place));
  return typeof move.tap === 'string' ? middleOf(move.tap) : [[place(move.tap)]];
}

/** All that can be drawn of a way to win. */
export function strokesOf(solution: Solution, level: Node): Stroke[] {
  const strokes: Stroke[] = [];
  let moment: Watch | undefined;
  for (const move of solution) {
    const shown = 'watch' in move ? (move.shows ?? move.watch(level)) : move;
    const lines = shown ? linesOf(shown, level) : [];
    if ('watch' in move && (move.shows || lines.length === 0)) moment = move.watch;
    if (!shown || lines.length === 0) continue;
    const turn = (strokes.at(-1)?.turn ?? -1) + 1;
    strokes.push(...lines.map((line) => ({ line, move: shown, turn, moment })));
    moment = undefined;
  }
  return strokes;
}

/** Dashed, since the player did not draw it. */
export function strokeShapes(line: readonly Point[], turn: number): Shape[] {
  const stroke = { color: inks[turn % inks.length], width: 11 };
  if (line.length === 1)
    return [
      // A ring, for a veil would make a button look as if it could not be pressed.
      { circle: line[0], radius: 58, stroke: { color: colours.white, width: 26 } },
      { circle: line[0], radius: 58, stroke: { ...stroke, width: 14 } },
    ];
  return [
    { line, stroke: { color: colours.white, width: 22 }, alpha: 0.85 },
    { line, stroke: { ...stroke, dash: [20, 24] } },
  ];
}

/** Tells which way to go along a line that lies there without a hand. */
export function arrowHead(line: readonly Point[]): Shape[] {
  const tip = line[line.length - 1];
  const before = [...line].reverse().find((point) => distance(point, tip) > 20);
  if (!before) return [];
  const back = Math.atan2(before.y - tip.y, before.x - tip.x);
  const [left, right] = [-0.7, 0.7].map((turn) => ({
    x: tip.x + 38 * Math.cos(back + turn),
    y: tip.y + 38 * Math.sin(back + turn),
  }));
  const head = [left, tip, right];
  return [
    { line: head, stroke: { color: colours.white, width: 24 } },
    { line: head, stroke: { color: inks[0], width: 13 } },
  ];
}

/** Closes around a place in the last second before its moment; closed and green it says: now. */
export function closingRing(place: Point, seconds: number): Shape[] {
  if (seconds > 1 || seconds < -NOW) return [];
  const circle = { circle: place, radius: 50 + 150 * Math.max(0, seconds) };
  const [color, width] = seconds > 0 ? [0xff8a1f, 12] : [0x2f9e44, 20];
  return [
    { ...circle, stroke: { color: colours.white, width: width + 10 } },
    { ...circle, stroke: { color, width } },
  ];
}

/** Not those that only follow a beat. */
export const isNumbered = (strokes: readonly Stroke[]): boolean =>
  strokes.some(({ turn }) => turn !== strokes[0].turn) && strokes.some(({ moment }) => !moment);

/** Numbers strokes that are seen together, each beside whoever stands where it begins. */
export const numberMarks = (strokes: readonly Stroke[]): Node[] =>
  strokes.map(({ line: [place], turn }, i) => {
    // Where several begin, their numbers stand in a row.
    const before = strokes.slice(strokes.length > MOST_AT_ONCE ? i : 0, i);
    const beside = before.filter(({ line: [other] }) => distance(place, other) < 40).length;
    const circle = { circle: { x: 0, y: 0 }, radius: 24, fill: inks[turn % inks.length] };
    return drawing(
      { x: place.x - 34 + 54 * beside, y: place.y + 34 },
      { ...circle, stroke: { color: colours.white, width: 6 } },
    ).append(text(String(turn + 1), { size: 32, color: colours.white, y: 1 }));
  });
