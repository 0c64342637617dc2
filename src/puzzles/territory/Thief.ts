import { Actor } from '../../kit/actors';
import { Component, type Point, plus, stage, times, turned } from '../../stage';
import type { Land } from './Land';

/** Ways that somebody tries who can't go on. */
const TRIES = 24;
/** Seconds from one foot to the other. */
const FOOTSTEP = 0.24;

/** Runs straight on until a fence is in his way, then anywhere else. */
export class Thief extends Component {
  private forward: Point = { x: 0, y: 1 };
  private walked = 0;

  override onLoad(): void {
    this.turn();
  }

  private turn(): void {
    this.forward = turned({ x: 0, y: 1 }, 360 * stage.random());
  }

  /** One step on the land; he looks so many steps ahead, and stands still where no way is free. */
  roam(land: Land, step: number, foresight: number, seconds: number): void {
    const { node } = this;
    const isFree = () => land.keeps(plus(node.position, times(this.forward, foresight * step)));
    for (let tries = 0; tries < TRIES && !isFree(); tries++) this.turn();
    if (!isFree()) return;
    node.position = plus(node.position, times(this.forward, step));
    const before = Math.floor(this.walked / FOOTSTEP);
    this.walked += seconds;
    const steps = Math.floor(this.walked / FOOTSTEP);
    if (steps > before) node.need(Actor).step(steps % 2 === 0);
  }

  /** Over the fence and away. */
  runOff(): void {
    const { node } = this;
    const actor = node.need(Actor);
    actor.mood = 'happy';
    actor.hop(1);
    const way = node.x < 0 ? -1000 : 1000;
    node.stopTweens();
    node.tween().wait(1).by(2, { x: way });
    node.tween().wait(1.3).to(0.5, { opacity: 0 });
  }
}
