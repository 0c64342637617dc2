import { GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { Component, Node, stage } from '../../stage';
import type { Contact, ContactListener } from '../../stage/physics';
import { Level_JOT_DrawLineBase } from './Level_JOT_DrawLineBase';

/** Judges what its node runs into: the ball wins, a wall loses. */
export class Level_JOT_DrawLineBall extends Component implements ContactListener {
  onContactBegin({ other: { node } }: Contact): void {
    if (node.name === 'ball') stage.bus.emit(GAME_EVENT.DRAWLINE_WIN);
    if (node.name === 'wall') stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, node);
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
