import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { sparks } from '../../kit/bodies';
import { Component, type Node, type Point, stage } from '../../stage';
import { Body, type Contact, type ContactListener } from '../../stage/physics';
import { stander } from './guests';

export const WOLF = 'lang';
export const SHEEP = 'yang';

/** Springs back harder than it came. */
const BOUNCY = 1.3;

/** He has got one. */
function snap(wolf: Node): void {
  soundManager.playSound('Attack');
  soundManager.playVibrate();
  if (wolf.parent) sparks(wolf.parent, { x: wolf.x, y: wolf.y + wolf.height / 2 });
}

/** Waits for a sheep that falls on him. */
export class BlockLang extends Component implements ContactListener {
  onContactBegin({ other }: Contact): void {
    if (other.node.name !== SHEEP) return;
    snap(this.node);
    // He holds it.
    for (const { node } of [this, other]) node.need(Body).velocity = { x: 0, y: 0 };
    stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
  }
}

/** Catches each sheep once; it bounces off him. */
export class BlockLang4 extends Component<{ needNum?: number }> implements ContactListener {
  private readonly contactNode = new Set<Node>();

  onContactBegin({ other }: Contact): void {
    const { node } = other;
    if (node.name !== SHEEP || this.contactNode.has(node)) return;
    other.restitution = BOUNCY;
    // Else it would bounce higher and higher for ever.
    this.after(0.4, () => {
      other.restitution = 0;
    });
    stage.bus.emit(GAME_EVENT.ADD_YANG, node);
    this.contactNode.add(node);
    snap(this.node);
    node.need(Actor).hop(1);
    if (this.contactNode.size < (this.given.needNum ?? 1)) return;
    const actor = this.node.need(Actor);
    actor.mood = 'happy';
    actor.hop(4);
    stage.bus.emit(GAME_EVENT.SHOW_COUNT);
    // Every further one sends its own.
    this.after(2, () => stage.bus.emit(GAME_EVENT.DRAWLINE_WIN));
  }
}

export function wolf(place: Point, height?: number): Node {
  const node = stander('wolf', place, height);
  node.name = WOLF;
  return node;
}
