import { type Gesture, LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import type { Node } from '../../stage';

/** There the road closes the gap. */
const CLOSED = 200;

/** The car can't get on. But the road can be moved. */
export class Level_PIM_Road extends LevelBase<{ road: Node; car: Node }> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    this.RegisterTouchMove(this.given.road, this.MoveRoad);
    return super.Init(levelInfo);
  }

  private readonly MoveRoad: Gesture = (kind, _offset, delta) => {
    if (kind !== TOUCH_TYPE.SINGLE || this.hadEnd) return;
    const { car, road } = this.given;
    road.y += delta.y;
    if (road.y <= CLOSED) return;
    car.tween().by(1.2, { x: 520 }, 'quadIn');
    this.Win({ x: 100, y: -100 });
  };
}
