/*
 * Draws a charger level for each strip and joins up its parts. The board goes near the top, the
 * phones to the bottom and the plugs between them, and the plug, phone and cable of one index
 * share a colour. Each plug is given its phone and each cable both its ends, while
 * Level_JOT_ChongDian gets the plugs, board, glow and cover. Holes are drawn at holeAt, which also
 * decides where plugs go in, so picture and rules agree.
 */
import { background, colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { fromEach } from '../../kit/fromEach';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab, type Shape, stage } from '../../stage';
import { Level_JOT_CDItemTou } from './Level_JOT_CDItemTou';
import { Level_JOT_ChongDian, SIDE } from './Level_JOT_ChongDian';
import { Level_JOT_ChongDianItem } from './Level_JOT_ChongDianItem';
import { PHONE, phone } from './phone';
import { holeAt, PITCH, type PlugKind, type Strip, strips, widthOf } from './strip';

const slit = (x: number, y: number, width = 14, height = 34): Shape =>
  block(x, y, width, height, 0x75689c, 6);

/** Two pins stand side by side, the third one above them. */
const holeShapes = (x: number, pins: 2 | 3): Shape[] => [
  { circle: { x, y: 0 }, radius: 50, fill: 0xe3d8f3 },
  ...(pins === 2
    ? [slit(x - 18, 0), slit(x + 18, 0)]
    : [slit(x - 22, -14), slit(x + 22, -14), slit(x, 22, 30, 14)]),
];

/** Seen a little from above, so its lower side can just be made out. */
function boardFor(strip: Strip, y: number, cover?: Node): Node {
  // Three holes give 3 * 176 + 60 = 588, so the board ends 294 from its middle, 118 beyond the
  // outer holes.
  const width = strip.holes.length * PITCH + 60;
  const box = { x: -width / 2, y: -74, width, height: 148 };
  // The holes lie at y 0 of this node, because Level_JOT_ChongDian takes the board's position as
  // the middle of their row.
  return new Node(
    'strip',
    { y },
    drawing(
      {},
      { box: { ...box, y: box.y - 24 }, corner: 34, fill: 0xa897cf },
      { box, corner: 34, fill: colours.white },
      ...strip.holes.flatMap((pins, i) => holeShapes(holeAt(strip, i), pins)),
    ),
    ...(strip.hasSideHole
      ? [drawing({}, slit(SIDE.x - 14, SIDE.y + 6, 10, 14), slit(SIDE.x + 14, SIDE.y + 6, 10, 14))]
      : []),
    ...(cover ? [cover] : []),
  );
}

/** A lid nearly of the strip's own colour, with a grip. */
const coverOf = (): Node =>
  drawing(
    { ...SIDE, y: SIDE.y + 6, width: 110, height: 64 },
    { box: { x: -38, y: -11, width: 76, height: 22 }, corner: 8, fill: 0x75689c },
    { box: { x: -34, y: -8, width: 68, height: 17 }, corner: 6, fill: 0xbdaee0 },
    { box: { x: -13, y: -2, width: 26, height: 5 }, corner: 2, fill: 0x8a7ab5 },
  );

function plugOf(kind: PlugKind, partner: Node, place: { x: number; y: number }): Node {
  const width = widthOf(kind);
  const box = { x: -width / 2, y: -60, width, height: 120 };
  // Each pin is a dark bar with a lighter one on it. They begin at y 50, below the body's upper
  // edge at 60, so no gap shows, and end at 90, about where REACH puts the tips.
  const metal = [-18, 18].flatMap((x): Shape[] => [
    { box: { x: x - 8, y: 50, width: 16, height: 40 }, corner: 5, fill: 0xd8a13a },
    { box: { x: x - 6, y: 50, width: 8, height: 38 }, corner: 4, fill: 0xffe08a },
  ]);
  // A node of its own, drawn around x 0: Level_JOT_CDItemTou sets its x to move the pins from side
  // to side, and hides it while the plug is in.
  const pins = drawing({ name: 'pins' }, ...metal);
  const body = drawing(
    {},
    { box: { ...box, y: box.y - 7 }, corner: 26, fill: colours.lavender },
    { box, corner: 26, fill: colours.white },
    { box: { x: box.x + 12, y: -48, width: width - 24, height: 96 }, corner: 18, fill: kind.color },
    {
      box: { x: box.x + 24, y: 22, width: width - 48, height: 12 },
      corner: 6,
      fill: 0xffffff,
      alpha: 0.4,
    },
  );
  // The kind's name is what the solutions look for and tap. The height of 120 leaves out the pins.
  return new Node(kind.name, { ...place, width, height: 120 }, pins, body).add(
    Level_JOT_CDItemTou,
    {
      kind,
      pins,
      phone: partner,
    },
  );
}

function level(strip: Strip): Node {
  const { top, bottom } = freeRoom();
  // Only a strip with a side hole has a cover; the board and the level both do without one.
  const cover = strip.hasSideHole ? coverOf() : undefined;
  const board = boardFor(strip, top - 120, cover);
  const y = bottom + PHONE.height / 2 + 16;
  const apart = strip.plugs.length > 2 ? 236 : 300;
  // Centred on 0: three plugs lie at -236, 0 and 236, two at -150 and 150.
  const xs = strip.plugs.map((_, i) => (i - (strip.plugs.length - 1) / 2) * apart);
  const phones = strip.plugs.map(({ color }, i) => phone(color, { x: xs[i], y }));
  // Half way between the board and the phones, and 30 lower.
  const rest = (board.y + y) / 2 - 30;
  const plugs = strip.plugs.map((kind, i) => plugOf(kind, phones[i], { x: xs[i], y: rest }));
  const cables = strip.plugs.map(({ color }, i) =>
    drawing({ name: 'cable' }).add(Level_JOT_ChongDianItem, {
      phone: phones[i],
      plug: plugs[i],
      color,
      ends: { phone: { x: 0, y: PHONE.height / 2 }, plug: { x: 0, y: -60 } },
    }),
  );
  // Empty until a plug is carried near a hole. It is no child of the board, as its circle is
  // placed in the space of the level.
  const glow = drawing({ name: 'glow' });
  const size = { width: stage.width, height: stage.height };
  // Listed from back to front, so a plug covers the glow, the cables and the phones it is carried
  // across.
  return new Node(
    'chargers',
    size,
    background('paper'),
    board,
    glow,
    ...cables,
    ...phones,
    ...plugs,
  ).add(Level_JOT_ChongDian, { strip, board, glow, plugs, cover });
}

export const prefabs: Record<string, Prefab> = fromEach(
  strips,
  (strip: Strip) => () => level(strip),
);
