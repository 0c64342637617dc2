import { GAME_EVENT, MainRoot } from '../../shell/levels';
import { Component, type Direction, directions, Node, sprite, stage } from '../../stage';
import { CELL } from './places';

const angles: Record<Direction, number> = { up: 90, right: 0, down: -90, left: 180 };

/** An arrow beside the wolf's head that shows the way to the door, once that has been paid for. */
export class Guide extends Component<{ arrow: Node }> {
  /** The steps still to come. */
  way: Direction[] = [];
  /** The player has gone elsewhere than the arrow pointed. */
  isLeft = false;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.ON_TIPS_OPEN, this.point, this);
    stage.bus.on(GAME_EVENT.ON_STEP_RUN, this.follow, this);
  }

  /** Who starts again need not ask again. */
  override start(): void {
    if (MainRoot.GotTips) this.point();
  }

  /** Who leaves the shown way goes on alone. */
  private follow(direction: Direction): void {
    const { arrow } = this.given;
    if (direction !== this.way.shift()) {
      this.way = [];
      this.isLeft ||= arrow.active;
    }
    if (arrow.active) this.point();
  }

  private point(): void {
    const { arrow } = this.given;
    const [next] = this.way;
    arrow.active = next !== undefined;
    if (!next) return;
    const { x, y } = directions[next];
    arrow.angle = angles[next];
    arrow.stopTweens();
    arrow.position = { x: x * CELL * 0.9, y: -y * CELL * 0.9 };
    arrow
      .tween()
      .by(0.4, { x: x * 10, y: -y * 10 }, 'sineInOut')
      .by(0.4, { x: -x * 10, y: y * 10 }, 'sineInOut')
      .forever();
  }
}

export function guide(): Node {
  const arrow = sprite('things/arrow', { width: CELL * 0.8, active: false });
  return new Node('guide', {}, arrow).add(Guide, { arrow });
}
