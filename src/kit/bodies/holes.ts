import { drawing, Node, Overlap } from '../../stage';
import { Body, Collider, type ColliderProps } from '../../stage/physics';
import { ground } from './ground';
import { DEADLY } from './tags';

/** The name of what kills beside the screen. */
export const BESIDE = 'beside';

/** Whoever leaves the screen to a side or falls deeper than its lower edge is lost. */
export function abyss(): Node {
  const end = (name: string, x: number, y: number, width: number, height: number) =>
    new Node(name, { x, y, width, height }).add(Overlap, { tag: DEADLY });
  return new Node(
    'abyss',
    {},
    end(BESIDE, -100, 667, 200, 4000),
    end(BESIDE, 850, 667, 200, 4000),
    end('below', 375, -100, 3000, 200),
  );
}

/** A hole between two pieces of ground whose surface is at `top`. */
export function pit({
  left,
  right,
  top,
  floor,
}: {
  left: number;
  right: number;
  top: number;
  floor: number;
}): Node {
  // Lower than the grass, which would look like a way across.
  const box = { x: left, y: floor - 40, width: right - left, height: top - floor + 8 };
  const wall = drawing({}, { box, fill: 0x8e5644 });
  return new Node('pit', {}, wall, ground({ left, right, top: floor }));
}

/**
 * Walls at the left and right edge of the screen, or so many px further in: nothing rolls away, unless
 * its group may pass.
 */
export const sides = (inset = 0, group?: ColliderProps['group']): Node[] =>
  [inset - 30, 780 - inset].map((x) =>
    new Node('side', { x, y: 900, width: 60, height: 2400 })
      .add(Body, { type: 'static' })
      .add(Collider, { group }),
  );
