import { colours } from '../framework/parts';
import { drawing, type Node, type Point, text } from '../stage';

const PAPER = 0xfffdf6;

export interface BubbleLook {
  width?: number;
  height?: number;
  size?: number;
  /** Where the speaker is. */
  tail?: 'below' | 'above' | 'left';
  /** So far right of the middle, when below or above. */
  lean?: number;
}

/** What somebody says; its label is the node "speech". */
export function bubble(
  words: string,
  { width = 330, height = 140, size = 30, tail = 'below', lean = 0 }: BubbleLook = {},
): Node {
  const box = { x: -width / 2, y: -height / 2, width, height };
  const tails: Record<typeof tail, Point[]> = {
    below: [
      { x: lean - 8, y: box.y + 6 },
      { x: lean + 36, y: box.y + 6 },
      { x: lean + 6, y: box.y - 26 },
    ],
    above: [
      { x: lean - 36, y: -box.y - 6 },
      { x: lean + 8, y: -box.y - 6 },
      { x: lean - 6, y: 26 - box.y },
    ],
    left: [
      { x: box.x + 6, y: 20 },
      { x: box.x + 6, y: -20 },
      { x: box.x - 28, y: -14 },
    ],
  };
  const polygon = tails[tail];
  const shift = { x: 0, y: -6 };
  return drawing(
    { name: 'bubble' },
    { box, corner: 36, fill: colours.lavender, shift },
    { polygon, fill: colours.lavender, shift },
    { box, corner: 36, fill: PAPER },
    { polygon, fill: PAPER },
  ).append(text(words, { name: 'speech', size, color: colours.ink, wrap: width - 48 }));
}
