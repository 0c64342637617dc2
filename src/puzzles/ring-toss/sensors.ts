import { Component } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import type { Level_REM_CoverDoughnut } from './Level_REM_CoverDoughnut';
import { DEPTH, LANDING, RING, SCORE } from './tags';

/** On the stick: what drops over it counts, and is partly behind it. */
export class GunZi
  extends Component<{ target?: Level_REM_CoverDoughnut }>
  implements ContactListener
{
  onContactBegin({ own, other }: Contact): void {
    if (other.tag !== RING) return;
    if (own.tag === DEPTH) other.node.order = -1;
    if (own.tag === SCORE) this.given.target?.addCGGS(other.node);
  }

  onContactEnd({ own, other }: Contact): void {
    if (other.tag === RING && own.tag === DEPTH) other.node.order = 0;
  }
}

/** On the floor: what lands there is lost. */
export class Bottom
  extends Component<{ target?: Level_REM_CoverDoughnut }>
  implements ContactListener
{
  onContactBegin({ other }: Contact): void {
    if (other.tag === LANDING) this.given.target?.destroyUpAndDown(other.node);
  }
}
