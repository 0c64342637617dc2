import { colours, pressable } from '../../framework/parts';
import { type Click, drawing, type Node, placeInRow, sprite, text } from '../../stage';
import { barsOf, digits } from './equations';
import { miniature } from './miniature';

/** From the box's middle to the ends of its rough side. */
export const ROUGH_SIDE = { from: -180, to: 250, y: -124 };
/** The middle of its sleeve; the drawer sticks out on the left. */
const SLEEVE = 44;

/** A digit as it is laid here; its node's name is the digit. */
const sample = (digit: string): Node =>
  drawing({ name: digit, width: 36, y: -26 }, ...miniature(0, barsOf(digit), 0.26));

/** Strikes a light for the equation. Its label shows how digits are laid. */
export function matchbox(click: Click): Node {
  const samples = digits.map(sample);
  placeInRow(samples, 15);
  for (const one of samples) one.x += SLEEVE;
  const label = { x: SLEEVE - 268, y: -74, width: 536, height: 96 };
  const words = text('点火试试！', {
    name: 'words',
    size: 60,
    x: SLEEVE,
    y: 84,
    color: colours.white,
    outline: { color: 0xb8430a, width: 11 },
  });
  return pressable(
    { name: 'matchbox', width: 664, height: 340, click },
    sprite('things/matchbox', { width: 664 }),
    drawing({}, { box: label, corner: 22, fill: 0xfff6de }),
    words,
    ...samples,
  );
}
