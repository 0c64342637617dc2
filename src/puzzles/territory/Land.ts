import { type Corner, cutEdges, cutOutline, depthIn } from '../../kit/cut';
import { areaOf, insidePolygon, type Point } from '../../stage';

/** Ground with a fence around it. */
export class Land {
  readonly area: number;
  /** Whoever stands closer to the fence gets over it. */
  private readonly edge: number;

  constructor(readonly outline: readonly Corner[]) {
    this.area = areaOf(outline);
    this.edge = Math.sqrt(this.area) / 20;
  }

  holds(place: Point): boolean {
    return insidePolygon(place, this.outline);
  }

  /** Whether somebody there can't get out. */
  keeps(place: Point): boolean {
    return depthIn(this.outline, place) >= this.edge;
  }

  /** Where the stroke went that made this land of a larger one. */
  get newSides(): [from: Point, to: Point][] {
    return cutEdges(this.outline);
  }

  /** What a stroke makes of it; nothing when it doesn't go through. */
  cut(from: Point, to: Point): Land[] {
    const plain = this.outline.map(({ x, y }) => ({ x, y }));
    return cutOutline(plain, from, to).map((outline) => new Land(outline));
  }
}
