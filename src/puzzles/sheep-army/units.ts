import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor, type Mood } from '../../kit/actors';
import { type Field, footOn } from '../../kit/meadow';
import { Walker } from '../../kit/units';
import { drawing, Node, type Point, text } from '../../stage';
import type { Unit } from './boards';

const HEIGHT = 92;

/** Somebody with a strength, which stands below his feet. */
class Fighter extends Walker<Unit & { figure: Node }> {
  isBeaten = false;
  cell = this.given.cell;

  get force(): number {
    return this.given.force;
  }

  private set mood(mood: Mood) {
    this.given.figure.need(Actor).mood = mood;
  }

  /** The number stays readable. */
  protected override face({ x }: Point): void {
    const { node } = this;
    if (Math.abs(x - node.x) > 1) this.given.figure.scaleX = x > node.x ? 1 : -1;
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
}

export class NE_Wolf_view extends Fighter {}

function fighter(who: 'sheep' | 'hungryWolf', { force }: Unit, size: number) {
  const figure = actor(who, { height: HEIGHT * size });
  const box = { x: -26, y: -18, width: 52, height: 36 };
  const fill = who === 'sheep' ? 0x3590f4 : colours.harm;
  const plate = drawing({ y: 2 }, { box, corner: 18, fill, stroke: { color: 0xffffff, width: 4 } });
  const label = text(String(force), { name: 'lab_force', size: 28, color: colours.white, y: 2 });
  return { node: new Node(who, {}, figure, plate.append(label)), figure };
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
