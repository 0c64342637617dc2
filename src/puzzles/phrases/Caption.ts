import { colours } from '../../framework/parts';
import { hop } from '../../kit/hop';
import { type Box, Component, Label, Node, placeInRow, sprite, text } from '../../stage';

const SIZE = 44;
const MARGIN = 26;
/** Of the time in which a phrase is spoken; the last character rings out. */
const SPOKEN = 0.9;
/** Seconds in which a short phrase can be read, too. */
const READ = 1.5;

interface Speech {
  signs: readonly string[];
  /** In which they are spoken. */
  seconds: number;
  /** Seconds until they go, if that is later. */
  stays?: number;
  /** What was said before them. */
  lead?: string;
}

/** What is being said, above the board: the characters light up one after another. */
export class Caption extends Component<{ words: Node; room: number; speaker?: Node }> {
  say({ signs, seconds, stays = seconds, lead = '' }: Speech): void {
    const { words, room, speaker } = this.given;
    this.hush();
    hop(speaker ?? null, Math.ceil(signs.length / 2), 9);
    const first = text(lead, { size: SIZE, color: colours.ink });
    const marks = signs.map((sign) => text(sign, { size: SIZE, color: colours.lavender }));
    words.append(first, ...marks);
    placeInRow([first, ...marks], 2);
    const last = marks[marks.length - 1];
    words.scale = Math.min(1, room / (2 * (last.x + last.width / 2)));
    this.node.active = true;
    marks.forEach((mark, i) => {
      mark
        .tween()
        .wait((i * seconds * SPOKEN) / marks.length)
        .call(() => mark.need(Label).restyle({ color: colours.violet }))
        .to(0.08, { scaleX: 1.25, scaleY: 1.25 }, 'quadOut')
        .to(0.12, { scaleX: 1, scaleY: 1 }, 'quadIn');
    });
    this.after(Math.max(stays, READ), this.hush);
  }

  private readonly hush = (): void => {
    this.cancel(this.hush);
    this.given.words.destroyChildren();
    this.node.active = false;
  };
}

/** The speaker, if there is one, talks with his whole body. */
export function caption({ x, y, width, height }: Box, speaker?: Node): Node {
  const words = new Node('words', { y: 5 });
  const card = sprite('ui/card', { width, height });
  return new Node('caption', { x, y, active: false }, card, words).add(Caption, {
    words,
    speaker,
    room: width - 2 * MARGIN,
  });
}
