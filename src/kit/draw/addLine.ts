import { Drawing, drawing, type Node, Overlap, type Point } from '../../stage';
import { Body, type BodyType, Collider, physics, Weld } from '../../stage/physics';
import { Actor } from '../actors';
import { DEADLY, EARTH, Impact } from '../bodies';
import { drawnLine } from '../line';
import { countCrossings, fittedStroke } from './stroke';

/** The name of the nodes of drawn lines. */
export const LINE = 'LineNode';

/** Px below the surface from which on earth keeps what is drawn in it. */
const DEEP = 30;
/** Lines that cross this often could never come apart. */
const TANGLED = 3;

/** What drawn lines are made of; a dynamic body of density 1 when left out. */
export interface LineMatter {
  type?: BodyType;
  density?: number;
}

/** Puts a stroke as a body on the stage on which it was drawn. Throws when it can't be built. */
export function addLine(phyStage: Node, stroke: readonly Point[], matter: LineMatter = {}): void {
  const nodesAt = (point: Point): Node[] =>
    physics.collidersAt(phyStage.toWorld(point)).map(({ node }) => node);

  const line = fittedStroke(stroke, (point) => nodesAt(point).some(isSupport));
  const isEarth = (point: Point) => nodesAt(point).some(({ name }) => EARTH.includes(name));
  const deep = line.filter(({ x, y }) => isEarth({ x, y }) && isEarth({ x, y: y + DEEP }));
  // Earth would throw it out, together with all that stands there.
  const buried = deep.length > line.length / 2;

  const { density } = matter;
  const knot = buried ? undefined : knotWith(line, phyStage);
  if (knot) {
    const inKnot = line.map((point) => knot.toLocal(phyStage.toWorld(point)));
    knot.add(Collider, { shape: { line: inKnot }, density, friction: 1 });
    knot.need(Drawing).draw(...drawnLine(inKnot));
    return;
  }
  phyStage.append(
    drawing({ name: LINE }, ...drawnLine(line))
      .add(Body, { type: buried ? 'static' : matter.type })
      .add(Collider, { shape: { line }, density, friction: 1, sensor: buried })
      .add(Impact, { sound: 'lineDrop', from: 120 }),
  );
}

/** Nobody props a line against somebody, or against what kills. */
const isSupport = (node: Node): boolean => !node.get(Actor) && node.get(Overlap)?.tag !== DEADLY;

/**
 * The older line with which this one is tangled: both become one body. They would pull and push for
 * ever, in a thousand places at once, and bring the game to a stop.
 */
function knotWith(line: readonly Point[], phyStage: Node): Node | undefined {
  const crossed = phyStage.children
    .filter(({ name }) => name === LINE)
    .map((node) => {
      const stroke = line.map((point) => node.toLocal(phyStage.toWorld(point)));
      const count = strokesOf(node).reduce(
        (sum, other) => (sum < TANGLED ? sum + countCrossings(stroke, other, TANGLED) : sum),
        0,
      );
      return { node, count };
    });
  const knot = crossed.find(({ count }) => count >= TANGLED)?.node;
  if (!knot) return undefined;
  for (const { node, count } of crossed)
    if (node !== knot && count > 0 && !node.get(Weld)) node.add(Weld, { to: knot });
  return knot;
}

/** Of what is buried nothing sticks out that others could be tangled with. */
const strokesOf = (line: Node): (readonly Point[])[] =>
  line
    .getAll(Collider)
    .flatMap(({ shape, sensor }) => (shape && 'line' in shape && !sensor ? [shape.line] : []));
