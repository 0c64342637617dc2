import { drawing, Node, Overlap } from '../../stage';
import { ground } from './ground';
import { DEADLY } from './tags';

/** Whoever leaves the screen to a side or falls deeper than its lower edge is lost. */
export function abyss(): Node {
  const side = (x: number, y: number, width: number, height: number) =>
    new Node('side', { x, y, width, height }).add(Overlap, { tag: DEADLY });
  return new Node(
    'abyss',
    {},
    side(-250, 667, 200, 4000),
    side(1000, 667, 200, 4000),
    side(375, -100, 3000, 200),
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
