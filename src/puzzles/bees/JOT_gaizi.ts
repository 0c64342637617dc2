import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { LAVA } from '../../kit/bees';
import { DEADLY, sparks } from '../../kit/bodies';
import { LINE } from '../../kit/draw';
import { JOT_gaizi_dog } from '../../kit/JOT_gaizi_dog';
import { remark } from '../../kit/remark';
import { Component, lengthOf, type Node, type Point, sprite, stage } from '../../stage';
import { Body, Collider, type Contact, type ContactListener, physics } from '../../stage/physics';

/** Lines that are longer (px) are too strong for him. */
const STRONG = 540;
/** Seconds for a kick. */
const KICK = 0.45;

export const isStrong = (line: readonly Point[]): boolean => lengthOf(line) > STRONG;

/** Px/s at which he pushes against one. */
const PUSH = 100;

/** The name of what cuts his rope. */
export const CUTTER = 'cutDown';

/** A bully who is after the dog. Flimsy lines he kicks away. */
export class JOT_gaizi
  extends Component<{
    /** Px/s to the right. */
    linearVelocity: number;
    /** Ties him to a stake, until `CUTTER` touches him. */
    rope?: Node;
  }>
  implements ContactListener
{
  hasCaught = false;
  private isStopped = false;
  private foot = false;
  private isKicking = false;
  /** The dog is safe. */
  private hasLost = false;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, this.giveUp, this);
  }

  private giveUp(): void {
    if (this.hasCaught) return;
    this.hasLost = true;
    this.cancel(this.walk);
    this.node.need(Body).velocity = { x: 0, y: 0 };
    this.node.need(Actor).mood = 'sad';
  }

  startGame(): void {
    if (!this.given.rope?.isValid) this.every(0.5, this.walk, { first: 0 });
  }

  private getFree(): void {
    const { rope } = this.given;
    if (!rope?.isValid) return;
    soundManager.playSound('slice');
    rope.destroy();
    this.startGame();
  }
  private readonly walk = () => {
    const x = this.isStopped ? PUSH : this.given.linearVelocity;
    this.node.need(Body).velocity = { x, y: this.node.need(Body).velocity.y };
    this.foot = !this.foot;
    this.node.need(Actor).step(this.foot);
  };

  onContactBegin({ other }: Contact): void {
    if (this.hasLost || this.hasCaught) return;
    const { node } = other;
    const line = this.lineBefore(node);
    if (node.name === CUTTER) this.getFree();
    else if (line) this.meet(line);
    else if (node.get(JOT_gaizi_dog)) this.grab(node);
    else if (node.name === LAVA || other.tag === DEADLY) this.die();
  }

  /** The line that he has run into, or that keeps him from somebody. */
  private lineBefore(node: Node): Node | undefined {
    if (node.name === LINE) return node;
    const hits = physics.castRay(this.node.worldPosition, node.worldPosition);
    return hits.find(({ collider }) => collider.node.name === LINE)?.collider.node;
  }

  private meet(line: Node): void {
    const { shape } = line.need(Collider);
    this.isStopped ||= !!shape && 'line' in shape && isStrong(shape.line);
    this.node.need(Body).velocity = { x: PUSH, y: 0 };
    if (this.isStopped) return;
    this.kick();
    line.need(Collider).sensor = true;
    Object.assign(line.need(Body), { velocity: { x: 0, y: 400 }, angularVelocity: 200 });
  }

  private kick(): void {
    if (this.isKicking) return;
    this.isKicking = true;
    this.after(KICK, () => {
      this.isKicking = false;
    });
    soundManager.playSound('swing');
    const { height } = this.node;
    remark(this.node, '线太短，踢飞！', {}, 1.2);
    const shoe = sprite('things/shoe', { height: 0.42 * height, y: -0.3 * height, angle: 20 });
    this.node.append(shoe);
    shoe
      .tween()
      .to(0.1, { x: 0.55 * height, y: -0.12 * height, angle: 75 }, 'quadOut')
      .call(() => sparks(this.node, { x: 0.75 * height, y: 0 }))
      .wait(0.15)
      .to(0.15, { x: 0, y: -0.3 * height, angle: 20 }, 'quadIn')
      .call(() => shoe.destroy());
  }

  /** The dog barks, and is under his arm. */
  private grab(dog: Node): void {
    if (this.hasCaught) return;
    this.hasCaught = true;
    this.cancel(this.walk);
    this.node.need(Body).velocity = { x: 0, y: 0 };
    dog.need(JOT_gaizi_dog).jinxia();
    this.after(0.8, () => {
      dog.active = false;
      const { height } = this.node;
      this.node.append(sprite('figures/dog-sad', { x: 0.2 * height, height: 0.55 * height }));
    });
    stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, this.node);
  }

  /** Nobody is to be hurt, not even he. */
  private die(): void {
    this.cancelAll();
    this.node.need(Actor).mood = 'scared';
    soundManager.playSound('pitfall');
    stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, this.node);
  }
}
