import { background, colours, progressBar } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { freeRoom } from '../../kit/room';
import { drawing, Node, sprite, text } from '../../stage';
import { Level_DU_7 } from './Level_DU_7';

/** A boy stares at a spoon as large as himself. */
export function magicSpoon(): Node {
  const { top, bottom, middle, height } = freeRoom();
  const size = height - 190;
  const place = { x: -120, y: bottom + 20 + size / 2 };
  const spoon = sprite('tricks/magic-spoon', {
    ...place,
    name: 'spoon',
    height: Math.min(size, 860),
  });
  const zigzagSpoon = sprite('tricks/magic-spoon-bent', {
    ...place,
    name: 'zigzagSpoon',
    height: Math.min(size, 860),
    active: false,
  });
  const boy = actor('man', { x: 215, y: bottom + 30, height: 292 });
  // They go from his head to the spoon.
  const waves = drawing(
    { name: 'waves', x: 150, y: bottom + 330, opacity: 0 },
    ...[90, 140, 190, 240].map((radius) => ({
      arc: { x: 0, y: 0 },
      radius,
      from: 125,
      to: 190,
      stroke: { color: 0xc9b0ff, width: 12 },
    })),
  );
  const power = progressBar({ x: 0, y: top - 90, width: 560 });
  const percent = text('念力 0%', {
    y: top - 28,
    size: 42,
    color: colours.white,
    outline: { color: colours.violet, width: 10 },
  });
  const around = new Node('around', { y: middle, width: 750, height });
  return new Node(
    'level',
    {},
    background('night'),
    around,
    waves,
    spoon,
    zigzagSpoon,
    boy,
    power,
    percent,
  ).add(Level_DU_7, {
    spoon,
    zigzagSpoon,
    around,
    power,
    percent,
    boy,
    waves,
  });
}
