import type { Radar } from '../../kit/bees';
import { Component, distance, type Node, type Point } from '../../stage';
import { physics } from '../../stage/physics';

/** So many places are looked at in a step: more would be felt. */
const PER_STEP = 6;
/** Seconds after which it looks at everything anew. */
const REFRESH = 2;
/** Whoever flies or stands about is no wall. */
const MOBILE = ['mf', 'mfw', 'Man'];

interface Place {
  at: Point;
  column: number;
  row: number;
}

const isFree = (from: Point, to: Point): boolean =>
  physics.castRay(from, to).every(({ collider }) => MOBILE.includes(collider.node.name));

/** Looks for the shortest ways to a target from all places of a grid, again and again. */
export class JOT_Radar
  extends Component<{
    target: Node;
    /** How many places lie side by side and above each other. */
    radarNum: Point;
    /** Px between them; the node is the lowest one on the left. */
    gap: number;
  }>
  implements Radar
{
  /** Those nearest to the target come first. */
  private found: Place[] = [];
  private search?: Generator<void, Place[]>;

  override start(): void {
    const begin = () => {
      this.search ??= this.spread();
    };
    this.every(REFRESH, begin, { first: 0 });
  }

  override update(): void {
    for (let i = 0; i < PER_STEP && this.search; i++) {
      const { done, value } = this.search.next();
      if (!done) continue;
      this.found = value;
      this.search = undefined;
    }
  }

  /** Breadth first, from the target outwards. */
  private *spread(): Generator<void, Place[]> {
    const { radarNum, gap, target } = this.given;
    const known = new Set<number>();
    const place = (column: number, row: number): Place => ({
      column,
      row,
      at: this.node.toWorld({ x: column * gap, y: row * gap }),
    });
    const { x, y } = this.node.toLocal(target.worldPosition);
    const places = [place(Math.round(x / gap), Math.round(y / gap))];
    for (const from of places) {
      yield;
      for (const [right, up] of neighbours) {
        const [column, row] = [from.column + right, from.row + up];
        const isInside = column >= 0 && row >= 0 && column < radarNum.x && row < radarNum.y;
        const id = row * radarNum.x + column;
        const to = place(column, row);
        if (!isInside || known.has(id) || !isFree(from.at, to.at)) continue;
        known.add(id);
        places.push(to);
      }
    }
    return places;
  }

  /** Of the places in reach, the one from which the rest of the way is shortest. */
  getPath(from: Point): Point | undefined {
    const isNear = ({ at }: Place) => distance(at, from) < 1.5 * this.given.gap;
    return this.found.find((place) => isNear(place) && isFree(from, place.at))?.at;
  }
}

const neighbours = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
  [1, 1],
  [1, -1],
  [-1, 1],
  [-1, -1],
];
