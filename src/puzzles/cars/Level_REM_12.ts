import { soundManager } from '../../framework/soundManager';
import { followCurve } from '../../kit/curve';
import { LevelBase } from '../../shell/levels';
import type { Node, Point } from '../../stage';

const TURNING: Point = { x: -113, y: -40 };
const HOME: Point = { x: 600, y: -419 };

/** Home lies to the right. Whoever turns without saying so is bumped into. */
export class Level_REM_12 extends LevelBase<{
  MyCar: Node;
  OtherCar: Node;
  RotationBulb: Node;
  LeftRotationBulb: Node;
  XNode: Node;
  PengSprite: Node;
}> {
  private readonly myStart = this.given.MyCar.position;
  private readonly otherStart = this.given.OtherCar.position;
  private isTrue = false;
  private leftTrue = false;
  private isDriving = false;

  override onLoad(): void {
    this.initGame();
  }

  initGame(): void {
    const { MyCar, OtherCar, PengSprite, XNode } = this.given;
    this.isDriving = false;
    this.setBulb(false);
    this.setLeftBulb(false);
    Object.assign(MyCar, { ...this.myStart, angle: 0 });
    OtherCar.position = this.otherStart;
    XNode.active = false;
    PengSprite.active = false;
  }

  BulbClick(): void {
    const isLit = !this.isTrue;
    this.setBulb(isLit);
    if (isLit) this.setLeftBulb(false);
  }

  LeftBulbClick(): void {
    const isLit = !this.leftTrue;
    this.setLeftBulb(isLit);
    if (isLit) this.setBulb(false);
  }

  setBulb(isLit: boolean): void {
    this.isTrue = isLit;
    this.light(this.given.RotationBulb, isLit);
  }

  setLeftBulb(isLit: boolean): void {
    this.leftTrue = isLit;
    this.light(this.given.LeftRotationBulb, isLit);
  }

  /** A lit lamp blinks. */
  private light(bulb: Node, isLit: boolean): void {
    bulb.stopTweens();
    Object.assign(bulb, { active: isLit, opacity: 255 });
    if (isLit) bulb.tween().to(0.2, { opacity: 0 }).wait(0.4).to(0.2, { opacity: 255 }).forever();
  }

  async goHomeClick(): Promise<void> {
    if (this.isDriving) return;
    this.isDriving = true;
    await (this.isTrue ? this.goHomeTrue() : this.goHomeFasle());
  }

  private async goHomeTrue(): Promise<void> {
    this.conclude('won');
    const { MyCar } = this.given;
    MyCar.tween().to(1.3, { angle: -40 });
    const bend: Point = { x: -180, y: 140 };
    await followCurve(this, MyCar, [MyCar.position, bend, TURNING, HOME], 1.3);
    await this.wait(1);
    this.Win();
  }

  private async goHomeFasle(): Promise<void> {
    const { MyCar, OtherCar, PengSprite, XNode } = this.given;
    MyCar.tween().to(0.5, TURNING);
    await OtherCar.tween().to(0.5, { y: 80 }).end();
    PengSprite.active = true;
    soundManager.playSound('zhuangche');
    await this.wait(1);
    XNode.active = true;
    soundManager.playSound('cuo');
    await this.wait(1);
    this.initGame();
  }
}
