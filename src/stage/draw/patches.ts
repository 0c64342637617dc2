import type { PictureInfo } from '../../generated/assets';
import type { Fill } from '../pictures';
import type { Place } from './sheets';
import type { Triangles } from './triangles';

/** One direction of a picture, from the left or from above: where it lies, and the pixels it shows. */
interface Strip {
  from: number;
  to: number;
  first: number;
  last: number;
}

/** Adds a corner at (x, y) that takes its colour from the sheet at (u, v); answers its number. */
type Put = (x: number, y: number, u: number, v: number) => number;

interface Cut {
  info: Pick<PictureInfo, 'width' | 'height' | 'slice'>;
  place: Place;
  width: number;
  height: number;
  fill?: Fill;
  /** The size of the sheet in pixels. */
  sheet: { width: number; height: number };
}

/**
 * Lays a picture into a box whose lower left corner is (0, 0). The edges named by its `slice` keep
 * their thickness; a fill leaves out the rest.
 */
export function addPatches(triangles: Triangles, cut: Cut): void {
  const { info, place, width, height, fill, sheet } = cut;
  const { slice: [top, right, bottom, left] = [0, 0, 0, 0] } = info;
  const { scale } = place;
  const [x, y, columns, rows, cutLeft, cutTop] = place.frame;
  let across =
    left + right > 0
      ? slices({ from: 0, to: width, first: x, last: x + columns }, left, right, scale)
      : [stretched(x, columns, cutLeft, width / info.width / scale)];
  let down =
    top + bottom > 0
      ? slices({ from: 0, to: height, first: y, last: y + rows }, top, bottom, scale)
      : [stretched(y, rows, cutTop, height / info.height / scale)];
  const put: Put = (x, y, u, v) => triangles.point(x, y, u / sheet.width, v / sheet.height);
  if (fill?.kind === 'clockwise') {
    const [middle, ...rim] = sector(put, joined(across), joined(down), cut, fill.share);
    triangles.fan(middle, rim);
    return;
  }
  if (fill?.kind === 'left') across = within(across, 0, width * fill.share);
  if (fill?.kind === 'bottom') down = within(down, height * (1 - fill.share), height);
  for (const h of across) {
    for (const v of down) {
      triangles.quad(
        put(h.from, height - v.from, h.first, v.first),
        put(h.to, height - v.from, h.last, v.first),
        put(h.to, height - v.to, h.last, v.last),
        put(h.from, height - v.to, h.first, v.last),
      );
    }
  }
}

/** A whole side, less the clear border that was cut off when the picture was packed. */
const stretched = (first: number, pixels: number, cutOff: number, stretch: number): Strip => ({
  from: cutOff * stretch,
  to: (cutOff + pixels) * stretch,
  first,
  last: first + pixels,
});

/** Two edges of fixed thickness and what is between them. A side shorter than both squeezes them. */
function slices({ to, first, last }: Strip, before: number, after: number, scale: number): Strip[] {
  const squeeze = Math.min(1, to / (before + after));
  const [a, b] = [before * squeeze, to - after * squeeze];
  const [u, v] = [first + before * scale, last - after * scale];
  return [
    { from: 0, to: a, first, last: u },
    { from: a, to: b, first: u, last: v },
    { from: b, to, first: v, last },
  ].filter((strip) => strip.to > strip.from);
}

/** The pixel shown at a place. */
const pixelAt = ({ from, to, first, last }: Strip, at: number): number =>
  first + ((last - first) * (at - from)) / (to - from);

const within = (strips: Strip[], start: number, end: number): Strip[] =>
  strips
    .filter((strip) => strip.from < end && strip.to > start)
    .map((strip) => {
      const from = Math.max(strip.from, start);
      const to = Math.min(strip.to, end);
      return { from, to, first: pixelAt(strip, from), last: pixelAt(strip, to) };
    });

const joined = (strips: Strip[]): Strip => ({
  from: strips[0].from,
  first: strips[0].first,
  to: strips[strips.length - 1].to,
  last: strips[strips.length - 1].last,
});

/** What a clock's hand has passed since it left the top: the middle, then the rim. */
function sector(
  put: Put,
  across: Strip,
  down: Strip,
  { width, height }: Cut,
  share: number,
): number[] {
  const middle = { x: width / 2, y: height / 2 };
  const at = (x: number, y: number) => put(x, height - y, pixelAt(across, x), pixelAt(down, y));
  const circle = 2 * Math.PI;
  const end = circle * Math.min(1, share);
  /** Where the hand leaves the picture. */
  const edge = (angle: number) => {
    const x = Math.sin(angle);
    const y = -Math.cos(angle);
    const reachX = ((x > 0 ? across.to : across.from) - middle.x) / x;
    const reachY = ((y > 0 ? down.to : down.from) - middle.y) / y;
    const reach = Math.min(x === 0 ? Infinity : reachX, y === 0 ? Infinity : reachY);
    return at(middle.x + x * reach, middle.y + y * reach);
  };
  const passed = [
    [across.to, down.from],
    [across.to, down.to],
    [across.from, down.to],
    [across.from, down.from],
  ].filter(([x, y]) => (Math.atan2(x - middle.x, middle.y - y) + circle) % circle < end);
  return [at(middle.x, middle.y), edge(0), ...passed.map(([x, y]) => at(x, y)), edge(end)];
}
