import { popIn } from '../../framework/parts';
import { type Sound, soundManager } from '../../framework/soundManager';
import type { Actor } from '../../kit/actors';
import type { Customer } from '../../kit/customer';
import { remark } from '../../kit/remark';
import type { Reading } from '../../kit/scale';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { boxesOverlap, type Node, plus, sprite, type Touch } from '../../stage';
import type { Gauge } from './Gauge';

export interface Lines {
  win: string[];
  /** First they want the scale taken away; the second one comes first. */
  more: [string, string];
  less: string[];
}

interface Table {
  spoon: Node;
  /** Turns while the spoon gets heavier. */
  ladle: Node;
  /** The part of it that dips in. */
  bowl: Node;
  gauge: Gauge;
  caviar: Node;
  plate: Node;
  /** Everything that goes when the scale is taken away. */
  scale: Node;
  /** Caviar on the spoon and on the scale, grain by grain. */
  load: Node;
  heap: Node;
  reading: Reading;
  speaker: Customer;
  guests: Actor[];
  lines: Lines;
}

const FULL = 150;
const WANTED = 100;
const TOLERANCE = 10;
/** Hundredths of a full spoon that each tenth of a second in the tin gives. */
const GAIN = 3;

/** The player scoops caviar for as long as it seems right and empties the spoon over a scale. */
export class jot_shaoMeat1 extends LevelBase<Table> {
  private isHeld = false;
  private isDipping = false;
  private wasHeard = false;
  /** Hundredths of a full spoon. */
  filled = 0;
  /** On the scale. */
  weight = 0;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { node } = this;
    const { gauge, spoon } = this.given;
    gauge.node.active = false;
    this.showGrains();
    const start = (touch: Touch) => {
      const at = node.toWorld(touch.in(node));
      if (this.verdict) return;
      this.isHeld = spoon.holds(at);
      if (!this.isHeld) return;
      spoon.stopTweens();
      this.dip(this.isOver(this.given.caviar));
    };
    const move = (touch: Touch) => {
      if (this.verdict || !this.isHeld) return;
      spoon.position = plus(spoon.position, touch.movedIn(node));
      this.dip(this.isOver(this.given.caviar));
      if (this.filled > 0 && this.isOver(this.given.plate)) this.pour();
    };
    const home = spoon.position;
    const lift = () => {
      // Where it was emptied it would cover the scale.
      if (this.isHeld && !this.verdict && this.filled === 0) spoon.tween().to(0.3, home, 'quadOut');
      this.isHeld = false;
      this.dip(false);
    };
    node.onTouch({ start, move, lift }, this);
    this.every(0.1, () => this.fill());
    return super.Init(levelInfo);
  }

  /** Whoever leaves during a pause has his music back. */
  override onDisable(): void {
    soundManager.Volume = 1;
  }

  private isOver(node: Node): boolean {
    return boxesOverlap(this.given.bowl.worldBox, node.worldBox);
  }

  private dip(isDipping: boolean): void {
    this.isDipping = isDipping;
    this.given.gauge.node.active = isDipping;
  }

  private fill(): void {
    if (!this.isDipping || this.verdict || this.filled >= 100) return;
    this.filled += GAIN;
    const { gauge, ladle } = this.given;
    gauge.share = this.filled / 100;
    this.showGrains();
    ladle.stopTweens();
    ladle.tween().to(0.2, { angle: this.filled < 30 ? -5 : this.filled < 60 ? -10 : -15 });
    soundManager.playSound('luozi');
  }

  private pour(): void {
    const { gauge, ladle, reading, spoon } = this.given;
    if (!this.wasHeard) {
      this.wasHeard = true;
      this.speak('connectMode/goushuichi', 2);
    }
    soundManager.playSound('connectMode/fristCheng');
    this.weight += Math.max(1, Math.trunc((this.filled * FULL) / 100));
    this.filled = 0;
    gauge.share = 0;
    this.showGrains();
    ladle.stopTweens();
    ladle.tween().to(0.15, { angle: 60 }).to(0.2, { angle: 0 });
    const off = this.weight - WANTED;
    const isRight = Math.abs(off) <= TOLERANCE;
    reading.count(isRight ? WANTED : this.weight);
    // Nothing hides what the scale says in the end.
    if (off >= -TOLERANCE) spoon.tween().wait(0.5).to(0.2, { opacity: 0 });
    if (isRight) this.treatAll();
    else if (off > 0) this.complain();
    else this.given.speaker.say(this.given.lines.less);
  }

  private async treatAll(): Promise<void> {
    const { guests, lines, speaker } = this.given;
    this.conclude('won');
    speaker.say(lines.win);
    for (const [i, guest] of guests.entries()) {
      guest.mood = 'happy';
      guest.hop();
      this.after(0.5 + 0.4 * i, () => serve(guest.node));
    }
    this.speak('connectMode/yzjwin', 3);
    await this.wait(3);
    this.Win();
  }

  /** That is more than they can pay: the scale has to go. */
  private async complain(): Promise<void> {
    const { guests, lines, reading, scale, speaker } = this.given;
    const [away, sorry] = lines.more;
    // What they say sounds as if it were too little.
    reading.isTooMuch = true;
    const { x, y } = reading.node;
    remark(this.node, `多了${this.weight - WANTED}g！`, { x, y: y - 115, tail: 'above' }, 2.8);
    // It takes a while until the level ends, but the scale tells already.
    this.MarkLoss(scale);
    for (const guest of guests) guest.mood = 'scared';
    speaker.say([sorry]);
    this.speak('connectMode/chibuqi', 2);
    await this.wait(3);
    speaker.say([away]);
    this.speak('connectMode/yzjNazou', 2);
    scale.tween().by(0.2, { x: 20 }).by(0.8, { x: -700 }, 'quadIn');
    await this.wait(2);
    this.Lose(speaker.given.who);
  }

  /** The music is silent while somebody speaks. */
  private speak(sound: Sound, seconds: number): void {
    soundManager.playSound(sound);
    soundManager.Volume = 0;
    this.cancel(this.musicAgain);
    this.after(seconds, this.musicAgain);
  }
  private readonly musicAgain = () => {
    soundManager.Volume = 1;
  };

  private showGrains(): void {
    const { heap, load } = this.given;
    showShare(load, this.filled / 100);
    showShare(heap, this.weight / (WANTED + TOLERANCE));
  }
}

/** A tin for each. */
function serve(guest: Node): void {
  const { height } = guest;
  const tin = sprite('things/caviar-tin', { y: -0.3 * height, width: 0.5 * height });
  guest.append(tin);
  popIn(tin);
  soundManager.playSound('luozi');
}

function showShare({ children }: Node, share: number): void {
  const count = Math.ceil(share * children.length);
  children.forEach((grain, i) => {
    grain.active = i < count;
  });
}
