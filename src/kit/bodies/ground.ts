import { type Box, drawing, type Node, type Point, type Shape } from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** The names of solid earth. */
export const EARTH = ['ground', 'hill'];

const CORNER = 22;

const ellipse = (x: number, y: number, radius: number): Point[] =>
  Array.from({ length: 16 }, (_, i) => ({
    x: x + radius * Math.cos((i / 8) * Math.PI),
    y: y + radius * 0.6 * Math.sin((i / 8) * Math.PI),
  }));

/** Stones in the earth: x from the left and depth, repeated every 240. */
const stones = [
  { x: 44, depth: 100, radius: 16 },
  { x: 168, depth: 76, radius: 11 },
  { x: 120, depth: 166, radius: 20 },
  { x: 214, depth: 212, radius: 14 },
  { x: 30, depth: 242, radius: 12 },
  { x: 150, depth: 290, radius: 16 },
  { x: 60, depth: 352, radius: 18 },
  { x: 196, depth: 408, radius: 13 },
];

/** How high the ground is there. */
function heightAt(surface: readonly Point[], x: number): number {
  const next = surface.findIndex((point) => point.x >= x);
  const [from, to] = [surface[next - 1], surface[next]];
  return from ? from.y + ((to.y - from.y) * (x - from.x)) / (to.x - from.x) : surface[0].y;
}

function stonesIn({ x, y, width, height }: Box): Shape[] {
  const shapes: Shape[] = [];
  for (let left = 0; left < width; left += 240)
    for (const stone of stones) {
      const [from, depth] = [left + stone.x, stone.depth];
      if (from < stone.radius + 10 || from > width - stone.radius - 10) continue;
      if (depth > height - stone.radius - 10) continue;
      const polygon = ellipse(x + from, y + height - depth, stone.radius);
      shapes.push({ polygon, fill: 0x8f5643, alpha: 0.55 });
    }
  return shapes;
}

/** Heights on the stage from which down the earth is darker, wherever it begins. */
const layers = [190, 60];

function layersIn({ x, y, width, height }: Box, place: Point): Shape[] {
  const surface = y + height - 30;
  return layers
    .map((level) => Math.min(level - place.y, surface))
    .filter((level) => level > y + 40)
    .map((level) => {
      const waves = Array.from({ length: 33 }, (_, i) => {
        const at = x + (i / 32) * width;
        return { x: at, y: level + 9 * Math.sin((at + place.x) / 90 + level + place.y) };
      });
      const polygon = [...waves, { x: x + width, y: y + CORNER }, { x, y: y + CORNER }];
      return { polygon, fill: 0x7f4a3f, alpha: 0.25 };
    });
}

/** Grass that hangs over the edge in tufts. */
function turf({ x, y, width, height }: Box, depth: number, fill: number): Shape {
  const top = y + height;
  const tufts = Math.max(1, Math.round(width / 40));
  const waves = Array.from({ length: tufts * 8 + 1 }, (_, i) => ({
    x: x + width - (i / 8 / tufts) * width,
    y: top - depth - 14 * Math.abs(Math.sin((i / 8) * Math.PI)),
  }));
  const upper = [
    { x, y: top - CORNER },
    { x: x + CORNER * 0.3, y: top - CORNER * 0.3 },
    { x: x + CORNER, y: top },
    { x: x + width - CORNER, y: top },
    { x: x + width - CORNER * 0.3, y: top - CORNER * 0.3 },
    { x: x + width, y: top - CORNER },
  ];
  return { polygon: [...upper, ...waves], fill };
}

/** Solid earth with grass on it, between two sides and from its surface down. */
export function ground({
  left = -60,
  right = 810,
  top,
  bottom = -260,
}: {
  left?: number;
  right?: number;
  top: number;
  bottom?: number;
}): Node {
  const [width, height] = [right - left, top - bottom];
  const box = { x: -width / 2, y: -height / 2, width, height };
  const [from, to] = [box.x + CORNER, box.x + width - CORNER];
  const y = box.y + height - 3;
  const light: Shape = {
    line: [
      { x: from, y },
      { x: to, y },
    ],
    stroke: { color: 0xd2f78a, width: 6 },
  };
  const place = { x: (left + right) / 2, y: (top + bottom) / 2, width, height };
  return drawing(
    { name: 'ground', ...place },
    { box, corner: CORNER, fill: 0xb0714d },
    ...layersIn(box, place),
    ...stonesIn(box),
    turf(box, 26, 0x3f9a45),
    turf(box, 20, 0x6fca50),
    // Where tufts meet, a hair of the darker ones would shine through.
    { box: { x: box.x, y: box.y + height - 22, width, height: 4 }, fill: 0x6fca50 },
    light,
  )
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });
}

/** Earth whose surface runs through these points, from left to right. */
export function hill(surface: readonly Point[], bottom = -260): Node {
  const foot = { x: surface[0].x, y: bottom };
  const polygon = [...surface, { x: surface[surface.length - 1].x, y: bottom }, foot];
  const band = (depth: number, width: number, color: number): Shape => ({
    line: surface.map(({ x, y }) => ({ x, y: y - depth })),
    stroke: { color, width },
  });
  const heights = surface.map(({ y }) => y);
  const width = polygon[surface.length].x - foot.x;
  const below = (top: number): Box => ({ x: foot.x, y: bottom, width, height: top - bottom });
  const isDeep = ({ x, y }: Point) => heightAt(surface, x) > y + 50;
  const stones = stonesIn(below(Math.max(...heights))).filter(
    (stone) => 'polygon' in stone && stone.polygon.every(isDeep),
  );
  return drawing(
    { name: 'hill' },
    { polygon, fill: 0xb0714d },
    ...layersIn(below(Math.min(...heights)), { x: 0, y: 0 }),
    ...stones,
    band(18, 36, 0x3f9a45),
    band(14, 28, 0x6fca50),
    band(3, 6, 0xd2f78a),
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { polygon }, friction: 0.6 });
}
