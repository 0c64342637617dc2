import { colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor, type Mood } from '../../kit/actors';
import { badge } from '../../kit/badge';
import { type Field, footOn } from '../../kit/meadow';
import { Walker } from '../../kit/units';
import { Node, sprite } from '../../stage';
import type { Unit } from './boards';

const HEIGHT = 92;

/** Somebody with a strength, which stands beside his head: a hand that draws would hide it below. */
class Fighter extends Walker<Unit & { figure: Node }> {
  isBeaten = false;
  cell = this.given.cell;

  get force(): number {
    return this.given.force;
  }

  protected set mood(mood: Mood) {
    this.given.figure.need(Actor).mood = mood;
  }

  cheer(): void {
    this.mood = 'happy';
    this.given.figure.need(Actor).hop(1);
  }

  /** Flies out of the picture, head over heels. */
  lose(): void {
    this.isBeaten = true;
    this.mood = 'sad';
    soundManager.playSound('boing');
    const { node } = this;
    const side = node.x < 0 ? -1 : 1;
    node.order = 5000;
    node.stopTweens();
    node
      .tween()
      .by(0.9, { x: side * 420, angle: -side * 900 })
      .call(() => node.destroy());
    node.tween().by(0.35, { y: 260 }, 'quadOut').by(0.55, { y: -420 }, 'quadIn');
  }
}

export class NE_Sheep_view extends Fighter {
  /** All who were joined, in one. */
  isArmy = false;
  private isHidden = !!this.given.hides;
  private readonly bush = sprite('things/bush', { width: 118, y: 30, active: this.isHidden });

  override onLoad(): void {
    this.node.append(this.bush);
  }

  /** Whoever hides comes out of his bush. */
  comeOut(): void {
    if (!this.isHidden) return;
    this.isHidden = false;
    this.cheer();
    soundManager.playSound('bleat');
    this.bush.tween().to(0.25, { scaleX: 1.3, scaleY: 0, y: 0 }, 'quadIn');
  }
}

export class NE_Wolf_view extends Fighter {
  private readonly tick = sprite('ui/tick', { height: 54, x: 36, y: 74, active: false });

  override onLoad(): void {
    this.node.append(this.tick);
  }

  /** Knows how a fight with such an army would end; one who is just as strong laughs. */
  compareWith(force: number): void {
    const isWeaker = force > this.force;
    this.mood = isWeaker ? 'sad' : force === this.force ? 'happy' : 'calm';
    if (isWeaker === this.tick.active) return;
    this.tick.active = isWeaker;
    if (isWeaker) popIn(this.tick, 0.2);
  }
}

function fighter(who: 'sheep' | 'hungryWolf', { force }: Unit, size: number) {
  const figure = actor(who, { height: HEIGHT * size });
  const number = badge(force, who === 'sheep' ? colours.deepBlue : colours.harm);
  Object.assign(number, { x: -26 * size, y: 80 * size });
  return { node: new Node(who, {}, figure, number), figure };
}

export function sheepNode(field: Field, unit: Unit, size = 1): Node {
  const { node, figure } = fighter('sheep', unit, size);
  return Object.assign(node, footOn(field, unit.cell)).add(NE_Sheep_view, { ...unit, figure });
}

export function wolfNode(field: Field, unit: Unit): Node {
  // The strongest look it.
  const { node, figure } = fighter('hungryWolf', unit, unit.force > 12 ? 1.3 : 1);
  return Object.assign(node, footOn(field, unit.cell)).add(NE_Wolf_view, { ...unit, figure });
}
