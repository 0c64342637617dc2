/*
 * Builds a wolf out of a calm body, an angry body and a sign of sleep, and switches between them.
 * Both bodies exist from the start, and settling shows one and hides the other, so later steps can
 * tell his mood by which is active.
 */
import { Actor, actor } from '../../kit/actors';
import { shake } from '../../kit/shake';
import { Component, Node, sprite } from '../../stage';
import { isBig } from './game';
import { heightOf } from './layout';

/** Snores on an empty cell if he is big, and growls where he has driven off a sheep. */
export class Wolf extends Component<{ calm: Node; angry: Node; snore: Node; isLazy: boolean }> {
  settle(isAngry: boolean): void {
    const { calm, angry, snore, isLazy } = this.given;
    calm.active = !isAngry;
    angry.active = isAngry;
    if (isAngry) shake(angry);
    // Only a big wolf who has driven nobody off goes on to lie down and snore.
    if (isAngry || !isLazy) return;
    calm.getBelow(Actor)?.rest();
    calm.tween().to(0.3, { angle: 78, y: -26 }, 'backOut');
    snore.active = true;
    snore
      .tween()
      .to(0.9, { y: 62, scaleX: 1.15, scaleY: 1.15 })
      .to(0.9, { y: 46, scaleX: 1, scaleY: 1 })
      .forever();
  }

  cheer(): void {
    const { calm, angry } = this.given;
    for (const one of [calm, angry]) {
      const own = one.getBelow(Actor);
      // The hidden body must not hop, so just the one that settling left visible cheers.
      if (!own || !one.active) continue;
      own.mood = 'happy';
      own.hop();
    }
  }
}

export function wolf(piece: number): Node {
  const height = heightOf(piece);
  // Starts calm; the angry body waits unseen until he settles.
  const body = (who: 'wolf' | 'hungryWolf') =>
    new Node(who, { active: who === 'wolf' }, actor(who, { y: -height / 2, height }));
  const [calm, angry] = [body('wolf'), body('hungryWolf')];
  const snore = sprite('things/sleep', { x: 46, y: 46, height: 58, active: false });
  const size = { width: height * 0.7, height };
  return new Node(`wolf ${piece}`, size, calm, angry, snore).add(Wolf, {
    calm,
    angry,
    snore,
    isLazy: isBig(piece),
  });
}
