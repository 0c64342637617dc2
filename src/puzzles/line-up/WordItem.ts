import { colours, pressable } from '../../framework/parts';
import { Actor, actor, type Who } from '../../kit/actors';
import {
  Button,
  Component,
  click,
  drawing,
  Label,
  Node,
  shortWay,
  sprite,
  text,
} from '../../stage';
import type { Stand } from './stands';

/** A twin with his sign. */
export const TWIN = { width: 236, height: 336 };
const SIGN = { width: 218, height: 196 };
/** Of the twin himself; his chin rests on the sign. */
const TALL = 280;
const CHIN = 0.38 * TALL;

const SKIN = 0xfdc698;
/** Of the character on a sign that isn't wanted. */
const ASKED = 0xc4bcd2;

/** One of the twins, who holds up a character. The node is the character's label. */
export class WordItem extends Component<{
  label: Node;
  twin: Node;
  sign: Node;
  figure: Node;
}> {
  /** He has said that he is the wanted one. */
  isLiar = false;
  /** He isn't wanted, and has been asked already. */
  isAsked = false;
  private onClick: (word: string, node: Node) => unknown = () => {};

  setEventClick(onClick: (word: string, node: Node) => unknown): void {
    this.onClick = onClick;
  }

  get word(): string {
    return this.given.label.need(Label).text;
  }
  set word(word: string) {
    this.given.label.need(Label).text = word;
  }

  get twin(): Actor {
    return this.given.twin.need(Actor);
  }

  set who(who: Who) {
    this.twin.given.who = who;
    this.twin.mood = 'calm';
  }

  set isDeaf(isDeaf: boolean) {
    this.node.need(Button).interactable = !isDeaf;
  }

  /** The node keeps its scale for what happens to it; the twin on it is as large as he should be. */
  stand({ x, y, angle, size }: Stand): void {
    const { width, height } = TWIN;
    this.given.figure.scale = size;
    Object.assign(this.node, {
      x,
      y,
      angle: shortWay(angle),
      width: width * size,
      height: height * size,
    });
  }

  /** Whoever has been found holds his sign upright, above all others. */
  standUp(): void {
    this.node.order = 1;
    this.node.tween().to(0.3, { angle: 0 }, 'backOut');
  }

  fade(): void {
    this.isAsked = true;
    this.given.label.need(Label).restyle({ color: ASKED });
  }

  OnClickThis(): void {
    this.onClick(this.word, this.node);
  }
}

/** Those who can be glad and scared. */
const cast = ['thief', 'sheep', 'dog', 'rabbit', 'pig', 'mouse', 'man'] as const;

/** Each level has other twins. */
export const twinsOf = (level: number): Who => cast[(level - 1) % cast.length];

export function wordItem(name: string): Node {
  const { width, height } = TWIN;
  const twin = actor('man', { y: SIGN.height - CHIN - height / 2, height: TALL });
  const y = (SIGN.height - height) / 2;
  const label = text('', { name: 'word', font: 'thin', size: 168, color: colours.ink, y: 8 });
  const sign = new Node('sign', { y }, sprite('ui/card', SIGN), label);
  const hands = [-1, 1].map((side) => ({
    circle: { x: side * (SIGN.width / 2 - 8), y: y + 50 },
    radius: 17,
    fill: SKIN,
    stroke: { color: colours.white, width: 7 },
  }));
  const figure = new Node('figure', {}, twin, sign, drawing({}, ...hands));
  return pressable({ name, width, height, click: click(WordItem, 'OnClickThis') }, figure).add(
    WordItem,
    { label, twin, sign, figure },
  );
}
