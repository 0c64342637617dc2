import { miniGameService } from '../../framework/miniGameService';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node, plus, stage, times } from '../../stage';
import type { Bubbles } from './Bubbles';
import { raiseDragon } from './dragon';
import type { FishBase } from './FishBase';
import type { Goal } from './Goal';
import { overPage } from './overPage';
import { Pond, type PondNews, RAISED } from './Pond';
import type { Rudder } from './Rudder';
import type { Shoal } from './Shoal';
import { Voices } from './Voices';

const RECORD_SECONDS = 300;
/** Steps between two bubbles of the school. */
const BREATH = 9;
/** Steps for which the pond holds its breath when three become one, and when the school has a new leader. */
const HOLD = { merge: 4, leader: 15 };
/** Seconds between the end of a run and the page that tells it. */
const SIGHT = 0.9;

declare module '../../stage/bus' {
  interface Payloads {
    /** A new run, from the smallest fish on unless another level is named. */
    'game.test': [level?: number];
  }
}

/** Plays runs of the fish game and shows what happens in the pond. */
export class gameLayer
  extends Component<{
    pond: Node;
    shoal: Shoal;
    bubbles: Bubbles;
    rudder: Rudder;
    goal: Goal;
    StartPage: Node;
  }>
  implements PondNews
{
  readonly pond = new Pond(this);
  private steps = 0;
  /** Steps for which the pond still stands still. */
  private hold = 0;
  private readonly voices = new Voices();
  /** How much the picture shakes, in px: somebody was bitten. */
  private shock = 0;
  /** Of the fish that ate the last one of the school. */
  private culprit = 0;
  /** The largest fish of this run, revivals included. */
  private best = 0;

  override onLoad(): void {
    stage.bus.on('game.test', (level) => this.onStartGame(level), this);
  }

  override onDestroy(): void {
    miniGameService.getAppApiInstance().gameRecordStop();
  }

  /** From the smallest fish on, or goes on from one of that level. */
  onStartGame(revived?: number): void {
    const level = revived ?? 0;
    this.given.StartPage.active = false;
    miniGameService.getAppApiInstance().gameRecordStart({ duration: RECORD_SECONDS });
    this.shock = 0;
    this.hold = 0;
    this.best = revived === undefined ? 0 : Math.max(this.best, level);
    this.pond.start(level);
    this.given.rudder.node.active = true;
    this.given.goal.node.active = true;
    this.onChange();
    // Before the next step, else the figures of earlier fish are seen where those were.
    this.show();
  }

  override update(): void {
    if (!this.pond.isPlaying) return;
    const { way } = this.given.rudder;
    if (way) this.pond.school.follow(way);
    if (this.hold > 0) {
      this.hold--;
      return;
    }
    this.pond.step();
    if (this.pond.isPlaying) this.show();
  }

  private show(): void {
    this.steps++;
    const { pond, given } = this;
    const { school, zoom } = pond;
    given.pond.scale = zoom;
    given.pond.position = times(school.place, -zoom);
    given.pond.x += this.shock * Math.sin(2 * this.steps);
    given.pond.y += RAISED;
    this.shock *= 0.88;
    if (given.shoal.follow(pond, this.steps)) this.voices.warn(this.steps);
    given.rudder.warn(
      pond.hunters.map(({ position }) => plus(given.pond.position, times(position, zoom))),
    );
    if (this.steps % BREATH === 0) this.breathe();
  }

  private breathe(): void {
    const { school } = this.pond;
    const [first] = school.bySize;
    if (first) this.given.bubbles.blow(first.position, first.length / 7);
  }

  // ---- News from the pond

  onAppear(fish: FishBase): void {
    this.given.shoal.enter(fish);
  }

  onCatch(fish: FishBase, eater: FishBase): void {
    this.voices.bite(this.steps);
    const { bubbles, shoal } = this.given;
    bubbles.blow(fish.position, fish.length / 4, 6);
    bubbles.ring(fish.position, fish.length * 0.9);
    shoal.pop(fish, 0.3, 0.4);
    shoal.pop(eater, 1.4, 0.3);
  }

  onEaten(fish: FishBase, eater: FishBase): void {
    if (fish.school) {
      soundManager.playSound('EnemyEat');
      soundManager.playVibrate();
      this.shock = 16;
      this.culprit = eater.level;
      this.given.shoal.pop(eater, 1.2, 0.35);
    }
    if (this.pond.sees(fish)) this.given.bubbles.blow(fish.position, fish.length / 2, 8);
    this.onLeave(fish);
  }

  onLeave(fish: FishBase): void {
    this.given.shoal.leave(fish);
  }

  onMerge(grown: FishBase, others: readonly FishBase[]): void {
    const { bubbles, shoal } = this.given;
    const { position, length, level } = grown;
    shoal.melt(others, position, 0.12, 0.3);
    shoal.grow(grown);
    const { fish } = this.pond.school;
    const leads = fish.every((other) => other === grown || other.level < level);
    shoal.pop(grown, leads ? 0.4 : 0.6, leads ? 0.6 : 0.4);
    bubbles.blow(position, length / 3, leads ? 18 : 8);
    bubbles.ring(position, length * 1.3);
    // One merge may lead to the next at once: each voice is heard once.
    if (this.hold === 0) soundManager.playSound('merge');
    if (leads) {
      this.best = Math.max(this.best, level);
      bubbles.ring(position, length * 3, 0.9);
      if (this.hold < HOLD.leader) {
        soundManager.playSound('ding');
        soundManager.playVibrate();
      }
    }
    this.hold = Math.max(this.hold, leads ? HOLD.leader : HOLD.merge);
  }

  /** Holds the last picture long enough to see who did it. */
  onEnd(won: boolean): void {
    miniGameService.getAppApiInstance().gameRecordStop();
    const { rudder, goal, bubbles, StartPage } = this.given;
    rudder.node.active = false;
    goal.node.active = false;
    soundManager.playSound(won ? 'guzhang' : 'cuo');
    const { place, radius, lastFishLevel } = this.pond.school;
    for (const wave of won ? [2, 4, 7] : [1]) bubbles.ring(place, wave * radius, 0.3 + wave / 8);
    bubbles.blow(place, radius / 2, 40);
    if (won) raiseDragon(this.pond.school, this.given.shoal);
    const { culprit, best } = this;
    this.node
      .tween()
      .wait(won ? 2 * SIGHT : SIGHT)
      .call(() => {
        this.given.shoal.empty();
        this.node.append(overPage(won, { StartPage, lastFishLevel, culprit, best }));
      });
  }

  onChange(): void {
    const { school } = this.pond;
    this.given.goal.show(
      school.level,
      school.fish.filter(({ level }) => level === school.level).length,
    );
  }
}
