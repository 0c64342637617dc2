import { colours } from '../../framework/parts';
import { balance } from '../../kit/balance';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type NodeProps, text } from '../../stage';
import { glassware, shelf } from './shelf';
import { vessels, WEIGHTS } from './weights';

const PAN = 264;
const grams = { of: (amount: number) => `${amount}g`, size: 36 };

/** A brass weight that says what it weighs. */
function weight(grams: number, place: NodeProps): Node {
  const size = grams > 5 ? 72 : 58;
  const half = size / 2;
  const body = { box: { x: -half, y: -half, width: size, height: size * 0.8 }, corner: 14 };
  return drawing(
    { name: `weight${grams}`, ...place, width: size, height: size },
    { circle: { x: 0, y: half - 12 }, radius: 12, fill: 0xd4860f },
    { ...body, shift: { x: 0, y: -5 }, fill: 0xd4860f },
    { ...body, fill: 0xffc23d },
  ).append(text(`${grams}g`, { size: 27, color: colours.ink, y: -size * 0.1 }));
}

/** A balance above, and below what can stand on it. */
export function weighingTable() {
  const { top, bottom, height } = freeRoom();
  const y = bottom + 120;
  const unitHeight = Math.min(2.1, height * 0.00175);
  const drop = 140 * unitHeight + 46;
  const row = { y, unitHeight, width: 116, step: 146, unit: 'g', words: grams, row: 10 };
  const glasses = glassware(vessels, row);
  for (const glass of glasses) glass.x -= 112;
  const weights = WEIGHTS.map((grams, i) => weight(grams, { x: 208 + 92 * i, y: y + 42 - 5 * i }));
  const pivot = top - 88;
  const scales = balance({ reach: 196, drop, pan: PAN, foot: drop + 62, y: pivot });
  const trigger = (x: number) =>
    new Node('TriggerNode', { x, y: pivot - drop + 60, width: PAN - 20, height: 290 });
  const triggers = { left: trigger(-196), right: trigger(196) };
  const label = { box: { x: -130, y: -29, width: 260, height: 58 }, corner: 29 };
  const uses = drawing(
    { name: 'lb_WeightUseCount', x: 0, y: pivot + 48 },
    { ...label, fill: 0xfffdf7, stroke: { color: colours.lavender, width: 4 } },
  ).append(text('可使用次数3', { name: 'uses', size: 34, color: colours.ink }));
  return {
    vessels: glasses,
    others: [shelf(y), scales, triggers.left, triggers.right, uses],
    given: { weights, balance: scales, triggers, uses, drop },
  };
}
