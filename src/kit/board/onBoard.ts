import { type Component, Node } from '../../stage';

/** A level whose class needs its board, and perhaps other nodes on the board or beside it. */
export function onBoard<Others extends Record<string, Node | undefined>>(
  Level: new (given: Others & { board: Node }) => Component,
  board: Node,
  others: Others,
): Node {
  const beside = Object.values(others).flatMap((node) => (node && !node.parent ? [node] : []));
  const level = new Node(Level.name, {}, board, ...beside);
  level.attach(new Level({ ...others, board }));
  return level;
}
