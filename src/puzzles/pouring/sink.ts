import { button, colours, pressable } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { click, drawing, type Node, type Point, sprite, text } from '../../stage';
import { KAV_WaterInjection } from './KAV_WaterInjection';
import type { Glass } from './pour';
import { glassware, shelf } from './shelf';

/** Where the mouth of the tap is, in widths of its picture from the middle. */
const MOUTH = { x: 0.33, y: -0.34 };

/** A tap over a grate, two bottles below, and a button for each that pours it away. */
export function sink(bottles: readonly Glass[], unitHeight: number) {
  const { top, bottom, growth } = freeRoom();
  const size = Math.min(1.25, growth);
  const row = { y: bottom + 150, unitHeight: unitHeight * size, width: 150 * size, step: 372 };
  const vessels = glassware(bottles, row);
  const width = 202;
  const tap = { x: -MOUTH.x * width, y: top - 90 };
  const spout = { x: 0, y: tap.y + MOUTH.y * width };
  const tallest = Math.max(...vessels.map(({ height }) => height));
  const connectionPoint = { x: 0, y: spout.y - tallest - 34 };
  const Watertap = pressable(
    {
      name: 'Watertap',
      ...tap,
      width: 240,
      height: 210,
      click: click(KAV_WaterInjection, 'OnBtnTapePour'),
    },
    sprite('things/tap', { width }),
    text('开', {
      size: 38,
      color: colours.white,
      outline: { color: 0x2b6fb0, width: 8 },
      x: 74,
      y: 66,
    }),
  );
  const buttons = vessels.map(({ x }, i) =>
    button({
      name: `btnPour${i}`,
      colour: 'white',
      label: '倒掉',
      size: 36,
      x,
      y: row.y - 100,
      width: 190,
      height: 92,
      click: click(KAV_WaterInjection, 'OnBtnPour', String(i)),
    }),
  );
  const scenery = [grate(connectionPoint.y), shelf(row.y), pipe(tap), Watertap, ...buttons];
  return { vessels, scenery, given: { Watertap, connectionPoint, spout } };
}

/** From the wall to the tap. */
function pipe({ x, y }: Point): Node {
  const line = [
    { x: -400, y: 14 },
    { x: x - 80, y: 14 },
  ];
  return drawing(
    { y },
    { line, stroke: { color: 0x9b96d6, width: 52 } },
    { line: line.map((end) => ({ x: end.x, y: 19 })), stroke: { color: 0xc9c9f2, width: 36 } },
  );
}

/** What stands under the tap stands on it. */
function grate(y: number): Node {
  const bars = [-2, -1, 0, 1, 2].map((i) => ({
    line: [-4, -18].map((at) => ({ x: i * 30, y: at })),
    stroke: { color: 0x8f86c9, width: 7 },
  }));
  const box = { x: -92, y: -26, width: 184, height: 26 };
  return drawing(
    { name: 'connectionPoint', y },
    { box: { ...box, y: -32 }, corner: 13, fill: 0x8f86c9 },
    { box, corner: 13, fill: 0xdcd8f3 },
    ...bars,
  );
}
