import { GAME_EVENT } from '../../framework/events';
import { background, colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Impact, wooden } from '../../kit/bodies';
import { Guide } from '../../kit/guide';
import type { LevelInfo } from '../../shell/levels';
import {
  Component,
  drawing,
  length,
  Node,
  type Point,
  type Shape,
  sprite,
  stage,
} from '../../stage';
import {
  Body,
  Collider,
  type Contact,
  type ContactListener,
  type DragListener,
  TouchDrag,
} from '../../stage/physics';
import { WEIGHT } from './drawing';
import { PullLevel } from './PullLevel';

/** The middle of the desk's surface, seen from the screen's middle. */
const DESK: Point = { x: -90, y: -300 };

const isOut = ({ x, y }: Point): boolean =>
  Math.abs(x) > stage.width / 2 || Math.abs(y) > stage.height / 2;

const RULER = { width: 216, height: 34 };
const HOME: Point = { x: 240, y: -270 };
/** So high it floats over the thumb, and then it is as high as the wood. */
const LIFT = 100;

/** A ruler that stands until it is taken, and then lies in the air. */
export class Level_JOT_ChouJiChizi
  extends Component<{ shuSprite: Node; hengSprite: Node }>
  implements DragListener
{
  private isHeld = false;
  /** Seconds since the finger left it. */
  private freeFor = 0;

  private get rb(): Body {
    return this.node.need(Body);
  }

  override onLoad(): void {
    // Before the finger pulls it.
    const lift = () => {
      this.freeFor = 0;
    };
    this.node.onTouch({ start: () => this.StartPoint(), lift }, this);
    this.show(false);
  }

  private show(isLying: boolean): void {
    const { shuSprite, hengSprite } = this.given;
    shuSprite.active = !isLying;
    hengSprite.active = isLying;
    const { width, height } = RULER;
    const box = isLying ? { width, height } : { width: height, height: width };
    this.node.need(Collider).shape = { box };
  }

  private StartPoint(): void {
    this.isHeld = true;
    this.node.order = 20;
    this.node.y += LIFT;
    this.node.need(Collider).group = 'default';
    this.show(true);
    soundManager.playSound('swing');
  }

  onRelease(): void {
    this.isHeld = false;
    // It would hurl away a bottle above it.
    this.node.need(Collider).group = 'bat';
    this.show(false);
    this.rb.velocity = { x: 0, y: 0 };
  }

  /** It may also slide out much later. */
  override update(seconds: number): void {
    this.freeFor += seconds;
    if (this.isHeld || this.freeFor < 2 || !isOut(this.node)) return;
    this.node.position = HOME;
    this.rb.velocity = { x: 0, y: 0 };
  }
}

const marks = (): Shape[] =>
  Array.from({ length: 9 }, (_, i): Shape => {
    const x = -88 + 22 * i;
    const line = [
      { x, y: 13 },
      { x, y: i % 2 ? 3 : -4 },
    ];
    return { line, stroke: { color: 0xb3670f, width: 4 } };
  });

function plate(angle: number): Node {
  const { width, height } = RULER;
  const [x, y] = [-width / 2, -height / 2];
  return drawing(
    { angle },
    {
      box: { x: x - 4, y: y - 4, width: width + 8, height: height + 8 },
      corner: 12,
      fill: 0xffffff,
    },
    { box: { x, y, width, height }, corner: 9, fill: 0xe08a12 },
    { box: { x, y: y + 6, width, height: height - 6 }, corner: 9, fill: 0xffd04a },
    ...marks(),
  );
}

function ruler(): Node {
  const [shuSprite, hengSprite] = [plate(90), plate(0)];
  // Wider than it looks: a thumb takes it.
  return new Node('chizi', { ...HOME, width: 110, height: 236 }, shuSprite, hengSprite)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true, fast: true })
    .add(Collider, { density: 3, friction: 0.1 })
    .add(Level_JOT_ChouJiChizi, { shuSprite, hengSprite })
    .add(TouchDrag, { frequency: 14, strength: 80, linger: 0.3 })
    .add(Impact, { sound: 'knock', from: 200, sparks: true });
}

const BOTTLE = { width: 104, height: 230 };

/** Stands, or has fallen over: degrees. */
const UPRIGHT = 10;
const STANDING = 20;
/** Px/s from which on the ruler sends it flying, and degrees/s. */
const HIT = 300;
const SPIN = 500;
/** Px/s that frighten it. */
const SHAKY = 30;

/** Must land upright on the desk. */
export class Level_JOT_ChouJiPingzi
  extends Component<{ sp: Node; calm: Node; scared: Node }>
  implements ContactListener
{
  private isHappy = false;

  override start(): void {
    this.every(1, () => this.look());
  }

  override update(): void {
    const { velocity } = this.node.need(Body);
    const { sp } = this.given;
    const tilt = Math.max(Math.abs(this.node.angle), 4 * Math.abs(sp.angle));
    const isSafe = length(velocity) < SHAKY && tilt < UPRIGHT;
    this.given.calm.active = isSafe;
    this.given.scared.active = !isSafe;
  }

  private look(): void {
    this.dance(Math.abs(this.node.angle) < UPRIGHT);
    if (isOut(this.node)) stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE);
  }

  private dance(isHappy: boolean): void {
    if (this.isHappy === isHappy) return;
    this.isHappy = isHappy;
    const { sp } = this.given;
    sp.stopTweens();
    sp.scaleY = 1;
    if (!isHappy) return;
    sp.tween().to(0.8, { scaleY: 1.03 }, 'sineInOut').to(0.8, { scaleY: 1 }, 'sineInOut').forever();
  }

  /** Will it stand? */
  private teeter(): void {
    const { sp } = this.given;
    sp.stopTweens('teeter');
    for (const [i, angle] of [9, -7, 6, -5, 3, -2, 0].entries())
      sp.tween()
        .wait(0.24 * i)
        .to(0.24, { angle }, 'sineInOut')
        .call(() => angle && soundManager.playSound('tick'))
        .tagged('teeter');
  }

  /** Whoever hits it is to see it fly. */
  private spin(): void {
    soundManager.playSound('plate');
    soundManager.playSound('startled');
    const body = this.node.need(Body);
    const side = Math.sign(body.velocity.x);
    // The ruler would take it along.
    for (const collider of this.node.getAll(Collider)) collider.enabled = false;
    body.angularDamping = 0;
    body.angularVelocity = -side * SPIN;
    body.velocity = { x: 140 * side, y: 400 };
    this.node.order = 30;
  }

  onContactBegin({ other, otherVelocity }: Contact): void {
    const { node } = other;
    // Below its middle: there it only drops onto a ruler that passes.
    const isHit = node.name === 'chizi' && node.y > this.node.y - BOTTLE.height / 2;
    if (isHit && length(otherVelocity) > HIT) this.spin();
    if (node.name !== 'Desk') return;
    this.teeter();
    this.after(2, () => {
      const stands = Math.abs(this.node.angle) < STANDING;
      stage.bus.emit(stands ? GAME_EVENT.DRAWLINE_WIN : GAME_EVENT.DRAWLINE_LOSE);
    });
  }
}

/** Two eyes and a mouth, which smiles or calls for help. */
function face(eye: number, mouth: Shape): Node {
  const eyes = [-13, 13].flatMap((x): Shape[] => [
    { circle: { x, y: 0 }, radius: eye, fill: colours.ink },
    { circle: { x: x - 2, y: 3 }, radius: 2, fill: colours.white },
  ]);
  return drawing({ y: 72, scale: 1.44 }, ...eyes, mouth);
}

function bottle({ x, y }: Point): Node {
  const { width, height } = BOTTLE;
  const sp = sprite('things/bottle', { name: 'sp', height, y: -height / 2, anchorY: 0 });
  const lips = { color: colours.ink, width: 4 };
  const calm = face(6, { arc: { x: 0, y: -6 }, radius: 7, from: 200, to: 340, stroke: lips });
  const scared = face(8, { circle: { x: 0, y: -15 }, radius: 5, fill: colours.ink });
  sp.append(calm, scared);
  const part = (share: number, from: number, to: number) => ({
    box: { width: share * width, height: (to - from) * height },
    at: { x: 0, y: ((from + to) / 2 - 0.5) * height },
  });
  return new Node('ShuiPing', { x, y: y + height / 2, width, height }, sp)
    .add(Body, { gravityScale: WEIGHT, angularDamping: 3 })
    .add(Collider, { shape: part(0.9, 0, 0.3), density: 5, friction: 0.2, group: 'pin' })
    .add(Collider, { shape: part(0.9, 0.3, 0.6), density: 0.4, friction: 0.2, group: 'pin' })
    .add(Collider, { shape: part(0.4, 0.6, 1), density: 0.2, friction: 0.2, group: 'pin' })
    .add(Level_JOT_ChouJiPingzi, { sp, calm, scared })
    .add(Impact, { sound: 'luozi', from: 100 });
}

/** Hits the wood away from under a bottle. */
export class Level_JOT_ChouJiMu extends PullLevel<{ chizi: Node; ShuiPing: Node }> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    this.hearFingers(this.node);
    return super.Init(levelInfo);
  }

  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, () => this.Win(), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_LOSE, () => this.Lose(this.given.ShuiPing), this);
  }
}

const wood = (place: Point, width: number, height: number): Node =>
  drawing(
    { name: 'mu', ...place, width, height },
    ...wooden({ x: -width / 2, y: -height / 2, width, height }),
  )
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { density: 0.5, friction: 0.02 })
    .add(Impact, { sound: 'lineDrop', from: 110 });

/** Stands on four legs of which one sees two. */
function table(name: string, { x, y }: Point, width: number): Node {
  const height = 40;
  const leg = (left: number): Shape => ({
    box: { x: left, y: -700, width: 44, height: 700 },
    corner: 12,
    fill: 0x9a5a36,
  });
  return drawing(
    { name, x, y: y - height / 2, width, height },
    ...[leg(26 - width / 2), leg(width / 2 - 70)],
    ...wooden({ x: -width / 2, y: -height / 2, width, height }),
  )
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });
}

/** A bottle on a pile of wood, from below. */
function ruled(...pile: { width: number; height: number }[]): Node {
  let { y } = DESK;
  const blocks = pile.map(({ width, height }) => {
    y += height;
    return wood({ x: DESK.x, y: y - height / 2 }, width, height);
  });
  const things = { ShuiPing: bottle({ x: DESK.x, y }), chizi: ruler() };
  const stool = table('stool', { x: HOME.x, y: HOME.y - RULER.width / 2 }, 170);
  return new Node(
    'ruler',
    { width: 750, height: 2100 },
    background('meadow'),
    ...[table('Desk', DESK, 240), stool, ...blocks, ...Object.values(things)],
  ).add(Level_JOT_ChouJiMu, things);
}

/** What a hand shows to newcomers. */
const SWING = { way: [HOME, { x: -330, y: HOME.y }], seconds: 0.4 };

export const rulers = {
  /** One block, broad and low. */
  Level_JOT_ChouJiMu: () => ruled({ width: 190, height: 200 }).add(Guide, SWING),
  /** Two: the lower one first, else the upper one takes the bottle along. */
  Level_JOT_ChouJiMu2: () => ruled({ width: 200, height: 200 }, { width: 160, height: 190 }),
};
