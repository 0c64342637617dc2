import { colours } from '../framework/parts';
import {
  Component,
  clamp,
  Drawing,
  drawing,
  minus,
  Node,
  type NodeProps,
  type Point,
  type Shape,
  stage,
  unit,
} from '../stage';
import { block } from './block';
import { ellipse } from './strokes';

export type Look = 'calm' | 'happy' | 'wow' | 'sad' | 'asleep' | 'sly' | 'dizzy';

const MOUTH = 0x7a1f45;
const TONGUE = 0xff9fb0;
const CHEEK = 0xff9fae;

/** Part of a circle, as a closed shape. */
const segment = (middle: Point, radius: number, from: number, to: number): Point[] =>
  ellipse(middle, radius, radius, from, to - from);

const spiral = ({ x, y }: Point, radius: number): Point[] =>
  Array.from({ length: 25 }, (_, i) => ({
    x: x + radius * (i / 24) * Math.cos(i / 2),
    y: y + radius * (i / 24) * Math.sin(i / 2),
  }));

const pill = (x: number, y: number, width: number, height: number, fill: number): Shape =>
  block(x, y, width, height, fill, width / 2);

/** Both eyes, seen from between them. `size` is how far they are from each other. */
function eyes(look: Look, size: number): Shape[] {
  const stroke = { color: colours.ink, width: size * 0.09 };
  return [-size / 2, size / 2].flatMap((x): Shape[] => {
    const arc = { x, y: 0 };
    const radius = size * 0.16;
    const winks = look === 'sly' && x > 0;
    if (look === 'happy' || winks) return [{ arc, radius, from: 15, to: 165, stroke }];
    if (look === 'asleep') return [{ arc, radius, from: 195, to: 345, stroke }];
    if (look === 'dizzy') return [{ line: spiral(arc, size * 0.21), stroke }];
    const height = size * (look === 'wow' ? 0.42 : 0.34);
    const eye = [
      pill(x, 0, size * 0.23, height, colours.ink),
      pill(x - size * 0.045, height * 0.2, size * 0.085, size * 0.1, colours.white),
    ];
    if (look !== 'sad') return eye;
    // Its brows rise towards the middle.
    const inner = Math.sign(-x) * size * 0.14;
    const line = [
      { x: x + inner, y: size * 0.35 },
      { x: x - inner, y: size * 0.23 },
    ];
    return [...eye, { line, stroke }];
  });
}

function mouth(look: Look, size: number, snout: number): Shape[] {
  const stroke = { color: colours.ink, width: size * 0.08 };
  const y = -size * (0.36 + snout);
  const cheeks = [-0.82, 0.82].map((x) => ({
    ...pill(x * size, -size * 0.26, size * 0.3, size * 0.2, CHEEK),
    alpha: 0.6,
  }));
  const shapes: Record<Look, Shape[]> = {
    calm: [{ arc: { x: 0, y: y + size * 0.06 }, radius: size * 0.17, from: 205, to: 335, stroke }],
    happy: [
      { polygon: segment({ x: 0, y }, size * 0.26, 180, 360), fill: MOUTH },
      { polygon: segment({ x: 0, y: y - size * 0.2 }, size * 0.13, 10, 170), fill: TONGUE },
    ],
    wow: [pill(0, y - size * 0.04, size * 0.24, size * 0.32, MOUTH)],
    sad: [{ arc: { x: 0, y: y - size * 0.2 }, radius: size * 0.17, from: 30, to: 150, stroke }],
    asleep: [pill(0, y, size * 0.13, size * 0.13, MOUTH)],
    sly: [
      {
        arc: { x: size * 0.06, y: y + size * 0.1 },
        radius: size * 0.2,
        from: 215,
        to: 350,
        stroke,
      },
    ],
    dizzy: [
      {
        line: [-0.24, -0.12, 0, 0.12, 0.24].map((x, i) => ({
          x: x * size,
          y: y + (i % 2 ? 0.05 : -0.05) * size,
        })),
        stroke,
      },
    ],
  };
  return [...cheeks, ...shapes[look]];
}

/** Gives a thing a face: it blinks, and its eyes follow whatever it watches. */
export class Face extends Component<{ size: number; look: Look; snout: number }> {
  private watched?: Node;
  private eyes = drawing({ name: 'eyes' });
  private mouth = drawing({ name: 'mouth' });

  override onLoad(): void {
    this.node.append(this.mouth, this.eyes);
    this.look = this.given.look;
    this.blink();
  }

  get look(): Look {
    return this.given.look;
  }
  set look(look: Look) {
    const { size, snout } = this.given;
    this.given.look = look;
    this.eyes
      .need(Drawing)
      .clear()
      .draw(...eyes(look, size));
    this.mouth
      .need(Drawing)
      .clear()
      .draw(...mouth(look, size, snout));
  }

  /** Nobody any more, when none is named. */
  watch(whom?: Node): void {
    this.watched = whom;
  }

  private blink(): void {
    this.after(2 + 3 * stage.random(), () => {
      this.eyes.tween().to(0.06, { scaleY: 0.1 }).to(0.08, { scaleY: 1 });
      this.blink();
    });
  }

  override update(): void {
    const { size } = this.given;
    const way = this.watched?.isValid
      ? minus(this.node.toLocal(this.watched.worldMiddle), { x: 0, y: 0 })
      : { x: 0, y: 0 };
    const reach = size * 0.13 * clamp(Math.hypot(way.x, way.y) / size, 0, 1);
    const { x, y } = unit(way);
    this.eyes.x += (x * reach - this.eyes.x) * 0.2;
    this.eyes.y += (y * reach - this.eyes.y) * 0.2;
  }
}

interface FaceLook extends NodeProps {
  /** From eye to eye; the node is between them. */
  size: number;
  look?: Look;
  /** By how much lower the mouth sits than in a round face, in sizes. */
  snout?: number;
}

export const face = ({ size, look = 'calm', snout = 0, ...place }: FaceLook): Node =>
  new Node('face', place).add(Face, { size, look, snout });
