import type { Mood } from '../../kit/actors';
import { distance, type Node } from '../../stage';
import { JOT_gaizi } from './JOT_gaizi';
import { Level_JOT_DrawLineMF } from './Level_JOT_DrawLineMF';

/** This near he is frightening. */
const NEAR = 300;

/** There are no bees: one line must keep the bully from the dog. */
export class Level_JOT_gazi extends Level_JOT_DrawLineMF {
  protected override readonly lessTimeNum = this.given.seconds ?? 8;

  private get bully(): JOT_gaizi {
    const bully = this.given.phyStage.getBelow(JOT_gaizi);
    if (!bully) throw new Error('nobody is after the dog');
    return bully;
  }

  protected override attack(): void {
    this.bully.startGame();
  }

  protected override get isHurt(): boolean {
    return this.bully.hasCaught;
  }

  protected override moodOf(dog: Node): Mood {
    return distance(this.bully.node.worldPosition, dog.worldPosition) < NEAR ? 'scared' : 'calm';
  }
}
