import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { boxesOverlap, minus, type Node, plus, type Touch } from '../../stage';

const carBInitPos = { x: 0, y: -40 };
/** So far from the space's middle the long car may stop. */
const WINDOW = { x: 80, y: 40 };
const HOMEWARD = 'home';
/** So much (px) two cars may overlap: they have rounded corners. */
const SCRATCH = 24;

/** A long car, and a space that two small ones have taken. They can be moved, too. */
export class Level_DU_14 extends LevelBase<{
  truckSpace: Node;
  carS: readonly Node[];
  /** Nobody moves these. */
  parked: readonly Node[];
  carB: Node;
}> {
  private isCanStopCar = false;
  private isMoving = false;
  protected override readonly glad = [this.given.carB];

  override onLoad(): void {
    const { carB, carS } = this.given;
    const move = (touch: Touch) => this.carBMove(touch);
    carB.onTouch({ move, lift: () => this.carBEnd() }, this);
    for (const car of carS) this.letPark(car);
  }

  /** Small ones may stop anywhere, but not on another car. */
  private letPark(car: Node): void {
    let place = car.position;
    const start = () => {
      soundManager.playSound('honk');
      car.stopTweens();
      car.order = 1;
    };
    const lift = () => {
      car.order = 0;
      if (this.isAlone(car)) {
        place = car.position;
        return;
      }
      soundManager.playSound('honk');
      car.tween().to(0.4, place, 'quadOut');
    };
    car.onTouch({ start, lift }, this);
  }

  private isAlone(car: Node): boolean {
    const { carB, carS, parked } = this.given;
    const { x, y, width, height } = car.worldBox;
    const core = {
      x: x + SCRATCH,
      y: y + SCRATCH,
      width: width - 2 * SCRATCH,
      height: height - 2 * SCRATCH,
    };
    const others = [carB, ...carS, ...parked].filter((other) => other !== car);
    return !others.some((other) => boxesOverlap(core, other.worldBox));
  }

  private carBMove(touch: Touch): void {
    const { carB } = this.given;
    this.isMoving = true;
    carB.stopTweens(HOMEWARD);
    carB.position = plus(carB.position, touch.movedIn(this.node));
  }

  override update(): void {
    this.isCanStopCar = this.inTheWay.length === 0;
  }

  private get inTheWay(): Node[] {
    const { carS, truckSpace } = this.given;
    return carS.filter((car) => boxesOverlap(car.worldBox, truckSpace.worldBox));
  }

  private carBEnd(): void {
    const { carB, truckSpace } = this.given;
    const way = minus((carB.child('box') ?? carB).worldPosition, truckSpace.worldPosition);
    const isThere = Math.abs(way.x) <= WINDOW.x && Math.abs(way.y) <= WINDOW.y;
    if (isThere && this.isCanStopCar) this.showZQ();
    else if (isThere) this.showCW();
    else {
      if (!this.isMoving) soundManager.playSound('honk');
      this.carBToInitPos();
    }
    this.isMoving = false;
  }

  private async showZQ(): Promise<void> {
    this.conclude('won');
    const { carB, truckSpace } = this.given;
    this.OffTouchMove(carB);
    soundManager.playSound('shache');
    await carB
      .tween()
      .to(0.3, { ...truckSpace.position }, 'backOut')
      .end();
    hop(carB, 2);
    await this.wait(0.5);
    this.Win();
  }

  private async showCW(): Promise<void> {
    const { carB, truckSpace } = this.given;
    const first = this.inTheWay;
    soundManager.playSound('honk');
    remark(first[0], '先来后到！', { tail: 'above' });
    for (const car of first) hop(car, 2, 8);
    this.ShowWrong(...first, carB.position, {
      x: 0,
      y: truckSpace.y - 160,
    });
    await this.wait(0.9);
    this.carBToInitPos();
  }

  private carBToInitPos(): void {
    this.given.carB.tween().tagged(HOMEWARD).to(0.5, carBInitPos, 'quadOut');
  }
}
