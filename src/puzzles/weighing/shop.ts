import { colours } from '../../framework/parts';
import { actor, type Who } from '../../kit/actors';
import { drawing, Label, Node, type Shape, text } from '../../stage';
import type { Order, Shop } from './jot_cutPolygonMeat';
import { Scale } from './Scale';

const WOOD = { face: 0xf3c27c, light: 0xffdfa6, grain: 0xe5aa62, lip: 0xb9743c };
const STEEL = { face: 0xeef1fb, light: 0xffffff, groove: 0xd6d3ee, lip: 0xa99fd0 };

/** A chopping board; strokes may begin a little beside it. */
function choppingBoard(): Node {
  const box = { x: -345, y: -220, width: 690, height: 440 };
  const grain = [-150, -70, 30, 110, 170].map((y, i): Shape => {
    const x = 250 - 40 * ((i * 3) % 4);
    const line = [-x, -x / 3, x / 3, x].map((x, j) => ({ x, y: y + 5 * ((i + j) % 3) }));
    return { line, stroke: { color: WOOD.grain, width: 5 }, alpha: 0.6 };
  });
  return drawing(
    { name: 'board', width: 750, height: 490, y: -285 },
    { box: { ...box, y: box.y - 16 }, corner: 50, fill: colours.night, alpha: 0.2 },
    { box: { ...box, y: box.y - 12 }, corner: 50, fill: WOOD.lip },
    { box, corner: 50, fill: WOOD.light },
    { box: { ...box, height: 434 }, corner: 50, fill: WOOD.face },
    ...grain,
  );
}

/** The scale's plate, seen from above; what lies on it may hang over its edges. */
function scalePlate(): Node {
  const box = { x: -180, y: -130, width: 360, height: 260 };
  const inner = { x: -160, y: -110, width: 320, height: 220 };
  return drawing(
    { name: 'plate', width: 390, height: 330, x: -165, y: 150 },
    { box: { ...box, y: box.y - 90, height: 350 }, corner: 44, fill: colours.night, alpha: 0.2 },
    { box: { ...box, y: box.y - 84, height: 344 }, corner: 44, fill: STEEL.lip },
    { box: { ...box, y: box.y - 74, height: 334 }, corner: 44, fill: STEEL.face },
    { box: inner, corner: 34, fill: STEEL.groove },
    { box: { ...inner, height: 212 }, corner: 34, fill: STEEL.light },
  );
}

/** What the scale shows: above the goods, so that nothing hides it. */
function display(unit: string): Node {
  const box = { x: -140, y: -32, width: 280, height: 64 };
  const label = text(`0 ${unit}`, { name: 'weight', size: 46, color: 0xfff27a });
  return drawing(
    { name: 'display', x: -165, y: -17 },
    { box, corner: 20, fill: colours.deepViolet },
    { box: { ...box, height: 58 }, corner: 20, fill: 0x35207c },
  )
    .append(label)
    .add(Scale, { display: label.need(Label), unit });
}

/** Says what the customer wants, and later what he thinks. */
function bubble(words: string): Node {
  const box = { x: -165, y: -70, width: 330, height: 140 };
  const tail = [
    { x: 0, y: -64 },
    { x: 44, y: -64 },
    { x: 14, y: -96 },
  ];
  const shift = { x: 0, y: -6 };
  return drawing(
    { name: 'bubble', x: 190, y: 320 },
    { box, corner: 36, fill: colours.lavender, shift },
    { polygon: tail, fill: colours.lavender, shift },
    { box, corner: 36, fill: 0xfffdf6 },
    { polygon: tail, fill: 0xfffdf6 },
  ).append(text(words, { name: 'speech', size: 32, color: colours.ink, wrap: 296 }));
}

export interface Sale extends Order {
  unit: string;
  who: Who;
  /** What the customer says at first. */
  wish: string;
}

/** A customer, a scale, and a board with goods on it. */
export function shop({ unit, who, wish, ...order }: Sale, ...things: Node[]): [Node, Shop & Order] {
  const board = choppingBoard();
  const goods = new Node('goods', { order: 1 }, ...things);
  for (const thing of things) thing.y += board.y;
  const plate = scalePlate();
  const scale = display(unit);
  scale.order = 2;
  const customer = actor(who, { x: 215, y: -10, height: 230 });
  const speech = bubble(wish);
  const level = new Node('shop', {}, customer, speech, board, plate, goods, scale);
  return [
    level,
    {
      ...order,
      ...{ board, customer, goods, plate },
      scale: scale.need(Scale),
      speech: speech.children[0].need(Label),
    },
  ];
}
