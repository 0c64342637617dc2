import { colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { writingPaper } from '../../kit/writingPaper';
import { clamp, type Node, type Point, sprite, text } from '../../stage';
import { SLOT } from './Piece';

const BUTTON = 128;
const TRAY = 176;
const WIDTH = 702;
/**
 * Of the answer area the character fills so much: the smaller it is, the more a hand may be off, and it
 * may stand anywhere.
 */
const FILLED = 0.5;
/** From the answer area's edge to its frame. */
const MARGIN = 32;
/** So much larger it gets once it is finished. */
export const GROWN = 1.4;

/** Where everything lies. The answer area is as large as the screen allows. */
export function places() {
  const { top, bottom, height } = freeRoom();
  const size = Math.min(WIDTH, height - BUTTON - TRAY - 24);
  const trayY = bottom + BUTTON + 12 + TRAY / 2;
  const floor = trayY + TRAY / 2 + 8;
  return {
    size,
    trayY,
    areaY: (floor + top) / 2,
    buttonY: bottom + BUTTON / 2,
    /** Of the character. */
    width: size * FILLED,
  };
}

/** The middle of one of the tray's slots. */
export function slotFor(i: number, count: number): Point {
  const pitch = Math.min(165, WIDTH / count);
  return { x: (i - (count - 1) / 2) * pitch, y: places().trayY };
}

export function tray(): Node {
  const { trayY } = places();
  return sprite('ui/card', { name: 'tray', width: WIDTH, height: TRAY, y: trayY });
}

/** Where a piece comes back to. */
export const slot = (place: Point): Node =>
  sprite('ui/well', { width: SLOT + 10, height: SLOT + 8, x: place.x, y: place.y + 3 });

export function answerArea(): Node {
  const { size, areaY } = places();
  const area = writingPaper(size);
  Object.assign(area, { name: 'display', y: areaY });
  const wish = '（请将下方答案拖动至答案区）';
  return area.append(text(wish, { name: 'wish', size: 38, color: colours.locked }));
}

/** Upwards a piece runs ahead of the finger, so much further, so that the thumb does not hide it. */
const AHEAD = { x: 1.1, y: 1.2 };

/** How far a piece goes when the finger goes so far. */
export function ahead({ x, y }: Point): Point {
  if (y <= 0) return { x, y };
  return { x: x * (1 + (AHEAD.x - 1) * Math.min(1, y / 44)), y: y * AHEAD.y };
}

/** What the finger has to go for so long a way of a piece out of the tray. */
export const behind = ({ x, y }: Point): Point => ({ x: x / AHEAD.x, y: y / AHEAD.y });

/** Where something so large lies inside the answer area's frame, as near as can be to a place. */
export function inFrame({ x, y }: Point, { width, height }: Pick<Node, 'width' | 'height'>): Point {
  const { areaY, size } = places();
  const [right, up] = [width, height].map((own) => Math.max(0, (size - own) / 2 - MARGIN));
  return { x: clamp(x, -right, right), y: clamp(y, areaY - up, areaY + up) };
}

/** No piece leaves the tray and the answer area. */
export function limited({ x, y }: Point): Point {
  const { areaY, size, trayY } = places();
  const top = areaY + (size - SLOT) / 2;
  return { x: clamp(x, -WIDTH / 2, WIDTH / 2), y: clamp(y, trayY - SLOT / 2, top) };
}
