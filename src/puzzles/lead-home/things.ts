import { beckon, colours } from '../../framework/parts';
import { Node, type NodeProps, sprite, text } from '../../stage';
import { figure, isPicture } from './ConnectMoveItem';
import { Bubble, Goal, JOT_ContEndItem, JOT_NConLineAniMF } from './goals';
import type { Look, Trip } from './trip';

export const number = (
  words: string,
  { size = 40, ...place }: NodeProps & { size?: number } = {},
) =>
  text(words, {
    size,
    color: 0xffffff,
    outline: { color: colours.violet, width: size / 4 },
    ...place,
  });

/** Gives something, or is an apple. */
export const bubble = (gives: string): Node =>
  beckon(
    new Node(
      'bubble',
      {},
      ...(gives
        ? [sprite('things/soap-bubble', { height: 96 }), number(gives.replace('x', '×'))]
        : [sprite('things/apple', { height: 70 })]),
    ).add(Bubble),
  );

/** Somebody who sets off; those who come in numbers are smaller. */
export const walker = (look: Look, isCrowd: boolean): Node =>
  isCrowd ? figure(look, isPicture(look) ? 84 : 100) : figure(look);

/** Where somebody else will be by then. */
export const shadowOf = (who: Node): Node =>
  Object.assign(who.clone(), { active: false, opacity: 140 });

/** What a line leads to. Whoever counts has his number elsewhere, above all who come. */
export function goal(trip: Trip, look: Look, isCrowd: boolean, count?: Node, countMax = 0): Node {
  const node = beckon(figure(look)).add(Goal, { look, isOpen: isCrowd });
  if (trip.hosts === 'stung') node.add(JOT_NConLineAniMF);
  return count ? node.add(JOT_ContEndItem, { counttext: count, countMax }) : node;
}
