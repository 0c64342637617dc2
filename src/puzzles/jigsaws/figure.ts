import {
  type Box,
  boxAround,
  boxesOverlap,
  clamp,
  distance,
  minus,
  type Point,
  plus,
  shortWay,
  turned,
} from '../../stage';

export interface Part extends Point {
  name: string;
  angle: number;
  outline: readonly Point[];
}

/** How far a piece may be from where the figure has it. */
const AWAY = 100;
const TURNED = 55;

const boxOf = ({ x, y, angle, outline }: Part): Box =>
  boxAround(outline.map((p) => plus({ x, y }, turned(p, angle))));

/**
 * Whether parts lie as in the figure, anywhere and turned by any quarter, and nothing else lies across
 * them. The first one says where the figure is and how it lies.
 */
export function makesFigure(figure: readonly Part[], pieces: readonly Part[]): boolean {
  const named = (name: string) => pieces.find((piece) => piece.name === name);
  const [anchor] = figure;
  const first = named(anchor.name);
  if (!first) return false;
  const quarter = 90 * Math.round(shortWay(first.angle - anchor.angle) / 90);
  const others = pieces.filter(({ name }) => !figure.some((part) => part.name === name));
  return figure.every((part) => {
    const piece = named(part.name);
    if (!piece) return false;
    const wanted = turned(minus(part, anchor), quarter);
    const { x, y } = minus(minus(piece, first), wanted);
    const isNear = Math.abs(x) <= AWAY && Math.abs(y) <= AWAY;
    const isTurned = Math.abs(shortWay(piece.angle - part.angle - quarter)) < TURNED;
    return isNear && isTurned && !others.some((one) => boxesOverlap(boxOf(one), boxOf(piece)));
  });
}

/** How far a place is from a part, 0 on it. */
export const awayFrom = (part: Part, place: Point): number => {
  const { x, y, width, height } = boxAround(part.outline);
  const own = turned(minus(place, part), -part.angle);
  return distance(own, {
    x: clamp(own.x, x, x + width),
    y: clamp(own.y, y, y + height),
  });
};
