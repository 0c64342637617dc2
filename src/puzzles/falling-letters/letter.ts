import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Impact } from '../../kit/bodies';
import { Component, drawing, Node, type Point, type Shape } from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { alphabet, HALF } from './alphabet';
import { eyes } from './eyes';
import { level_magicChar } from './level_magicChar';

/** Tag of what wraps letters in soap bubbles. */
export const BUBBLES = 123;
/** Times the mass: three times what pulls a letter down. */
const LIFT = 1000;

/** What a letter rises in. */
const bubble = (circle: Point, radius: number): Node =>
  drawing(
    { name: 'bubble' },
    { circle, radius, fill: 0xbfeaff, alpha: 0.35 },
    { circle, radius, stroke: { color: 0xffffff, width: 7 }, alpha: 0.9 },
    { circle, radius: radius - 6, stroke: { color: 0xf7b8e8, width: 4 }, alpha: 0.6 },
    {
      arc: circle,
      radius: radius - 17,
      from: 110,
      to: 160,
      stroke: { color: 0xffffff, width: 10 },
      alpha: 0.9,
    },
  );

/** One body of a typed letter. */
export class word extends Component<{ WordString: string }> implements ContactListener {
  /** Inside its letter. */
  private initSelfPos: Point = { x: 0, y: 0 };
  /** Where its letter waits in the input frame. */
  parentPos: Point = { x: 0, y: 0 };
  /** A soap bubble carries it up, until it begins anew. */
  UpPower = false;

  override onLoad(): void {
    this.initSelfPos = this.node.position;
    const factor = this.node.getAbove(level_magicChar)?.given.gravaty;
    if (factor) this.node.need(Body).gravityScale = factor;
  }

  /** Back to where it began, and at rest. */
  resetPos(): void {
    this.UpPower = false;
    this.node.child('bubble')?.destroy();
    this.node.position = this.initSelfPos;
    this.node.angle = 0;
    const body = this.node.need(Body);
    body.velocity = { x: 0, y: 0 };
    body.angularVelocity = 0;
    body.wakeUp();
  }

  onContactBegin({ other }: Contact): void {
    if (other.tag === BUBBLES) this.rise();
  }

  /** In a soap bubble. */
  rise(): void {
    if (this.UpPower) return;
    this.UpPower = true;
    const { x, y, width, height } = this.node.ownBox;
    const middle = { x: x + width / 2, y: y + height / 2 };
    this.node.append(bubble(middle, 0.62 * Math.hypot(width, height)));
    soundManager.playSound('merge');
  }

  override update(): void {
    if (!this.UpPower) return;
    const body = this.node.need(Body);
    body.applyForce({ x: 0, y: LIFT * body.mass });
  }
}

interface Settings {
  /** The level's `id` in which they hold. */
  TakeEffectLevel: number;
  Friction?: number;
  Density?: number;
  GravatyScale?: number;
  AngularDamp?: number;
  LineDamp?: number;
  Restitution?: number;
}

/** What a letter's body is like in one level only. */
export class WordLevelInfo extends Component<Settings> {
  override onLoad(): void {
    const { TakeEffectLevel, Friction = -1, Density = -1, Restitution = -1, ...given } = this.given;
    if (this.node.getAbove(level_magicChar)?.given.id !== TakeEffectLevel) return;
    const { GravatyScale = -1, AngularDamp = -1, LineDamp = -1 } = given;
    for (const collider of this.node.getAll(Collider)) {
      if (Friction > 0) collider.friction = Friction;
      if (Density > 0) collider.density = Density;
      if (Restitution >= 0) collider.restitution = Restitution;
    }
    const body = this.node.need(Body);
    if (GravatyScale > 0) body.gravityScale = GravatyScale;
    if (AngularDamp > 0) body.angularDamping = AngularDamp;
    if (LineDamp > 0) body.linearDamping = LineDamp;
  }
}

/** Long letters roll more heavily, so that they don't turn for ever. */
const settings: Readonly<Record<string, Settings>> = {
  f: { TakeEffectLevel: 2, Friction: 0.3, Density: 1.2, GravatyScale: 1, AngularDamp: 0.5 },
  i: { TakeEffectLevel: 1, Friction: 0.3, Restitution: 0.1 },
  j: { TakeEffectLevel: 1, Density: 1.2, LineDamp: 0.1 },
  l: { TakeEffectLevel: 1, Friction: 0.3 },
  m: { TakeEffectLevel: 2, Friction: 0.3, Density: 0.8, GravatyScale: 1, AngularDamp: 0.5 },
  o: { TakeEffectLevel: 1, Density: 0.8, GravatyScale: 1 },
  s: { TakeEffectLevel: 1, Friction: 0.3 },
};

const inks = [
  { edge: 0xb8430a, fill: colours.orange, light: 0xffd04a },
  { edge: 0x1a54a8, fill: 0x3590f4, light: 0x7fd3ff },
  { edge: colours.deepViolet, fill: 0x7f5cec, light: 0xc3a8ff },
  { edge: 0x9c1a6a, fill: 0xf067b4, light: 0xffb3dd },
  { edge: 0x0f6f78, fill: 0x22b3bd, light: 0x8fe9ec },
];

/** No two letters of one keyboard share an ink. */
const inked = ['iadgv', 'tybeh', 'lkcnw', 'qfjorx', 'smpuz'];
const inkOf = (char: string) => inks[inked.findIndex((letters) => letters.includes(char))];

/** How a stroke of candy looks; `half` is half of its thickness. */
function candy(char: string, line: readonly Point[], half: number): Shape[] {
  const { edge, fill, light } = inkOf(char);
  const shift = { x: -0.25 * half, y: 0.3 * half };
  return [
    { line, stroke: { color: edge, width: 2 * half } },
    { line, stroke: { color: fill, width: 1.5 * half } },
    { line, stroke: { color: light, width: 0.4 * half }, shift, alpha: 0.9 },
  ];
}

/** Its strokes lie in layers over each other, so that their crossings stay clean. */
const painted = (char: string, lines: readonly (readonly Point[])[], half: number): Shape[] => {
  const layers = lines.map((line) => candy(char, line, half));
  return [0, 1, 2].flatMap((layer) => layers.map((shapes) => shapes[layer]));
};

/** A letter to be looked at, such as on a key. Its middle is (0, 0). */
export function glyph(char: string, size: number): Node {
  const { strokes, dot } = alphabet[char];
  const low = { x: 0, y: -0.7 };
  const sized = (p: Point) => ({ x: size * (p.x + low.x), y: size * (p.y + low.y) });
  const lines = strokes.map((stroke) => stroke.map(sized));
  if (dot) lines.push([sized(dot), sized({ x: dot.x + 0.01, y: dot.y })]);
  return drawing({ name: 'glyph' }, ...painted(char, lines, HALF * size));
}

/** A letter that falls: its middle is the middle of its cells, on its baseline. */
export function letter(char: string, size: number): Node {
  const { strokes, dot, frameSize, look } = alphabet[char];
  const half = HALF * size;
  const body = (name: string, at: Point, shapes: Shape[], box: { width: number; height: number }) =>
    drawing({ name, ...at, ...box }, ...shapes)
      .add(Body, { angularDamping: 0.3 })
      .add(word, { WordString: char })
      .add(Impact, { sound: 'knock', from: 110 });
  const lines = strokes.map((stroke) => stroke.map(({ x, y }) => ({ x: x * size, y: y * size })));
  const box = { width: frameSize * size * 0.8, height: 1.6 * size, anchorY: 0.1 };
  const stem = body('stem', { x: 0, y: 0 }, painted(char, lines, half), box);
  for (const line of lines) stem.add(Collider, { shape: { line, width: 2 * half }, ...SMOOTH });
  const seat = look ?? { x: 0, y: 1.3 };
  const [left, right] = [-0.15, 0.15].map((side) => ({
    x: (seat.x + side) * size,
    y: (seat.y + 0.04) * size,
  }));
  stem.append(eyes(0.15 * size, left, right));
  const bodies = [stem];
  if (dot) {
    const radius = half * 1.15;
    const at = { x: dot.x * size, y: dot.y * size };
    const spot = [
      { x: 0, y: 0 },
      { x: 0.1, y: 0 },
    ];
    const round = { width: 2 * radius, height: 2 * radius };
    bodies.push(
      body('dian', at, painted(char, [spot], radius), round).add(Collider, {
        shape: { circle: radius },
        ...SMOOTH,
      }),
    );
    bodies[1].append(eyes(0.13 * size, { x: 0, y: 0 }));
  }
  if (settings[char]) for (const one of bodies) one.add(WordLevelInfo, settings[char]);
  // Keys are named after their letters; tips look for those.
  return new Node('letter', { width: frameSize * size, height: 2 * size }, ...bodies);
}

const SMOOTH = { friction: 0.3, restitution: 0.1 };
