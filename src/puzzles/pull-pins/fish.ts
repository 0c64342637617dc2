import { colours } from '../../framework/parts';
import { Actor, feel, type Mood } from '../../kit/actors';
import { think } from '../../kit/thought';
import { type Culprit, LevelBase, type LevelInfo } from '../../shell/levels';
import {
  distance,
  length,
  Node,
  Overlap,
  type PictureName,
  type Point,
  stage,
  turned,
} from '../../stage';
import { Body, physics } from '../../stage/physics';
import { fishChaTouch } from './fishChaTouch';
import { TAG } from './tags';

/** Seconds of rest after which nothing more will happen by itself. */
const PATIENCE = 3;
const THINKING = 3.6;
/** Px/s that nobody sees. */
const CREEPING = 4;
/** Seconds of rest after which the hero shows how he feels about it. */
const SIGH = 0.7;
/** Px around him within which a pin holds him. */
const REACH = 62;

declare module '../../stage/bus' {
  interface Payloads {
    FISH_WIN: [place: Point];
    FISH_LOSE: [culprit: Culprit];
  }
}

/** A contraption that pins hold together; what moves in it tells how it ended. */
export class fish extends LevelBase<{
  hero: Node;
  /** What he dreams of where there is something to eat. */
  wish?: PictureName;
}> {
  static readonly FISH_WIN = 'FISH_WIN';
  static readonly FISH_LOSE = 'FISH_LOSE';

  private restedFor = 0;
  private sighs = false;
  private isHopeless = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    stage.bus.on(fish.FISH_WIN, (place) => this.Win(place), this);
    stage.bus.on(fish.FISH_LOSE, (culprit) => this.Lose(culprit), this);
    return super.Init(levelInfo);
  }

  override Win(position?: Point): void {
    if (this.verdict) return;
    this.conclude('won');
    this.isStuck = false;
    this.after(1, () => super.Win(position));
  }

  override Lose(...culprits: Culprit[]): void {
    if (this.verdict) return;
    this.isStuck = false;
    for (const culprit of culprits) if (culprit instanceof Node) this.gloat(culprit);
    super.Lose(...culprits);
  }

  /** Whoever has caught the hero comes to the front and is glad. */
  private gloat(culprit: Node): void {
    const villain = culprit.get(Actor);
    if (!villain) return;
    culprit.order = 6;
    villain.mood = 'happy';
    villain.hop();
  }

  /** What can still be pulled away from him, so that he moves on. */
  private get isHeld(): boolean {
    const { x, y } = this.given.hero.worldPosition;
    return [0, 45, 90, 135, 180, 225, 270, 315].some((angle) => {
      const away = turned({ x: REACH, y: 0 }, angle);
      const hits = physics.castRay({ x, y }, { x: x + away.x, y: y + away.y });
      return hits.some(({ collider }) => collider.node.get(fishChaTouch));
    });
  }

  /** What he wants lies where he would be caught. */
  private get isGoalLost(): boolean {
    const cheese = this.node.child('cheese');
    return (
      !!cheese &&
      this.node
        .getAllBelow(Overlap)
        .some(({ node, tag }) => tag === TAG.deadly && distance(node, cheese) < node.height / 2)
    );
  }

  private get dreamer(): Node {
    const { hero } = this.given;
    return hero.getBelow(Actor)?.node ?? hero;
  }

  private get food(): PictureName {
    return this.given.wish ?? 'things/cheese';
  }

  private set heroMood(mood: Mood) {
    feel(this.given.hero, mood);
  }

  /** As soon as all rests he dreams of what he wants, or gives up. */
  private sigh(isHopeless: boolean): void {
    const { dreamer } = this;
    const wish = this.node.child('cheese') ? this.food : 'things/door-open';
    this.heroMood = isHopeless ? 'sad' : 'calm';
    if (isHopeless) think(dreamer, 'ui/sign-again', colours.green);
    else think(dreamer, wish);
  }

  /** As long as the hero waits where he was, the player may only think. */
  private isForgotten(pins: readonly fishChaTouch[]): boolean {
    return this.restedFor > THINKING && pins.some(({ wasMoved }) => wasMoved);
  }

  override update(seconds: number): void {
    if (this.verdict) return;
    const moves = this.node
      .getAllBelow(Body)
      .some(({ type, velocity }) => type === 'dynamic' && length(velocity) > CREEPING);
    this.restedFor = moves ? 0 : this.restedFor + seconds;
    const pins = this.node.getAllBelow(fishChaTouch);
    const rests = this.restedFor > PATIENCE;
    if (rests && pins.every(({ isOut }) => isOut)) {
      this.Lose(this.given.hero);
      return;
    }
    const sighs = this.restedFor > SIGH && pins.some(({ isOut }) => isOut);
    if (sighs !== this.sighs) {
      this.sighs = sighs;
      this.isHopeless = sighs && (this.isGoalLost || !this.isHeld);
      if (sighs) this.sigh(this.isHopeless);
      else {
        think(this.dreamer);
        this.heroMood = 'calm';
      }
    }
    this.isStuck = this.isHopeless || this.isForgotten(pins);
  }
}
