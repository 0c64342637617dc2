import { background } from '../../framework/parts';
import { LevelBase } from '../../shell/levels';
import { Node, Overlap, type Point, type Prefab, sprite } from '../../stage';
import { Fire } from './Fire';

/** A candle lights another one when the phone is tilted. */
class Level_PIM_3 extends LevelBase<{ targetFire: Node; winImg: Node }> {
  override start(): void {
    const fire = this.given.targetFire.need(Fire);
    fire.firedFun = () => this.Win();
  }

  override async Win(position?: Point): Promise<void> {
    const { targetFire, winImg } = this.given;
    if (this.verdict) return;
    this.conclude('won');
    winImg.active = true;
    targetFire.moveTo(winImg);
    targetFire.need(Fire).Reset();
    await winImg.tween().to(0.2, { angle: 0 }).end();
    super.Win(position);
  }
}

/** It turns around its lower end, on the wick. */
function flame(place: Point, scale: number): Node {
  const size = { width: 130, height: 240 };
  const shape = { box: { width: 68, height: 200 }, at: { x: 0, y: 120 } };
  return new Node(
    'flame',
    { ...place, ...size, anchorY: 0, scale },
    sprite('things/fire', { height: 200, y: 110 }),
  )
    .add(Overlap, { shape })
    .add(Fire);
}

const candle = (x: number): Node => sprite('things/candle-unlit', { x, y: -160, height: 360 });

export const prefabs: Record<string, Prefab> = {
  Level_PIM_3: () => {
    const burning = flame({ x: -65, y: -92 }, 1);
    const targetFire = flame({ x: 65, y: -92 }, 0.5);
    const winImg = new Node('winImg', { x: 65, y: -92, angle: 20, active: false });
    const parts = [background('night'), candle(-65), candle(65), burning, targetFire, winImg];
    return new Node('level', {}, ...parts).add(Level_PIM_3, { targetFire, winImg });
  },
};
