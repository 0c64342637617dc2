import { soundManager } from '../../framework/soundManager';
import { Gaze } from '../../kit/gaze';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import type { Culprit } from '../../shell/levels';
import { type Node, type Point, plus } from '../../stage';
import { HerdingLevel } from './HerdingLevel';
import { freeFrom, type Herd, type Step } from './herd';

/** One animal, a pen, and exits. */
export class KAV_FamerAndCattle extends HerdingLevel {
  private words?: Node;
  private readonly house = this.given.field.pen === 'things/house' ? '牛棚' : '笼子';

  /** Until the first step it betrays how it is caught. */
  override start(): void {
    const { places, field, animals } = this.given;
    const heights = places.map(({ y }) => y);
    const top = Math.max(...heights);
    // Above all the ways that one has to see first. Over the pen it would seem to be the pen that speaks.
    const isPen = field.land.pens.includes(heights.indexOf(top));
    const above = isPen ? 0 : top - animals[0].y;
    this.speak(`只要还有路，我就不进${this.house}！`, 5, above);
  }

  private speak(words: string, seconds = 3, above = 0): void {
    const [animal] = this.given.animals;
    const place = { x: 0, y: above + animal.height * 1.35 };
    this.words = remark(animal, words, place, seconds);
  }

  protected override async show(step: Step, before: Herd): Promise<void> {
    this.words?.destroy();
    await super.show(step, before);
    if (this.now.end) return;
    const [, goal] = step;
    if (this.given.field.land.pens.includes(goal)) this.speak(`哈哈，${this.house}让给你住！`);
    // Cornered, but far from the pen.
    else if (this.now.animals[0] === before.animals[0])
      this.speak(`堵住我也没用，${this.house}不在旁边！`);
  }

  protected async finish(end: Herd['end']): Promise<void> {
    const { animals, pen } = this.given;
    const [animal] = animals;
    if (end !== 'penned') return this.escape(animal);
    animal.need(Gaze).look();
    animal.need(Gaze).feeling = 'cross';
    // The pen closes around it.
    pen.order = 2000;
    soundManager.playSound('rockDrop');
    hop(pen, 1, 30);
    this.feel('happy');
  }

  protected async escape(animal: Node): Promise<void> {
    animal.need(Gaze).look();
    animal.need(Gaze).feeling = 'glad';
    soundManager.playSound('boing');
    hop(animal, 4, 24);
  }
}

/** A mouse disappears in its hole. */
export class KAV_CAT_MOUSE extends KAV_FamerAndCattle {
  protected override async escape(animal: Node): Promise<void> {
    await super.escape(animal);
    await animal
      .tween()
      .wait(0.4)
      .to(0.3, { y: animal.y - 16, scaleX: 0.55, scaleY: 0.55 }, 'quadIn')
      .end();
  }
}

/** The same with farmers who never go down. */
export class level_7 extends KAV_FamerAndCattle {
  protected override readonly letsChoose = false;
}

/** Cows who get in each other's way until they can't take a step. */
export class level_3 extends HerdingLevel {
  protected override readonly letsChoose: boolean = false;
  private hasTeased = false;

  /** The first time that only one of them can still move, it says so: all have to be stopped. */
  protected override async show(step: Step, before: Herd): Promise<void> {
    await super.show(step, before);
    const mobile = this.given.animals.filter((_, i) => this.hasRoom(this.now.animals[i]));
    if (this.now.end || this.hasTeased || mobile.length !== 1) return;
    this.hasTeased = true;
    const [last] = mobile;
    remark(last, '还有我呢！', {}, 2.5);
  }

  protected finish(end: Herd['end']): void {
    for (const animal of this.given.animals) {
      animal.need(Gaze).look();
      animal.need(Gaze).feeling = end === 'penned' ? 'cross' : 'glad';
    }
    if (end === 'penned') this.feel('happy');
    else this.feel('sad');
  }

  /** Lost are those who can't take a step any more. */
  protected override culprits(): Culprit[] {
    return this.given.herders.filter((_, i) => !this.hasRoom(this.now.herders[i]));
  }

  private hasRoom(point: number): boolean {
    return point >= 0 && freeFrom(this.given.field.land, this.now, point).length > 0;
  }
}

/** Three of them against three. */
export class level_4_NOTUSE extends level_3 {}

/** Cows that are caught wait beside each other in the pen. */
export class level_6 extends level_3 {
  protected override berth(): Point {
    const isFirst = this.now.animals.some((at) => at >= 0);
    return plus(this.given.pen.position, { x: isFirst ? -66 : 66, y: 12 });
  }
}
