import { uiModule } from '../../framework/boxes';
import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Gaze } from '../../kit/gaze';
import { hop } from '../../kit/hop';
import { freeRoom } from '../../kit/room';
import { TurnLevel, tipLine } from '../../kit/turns';
import { orderAt, Walker } from '../../kit/units';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { Drawing, distance, minus, type Node, type Point, stage } from '../../stage';
import { type Field, rulesOf } from './fields';
import { freeFrom, type Herd, type Step, THROWS } from './herd';

const WALK = 0.5;
/** A finger means the nearest point, so near to it. */
const NEAR = 80;

/** The player moves one of several herders, and an animal answers. It looks where it would go now. */
export abstract class HerdingLevel extends TurnLevel<
  Herd,
  Step,
  {
    field: Field;
    board: Node;
    places: readonly Point[];
    /** What shines where the chosen herder can go. */
    lights: Node[];
    herders: Node[];
    animals: Node[];
    /** Where a tip's way is drawn. */
    advice: Node;
    /** Stands where animals end up. */
    pen: Node;
  }
> {
  readonly rules = rulesOf(this.given.field, Math.floor(stage.random() * THROWS));
  private chosen?: number;
  private isWalking = false;
  /** Whether another herder can be chosen while one walks. */
  protected readonly letsChoose: boolean = true;

  override Init(info: LevelInfo): Promise<void> {
    const { board } = this.given;
    let from = -1;
    board.onTouch(
      {
        start: (touch) => {
          from = this.pointAt(touch.in(board));
          this.touch(from);
        },
        // Who would rather pull a herder along may do so.
        lift: (touch) => {
          const to = this.pointAt(touch.in(board));
          if (to !== from && this.now.herders[this.chosen ?? -1] === from) this.touch(to);
        },
      },
      this,
    );
    this.look();
    return super.Init(info);
  }

  private pointAt(finger: Point): number {
    const away = this.given.places.map((place) => distance(place, finger));
    const least = Math.min(...away);
    return least < NEAR ? away.indexOf(least) : -1;
  }

  private touch(point: number): void {
    const herder = this.now.herders.indexOf(point);
    if (this.verdict || point < 0) return;
    if (herder >= 0) this.choose(herder);
    else if (this.chosen !== undefined) this.take([this.chosen, point]);
    else {
      this.say(`请选择当前需要操作的${this.given.field.called}`);
      for (const one of this.given.herders) hop(one, 2);
    }
  }

  private say(words: string): void {
    uiModule.showMessageBox(words, undefined, freeRoom().top - 100);
  }

  private choose(herder: number): void {
    if (this.isWalking && !this.letsChoose) return;
    soundManager.playSound('luozi');
    this.chosen = herder;
    for (const [i, node] of this.given.herders.entries()) {
      node.stopTweens('chosen');
      const pulse = node.tween().tagged('chosen');
      if (i !== herder) pulse.to(0.1, { scaleX: 1, scaleY: 1 });
      else pulse.to(0.5, { scaleX: 1.2, scaleY: 1.2 }).to(0.5, { scaleX: 1, scaleY: 1 }).forever();
    }
    if (this.isFree) this.light();
  }

  /** Shines where the chosen herder can go now, and nowhere else. */
  private light(): void {
    const goals = [...this.rules.turns(this.now)]
      .filter(([herder]) => herder === this.chosen)
      .map(([, goal]) => goal);
    this.given.lights.forEach((light, point) => {
      light.active = !this.now.end && goals.includes(point);
    });
  }

  protected override advise(next?: Step): void {
    const { advice, places } = this.given;
    const drawn = advice.need(Drawing).clear();
    if (!next) return;
    const [herder, goal] = next;
    const line = [places[this.now.herders[herder]], places[goal]];
    drawn.draw(...tipLine(line, 11, colours.orange), {
      circle: places[goal],
      radius: 46,
      stroke: { color: colours.orange, width: 10 },
    });
  }

  protected override refuse([, point]: Step): void {
    this.say('无法前往这个地方');
    this.given.animals[this.now.animals.indexOf(point)]?.need(Gaze).answer();
  }

  /** Each animal looks where it would go now; who has hardly any room is afraid, who has none is cross. */
  private look(): void {
    const { field, animals, places } = this.given;
    const { land, answer } = field;
    const then = answer(land, this.now);
    for (const [i, animal] of animals.entries()) {
      const [at, goal] = [this.now.animals[i], then.animals[i]];
      if (at < 0) continue;
      const gaze = animal.need(Gaze);
      gaze.look(goal >= 0 && goal !== at ? minus(places[goal], places[at]) : undefined);
      const room = freeFrom(land, this.now, at).length;
      gaze.feeling = room === 0 ? 'cross' : room === 1 ? 'scared' : 'calm';
    }
  }

  protected async show([herder, goal]: Step, before: Herd): Promise<void> {
    const { herders, animals, places, lights } = this.given;
    for (const light of lights) light.active = false;
    soundManager.playSound('step');
    herders[herder].need(Walker).moveNode(places[goal], WALK);
    this.isWalking = true;
    await this.wait(WALK);
    this.isWalking = false;
    const movers = animals.filter((_, i) => this.now.animals[i] !== before.animals[i]);
    await Promise.all(movers.map((animal) => this.trot(animal)));
    if (this.now.end) await this.finish(this.now.end);
    else this.look();
    this.light();
  }

  private async trot(animal: Node): Promise<void> {
    const at = this.now.animals[this.given.animals.indexOf(animal)];
    const place = at < 0 ? this.berth() : this.given.places[at];
    soundManager.playSound('step');
    hop(animal, 2);
    await animal
      .tween()
      .to(WALK, { ...place }, 'sineInOut')
      .end();
    animal.order = orderAt(place.y);
  }

  /** Where an animal ends up that is led away. */
  protected berth(): Point {
    return this.given.pen.position;
  }

  /** Shows how it has ended. */
  protected abstract finish(end: NonNullable<Herd['end']>): Promise<void> | void;

  protected feel(mood: 'happy' | 'sad'): void {
    if (mood === 'sad') soundManager.playSound('sulk');
    for (const herder of this.given.herders) {
      const own = herder.getBelow(Actor);
      if (own) own.mood = mood;
      if (mood === 'happy') own?.hop();
    }
  }

  protected override culprits(): Culprit[] {
    return this.given.animals;
  }
}
