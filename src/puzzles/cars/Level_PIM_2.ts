import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { Button, type Node } from '../../stage';

/** Cars come from the right edge and leave at the left one. */
const RIGHT = 500;
const LEFT = -500;
/** Right of it they stop for somebody who crosses. */
const STOP = 300;
const SPEED = 300;
const OVER = -300;

/** The cars never end. But the light for those on foot has a button. */
export class Level_PIM_2 extends LevelBase<{
  /** Its children are the red light and the green one. */
  light: Node;
  press: Node;
  man: Node;
  carRoot: Node;
}> {
  override onLoad(): void {
    const { carRoot, man } = this.given;
    man.onTouch({ start: () => !this.verdict && this.say('红灯呢，不能走！') }, this);
    for (const car of carRoot.children)
      car.onTouch({ start: () => soundManager.playSound('honk') }, this);
  }

  private say(words: string): void {
    remark(this.given.man, words);
  }

  override update(seconds: number): void {
    for (const car of this.given.carRoot.children) {
      if (car.x < LEFT) car.x = RIGHT;
      if (!this.verdict || car.x < STOP) car.x -= SPEED * seconds;
    }
  }

  async OnTouchLight(): Promise<void> {
    const { light, man, press } = this.given;
    const [red, green] = light.children;
    this.conclude('won');
    red.active = false;
    green.active = true;
    press.need(Button).interactable = false;
    soundManager.playSound('ding');
    await this.wait(2);
    let left = true;
    const step = () => {
      left = !left;
      man.need(Actor).step(left);
      soundManager.playSound('step');
    };
    this.every(0.25, step, { times: 7 });
    await man.tween().to(2, { y: OVER }).end();
    man.need(Actor).mood = 'happy';
    this.Win({ x: man.x, y: man.y + 260 });
  }
}
