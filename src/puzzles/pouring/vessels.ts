import { colours } from '../../framework/parts';
import { glassOutline } from '../../kit/liquid';
import { areaOf, drawing, Node, type NodeProps, type Point, type Shape, text } from '../../stage';
import type { Glass } from './pour';
import { Vessel } from './Vessel';
import { type Liquid, surfaceOf, WATER } from './water';

export interface VesselLook {
  width: number;
  height: number;
  /** How round its bottom is. */
  corner?: number;
  unit?: string;
  /** A row on the glass stands for so much. */
  row?: number;
  liquid?: Liquid;
  /** Whose it is, before its capacity. */
  name?: string;
  /** How the amount in it is told, in letters so high. Without it, by the bare number. */
  words?: { of: (amount: number) => string; size: number };
  /** Nothing on it tells how much is in it, and when it is full it is full to the brim. */
  isBlank?: boolean;
}

/** Room above the highest mark, so that a full glass can be carried. */
const RIM = 16;
const WALL = 8;

/** A line on the glass for each row, longer where the last one is. */
function rows(outline: readonly Point[], full: number, count: number): Shape[] {
  const right = outline[outline.length - 1].x;
  return Array.from({ length: count }, (_, i) => {
    const y = surfaceOf(outline, (full * (i + 1)) / count);
    const length = right * (i + 1 === count ? 1.1 : 0.6);
    const line = [right - 4, right - 4 - length].map((x) => ({ x, y }));
    return { line, stroke: { color: colours.white, width: 5 }, alpha: 0.95 };
  });
}

/** A flag on the glass where the water is to stand. */
function goalMark(outline: readonly Point[], area: number): Node {
  const left = outline[0].x;
  const y = surfaceOf(outline, area);
  const flag = [
    { x: left - 6, y },
    { x: left - 34, y: y + 17 },
    { x: left - 34, y: y - 17 },
  ];
  const line = [
    { x: left + 2, y },
    { x: -left - 2, y },
  ];
  const white = 0xffffff;
  return drawing(
    { name: 'goal', color: colours.orange },
    { line, stroke: { color: white, width: 6, dash: [12, 12] } },
    { polygon: flag, fill: white, stroke: { color: white, width: 6 } },
  );
}

/** Its capacity stands on a plate at its foot. */
function plate(y: number, words: string): Node {
  const width = 34 + words.length * 17;
  const box = { x: -width / 2, y: -19, width, height: 38 };
  return drawing(
    { name: 'plate', y },
    { box, corner: 19, fill: 0xfffdf6, stroke: { color: colours.lavender, width: 4 } },
  ).append(text(words, { size: 26, color: colours.ink, y: 1 }));
}

export function vessel(
  glass: Glass,
  {
    width,
    height,
    corner = 22,
    unit = 'L',
    row = 1,
    liquid = WATER,
    name = '',
    words = { of: String, size: 44 },
    isBlank = false,
    ...place
  }: VesselLook & NodeProps,
): Node {
  const rim = isBlank ? 0 : RIM;
  const outline = glassOutline(width, height + rim, corner);
  const full = areaOf(outline) - width * rim;
  const { capacity, goal } = glass;
  const wall = (color: number, thick: number, alpha = 1): Shape => ({
    line: outline,
    stroke: { color, width: thick },
    alpha,
  });
  const back = drawing(
    {},
    { polygon: outline, fill: 0xeaf6ff, alpha: 0.55 },
    wall(0x8f86c9, WALL + 8, 0.55),
  );
  const water = drawing({ name: 'water' });
  const glow = drawing({ active: false }, wall(0xffd04a, WALL + 18));
  const shine = [
    { x: -width / 2 + 15, y: height / 2 - 14 },
    { x: -width / 2 + 15, y: -height / 2 + corner + 14 },
  ];
  const front = drawing(
    {},
    ...rows(outline, full, isBlank ? 0 : Math.floor(capacity / row)),
    wall(0xffffff, WALL),
    { line: shine, stroke: { color: 0xffffff, width: 7 }, alpha: 0.6 },
  );
  const outlined = { color: 0x2b6fb0, width: 8 };
  const { size } = words;
  const count = text('', { name: 'count', size, color: colours.white, outline: outlined });
  count.y = -height / 2 + Math.min(height * 0.42, 62);
  count.active = !isBlank;
  const mark = goal && goalMark(outline, (full * goal) / capacity);
  const foot = plate(-height / 2 - 38, `${name}${capacity}${unit}`);
  const parts = [glow, back, water, front, ...(mark ? [mark] : []), count, foot];
  return new Node('vessel', { ...place, width, height: height + rim }, ...parts).add(Vessel, {
    glass,
    outline,
    full,
    water,
    count,
    wordsOf: words.of,
    glow,
    liquid,
    goal: mark || undefined,
  });
}
