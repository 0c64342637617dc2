import { GAME_EVENT } from '../../framework/events';
import { Component, Node, stage } from '../../stage';
import { Collider } from '../../stage/physics';

/** Pens and bodies pass through it until play begins. */
class Later extends Component<{ opacity: number }> {
  override onLoad(): void {
    this.solid = false;
    this.node.opacity = this.given.opacity;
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

/** Things that are there only when play begins; one sees already where. */
export const later = (...things: Node[]): Node =>
  new Node('hideNode', {}, ...things).add(Later, { opacity: 90 });

/** Things through which one can draw. */
export const passable = (...things: Node[]): Node =>
  new Node('hideCollnNode', {}, ...things).add(Later, { opacity: 255 });
