/*
 * Turns a list of shapes into layers of triangles, each layer with one colour and alpha. Every
 * shape is first reduced to an outline, shifted if asked, then filled and stroked into the layer
 * on top. The order of the list is kept, so later shapes cover earlier ones. The triangles belong
 * to the caller, who hands out an empty figure for each layer number, counting up from 0.
 */
import type { Shape } from '../drawing';
import { type Box, cornersOf, type Point } from '../geometry';
import { addFill, type Cutter } from './fill';
import { addStroke, arcPoints, dashes } from './stroke';
import type { Triangles } from './triangles';

/** Shapes of one colour that follow each other. */
interface Layer {
  color: number;
  alpha: number;
  triangles: Triangles;
}

interface Tools {
  cut: Cutter;
  /** Over how much the edges fade, to both sides. */
  blur: number;
  /** Gives an empty figure for each layer. */
  sheet: (layer: number) => Triangles;
}

/** What shapes look like, from the lowest layer to the topmost. */
export function layersOf(shapes: readonly Shape[], { cut, blur, sheet }: Tools): Layer[] {
  const layers: Layer[] = [];
  const on = (color: number, alpha: number): Triangles => {
    // Only the topmost layer is shared: red, red, blue, red gives three layers, since joining the
    // last red to the first would put it beneath the blue.
    const top = layers.at(-1);
    if (top?.color === color && top.alpha === alpha) return top.triangles;
    const triangles = sheet(layers.length);
    layers.push({ color, alpha, triangles });
    return triangles;
  };
  for (const shape of shapes) {
    const { fill, stroke, alpha = 1 } = shape;
    const { points, closed, isRound, isHard } = moved(outlineOf(shape), shape.shift);
    // Colour 0 is black and must still be filled, hence no test for truth.
    if (fill !== undefined)
      addFill(on(fill, alpha), points, isHard ? 0 : blur, isRound ? undefined : cut);
    if (!stroke) continue;
    const { width, dash } = stroke;
    const layer = on(stroke.color, alpha);
    if (dash) {
      // Dashes run along an open way, so a closed outline repeats its first point; else its last
      // side would have none.
      const way = closed ? [...points, points[0]] : points;
      for (const piece of dashes(way, dash)) addStroke(layer, piece, { width, blur });
    } else {
      addStroke(layer, points, { width, blur, closed });
    }
  }
  return layers;
}

interface Outline {
  points: readonly Point[];
  closed: boolean;
  /** Has no dents. */
  isRound?: boolean;
  /** Boxes may lie side by side: between soft edges the ground would shine through. */
  isHard?: boolean;
}

function outlineOf(shape: Shape): Outline {
  if ('line' in shape) return { points: shape.line, closed: shape.closed ?? false };
  if ('polygon' in shape) return { points: shape.polygon, closed: true };
  if ('circle' in shape) {
    // A full turn ends where it began, and a closed outline must not hold that point twice.
    const points = arcPoints(shape.circle, shape.radius, 0, 360).slice(1);
    return { points, closed: true, isRound: true };
  }
  if ('box' in shape) {
    const { box, corner = 0 } = shape;
    return { points: boxPoints(box, corner), closed: true, isRound: true, isHard: corner === 0 };
  }
  return { points: arcPoints(shape.arc, shape.radius, shape.from, shape.to), closed: false };
}

function boxPoints(box: Box, corner: number): Point[] {
  const { x, y, width, height } = box;
  // Corners can't overlap: a box of 10 by 4 with corner 3 gets radius 2.
  const radius = Math.min(corner, width / 2, height / 2);
  if (radius <= 0) return cornersOf(box);
  const right = x + width;
  const top = y + height;
  return [
    ...arcPoints({ x: x + radius, y: y + radius }, radius, 180, 270),
    ...arcPoints({ x: right - radius, y: y + radius }, radius, 270, 360),
    ...arcPoints({ x: right - radius, y: top - radius }, radius, 0, 90),
    ...arcPoints({ x: x + radius, y: top - radius }, radius, 90, 180),
  ];
}

function moved(outline: Outline, shift?: Point): Outline {
  if (!shift) return outline;
  return {
    ...outline,
    points: outline.points.map((p) => ({ x: p.x + shift.x, y: p.y + shift.y })),
  };
}
