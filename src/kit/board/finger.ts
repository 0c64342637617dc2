import { between, type Component, distance, type Node, type Point, type Touch } from '../../stage';

/** What a finger does on a node, in the node's own space. */
export interface Finger {
  start(at: Point): void;
  follow(at: Point): void;
  lift(at: Point): void;
  /** Taken away: what it has drawn since it started was never there. */
  lose(): void;
}

/**
 * Reports the first finger on a node; others are ignored until it is lifted. However fast it goes,
 * the places that are reported lie at most `grain` apart, as if it had been slow.
 */
export function hearFinger(node: Node, owner: Component, grain: number, finger: Finger): void {
  let own: Touch | null = null;
  node.onTouch(
    {
      start(touch) {
        if (own) return;
        own = touch;
        finger.start(touch.in(node));
      },
      move(touch) {
        if (touch !== own) return;
        let from = touch.lastIn(node);
        for (const to of touch.pathIn(node)) {
          const stops = Math.ceil(distance(from, to) / grain);
          for (let stop = 1; stop <= stops; stop++) finger.follow(between(from, to, stop / stops));
          from = to;
        }
      },
      lift(touch) {
        if (touch !== own) return;
        own = null;
        finger.lift(touch.in(node));
      },
      lose(touch) {
        if (touch !== own) return;
        own = null;
        finger.lose();
      },
    },
    owner,
  );
}
