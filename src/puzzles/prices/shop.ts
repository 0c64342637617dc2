import { colours, ProgressBar, thinBar } from '../../framework/parts';
import { Customer } from '../../kit/customer';
import { Reading } from '../../kit/scale';
import { stall } from '../../kit/stall';
import { drawing, Node, type NodeProps, sprite, text } from '../../stage';
import type { Good, Offer } from './goods';
import type { Till } from './PriceLevel';
import { TAG, Ware } from './Ware';

export const cents = (price: number): number => Math.round(100 * price);

/** What a tag is painted with: the words, and the card below them. */
const TAGS = {
  usual: [colours.ink, 0xfffdf6],
  reduced: [colours.white, colours.harm],
} as const;

/** A picture that fits into its room above a tag with the price. */
export function ware(
  name: string,
  [picture, price]: Good,
  { width = 0, height = 0 }: NodeProps,
  kind: keyof typeof TAGS = 'usual',
) {
  const look = sprite(picture, { name: 'picture' });
  look.scale = Math.min(width / look.width, height / look.height);
  const [color, fill] = TAGS[kind];
  const words = text(`${price}元`, { size: 28, color });
  const box = { x: -words.width / 2 - 14, y: -18, width: words.width + 28, height: 36 };
  const tag = drawing(
    { name: 'tag', y: -height / 2 - TAG / 2 },
    { box, corner: 12, fill: colours.lavender, shift: { x: 0, y: -4 } },
    { box, corner: 12, fill },
  ).append(words);
  return new Node(name, { width, height }, look, tag).add(Ware, { cents: cents(price), tag });
}

/** A customer, a scale that shows prices, and room for goods below them. */
export function till({ who, wish, wanted, says, tooMuch, thanks, hints = {}, crowded }: Offer) {
  const { area, guest, plate, display } = stall({ who, wish, unit: '元', decimals: 2 });
  const gauge = thinBar({ width: 270, y: 45 });
  display.append(gauge);
  const basket = new Node('basket');
  const hand = new Node('hand', { order: 9 });
  const given: Till = {
    plate,
    basket,
    hand,
    shelves: { x: 0, y: area.y },
    reading: display.need(Reading),
    gauge: gauge.need(ProgressBar),
    customer: guest.need(Customer),
    winMeatWeight: cents(wanted),
    winLabelArr: [thanks],
    norLabelArr: says,
    moreLabelArr: tooMuch,
    hints,
    crowded,
  };
  const level = (...goods: Node[]) =>
    new Node('shop', { width: 750, height: 2100 }, ...goods, guest, plate, basket, display, hand);
  return { area, given, level };
}
