import { drawing, type Node, Overlap, type Point } from '../../stage';
import { Body, type BodyType, Collider, physics, Weld } from '../../stage/physics';
import { Actor } from '../actors';
import { DEADLY, EARTH, Impact } from '../bodies';
import { drawnLine } from '../line';
import { crossings, fitted } from './stroke';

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

/** Makes a body of a stroke, for the stage on which it was drawn. Throws when it can't be built. */
export function lineNode(phyStage: Node, stroke: readonly Point[], matter: LineMatter = {}): Node {
  const nodesAt = (point: Point): Node[] =>
    physics.collidersAt(phyStage.toWorld(point)).map(({ node }) => node);

  const line = fitted(stroke, (point) => nodesAt(point).some(isSupport));
  const isEarth = (point: Point) => nodesAt(point).some(({ name }) => EARTH.includes(name));
  const deep = line.filter(({ x, y }) => isEarth({ x, y }) && isEarth({ x, y: y + DEEP }));
  // Earth would throw it out, together with all that stands there.
  const buried = deep.length > line.length / 2;

  const node = drawing({ name: LINE }, ...drawnLine(line))
    .add(Body, { type: buried ? 'static' : matter.type })
    .add(Collider, { shape: { line }, density: matter.density, friction: 1, sensor: buried })
    .add(Impact, { sound: 'lineDrop', from: 120 });
  holdTangled(node, phyStage);
  return node;
}

/** Nobody props a line against somebody, or against what kills. */
const isSupport = (node: Node): boolean => !node.get(Actor) && node.get(Overlap)?.tag !== DEADLY;

/**
 * Tangled lines hold on to each other. They would pull and push for ever, in a thousand places at
 * once, and bring the game to a stop.
 */
function holdTangled(line: Node, phyStage: Node): void {
  const strokeOf = (node: Node, space: Node): Point[] => {
    const { shape } = node.need(Collider);
    return shape && 'line' in shape ? shape.line.map((point) => space.toWorld(point)) : [];
  };
  const stroke = strokeOf(line, phyStage);
  const crossed = phyStage.children
    .filter(({ name }) => name === LINE)
    .map((other) => ({ other, count: crossings(stroke, strokeOf(other, other)) }));
  if (!crossed.some(({ count }) => count >= TANGLED)) return;
  for (const { other, count } of crossed) if (count > 0) line.add(Weld, { to: other });
}
