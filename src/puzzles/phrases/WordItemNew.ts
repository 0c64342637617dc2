import { colours } from '../../framework/parts';
import { Component, Drawing, drawing, Node, type Point, text } from '../../stage';
import { cardShapes, type Look, plain, wrong } from './looks';

/** What a cell of a phrase board shows: a character on a card. */
export class WordItemNew extends Component<{
  /** The phrase to which it belongs. */
  phrase: number;
  /** The phrase begins with it. */
  isFirst: boolean;
  pitch: number;
  card: Node;
}> {
  private dot?: Node;
  private isFound = false;

  private paint(look: Look, neighbour?: Point): void {
    const { card, pitch } = this.given;
    this.node.stopTweens('blink');
    Object.assign(this.node, { opacity: 255, angle: 0 });
    card
      .need(Drawing)
      .clear()
      .draw(...cardShapes(pitch, look, neighbour));
  }

  /** It joins a way; the neighbour before it is given by columns to the right and rows up. */
  setSelect(look: Look, neighbour?: Point): void {
    this.paint(look, neighbour);
    this.node.stopTweens('pop');
    this.node
      .tween()
      .tagged('pop')
      .to(0.05, { scaleX: 1.14, scaleY: 1.14 }, 'quadOut')
      .to(0.12, { scaleX: 1, scaleY: 1 }, 'quadIn');
  }

  notSelect(): void {
    this.paint(plain);
  }

  /** Blinks twice in that time, and is plain again. */
  setError(seconds: number): void {
    this.paint(wrong);
    const swing = seconds / 8;
    this.node
      .tween()
      .tagged('blink')
      .to(swing, { angle: 7 })
      .to(2 * swing, { angle: -7 })
      .to(swing, { angle: 0 })
      .repeat(2)
      .call(() => this.notSelect());
  }

  /** Blinks twice in that time and keeps its colour. */
  rightDelete(seconds: number): void {
    this.isFound = true;
    this.dot?.destroy();
    this.node
      .tween()
      .tagged('blink')
      .to(seconds / 4, { opacity: 90 })
      .to(seconds / 4, { opacity: 255 })
      .repeat(2);
  }

  /** Shows whether a phrase begins here that is not found yet. */
  mark(): void {
    const { pitch, isFirst } = this.given;
    if (!isFirst || this.isFound || this.dot) return;
    const corner = { x: -pitch * 0.34, y: pitch * 0.34 };
    const dot = (radius: number, fill: number) => ({ circle: { x: 0, y: 0 }, radius, fill });
    this.dot = drawing({ name: 'dot', ...corner }, dot(13, colours.white), dot(9, colours.violet));
    this.node.append(this.dot);
  }
}

/** Latin words are set smaller, long ones as small as they must be. */
function signText(sign: string, pitch: number): Node {
  const size = pitch * (sign.length > 1 ? 0.44 : 0.6);
  const node = text(sign, { size, color: colours.ink });
  node.scale = Math.min(1, (pitch * 0.8) / node.width);
  return node;
}

export function wordCard(sign: string, phrase: number, isFirst: boolean, pitch: number): Node {
  const card = drawing({}, ...cardShapes(pitch, plain));
  return new Node('word', {}, card, signText(sign, pitch)).add(WordItemNew, {
    phrase,
    isFirst,
    pitch,
    card,
  });
}
