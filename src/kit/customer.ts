import { popIn } from '../framework/parts';
import { Component, Label, Node, type NodeProps, type Point } from '../stage';
import { Actor, actor, type Mood, type Who } from './actors';
import { type BubbleLook, bubble } from './bubble';
import { pick } from './pick';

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
