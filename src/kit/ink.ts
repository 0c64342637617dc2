import { colours } from '../framework/parts';
import {
  boxAround,
  Component,
  Drawing,
  distanceToOutline,
  drawing,
  insidePolygon,
  minus,
  type Node,
  type Point,
  plus,
  type Shape,
  times,
} from '../stage';

/** A stroke as a family's `strokes.json` holds it; `art/strokes` writes that file. */
export interface StrokeData {
  outline: string;
  line: string;
}

/** In that file a character's square is so wide, with (0, 0) in its middle. */
const SQUARE = 1024;

const readPoints = (text: string, width: number): Point[] =>
  text.split(' ').map((pair) => {
    const [x, y] = pair.split(',').map(Number);
    return times({ x, y }, width / SQUARE);
  });

/** What a stroke is shaped like, around its node. */
export class Ink extends Component<{ outline: Point[] }> {
  /** How far a place in the parent's space is from the stroke, 0 upon it. */
  away(place: Point): number {
    const { outline } = this.given;
    const point = minus(place, this.node);
    if (insidePolygon(point, outline)) return 0;
    return distanceToOutline(point, outline);
  }

  dye(color: number): void {
    this.node
      .need(Drawing)
      .clear()
      .draw(...this.shapes(color));
  }

  protected shapes(color: number): Shape[] {
    return [{ polygon: this.given.outline, fill: color }];
  }
}

/**
 * A stroke of a character that is so wide, where it belongs when the character's middle is (0, 0).
 * The node lies in the stroke's own middle.
 */
export function inkStroke(
  { outline }: StrokeData,
  width: number,
  Kind: new (given: { outline: Point[] }) => Ink = Ink,
): Node {
  const points = readPoints(outline, width);
  const box = boxAround(points);
  const middle = plus(box, { x: box.width / 2, y: box.height / 2 });
  const around = points.map((point) => minus(point, middle));
  const size = { width: box.width, height: box.height };
  const node = drawing({ name: 'stroke', ...middle, ...size }).add(Kind, { outline: around });
  node.need(Ink).dye(colours.ink);
  return node;
}
