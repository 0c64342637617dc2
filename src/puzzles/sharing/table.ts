import { background, button } from '../../framework/parts';
import { type Click, Node, type NodeProps, stage } from '../../stage';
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

export const cutButton = (name: string, click: Click, place: NodeProps): Node =>
  button({
    name,
    colour: 'violet',
    label: '切一次',
    size: 36,
    click,
    width: 190,
    height: 96,
    ...place,
  });

export const doneButton = (click: Click, y: number): Node =>
  button({
    name: 'btComplete',
    colour: 'orange',
    label: '完成',
    click,
    width: 260,
    height: 108,
    y,
  });
