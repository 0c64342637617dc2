import { type Sound, soundManager } from '../../framework/soundManager';
import { Actor, actor, type Mood, type Who } from '../../kit/actors';
import { Impact } from '../../kit/bodies';
import { Component, clamp, length, type Node, Overlap, type Point } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { GUARDED } from './Block';
import { WEIGHT } from './drawing';

/** Px/s from which on somebody feels the ground move, or falls. */
const SHAKY = 14;
const FALLING = 170;
/** Seconds of rest after which he dares to breathe. */
const RELIEF = 0.5;

/** Degrees. */
const BEND = 12;

/** Degrees/s. */
const SPIN = 320;

/** Seconds of fright after which the relief can be heard. */
const LONG_FRIGHT = 0.8;

/** Somebody on a tower: frightened while it moves, relieved when it stands again. */
export class Guest extends Component<{ voice: Sound }> {
  private stillFor = RELIEF;
  private frightFor = 0;
  private hasCried = false;

  override update(seconds: number): void {
    const { velocity } = this.node.need(Body);
    // He bends against the sway.
    this.node.need(Actor).lean(clamp(velocity.x / 4, -BEND, BEND));
    this.stillFor = length(velocity) > SHAKY ? 0 : this.stillFor + seconds;
    if (this.stillFor < RELIEF) this.fear(seconds);
    else if (this.frightFor > 0) this.calmDown();
    if (velocity.y > -FALLING || this.hasCried) return;
    this.hasCried = true;
    soundManager.playSound(this.given.voice);
  }

  private fear(seconds: number): void {
    if (this.frightFor === 0) this.node.need(Actor).mood = 'scared';
    this.frightFor += seconds;
  }

  private calmDown(): void {
    if (this.frightFor > RELIEF + LONG_FRIGHT) soundManager.playSound('dragBlock/phew');
    this.frightFor = 0;
    this.hasCried = false;
    const actor = this.node.need(Actor);
    actor.mood = 'happy';
    this.after(1.2, () => {
      if (this.frightFor === 0) actor.mood = 'calm';
    });
  }

  /** The level has ended: from now on he feels only this. */
  finish(mood: Mood): void {
    this.enabled = false;
    const actor = this.node.need(Actor);
    actor.mood = mood;
    if (mood === 'happy') actor.hop();
  }
}

/** He falls head over heels. */
export function tumble(who: Node): void {
  const body = who.need(Body);
  body.fixedRotation = false;
  body.angularVelocity = body.velocity.x > 0 ? -SPIN : SPIN;
}

/** Feet stand a little above a figure's lower edge. */
const SOLE = 0.04;

const outline = (height: number): Point[] =>
  [
    [-0.14, -0.5 + SOLE],
    [0.14, -0.5 + SOLE],
    [0.2, -0.34],
    [0.2, 0.2],
    [0.11, 0.37],
    [-0.11, 0.37],
    [-0.2, 0.2],
    [-0.2, -0.34],
  ].map(([x, y]) => ({ x: x * height, y: y * height }));

const voices: Partial<Record<Who, Sound>> = { dog: 'dogjiao', sheep: 'dragBlock/startled' };

/** Somebody with a body; x and y are the middle of his feet. */
export function stander(who: Who, { x, y }: Point, height = 124): Node {
  return actor(who, { x, y: y - SOLE * height, height })
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { shape: { polygon: outline(height) }, density: 2, friction: 0.2 })
    .add(Impact, { sound: 'plate', from: 130 });
}

/** Somebody who must not fall: the zone feels his feet. */
export function guest(who: Who, place: Point, height?: number): Node {
  const node = stander(who, place, height);
  const feet = { box: { width: 40, height: 20 }, at: { x: 0, y: 10 - (0.5 - SOLE) * node.height } };
  return node
    .add(Overlap, { shape: feet, tag: GUARDED })
    .add(Guest, { voice: voices[who] ?? 'dragBlock/falls' });
}
