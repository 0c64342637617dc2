import {
  type cutItemAni,
  cutOutline,
  cutPieces,
  partPieces,
  pieceAt,
  piecesIn,
} from '../../kit/cut';
import type { Solution } from '../../shell/solution';
import { areaOf, boxAround, minus, Node, type Point, plus, turned } from '../../stage';
import { PLATE } from './plate';

/** Strokes begin and end this far beside the goods. */
const ROOM = 28;
/** Between places that are tried as a grip. */
const MESH = 24;

/** Tries a sale on goods of its own and notes what a player has to do. */
export class Plan {
  readonly moves: Solution = [];
  private readonly goods: Node;
  private sold = 0;

  constructor(...things: Node[]) {
    this.goods = new Node('goods', {}, ...things);
  }

  /** One stroke, in the space of the goods. */
  cut(from: Point, to: Point): this {
    this.moves.push({ draw: [from, to], in: 'goods' });
    partPieces(cutPieces(this.goods, from, to), from, to);
    return this;
  }

  /** Cuts off that share of all, on the side to which the angle points, and sells it. */
  cutOff(share: number, angle = 0): this {
    const outlines = piecesIn(this.goods).map(({ node, points }) =>
      points.map((corner) => turned(node.toWorld(corner), -angle)),
    );
    const { x, y, width, height } = boxAround(outlines.flat());
    const stroke = (at: number): [Point, Point] => [
      { x: at, y: y + height + ROOM },
      { x: at, y: y - ROOM },
    ];
    const beyond = (at: number): number =>
      outlines.reduce((sum, outline) => {
        const parts = cutOutline(outline, ...stroke(at));
        const right = (parts.length > 0 ? parts : [outline]).filter((part) => {
          const box = boxAround(part);
          return box.x + box.width / 2 > at;
        });
        return sum + right.reduce((area, part) => area + areaOf(part), 0);
      }, 0);
    const wanted = share * beyond(x - 1);
    let [near, far] = [x, x + width];
    while (far - near > 0.1) {
      const at = (near + far) / 2;
      if (beyond(at) > wanted) near = at;
      else far = at;
    }
    const faces = outlines
      .flatMap((outline) => cutOutline(outline, ...stroke(near)).flat())
      .flatMap((corner) => (Math.abs(corner.x - near) < 0.5 ? corner.y : []));
    const [from, to] = [Math.max(...faces) + ROOM, Math.min(...faces) - ROOM];
    this.cut(turned({ x: near, y: from }, angle), turned({ x: near, y: to }, angle));
    for (const piece of piecesIn(this.goods))
      if (turned(piece.middle, -angle).x > near) this.sell(piece);
    return this;
  }

  /** Carries the pieces at these places to the scale. */
  take(...places: Point[]): this {
    for (const place of places) {
      const piece = pieceAt(this.goods, place);
      if (!piece) throw new Error(`nothing lies at ${place.x}, ${place.y}`);
      this.sell(piece);
    }
    return this;
  }

  private sell(piece: cutItemAni): void {
    const grip = this.gripOn(piece);
    // Side by side.
    const place = { x: PLATE.x + [0, 90, -90][this.sold++ % 3], y: PLATE.y };
    this.moves.push({ draw: [grip, plus(place, minus(grip, piece.middle))], in: 'goods' });
    piece.node.detach();
  }

  /** As far from the edges as can be, where nothing lies on top of it. */
  private gripOn(piece: cutItemAni): Point {
    const { x, y, width, height } = piece.worldBox;
    let best = { place: piece.middle, depth: -1 };
    for (let column = x; column < x + width; column += MESH)
      for (let row = y; row < y + height; row += MESH) {
        const place = { x: column, y: row };
        if (pieceAt(this.goods, place) !== piece) continue;
        const depth = piece.depthAt(place);
        if (depth > best.depth) best = { place, depth };
      }
    return best.place;
  }
}
