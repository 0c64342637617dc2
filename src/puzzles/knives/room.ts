import { colours } from '../../framework/parts';
import {
  Component,
  Drawing,
  drawing,
  type Node,
  type Point,
  plus,
  type Shape,
  stage,
  turned,
} from '../../stage';
import { Body, Collider } from '../../stage/physics';

/** The inner sides of the room. */
export const [LEFT, RIGHT, FLOOR, TOP] = [-327, 327, -493, 423];
const FRAME = 24;
/** The counter. */
export const SILL = 40;

/** As high as a tall screen has room for it. */
function roof(): Shape[] {
  const height = stage.extraHeight / 2 - 24;
  if (height < 30) return [];
  const [half, bottom, count] = [RIGHT + FRAME + 8, TOP + FRAME - 14, 8];
  const at = (share: number, up: number) => ({
    x: (2 * share - 1) * half * (1 - 0.3 * up),
    y: bottom + up * height,
  });
  return Array.from({ length: count }, (_, i): Shape => {
    const hem = [0.25, 0.5, 0.75].map((part) => {
      const { x, y } = at((i + part) / count, 0);
      return { x, y: y - (part === 0.5 ? 14 : 10) };
    });
    const sides = [(i + 1) / count, i / count];
    const polygon = [at(sides[1], 0), ...hem, at(sides[0], 0), at(sides[0], 1), at(sides[1], 1)];
    return { polygon, fill: i % 2 ? 0xfff6e4 : 0xffa94d };
  });
}

/** Colours of a fair, from far to near. */
export type Hour = Record<'sky' | 'cloud' | 'wheel' | 'hill' | 'meadow', number>;

/** The day goes by from chapter to chapter. */
export const hours = {
  noon: { sky: 0xc3e8f8, cloud: 0xd6f0fb, wheel: 0xb4e0f5, hill: 0xb3e2d9, meadow: 0xa5dccb },
  afternoon: { sky: 0xc6eedd, cloud: 0xdaf6ea, wheel: 0xb6e5cf, hill: 0xb4dfb4, meadow: 0xa5d5a3 },
  evening: { sky: 0xf3d3ea, cloud: 0xfae4f3, wheel: 0xeac3e0, hill: 0xdcbfe6, meadow: 0xcfb0de },
  night: { sky: 0xc4c3f1, cloud: 0xd5d4f7, wheel: 0xb5b3ea, hill: 0xacaee2, meadow: 0x9c9fd8 },
} satisfies Record<string, Hour>;

/** The wall behind everybody: a fair, as faint as a faded poster. */
function fair({ cloud, wheel: tone, hill, meadow }: Hour): Shape[] {
  const wheel = { x: 60, y: 40 };
  const rim = turns(10).map((angle) => plus(wheel, turned({ x: 0, y: 235 }, angle + 9)));
  const clouds = [
    { x: -200, y: 300, radius: 52 },
    { x: -130, y: 312, radius: 70 },
    { x: -60, y: 296, radius: 46 },
    { x: 210, y: 342, radius: 34 },
    { x: 258, y: 350, radius: 46 },
  ];
  return [
    ...clouds.map(({ radius, ...circle }): Shape => ({ circle, radius, fill: cloud })),
    { circle: wheel, radius: 235, stroke: { color: tone, width: 16 } },
    { circle: wheel, radius: 150, stroke: { color: tone, width: 9 } },
    ...rim.map((end): Shape => ({ line: [wheel, end], stroke: { color: tone, width: 9 } })),
    ...rim.map((circle): Shape => ({ circle, radius: 34, fill: tone })),
    {
      line: [{ x: -60, y: -380 }, wheel, { x: 180, y: -380 }],
      stroke: { color: tone, width: 20 },
    },
    { polygon: hills(-300, 46, 40), fill: hill },
    { polygon: hills(-390, 34, 200), fill: meadow },
  ];
}

const turns = (count: number) => Array.from({ length: count }, (_, i) => (i * 360) / count);

/** From side to side, down to the floor. */
function hills(y: number, height: number, shift: number): Point[] {
  const ridge = Array.from({ length: 23 }, (_, i) => {
    const x = LEFT + (i * (RIGHT - LEFT)) / 22;
    return { x, y: y + height * Math.sin((x + shift) / 95) };
  });
  return [{ x: LEFT, y: FLOOR }, ...ridge, { x: RIGHT, y: FLOOR }];
}

/** Lamps on both posts; they run as soon as somebody has won. */
export class Lamps extends Component {
  private ticks = 0;

  override onLoad(): void {
    this.light();
  }

  private light(): void {
    const lamps = [LEFT, RIGHT].flatMap((x) =>
      Array.from({ length: 12 }, (_, i): Shape[] => {
        const circle = { x: x + Math.sign(x) * 12, y: FLOOR + 38 + i * 76 };
        const isLit = (i + this.ticks) % 2 === 0;
        return [
          { circle, radius: 9, fill: colours.woodEdge },
          { circle, radius: 7, fill: isLit ? 0xfff2a8 : 0xffb84d },
        ];
      }),
    );
    this.node
      .need(Drawing)
      .clear()
      .draw(...lamps.flat());
  }

  run(): void {
    this.every(0.14, () => {
      this.ticks++;
      this.light();
    });
  }
}

/** A booth of wood and cloth. */
export function room(hour: Hour): Node {
  const inside = { x: LEFT, y: FLOOR, width: RIGHT - LEFT, height: TOP - FLOOR };
  const frame = {
    x: LEFT - FRAME,
    y: FLOOR - SILL,
    width: inside.width + 2 * FRAME,
    height: inside.height + FRAME + SILL,
  };
  const node = drawing(
    { name: 'room', order: -9 },
    { box: frame, corner: 26, fill: colours.woodEdge },
    { box: { ...frame, y: frame.y + 7, height: frame.height - 7 }, corner: 26, fill: colours.wood },
    { box: inside, fill: hour.sky },
    ...fair(hour),
    ...roof(),
  ).add(Body, { type: 'static' });
  node.append(drawing({ name: 'lamps' }).add(Lamps));
  const [width, height] = [inside.width + 200, inside.height + 200];
  const sides = [
    { box: { width: 100, height }, at: { x: LEFT - 50, y: -35 } },
    { box: { width: 100, height }, at: { x: RIGHT + 50, y: -35 } },
    { box: { width, height: 100 }, at: { x: 0, y: FLOOR - 50 } },
    { box: { width, height: 100 }, at: { x: 0, y: TOP + 50 } },
  ];
  for (const shape of sides) node.add(Collider, { shape });
  return node;
}
