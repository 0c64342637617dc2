import { background } from '../../framework/parts';
import { Node, stage } from '../../stage';
import type { Table } from './ShareLevel';

/** Puts everything on a table that hears fingers everywhere; all pieces lie above who is to eat them. */
export function table(
  things: Omit<Table, 'field'>,
  ...others: Node[]
): { node: Node; given: Table } {
  const { pieces, eaters, cutButtons, btComplete } = things;
  const size = { width: 750, height: stage.height };
  const field = new Node('field', size, ...others, ...eaters, ...cutButtons, btComplete, ...pieces);
  const node = new Node('sharing', {}, background('wood'), field);
  return { node, given: { ...things, field } };
}
