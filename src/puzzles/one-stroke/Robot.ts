import { soundManager } from '../../framework/soundManager';
import { PLAY_MIDDLE } from '../../kit/room';
import { Level_PIM_OneDraw } from './Level_PIM_OneDraw';

/** For the tick. */
const BETWEEN_LEGS = { x: 0, y: PLAY_MIDDLE - 245 };

/** Lit from head to foot, it wakes up and dances. */
export class Robot extends Level_PIM_OneDraw {
  override Win(): void {
    super.Win(BETWEEN_LEGS);
    soundManager.playSound('zap');
    const { node } = this.board;
    const { y } = node;
    const up = y + 34;
    node
      .tween()
      .to(0.16, { angle: 5, y: up }, 'quadOut')
      .to(0.16, { angle: 3, y }, 'quadIn')
      .to(0.16, { angle: -5, y: up }, 'quadOut')
      .to(0.16, { angle: -3, y }, 'quadIn')
      .repeat(3)
      .to(0.1, { angle: 0 });
  }
}
