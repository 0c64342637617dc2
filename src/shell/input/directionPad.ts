import { roundButton } from '../../framework/parts';
import {
  Button,
  type Click,
  Component,
  type Direction,
  directions,
  Node,
  type PictureName,
  stage,
} from '../../stage';

const signs: readonly (readonly [Direction, PictureName])[] = [
  ['up', 'ui/sign-up'],
  ['right', 'ui/sign-right'],
  ['down', 'ui/sign-down'],
  ['left', 'ui/sign-left'],
];

const WIDTH = 116;
const APART = 132;
/** From the lower edge of the screen to the middle of the lower row, above the page's buttons. */
const FOOT = 236;

/** What a page with its buttons and the pad leave to a puzzle: its middle and its height. */
export const spaceAbovePad = (): { y: number; height: number } => ({
  y: 106,
  height: 658 + stage.extraHeight,
});

/** After a step: does what was refused during it, if the thumb still rests there. */
export function pressAgain(level: Node): void {
  for (const button of level.find('directionPad')?.getAllBelow(Button) ?? []) button.retry();
}

/** Whoever swipes or taps what is steered sees the buttons hop. */
class Reminder extends Component<{ above: Node }> {
  override onLoad(): void {
    const { y } = this.node;
    const start = () =>
      this.node
        .tween()
        .to(0.09, { y: y + 16 }, 'quadOut')
        .to(0.12, { y }, 'quadIn')
        .repeat(2);
    this.given.above.onTouch({ start }, this);
  }
}

/** The four direction buttons. They act as soon as the finger comes down. */
export function directionPad(
  button: (direction: Direction) => { name: string; click: Click },
): Node {
  const buttons = signs.map(([direction, sign]) => {
    const { x, y } = directions[direction];
    const place = { x: x * APART, y: y < 0 ? APART : 0 };
    const look = { colour: 'violet', sign, width: WIDTH } as const;
    const node = roundButton({ ...look, ...place, ...button(direction) });
    node.need(Button).given.early = true;
    return node;
  });
  const foot = FOOT - stage.height / 2;
  const { y, height } = spaceAbovePad();
  const above = new Node('above', { y: y - foot, width: stage.width, height });
  return new Node('directionPad', { y: foot }, above, ...buttons).add(Reminder, { above });
}
