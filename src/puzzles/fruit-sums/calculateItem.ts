import { colours, roundButton, showNumber } from '../../framework/parts';
import { LevelBase } from '../../shell/levels';
import { Component, click, drawing, Label, Node, type NodeProps, text } from '../../stage';

/** One digit of the answer. After 9 comes 0. */
export class calculateItem extends Component<{ num: Node }> {
  count = 0;
  /** Told after each turn. */
  onTurn: () => void = () => {};

  onBtnAdd(): void {
    this.turn(1);
  }

  onBtnMinus(): void {
    this.turn(9);
  }

  private turn(by: number): void {
    if (this.node.getAbove(LevelBase)?.verdict) return;
    this.count = (this.count + by) % 10;
    showNumber(this.given.num.need(Label), this.count);
    this.onTurn();
  }
}

export const WHEEL_HEIGHT = 320;

export function wheel(name: string, place: NodeProps): Node {
  const num = text('0', { size: 88, color: colours.ink });
  const box = { x: -62, y: -56, width: 124, height: 112 };
  const plate = drawing(
    {},
    { box: { ...box, y: box.y - 8 }, corner: 26, fill: colours.lavender },
    { box, corner: 26, fill: colours.white },
  );
  const look = { colour: 'violet', width: 92 } as const;
  return new Node(
    name,
    place,
    plate,
    num,
    roundButton({
      name: `${name}Add`,
      sign: 'ui/sign-up',
      y: 106,
      ...look,
      click: click(calculateItem, 'onBtnAdd'),
    }),
    roundButton({
      name: `${name}Minus`,
      sign: 'ui/sign-down',
      y: -112,
      ...look,
      click: click(calculateItem, 'onBtnMinus'),
    }),
  ).add(calculateItem, { num });
}
