import { beckon, popIn } from '../framework/parts';
import { Node, type NodeProps, sprite } from '../stage';

/** Tells that a tap anywhere saves the player the rest, when he can do nothing but watch. */
export const hurrySign = (place: NodeProps = {}): Node =>
  new Node(
    'hurry',
    { order: 2600, active: false, ...place },
    beckon(
      sprite('ui/round-violet', { height: 96 }).append(sprite('ui/sign-skip', { height: 44 })),
    ),
  );

export function offerHurry(sign: Node, on = true): void {
  if (sign.active === on) return;
  sign.active = on;
  if (on) popIn(sign);
}
