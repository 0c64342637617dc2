import { Ink } from '../../kit/ink';
import { minus, type Node, type Point, plus } from '../../stage';
import { Answer } from './level';

/** The way of a finger that carries a stroke from where it lies to where it makes another character. */
export function wayTo(answer: Node, level: Node): [Point, Point] {
  const strokes = level.getAllBelow(Ink);
  const stroke = strokes[answer.need(Answer).given.way.stroke];
  const others = strokes.filter((other) => other !== stroke);
  const free = (place: Point) => Math.min(...others.map((other) => other.away(place)));
  // It takes the stroke where it is sure to get no other one.
  const corners = stroke.given.outline.map((corner) => plus(stroke.node, corner));
  const [grip] = corners.sort((a, b) => free(b) - free(a));
  return [grip, plus(grip, minus(answer, stroke.node))];
}
