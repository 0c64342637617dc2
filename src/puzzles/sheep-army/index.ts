import { counter } from '../../framework/parts';
import { GraphBoard } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { looks, meadow } from '../../kit/meadow';
import { freeRoom } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { drawing, Node, type Point, type Prefab, type Shape, sprite } from '../../stage';
import { type Board, boards } from './boards';
import { NE_ConnectLine } from './NE_ConnectLine';
import { NE_Level_Base } from './NE_Level_Base';
import { sheepNode, wolfNode } from './units';

/** A stroke runs from body to body. */
const BODY = 30;
/** The row above the pasture, which shows how strong the army is. */
const COUNTER = 96;
/** A thumb that means a sheep. */
const NEAR = 46;

const trodden = (line: Point[]): Shape[] => [
  { line, stroke: { color: 0xd9b27a, width: 26 } },
  { line, stroke: { color: 0xf3dcae, width: 16 } },
];

/** Somebody has gone there, to be alone. */
const prints = (line: Point[]): Shape[] =>
  [-9, 9].map((x) => ({
    line,
    shift: { x, y: x },
    stroke: { color: 0x8a9e4e, width: 11, dash: [1, 27] },
  }));

/** Where the stroke begins, passes and ends. */
export const bodiesOf = ({ field, sheep }: Board): Point[] =>
  sheep.map((unit) => {
    const { x, y } = sheepNode(field, unit).position;
    return { x, y: y + BODY };
  });

function pasture(board: Board, guide: boolean): Node {
  const { field, roads } = board;
  const GameArea = meadow(field, looks.meadow);
  GameArea.y = freeRoom().middle - COUNTER / 2;
  const graph = { places: bodiesOf(board), edges: roads };
  const tracks = roads.flatMap((ends) => {
    const line = ends.map((one) => ({ ...graph.places[one], y: graph.places[one].y - BODY }));
    return ends.some((one) => board.sheep[one].hides) ? prints(line) : trodden(line);
  });
  const LineArea = drawing({ name: 'LineArea' }, ...tracks);
  // The stroke runs along the tracks, which lead from foot to foot.
  const stroke = drawing({ name: 'stroke', y: -BODY });
  LineArea.append(stroke);
  const sheep = board.sheep.map((unit) => sheepNode(field, unit));
  const wolves = board.wolves.map((unit) => wolfNode(field, unit));
  for (const unit of [...sheep, ...wolves]) unit.order = orderAt(unit.y);
  GameArea.append(LineArea, ...sheep, ...wolves)
    .add(GraphBoard, { graph, stroke, near: NEAR, once: true, widths: [22, 14, 4] })
    .add(NE_Level_Base, { field });
  if (guide) GameArea.add(Guide, { way: [0, 1].map((one) => graph.places[one]) });
  const { height } = GameArea;
  const y = GameArea.y + (height + COUNTER) / 2;
  const army = counter({ picture: 'figures/head-sheep', x: -262, y, width: 170 });
  const clouds = [sprite('things/explosion'), sprite('things/cloud')];
  const later = new Node('later', { active: false }, ...clouds);
  return new Node('army', {}, GameArea, army, later).add(NE_ConnectLine, {
    field,
    GameArea,
    sheep,
    LineArea,
    army,
  });
}

const isFirst = (board: Board) => board === Object.values(boards)[0];

export const prefabs: Record<string, Prefab> = fromEach(
  boards,
  (board) => () => pasture(board, isFirst(board)),
);
