import { colours, popIn } from '../framework/parts';
import { Component, drawing, Label, Node, type NodeProps, type Point, text } from '../stage';
import { Actor, actor, type Mood, type Who } from './actors';
import { pick } from './pick';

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

/** Somebody at a counter who says what he thinks of it. */
export class Customer extends Component<{ who: Node; bubble: Node }> {
  /** One of these lines. */
  say(lines: readonly string[]): void {
    const { bubble } = this.given;
    const speech = bubble.find('speech')?.need(Label);
    if (speech) speech.text = pick(lines);
    popIn(bubble, 0.2);
  }

  feel(mood: Mood): void {
    const actor = this.given.who.need(Actor);
    actor.mood = mood;
    if (mood === 'happy') actor.hop();
  }
}

export interface CustomerLook extends NodeProps {
  /** What he says at first. */
  wish: string;
  bubble: BubbleLook & Point;
}

/** x and y are the middle of his feet; the bubble has a place of its own beside him. */
export function customer(who: Who, { wish, bubble: look, ...props }: CustomerLook): Node {
  const guest = actor(who, props);
  const speech = Object.assign(bubble(wish, look), { x: look.x, y: look.y });
  return new Node('customer', {}, guest, speech).add(Customer, { who: guest, bubble: speech });
}
