import { background, colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { Opening } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { drawing, Label, Node, type Prefab, type Shape, sprite, text, turned } from '../../stage';
import { KAV_BallGo, THICK, WALLS } from './KAV_BallGo';
import { MazBall } from './MazBall';
import { type Feature, nameOf, type Wheel, wheels } from './wheel';

const FLOORS = [0xffe1b0, 0xfff0cf, 0xffe1b0];
/** Of a gap, along the wall. */
const GAP = 78;
const SIGNS: Record<string, number> = {
  '+': colours.deepGreen,
  x: colours.deepBlue,
  '-': colours.deepOrange,
  '÷': colours.deepOrange,
};

const middle = { x: 0, y: 0 };

/** A ring's outer wall, open where it has a gap. */
function wallOf(ring: readonly Feature[], radius: number): Shape {
  const stroke = { color: 0xb06a3c, width: THICK };
  const gap = ring.find((feature) => 'gap' in feature);
  if (!gap) return { circle: middle, radius, stroke };
  const open = ((GAP / 2 + THICK / 2) / radius) * (180 / Math.PI);
  const from = gap.at - 90 + open;
  return { arc: middle, radius, from, to: from + 360 - 2 * open, stroke };
}

/** Stands across its ring; the words are upright in any case. */
function gateOf(feature: Feature, ring: number): Node | undefined {
  if ('gap' in feature) return undefined;
  const isEnd = 'need' in feature;
  const words = isEnd ? '终点' : feature.change;
  const color = isEnd ? colours.violet : SIGNS[feature.change[0]];
  const half = (WALLS[1] - WALLS[0] - THICK) / 2;
  const bar = drawing(
    {},
    { line: [-half, half].map((y) => ({ x: 0, y })), stroke: { color, width: 10 }, alpha: 0.55 },
  );
  const size = isEnd ? 28 : 32;
  const width = 22 + [...words].length * size * (isEnd ? 1 : 0.66);
  const label = new Node(
    'label',
    {},
    drawing({}, { box: { x: -width / 2, y: -22, width, height: 44 }, corner: 20, fill: color }),
    text(words, { size, color: colours.white }),
  );
  if (isEnd) label.append(sprite('things/flag', { height: 50, x: 8, y: 42 }));
  const radius = (WALLS[ring] + WALLS[ring + 1]) / 2;
  const place = { ...turned({ x: 0, y: -radius }, feature.at), angle: feature.at };
  return new Node(nameOf(ring, feature), place, bar, label);
}

function ballWheel(wheel: Wheel): Node {
  const gates = Object.fromEntries(
    wheel.rings.flatMap((ring, i) =>
      ring.flatMap((feature) => {
        const gate = gateOf(feature, i);
        return gate ? [[gate.name, gate]] : [];
      }),
    ),
  );
  const [hub, ...walls] = WALLS;
  const floors = [...walls].reverse().map(
    (radius, i): Shape => ({
      circle: middle,
      radius,
      fill: FLOORS[i],
    }),
  );
  const pan = new Node(
    'pan',
    {},
    drawing({}, ...floors, ...wheel.rings.map((ring, i) => wallOf(ring, walls[i])), {
      circle: middle,
      radius: hub,
      fill: 0xb06a3c,
    }),
    ...Object.values(gates),
  );
  const points = text('', { size: 44, color: colours.ink, y: -12 });
  const plate = new Node(
    'hub',
    {},
    drawing({}, { circle: middle, radius: hub - 10, fill: 0xfffdf6 }),
    text('得分：', { size: 24, color: colours.ink, y: 22 }),
    points,
  );
  const body = drawing();
  const eyes = face({ size: 16, look: 'calm', y: 3 });
  const ball = new Node('ball', {}, body, eyes).add(MazBall, { body, face: eyes });
  const rim = drawing({}, { circle: { x: 0, y: -12 }, radius: WALLS[3] + 6, fill: 0x8d5238 });
  const size = { width: 750, height: 1000, y: freeRoom().middle };
  const stand = new Node('wheel', size, rim, pan, plate, ball);
  if (wheel === wheels.Level_KAV_BallGo02) {
    const way = [120, 105, 90, 75, 60].map((angle) => turned({ x: 300, y: 0 }, angle));
    stand.add(Guide, { way });
  }
  if (wheel === wheels.Level_KAV_BallGo)
    stand.add(Opening, { words: '至少100分才能出去！', place: { x: 0, y: WALLS[3] + 50 } });
  return new Node('ballWheel', {}, background('wood'), stand).add(KAV_BallGo, {
    wheel,
    stand,
    pan,
    ball,
    points: points.need(Label),
    gates,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(
  wheels,
  (wheel: Wheel) => () => ballWheel(wheel),
);
