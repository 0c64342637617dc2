import { GAME_EVENT } from '../../framework/events';
import { Component, Node, stage } from '../../stage';
import { Collider } from '../../stage/physics';

/** Pens and bodies pass through it until play begins; one sees already what will be there. */
class Later extends Component {
  override onLoad(): void {
    this.solid = false;
    this.node.opacity = 90;
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.appear, this);
  }

  private set solid(solid: boolean) {
    for (const collider of this.node.getAllBelow(Collider)) collider.enabled = solid;
  }

  private appear(): void {
    this.solid = true;
    this.node.tween().to(0.2, { opacity: 255 });
  }
}

/** Things that are there only when play begins. */
export const later = (...things: Node[]): Node => new Node('hideNode', {}, ...things).add(Later);
