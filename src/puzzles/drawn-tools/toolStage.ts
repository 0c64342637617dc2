import { sides } from '../../kit/bodies';
import { drawStage } from '../../kit/draw';
import { Guide } from '../../kit/guide';
import { type Box, drawing, Node, type Point } from '../../stage';

/** Where the player can draw his tool; x and y are its middle. */
function paper({ x, y, width, height }: Box): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'drawArea', x, y, width, height },
    { box, corner: 40, fill: 0xffffff, alpha: 0.5 },
    { box, corner: 40, stroke: { color: 0x7a3ff2, width: 6, dash: [18, 18] } },
  );
}

export interface Place extends Box {
  /** For the first of its kind: what a hand draws there, and how it moves that then. */
  sketch?: Point[];
  lesson?: Point[];
}

/** A stage with a place to draw on, and what every level here is given. */
export function toolStage({ lesson, ...place }: Place, ...things: Node[]) {
  const drawArea = paper(place);
  const phyStage = drawStage(...sides(), drawArea, ...things);
  const level = new Node('toolStage', {}, phyStage);
  if (place.sketch) level.add(Guide, { way: place.sketch });
  return { level, given: { phyStage, drawArea, lesson } };
}
