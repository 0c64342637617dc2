import { drawing, Node, type Point, type Shape } from '../../stage';
import { laneX, RIVER } from './places';

const wave = ({ x, y }: Point): Shape => ({
  line: [-16, -8, 0, 8, 16].map((dx, i) => ({ x: x + dx, y: y + (i % 2) * 6 })),
  stroke: { color: 0xb9e8ff, width: 5 },
});

export function river(): Node {
  const { y, height } = RIVER;
  const band = (more: number, fill: number, lift = 0): Shape => ({
    box: { x: -420, y: lift - height / 2 - more, width: 840, height: height + 2 * more },
    fill,
  });
  const waves = [-330, -265, -195, -135, 135, 190, 260, 325].map((x, i) =>
    wave({ x, y: i % 2 ? 20 : -26 }),
  );
  const shapes = [band(10, 0xf2e2ae), band(0, 0x52aee8), band(-4, 0x7cd0f8, -4)];
  return drawing({ name: 'river', y }, ...shapes, ...waves);
}

/** Whoever is lifted onto its planks goes on from there. */
export function bridge(): Node {
  const planks = [0, 1, 2, 3, 4].map((i): Shape => {
    const box = { x: -80, y: -78 + 32 * i, width: 160, height: 28 };
    return { box, corner: 9, fill: i % 2 ? 0xdda972 : 0xe6b887 };
  });
  const beam = { x: -84, y: -85, width: 168, height: 170 };
  const place = { x: laneX(RIVER.bridge), y: RIVER.y };
  const look = { name: 'Bridge', ...place, width: 190, height: 200 };
  return drawing(look, { box: beam, corner: 14, fill: 0xa5633a }, ...planks);
}

/** Drops of a colour fly off somebody who wades into the river. */
export function splash(place: Point, fill: number): Node {
  const node = new Node('splash', { ...place, order: 2400 });
  for (const x of [-90, -55, -20, 20, 55, 90]) {
    const drop = drawing({}, { circle: { x: 0, y: 0 }, radius: 11, fill });
    const top = 110 - Math.abs(x) / 2;
    drop.tween().to(0.5, { x });
    drop
      .tween()
      .to(0.25, { y: top }, 'quadOut')
      .to(0.25, { y: -20 }, 'quadIn')
      .to(0.1, { opacity: 0 });
    node.append(drop);
  }
  node
    .tween()
    .wait(0.6)
    .call(() => node.destroy());
  return node;
}
