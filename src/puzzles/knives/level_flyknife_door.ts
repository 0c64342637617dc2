import { soundManager } from '../../framework/soundManager';
import { Component, type Node } from '../../stage';
import { Collider, type Contact, type ContactListener } from '../../stage/physics';
import { Knife } from './Knife';

/** Seconds in which nothing goes back through the door that it came out of. */
const PAUSE = 0.5;

/** Leads knives to another portal. */
export class level_flyknife_door extends Component<{ otherDoor: Node }> implements ContactListener {
  onContactBegin({ other }: Contact): void {
    const knife = other.node.get(Knife);
    if (!knife) return;
    const { otherDoor } = this.given;
    const exit = otherDoor.need(Collider);
    exit.enabled = false;
    this.after(PAUSE, () => {
      exit.enabled = true;
    });
    soundManager.playSound('swap');
    knife.jumpTo(otherDoor.worldPosition);
  }
}
