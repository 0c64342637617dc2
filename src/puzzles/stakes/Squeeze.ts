import { soundManager } from '../../framework/soundManager';
import { untilPlay } from '../../kit/guide';
import { remark } from '../../kit/remark';
import { Component, distance, type Point } from '../../stage';
import { langNode } from './view/animals';

const PACE = 200;

/** A wolf tries to slip through a slanting gap, until the player begins: so one sees that it is none. */
export class Squeeze extends Component<{ before: Point; behind: Point }> {
  override start(): void {
    const { before, behind } = this.given;
    const home = this.node.position;
    this.go(before, () => {
      const wolf = this.node.need(langNode);
      const knock = () => {
        if (this.isValid) soundManager.playSound('knock');
      };
      wolf.charge(behind, knock).call(() => {
        if (!this.isValid) return;
        remark(this.node, '斜着钻不过去！', {}, 2.4);
        this.go(home);
      });
    });
    untilPlay(this, this.node.parent, () => {
      if (!this.isValid) return;
      this.go(home);
      this.node.removeComponent(this);
    });
  }

  private go(place: Point, then?: () => void): void {
    const seconds = distance(place, this.node.position) / PACE;
    this.node.need(langNode).follow([{ place, seconds }], then);
  }
}
