import { background, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { drawing, Label, Node, type Prefab, type Shape, sprite, text } from '../../stage';
import { level_dogcoin } from './level_dogcoin';
import { FRAME, start } from './places';

/** Of a coin; the frame is drawn so far outside of where their middles may be. */
const RADIUS = 78;

const around = (more: number, fill: number, lower = 0): Shape => ({
  box: {
    x: FRAME.x - more,
    y: FRAME.y - more - lower,
    width: FRAME.width + 2 * more,
    height: FRAME.height + 2 * more + lower,
  },
  corner: 60 + more / 2,
  fill,
});

const coin = (): Node =>
  new Node(
    'yingbi',
    {},
    drawing(
      {},
      { circle: { x: 0, y: -5 }, radius: RADIUS - 2, fill: 0xd98a1f },
      { circle: { x: 0, y: 0 }, radius: RADIUS - 2, fill: 0xffc83d },
      { circle: { x: 0, y: 0 }, radius: RADIUS - 14, fill: 0xffdf7e },
    ),
    sprite('figures/head-dog', { height: 92 }),
  );

function tray(): Node {
  const { top, bottom } = freeRoom();
  const y = top - 30 - RADIUS - FRAME.height / 2;
  const coins = start.map((place) => Object.assign(coin(), place));
  const lowest = bottom - y + RADIUS;
  const number = text('', { size: 38, color: colours.ink, y: 3 });
  const counter = new Node(
    'counter',
    { x: 250, y: lowest },
    sprite('ui/pill', { width: 150, height: 68 }),
    number,
  );
  const kuang = drawing(
    { name: 'kuang' },
    around(RADIUS + 22, 0xa5633d, 12),
    around(RADIUS + 22, 0xe0a569),
    around(RADIUS + 2, 0x7ccf9a),
  );
  const size = { width: 750, height: 2 * Math.max(-lowest, 420) + 200 };
  const GameArea = new Node('GameArea', { ...size, y }, kuang, counter, ...coins);
  return new Node('coins', {}, background('wood'), GameArea).add(level_dogcoin, {
    GameArea,
    coins,
    counter: number.need(Label),
    lowest,
  });
}

export const prefabs: Record<string, Prefab> = { level_dogcoin: tray };
