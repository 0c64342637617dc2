import { Actor } from '../../kit/actors';
import { type Field, footOn } from '../../kit/meadow';
import { Walker } from '../../kit/units';

/** Somebody on a cell of the maze. */
class Runner extends Walker<{ field: Field; cell: number }> {
  cell = this.given.cell;

  goTo(cell: number, seconds: number): void {
    this.cell = cell;
    this.moveNode(footOn(this.given.field, cell), seconds);
  }

  show(mood: Actor['mood']): void {
    const actor = this.node.getBelow(Actor);
    if (!actor) return;
    actor.mood = mood;
    if (mood === 'happy') actor.hop();
  }
}

export class jot_mlang extends Runner {}
export class jot_myang extends Runner {}
