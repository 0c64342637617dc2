import { sides } from '../../kit/bodies';
import { drawStage, timer } from '../../kit/draw';
import { MazePan } from '../../kit/pen';
import { type Box, drawing, Node } from '../../stage';

/** Where the player can draw his tool; x and y are its middle. */
function paper({ x, y, width, height }: Box): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return drawing(
    { name: 'drawArea', x, y, width, height },
    { box, corner: 40, fill: 0xffffff, alpha: 0.5 },
    { box, corner: 40, stroke: { color: 0x7a3ff2, width: 6, dash: [18, 18] } },
  );
}

/** A stage with a place to draw on, and what every level here is given. */
export function toolStage(place: Box, ...things: Node[]) {
  const drawArea = paper(place);
  const draw = drawing({ name: 'Draw' });
  const panNode = new Node('pan').add(MazePan);
  const phyStage = drawStage(...sides(), drawArea, ...things, draw, panNode);
  const timeLess = timer();
  const level = new Node('toolStage', {}, phyStage, timeLess);
  return { level, given: { phyStage, draw, panNode, drawArea, timeLess } };
}
