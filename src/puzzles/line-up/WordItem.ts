import { colours, pressable } from '../../framework/parts';
import { Actor, actor, type Who } from '../../kit/actors';
import {
  Button,
  Component,
  click,
  drawing,
  Label,
  Node,
  type Point,
  sprite,
  text,
} from '../../stage';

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
export class WordItem extends Component<{ label: Node; twin: Node; sign: Node; back: Node }> {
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

  set isUpsideDown(isUpsideDown: boolean) {
    const { sign } = this.given;
    const face = sign.parent;
    face?.tween().to(0.3, { angle: isUpsideDown ? 180 : 0 }, 'backOut');
  }

  /** Shows what is on his sign, or its back. */
  turn(isShown: boolean, seconds = 0.24): void {
    const { sign, label, back } = this.given;
    if (label.active === isShown) return;
    sign.stopTweens();
    sign
      .tween()
      .to(seconds / 2, { scaleX: 0 }, 'sineIn')
      .call(() => {
        label.active = isShown;
        back.active = !isShown;
      })
      .to(seconds / 2, { scaleX: 1 }, 'sineOut');
  }

  /** He isn't wanted, and has been asked already. */
  fade(): void {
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

export function wordItem(name: string, place: Point): Node {
  const { width, height } = TWIN;
  const twin = actor('man', { y: SIGN.height - CHIN - height / 2, height: TALL });
  const y = (SIGN.height - height) / 2;
  const label = text('', { name: 'word', font: 'thin', size: 168, color: colours.ink, y: 8 });
  const back = sprite('things/question', { height: 110, active: false });
  const sign = new Node('sign', { y }, sprite('ui/card', SIGN), back, label);
  const hands = [-1, 1].map((side) => ({
    circle: { x: side * (SIGN.width / 2 - 8), y: y + 50 },
    radius: 17,
    fill: SKIN,
    stroke: { color: colours.white, width: 7 },
  }));
  return pressable(
    { name, width, height, ...place, click: click(WordItem, 'OnClickThis') },
    twin,
    sign,
    drawing({}, ...hands),
  ).add(WordItem, { label, twin, sign, back });
}
