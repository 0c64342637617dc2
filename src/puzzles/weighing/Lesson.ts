import { piecesIn } from '../../kit/cut';
import { demonstrate } from '../../kit/guide';
import { LevelBase } from '../../shell/levels';
import { Component, type Node } from '../../stage';
import type { Counter } from './Counter';
import { PLATE } from './plate';

/** The player looks at what he has done before the hand comes again. */
const PAUSE = 1.2;

/** A hand shows a newcomer how to cut, then where the piece belongs. */
export class Lesson extends Component<{ counter: Counter }> {
  private hint?: Node;

  override start(): void {
    const start = () => {
      this.hint?.destroy();
      this.cancel(this.show);
    };
    this.node.onTouch({ start, lift: () => this.after(PAUSE, this.show) }, this);
    this.show();
  }

  private show = () => {
    const { counter } = this.given;
    const { goods } = counter.given;
    if (this.node.need(LevelBase).verdict) return;
    const isCut = piecesIn(goods).length > 1;
    const way = isCut
      ? [{ x: -90, y: 0 }, PLATE]
      : [
          { x: 0, y: 205 },
          { x: 0, y: -205 },
        ];
    this.hint = demonstrate(
      this.node,
      way.map((at) => this.node.toLocal(goods.toWorld(at))),
    );
  };
}
