import { type Sound, soundManager } from '../../framework/soundManager';
import { Component, distance, drawing, type Node, type Point, stage, turned } from '../../stage';
import { Body, type Contact, type ContactListener } from '../../stage/physics';

/** Ms between two things that sound alike: hail is no machine gun. */
const APART = 90;
const lastHeard = new Map<Sound, number>();

function hear(sound: Sound): void {
  const now = stage.now();
  if (Math.abs(now - (lastHeard.get(sound) ?? 0)) < APART) return;
  lastHeard.set(sound, now);
  soundManager.playSound(sound);
}

/** Little lines that fly off where something hits hard. */
export function sparks(parent: Node, at: Point): void {
  for (const angle of [-50, 0, 50]) {
    const line = [
      { x: 0, y: 16 },
      { x: 0, y: 36 },
    ];
    const spark = drawing({ ...at, angle }, { line, stroke: { color: 0xffb02e, width: 8 } });
    parent.append(spark);
    const way = turned({ x: 0, y: 30 }, angle);
    spark
      .tween()
      .by(0.2, way, 'quadOut')
      .to(0.15, { opacity: 0 })
      .call(() => spark.destroy());
  }
}

/** Lets its body be heard when it meets something at speed. */
export class Impact
  extends Component<{
    sound: Sound;
    /** Px/s from which on it is heard. */
    from?: number;
    /** It is seen, too. */
    sparks?: boolean;
    /** Seconds until the same thing is heard again. */
    pause?: number;
  }>
  implements ContactListener
{
  /** Before the step, which ends with the impact's own. */
  private velocity: Point = { x: 0, y: 0 };
  private quietFor = 0;

  override update(seconds: number): void {
    this.quietFor -= seconds;
    this.velocity = this.node.need(Body).velocity;
  }

  onContactBegin({ otherVelocity, points: [point] }: Contact): void {
    const { sound, from = 200, pause = 0.3 } = this.given;
    if (!point || this.quietFor > 0 || distance(this.velocity, otherVelocity) < from) return;
    this.quietFor = pause;
    hear(sound);
    const { parent } = this.node;
    if (this.given.sparks && parent) sparks(parent, parent.toLocal(point));
  }
}
