import { deathPuff, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, feel } from '../../kit/actors';
import { hop } from '../../kit/hop';
import { playNote } from '../../kit/lineNote';
import type { Culprit } from '../../shell/levels';
import { distance, Node } from '../../stage';
import { Collider } from '../../stage/physics';
import { fallOver, shake, showCombo, startle, tumble } from './hits';
import { Knife } from './Knife';
import { Lamps } from './room';
import { ThrowLevel } from './ThrowLevel';
import { APPLE, SILENT, THROWER } from './tags';

/** Seconds from a hit on. */
const FALL = 0.2;
/** Px between a knife and somebody who was lucky. */
const CLOSE = 170;

/** The knife flies on until it meets whom it is meant for, or its thrower. */
export abstract class KnifeLevel extends ThrowLevel {
  private killed = 0;
  private readonly struck = new Set<Node>();
  /** Where those who were hit come up again. */
  protected override readonly glad: Node[] = [];

  override update(): void {
    super.update();
    if (!this.isThrown || this.verdict || this.struck.size > this.killed) return;
    const knives = this.node.getAllBelow(Knife);
    if (!this.isStuck && knives.every(({ isFlying }) => !isFlying)) this.miss(knives);
  }

  /** Whoever has a knife beside him knows how close that was. */
  private miss(knives: Knife[]): void {
    this.isStuck = true;
    for (const { node } of this.node.getAllBelow(Actor)) {
      const place = node.worldPosition;
      const isClose = knives.some((knife) => distance(knife.node.worldPosition, place) < CLOSE);
      if (isClose && node.parent?.parent?.name === 'targetNode') startle(node);
    }
    this.encourage();
    feel(this.given.thrower, 'sad');
  }

  /** Whoever has missed sees what else would do: its owner tries to get there first. */
  private encourage(): void {
    for (const { node, tag } of this.node.getAllBelow(Collider))
      if (tag === APPLE) invite(node.children[1]);
    this.node.find('string')?.parent?.getBelow(Actor)?.hop();
  }

  CollisionEnterFun(other: Collider, own: Collider): void {
    const { node } = other;
    if (node.name === 'targetNode') this.strike(node, own.node.need(Knife));
    else if (node.name === 'playNode') {
      this.puff(node);
      this.after(FALL, () => fallOver(node, this.node));
    }
    switch (other.tag) {
      case THROWER:
        soundManager.playSound('fddsMode/flyKnife');
        this.gameOver(false, node.children[0]);
        break;
      case SILENT:
        break;
      case APPLE:
        soundManager.playVibrate();
        soundManager.playSound('fddsMode/cutApple');
        own.node.need(Knife).stickIn(node);
        shake(node);
        this.gameOver(true);
        this.after(FALL, () => this.toppleAll());
        break;
      default:
        soundManager.playSound('fddsMode/tandao');
    }
  }

  private strike(target: Node, knife: Knife): void {
    if (this.struck.has(target)) return;
    this.struck.add(target);
    const { kills = 1 } = this.given;
    const [picture] = target.children;
    // The boards are of wood.
    soundManager.playSound('fddsMode/knifeInWood');
    if (this.struck.size === kills) knife.stickIn(picture);
    shake(picture);
    this.puff(target);
    this.after(FALL, () => {
      if (!target.isValid) return;
      const place = this.node.toLocal(target.worldPosition);
      this.glad.push(tumble(target, this.node));
      this.killed++;
      if (this.killed > 1) showCombo(this.killed, place, this.node);
      soundManager.playSound('fddsMode/flyKnife');
      // Several in one flight sing higher and higher.
      if (kills > 1) playNote(this.killed);
      if (this.killed >= kills) this.gameOver(true);
    });
  }

  /** An apple counts for its owner. */
  private toppleAll(): void {
    const targets = [...this.node.below()].filter(
      ({ name, isValid }) => name === 'targetNode' && isValid,
    );
    for (const target of targets) {
      this.puff(target);
      this.glad.push(tumble(target, this.node));
    }
  }

  private puff({ worldPosition }: Node): void {
    soundManager.playVibrate();
    const place = this.node.toLocal(worldPosition);
    // Behind whoever was hit: he and the knife are the sight.
    this.node.append(new Node('smoke', { ...place, order: -1 }, deathPuff()));
  }

  /** The first decision stands. */
  gameOver(win: boolean, ...culprits: Culprit[]): void {
    if (this.verdict) return;
    this.conclude(win ? 'won' : 'lost');
    this.isStuck = false;
    const { knife, thrower } = this.given;
    knife.active = false;
    if (win) {
      for (const { node } of this.node.getAllBelow(Actor)) feel(node, 'scared');
      this.node.getBelow(Lamps)?.run();
      feel(thrower, 'happy');
      hop(thrower, 4, 26);
    }
    this.after(1, () => (win ? this.Win() : this.Lose(...culprits)));
  }
}
