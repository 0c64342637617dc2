import { soundManager } from '../../framework/soundManager';
import { Impact } from '../../kit/bodies';
import {
  Component,
  distance,
  drawing,
  minus,
  Node,
  Overlap,
  type Point,
  type Shape,
  stage,
  times,
} from '../../stage';
import { Body, Collider, type DragListener, physics } from '../../stage/physics';
import { type Piece, WEIGHT } from './drawing';

/** What the overlaps of a tower's things mean to the zone that they leave or enter. */
export const COUNTED = 0;
export const GUARDED = 1;
const UNCOUNTED = 2;

/** Px that a held block has slid when it is heard. */
const SLIDE = 26;

/** What is left of its speed when it is let go: it stays where the finger left it. */
const BRAKE = 0.2;

/** So wide a block can't be dragged out in one go: near the screen's edge it slips out, in px/s. */
const WIDE = 150;
const NEAR = 30;
const FLING = 600;
/** Nothing holds such a block back, and on the ground it still comes to rest. */
const SMOOTH = 0.001;

/** Something wooden that fingers pull out. */
export class Block extends Component<{ picture: Node }> implements DragListener {
  /** Where a finger took it, until it has been heard sliding. */
  private grabbedAt: Point | undefined;

  onGrab(): void {
    soundManager.playSound('luozi');
    this.grabbedAt = this.node.position;
    this.node.order = 1;
    this.given.picture.tween().to(0.08, { scaleX: 1.05, scaleY: 1.05 });
  }

  /** It carries too much. */
  onStrain(): void {
    soundManager.playSound('creak');
    soundManager.playVibrate();
    const { picture } = this.given;
    picture.tween().to(0.04, { x: 5 }).to(0.08, { x: -5 }).to(0.04, { x: 0 }).repeat(3);
  }

  onRelease(): void {
    const hasSlid = !this.grabbedAt;
    if (!hasSlid) this.slip();
    this.grabbedAt = undefined;
    const body = this.node.need(Body);
    // It takes nobody along, and nothing holds it back.
    if (hasSlid && (this.isLeaving || this.hangs)) this.node.need(Collider).friction = SMOOTH;
    if (hasSlid && this.isLeaving)
      body.velocity = { x: FLING * Math.sign(this.node.worldPosition.x), y: body.velocity.y };
    else body.velocity = times(body.velocity, BRAKE);
    this.node.order = 0;
    this.given.picture.tween().to(0.12, { scaleX: 1, scaleY: 1 });
  }

  /** A tap doesn't pull it out, but shows that it slides. */
  private slip(): void {
    const { picture } = this.given;
    picture.tween().to(0.1, { x: 24 }).to(0.16, { x: -24 }).to(0.1, { x: 0 });
  }

  private get isLeaving(): boolean {
    const { worldPosition, width } = this.node;
    return width > WIDE && Math.abs(worldPosition.x) + width / 2 > stage.width / 2 - NEAR;
  }

  /** Nothing is below its middle: it is out, even if a corner of it is still pinched. */
  private get hangs(): boolean {
    const { worldPosition, height } = this.node;
    return physics.collidersAt(minus(worldPosition, { x: 0, y: height / 2 + 10 })).length === 0;
  }

  override update(): void {
    if (!this.grabbedAt || distance(this.grabbedAt, this.node.position) < SLIDE) return;
    soundManager.playSound('glide');
    this.grabbedAt = undefined;
  }
}

/** Keeps a held block from turning. */
export class LevelBlockItem extends Component<{ rg?: Body }> implements DragListener {
  override start(): void {
    this.given.rg ??= this.node.need(Body);
  }

  onGrab(): void {
    this.after(0, () => this.turn(false));
  }
  onRelease(): void {
    this.after(0, () => this.turn(true));
  }

  private turn(isFree: boolean): void {
    const body = this.given.rg;
    if (body) body.fixedRotation = !isFree;
  }
}

interface Paint {
  face: number;
  light: number;
  lip: number;
}

const paints: readonly Paint[] = [
  { face: 0x4aa3f7, light: 0x8fcbff, lip: 0x1f62bf },
  { face: 0xffb42e, light: 0xffdc82, lip: 0xc9700f },
  { face: 0x5fcb58, light: 0xaeeb8f, lip: 0x23873f },
  { face: 0xff8fb0, light: 0xffc6d6, lip: 0xb3325f },
  { face: 0xa98cf3, light: 0xd5c5ff, lip: 0x5f3fbd },
];

/** A painted toy block with a rim, light from above. */
function painted(width: number, height: number, { face, light, lip }: Paint): Shape[] {
  const [x, y] = [-width / 2, -height / 2];
  const gleam = Math.min(width - 34, 40);
  return [
    { box: { x, y, width, height }, corner: 13, fill: 0xffffff },
    { box: { x: x + 3, y: y + 3, width: width - 6, height: height - 6 }, corner: 11, fill: lip },
    { box: { x: x + 3, y: y + 11, width: width - 6, height: height - 14 }, corner: 11, fill: face },
    { box: { x: x + 14, y: -y - 15, width: gleam, height: 6 }, corner: 3, fill: light },
    { circle: { x: x + 26 + gleam, y: -y - 12 }, radius: 3, fill: light },
  ];
}

export function block(
  { letter, x, y, width, height }: Piece,
  isCounted: boolean,
  isSmooth: boolean,
): Node {
  const paint = paints[letter.charCodeAt(0) % paints.length];
  const picture = drawing({ name: 'picture' }, ...painted(width, height, paint));
  return new Node(letter, { x, y, width, height }, picture)
    .add(Body, { gravityScale: WEIGHT, angularDamping: 0.8 })
    .add(Collider, { friction: isSmooth ? 0.02 : 0.5 })
    .add(Overlap, { tag: isCounted ? COUNTED : UNCOUNTED })
    .add(Block, { picture })
    .add(Impact, { sound: 'lineDrop', from: 110 });
}
