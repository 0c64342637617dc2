/*
 * Builds a bottle with a face and judges whether it comes down upright. While it moves fast or
 * leans, the scared face shows; a check once a second starts or stops its breathing and reports a
 * loss when isOut holds. Contacts decide the rest: a fast ruler sends it spinning, and touching
 * the desk starts a delayed verdict. Results go out on the stage's bus, where the level in desk.ts
 * hears them.
 */
import { GAME_EVENT } from '../../framework/events';
import { breathe, colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Impact } from '../../kit/bodies';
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
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { WEIGHT } from './drawing';
import { isOut } from './PullLevel';

const BOTTLE = { width: 104, height: 230 };

/** Stands, or has fallen over: degrees. */
const UPRIGHT = 10;
/**
 * Looser than UPRIGHT: a bottle resting on the desk at 15 degrees looks scared but still wins.
 */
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

  /**
   * The picture's own angle counts four times, so a wobble frightens it even while the body rests:
   * 3 degrees make 12, above UPRIGHT, but 2 make only 8.
   */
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

  /**
   * Without the early return, the check each second would restart the breathing.
   */
  private dance(isHappy: boolean): void {
    if (this.isHappy === isHappy) return;
    this.isHappy = isHappy;
    const { sp } = this.given;
    sp.stopTweens();
    sp.scaleY = 1;
    if (isHappy) breathe(sp);
  }

  /** Will it stand? */
  private teeter(): void {
    const { sp } = this.given;
    sp.stopTweens('teeter');
    // Each swing waits for those before it, so all seven end after 1.68 seconds, before the
    // verdict at 2. The final 0 makes no tick.
    for (const [i, angle] of [9, -7, 6, -5, 3, -2, 0].entries())
      sp.tween()
        .wait(0.24 * i)
        .to(0.24, { angle }, 'sineInOut')
        .call(() => angle && soundManager.playSound('dragBlock/tick'))
        .tagged('teeter');
  }

  /** Whoever hits it is to see it fly. */
  private spin(): void {
    soundManager.playSound('plate');
    soundManager.playSound('dragBlock/startled');
    const body = this.node.need(Body);
    // Moving right gives 1, so it flies right and turns at -500; with no sideways speed it is 0,
    // and the bottle only rises.
    const side = Math.sign(body.velocity.x);
    // The ruler would take it along.
    for (const collider of this.node.getAll(Collider)) collider.enabled = false;
    // The damping of 3 set in bottle() would slow the spin.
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
    // The angle is read after the wait, so a bottle that topples meanwhile loses.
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

/**
 * The point is the middle of its foot, so the node's middle lies 115 higher.
 */
export function bottle({ x, y }: Point): Node {
  const { width, height } = BOTTLE;
  const sp = sprite('things/bottle', { name: 'sp', height, y: -height / 2, anchorY: 0 });
  const lips = { color: colours.ink, width: 4 };
  const calm = face(6, { arc: { x: 0, y: -6 }, radius: 7, from: 200, to: 340, stroke: lips });
  const scared = face(8, { circle: { x: 0, y: -15 }, radius: 5, fill: colours.ink });
  sp.append(calm, scared);
  // Shares run from the foot up: 0.3 to 0.6 gives a box 69 high, centred at -11.5.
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
