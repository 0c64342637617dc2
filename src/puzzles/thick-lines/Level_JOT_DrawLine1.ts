import { GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { Component, Node, type Point, type Prefab, stage } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { Level_JOT_DrawLineBase } from './Level_JOT_DrawLineBase';

/** Judges what its node runs into: the ball wins, a wall loses. */
export class Level_JOT_DrawLineBall
  extends Component<{
    /** Pops up where the two balls meet. */
    boomEffect?: Prefab;
  }>
  implements ContactListener
{
  onContactBegin({ other: { node }, points: [point] }: Contact): void {
    if (node.name === 'ball') {
      if (point) this.puff(point);
      stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
    }
    if (node.name === 'wall') stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, node);
  }

  private puff(point: Point): void {
    const { parent } = this.node;
    const puff = this.given.boomEffect?.();
    if (!puff || !parent) return;
    Object.assign(puff, { position: parent.toLocal(point), scale: 0 });
    parent.append(puff);
    puff
      .tween()
      .to(0.5, { scale: 1 }, 'backOut')
      .to(0.5, { opacity: 0 })
      .call(() => puff.destroy());
  }
}

/** Lines must lead something to the ball. */
export class Level_JOT_DrawLine1 extends Level_JOT_DrawLineBase {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const place = { x: 375, y: 667 };
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, () => this.Win(place), this);
    stage.bus.on(
      GAME_EVENT.DRAWLINE_LOSE,
      (wall) => this.Lose(wall instanceof Node ? wall : place),
      this,
    );
    return super.Init(levelInfo);
  }
}
