import { type Component, Node } from '../../stage';

/** A level whose class needs its board, and perhaps other nodes on the board or beside it. */
export function onBoard<Others extends Record<string, Node>>(
  Level: new (given: Others & { board: Node }) => Component,
  board: Node,
  others: Others,
): Node {
  const beside = Object.values(others).filter((node) => !node.parent);
  const level = new Node(Level.name, {}, board, ...beside);
  level.attach(new Level({ ...others, board }));
  return level;
}

/**
 * Makes one thing of each entry: prefabs or solutions of boards, by the names of their levels. A fault
 * tells which level it comes from.
 */
export const fromEach = <Entry, Made>(
  entries: Readonly<Record<string, Entry>>,
  make: (entry: Entry) => Made,
): Record<string, Made> =>
  Object.fromEntries(
    Object.entries(entries).map(([name, entry]) => {
      try {
        return [name, make(entry)];
      } catch (fault) {
        throw new Error(`${name}: ${fault instanceof Error ? fault.message : fault}`, {
          cause: fault,
        });
      }
    }),
  );
