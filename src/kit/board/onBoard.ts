import { type Component, Node } from '../../stage';

/** A level whose class needs its board, and perhaps some other nodes beside it. */
export function onBoard<Others extends Record<string, Node>>(
  Level: new (given: Others & { board: Node }) => Component,
  board: Node,
  others: Others,
): Node {
  const level = new Node(Level.name, {}, board, ...Object.values(others));
  level.attach(new Level({ ...others, board }));
  return level;
}
