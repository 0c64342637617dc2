import { GAME_EVENT } from '../../shell/levels';
import { Component, type Node, sprite, stage } from '../../stage';

/** Lets something precious glitter and breathe until the player's first touch. */
export class cutMeat_zuanshi extends Component {
  private shine?: Node;

  override start(): void {
    const { node } = this;
    this.shine = sprite('things/sparkles', { x: 120, y: 100, height: 110 });
    node.append(this.shine);
    node.tween().to(1, { scaleX: 0.92, scaleY: 0.92 }).to(1, { scaleX: 1, scaleY: 1 }).forever();
    stage.bus.on(GAME_EVENT.START_DRAWLINE, this.hide, this);
  }

  private hide(): void {
    const { node } = this;
    this.shine?.destroy();
    node.stopTweens();
    node.scale = 1;
    node.removeComponent(this); // so that no piece cut off it begins again
  }
}
