import { colours } from '../framework/parts';
import { Component, drawing, Node, type NodeProps, type Point } from '../stage';

const WOOD = { dark: 0xb9743f, face: 0xe3a868, light: 0xf6cf97 };
const GOLD = { dark: 0xd4860f, face: 0xffc23d, light: 0xffe79a };

/** A beam with a pan at each end. What lies in a pan stays upright. */
export class Balance extends Component<{ beam: Node; pans: readonly [Node, Node] }> {
  override update(): void {
    this.hang();
  }

  private hang(): void {
    const { beam, pans } = this.given;
    for (const pan of pans) pan.angle = -beam.angle;
  }

  get angle(): number {
    return this.given.beam.angle;
  }

  /** A positive angle lowers the left pan. It swings until it has found its place. */
  async lean(angle: number, seconds: number): Promise<void> {
    const { beam } = this.given;
    beam.stopTweens();
    await beam.tween().to(seconds, { angle }, 'elasticOut').end();
  }
}

interface Look {
  /** From the middle to where a pan hangs. */
  reach: number;
  /** How far the pans hang below the beam, and how wide they are. */
  drop: number;
  pan: number;
  /** The foot's height. */
  foot: number;
}

function pan(name: string, place: Point, { drop, pan: width }: Look): Node {
  const half = width / 2;
  const ropes = [-1, 1].map((side) => ({
    line: [
      { x: 0, y: 0 },
      { x: side * (half - 8), y: -drop },
    ],
    stroke: { color: GOLD.dark, width: 6 },
  }));
  const dish = { x: -half, y: -drop - 22, width, height: 24 };
  return drawing(
    { name, ...place },
    ...ropes,
    { box: { ...dish, y: dish.y - 8 }, corner: 12, fill: GOLD.dark },
    { box: dish, corner: 12, fill: GOLD.face },
    { box: { ...dish, y: -drop - 6, height: 8 }, corner: 4, fill: GOLD.light },
    {
      circle: { x: 0, y: 0 },
      radius: 11,
      fill: GOLD.light,
      stroke: { color: GOLD.dark, width: 5 },
    },
  );
}

/** x and y are the pivot of the beam. Things lie on its pans at y = -drop, in the space of a pan. */
export function balance({ reach, drop, pan: width, foot, ...place }: Look & NodeProps): Node {
  const look = { reach, drop, pan: width, foot };
  const ends = [-reach, reach].map((x) => ({ x, y: 0 }));
  const pans: [Node, Node] = [pan('leftPan', ends[0], look), pan('rightPan', ends[1], look)];
  const beam = drawing(
    { name: 'beam' },
    { line: ends.map(({ x }) => ({ x, y: -5 })), stroke: { color: WOOD.dark, width: 26 } },
    { line: ends, stroke: { color: WOOD.face, width: 24 } },
    { line: ends.map(({ x }) => ({ x, y: 6 })), stroke: { color: WOOD.light, width: 6 } },
  ).append(...pans);
  const post = [
    { x: 0, y: 0 },
    { x: 0, y: -foot },
  ];
  const base = { x: -85, y: -foot - 16, width: 170, height: 32 };
  const stand = drawing(
    {},
    { line: post, stroke: { color: WOOD.dark, width: 30 } },
    { line: post, stroke: { color: WOOD.face, width: 20 } },
    { box: { ...base, y: base.y - 8 }, corner: 16, fill: WOOD.dark },
    { box: base, corner: 16, fill: WOOD.face },
  );
  const pivot = { circle: { x: 0, y: 0 }, radius: 19, fill: GOLD.face };
  const knob = drawing({}, { ...pivot, stroke: { color: colours.white, width: 5 } });
  return new Node('balance', place, stand, beam, knob).add(Balance, { beam, pans });
}
