import { button, colours, showNumber } from '../../framework/parts';
import { LevelBase } from '../../shell/levels';
import {
  Component,
  click,
  Label,
  Node,
  type NodeProps,
  type PictureName,
  sprite,
  text,
} from '../../stage';

/** So many of one kind, says the player. */
export class Counter extends Component<{ number: Label; most: number }> {
  count = 0;
  /** Told after each step. */
  onStep: () => void = () => {};

  /** One more, or one less. */
  step(by: string): void {
    const { number, most } = this.given;
    const count = this.count + Number(by);
    if (this.node.getAbove(LevelBase)?.verdict || count < 0 || count > most) return;
    this.count = count;
    showNumber(number, count);
    this.onStep();
  }
}

/** A picture and a number between minus and plus. */
export function counter(
  name: string,
  picture: PictureName,
  { most = Infinity, ...place }: NodeProps & { most?: number },
): Node {
  const stepper = (label: string, x: number, by: string) =>
    button({
      name: `${name}${label}`,
      colour: 'violet',
      label,
      size: 60,
      x,
      width: 92,
      height: 104,
      click: click(Counter, 'step', by),
    });
  const number = text('0', { size: 56, color: colours.ink, x: 34, y: 3 });
  return new Node(
    name,
    place,
    sprite('ui/card', { width: 150, height: 100 }),
    sprite(picture, { height: 66, x: -36, y: 4 }),
    number,
    stepper('-', -122, '-1'),
    stepper('+', 122, '1'),
  ).add(Counter, { number: number.need(Label), most });
}
