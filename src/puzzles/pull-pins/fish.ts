import { Actor } from '../../kit/actors';
import { type Culprit, LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, length, Node, type Point, stage } from '../../stage';
import { Body } from '../../stage/physics';
import { fishChaTouch } from './fishChaTouch';

/** Seconds of rest after which nothing more will happen by itself. */
const PATIENCE = 3;
const THINKING = 5.5;
/** Px/s that nobody sees. */
const CREEPING = 4;
/** How far he must have come for his trip to have begun. */
const FAR = 60;

/** A contraption that pins hold together; what moves in it tells how it ended. */
export class fish extends LevelBase<{ hero: Node }> {
  static readonly FISH_WIN = 'FISH_WIN';
  static readonly FISH_LOSE = 'FISH_LOSE';

  /** The first outcome holds. */
  private isEnd = false;
  private restedFor = 0;
  private readonly origin = this.given.hero.position;

  override Init(levelInfo: LevelInfo): Promise<void> {
    stage.bus.on(fish.FISH_WIN, (place) => this.Win(place as Point), this);
    stage.bus.on(fish.FISH_LOSE, (culprit) => this.Lose(culprit as Culprit), this);
    return super.Init(levelInfo);
  }

  override Win(position?: Point): void {
    if (this.isEnd) return;
    this.isEnd = true;
    this.isStuck = false;
    this.after(1, () => super.Win(position));
  }

  override Lose(...culprits: Culprit[]): void {
    if (this.isEnd) return;
    this.isEnd = true;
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

  private get hasLeft(): boolean {
    return distance(this.given.hero.position, this.origin) > FAR;
  }

  /** As long as the hero waits where he was, the player may only think. */
  private isForgotten(pins: readonly fishChaTouch[]): boolean {
    return this.restedFor > THINKING && pins.some(({ wasMoved }) => wasMoved);
  }

  override update(seconds: number): void {
    if (this.isEnd) return;
    const moves = this.node
      .getAllBelow(Body)
      .some(({ type, velocity }) => type === 'dynamic' && length(velocity) > CREEPING);
    this.restedFor = moves ? 0 : this.restedFor + seconds;
    const pins = this.node.getAllBelow(fishChaTouch);
    const rests = this.restedFor > PATIENCE;
    if (rests && pins.every(({ isOut }) => isOut)) this.Lose(this.given.hero);
    else this.isStuck = rests && (this.hasLeft || this.isForgotten(pins));
  }
}
