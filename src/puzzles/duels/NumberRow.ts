/*
 * Builds a centred row of numbered buttons and keeps track of the chosen one. Both choose and
 * allow end in look, which repaints the plates from the choice and from what the buttons allow.
 * Button i stands for number i + 1, so the order of the list matters.
 */
import { colours, pressable } from '../../framework/parts';
import { Button, type Click, Component, Node, Sprite, sprite, text } from '../../stage';

const SIZE = 118;

/** Buttons 1, 2, 3 and so on, of which one may be chosen. */
export class NumberRow extends Component<{ buttons: readonly Node[] }> {
  private chosen = 0;

  get choice(): number {
    return this.chosen;
  }

  /** None with 0. */
  choose(number: number): void {
    // Doesn't check whether the number is allowed; a forbidden one is kept but stays grey.
    this.chosen = number;
    this.look();
  }

  /** Only these can be pressed; none at all while the other one plays. */
  allow(numbers: readonly number[]): void {
    this.given.buttons.forEach((node, i) => {
      node.need(Button).interactable = numbers.includes(i + 1);
    });
    // A choice that is no longer allowed is dropped, so allow([]) also clears it.
    if (!numbers.includes(this.chosen)) this.chosen = 0;
    this.look();
  }

  private look(): void {
    this.given.buttons.forEach((node, i) => {
      const plate = node.find('plate')?.need(Sprite);
      if (!plate) return;
      const isAllowed = node.need(Button).interactable;
      const isChosen = this.chosen === i + 1;
      plate.picture = !isAllowed
        ? 'ui/round-grey'
        : isChosen
          ? 'ui/round-orange'
          : 'ui/round-violet';
    });
  }
}

/** They are named "number 1" and so on. */
export function numberRow(
  name: string,
  count: number,
  y: number,
  press: (n: string) => Click,
): Node {
  // Buttons are 132 apart: five of them reach from -264 to 264.
  const buttons = Array.from({ length: count }, (_, i) => {
    const number = String(i + 1);
    const x = (i - (count - 1) / 2) * (SIZE + 14);
    const label = text(number, {
      size: 58,
      color: 0xffffff,
      y: 8,
      outline: { color: colours.deepViolet, width: 10 },
    });
    const plate = sprite('ui/round-violet', { name: 'plate', width: SIZE });
    const area = { name: `number ${number}`, x, width: SIZE, height: SIZE };
    return pressable({ ...area, click: press(number) }, plate, label);
  });
  return new Node(name, { y }, ...buttons).add(NumberRow, { buttons });
}
