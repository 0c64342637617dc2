import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { sparks } from '../../kit/bodies';
import {
  Component,
  clamp,
  drawing,
  log,
  type Node,
  type Point,
  stage,
  text,
  turned,
} from '../../stage';
import { Body, Collider, type ContactListener } from '../../stage/physics';

/** Tells the mode that a target was touched. */
export const TOUCHED = 'letterTouched';

declare module '../../stage/bus' {
  interface Payloads {
    [TOUCHED]: [];
  }
}

/** Seconds. */
const WINDOW = 0.3;

/** A turning target. It counts as touched for a moment only, and can't be touched twice. */
export class checkPoint
  extends Component<{ CheckIntever: number; star: Node }>
  implements ContactListener
{
  /** What is left of its window. */
  private Timecheck = 0;
  private WasCollider = false;
  /** Seconds since it was touched. */
  private age = 0;

  get wasCollider(): boolean {
    return this.WasCollider;
  }
  get touchedFor(): number {
    return this.age;
  }
  getWasCheck(): boolean {
    return this.Timecheck > 0;
  }

  override update(seconds: number): void {
    this.Timecheck -= seconds;
    this.age += seconds;
    this.given.star.angle -= 1;
  }

  onContactBegin(): void {
    if (this.Timecheck > 0 || this.WasCollider) return;
    log.warn('检查点被检查');
    soundManager.playSound('magciCharMode/check');
    this.Timecheck = this.given.CheckIntever;
    this.WasCollider = true;
    this.age = 0;
    const { star, CheckIntever: seconds } = this.given;
    const { parent } = this.node;
    if (parent) sparks(parent, this.node.position);
    star.stopTweens();
    star
      .tween()
      .to(seconds, { scaleX: 3, scaleY: 3, opacity: 50 }, 'backInOut')
      .set({ opacity: 0 });
    stage.bus.emit(TOUCHED);
  }

  resetCheckPoint(): void {
    this.WasCollider = false;
    this.Timecheck = 0;
    const { star } = this.given;
    star.stopTweens();
    Object.assign(star, { scale: 1, opacity: 255 });
    log.warn('??检查点被刷新');
  }
}

export const RADIUS = 26;

/** Five points, round ones. */
const points = Array.from({ length: 10 }, (_, i) =>
  turned({ x: 0, y: (i % 2 ? 0.52 : 0.95) * RADIUS }, 36 * i),
);

/** A green star in a ring, which stays where the star was. */
export function target(place: Point): Node {
  const circle = { x: 0, y: 0 };
  const star = drawing(
    { name: 'star' },
    { circle, radius: RADIUS, fill: colours.green, stroke: { color: colours.deepGreen, width: 6 } },
    { polygon: points, fill: 0xf4ffd8, stroke: { color: 0xf4ffd8, width: 5 } },
  );
  const ring = drawing(
    {},
    { circle, radius: RADIUS + 7, stroke: { color: 0x8fd97a, width: 5, dash: [9, 9] } },
  );
  const box = { width: 2 * RADIUS, height: 2 * RADIUS };
  return drawing({ name: 'target', ...place, ...box })
    .append(ring, star)
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { circle: RADIUS }, sensor: true })
    .add(checkPoint, { CheckIntever: WINDOW, star });
}

/** Says beside a target how long before the last one it was touched. */
export function tellEarly(target: Node, seconds: number): void {
  const words = seconds < 0.05 ? '最晚' : `早了${seconds.toFixed(1)}秒`;
  const label = text(words, {
    name: 'early',
    y: target.y + 2,
    size: 34,
    order: 20,
    color: 0xffffff,
    outline: { color: colours.deepGreen, width: 10 },
  });
  const most = (stage.width - label.width) / 2 - 12;
  label.x = clamp(target.x, -most, most);
  target.parent?.append(label);
}
