import { miniGameService } from '../../framework/miniGameService';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node, sprite, stage, times } from '../../stage';
import type { Bubbles } from './Bubbles';
import { Figure, figure } from './Figure';
import type { FishBase } from './FishBase';
import { wayToNoticed } from './FishRobotAiManager';
import type { Goal } from './Goal';
import { overPage } from './overPage';
import { Pond, type PondNews } from './Pond';
import type { Rudder } from './Rudder';
import { Voices } from './Voices';

const RECORD_SECONDS = 300;
/** Steps between two bubbles of the school. */
const BREATH = 9;
/** Steps for which the pond holds its breath when three become one, and when the school has a new leader. */
const HOLD = { merge: 4, leader: 15 };
/** Seconds between the end of a run and the page that tells it. */
const SIGHT = 0.9;

/** Plays runs of the fish game and shows what happens in the pond. */
export class gameLayer
  extends Component<{
    pond: Node;
    fish: Node;
    bubbles: Bubbles;
    rudder: Rudder;
    goal: Goal;
    StartPage: Node;
  }>
  implements PondNews
{
  readonly pond = new Pond(this);
  private readonly figures = new Map<FishBase, Figure>();
  /** Those of fish that are gone, for the next ones. */
  private readonly free: Figure[] = [];
  private steps = 0;
  /** Steps for which the pond still stands still. */
  private hold = 0;
  private readonly voices = new Voices();
  /** How much the picture shakes, in px: somebody was bitten. */
  private shock = 0;
  /** Of the fish that ate the last one of the school. */
  private culprit = 0;
  /** The largest fish of this run. */
  private best = 0;

  override onLoad(): void {
    stage.bus.on('game.test', (level) => this.onStartGame(Number(level ?? 0)), this);
  }

  override onDestroy(): void {
    miniGameService.getAppApiInstance().gameRecordStop();
  }

  /** From one fish of that level on. */
  onStartGame(level = 0): void {
    this.given.StartPage.active = false;
    miniGameService.getAppApiInstance().gameRecordStart({ duration: RECORD_SECONDS });
    this.shock = 0;
    this.hold = 0;
    this.best = level;
    this.pond.start(level);
    this.given.rudder.node.active = true;
    this.given.goal.node.active = true;
    this.onChange();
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
    this.shock *= 0.88;
    for (const [fish, look] of this.figures) {
      const { node } = look;
      const isSeen = pond.sees(fish);
      node.opacity = isSeen ? 255 : 0;
      if (!isSeen) continue;
      node.position = fish.position;
      look.angle = fish.angle;
      // Small fish swing their tails faster.
      look.swing = 17 * Math.sin((this.steps * 14) / Math.sqrt(fish.length) / 4 + fish.id);
      const side = fish.school ? 'friend' : fish.level > school.level ? 'hunter' : 'meal';
      look.side = side;
      if (side !== 'hunter' || !wayToNoticed(fish, school)) continue;
      // It quivers with appetite.
      look.angle = fish.angle + 3 * Math.sin(this.steps + fish.id);
      this.voices.warn(this.steps);
    }
    if (this.steps % BREATH === 0) this.breathe();
  }

  private breathe(): void {
    const { school } = this.pond;
    const [first] = school.bySize;
    if (first) this.given.bubbles.blow(first.position, first.length / 7);
  }

  // ---- News from the pond

  onAppear(fish: FishBase): void {
    const look = this.free.pop() ?? figure(0, 1).need(Figure);
    look.dress(fish.level);
    look.length = fish.length;
    look.node.order = -fish.level;
    this.given.fish.append(look.node);
    this.figures.set(fish, look);
  }

  onCatch(fish: FishBase, eater: FishBase): void {
    this.voices.bite(this.steps);
    const { bubbles } = this.given;
    bubbles.blow(fish.position, fish.length / 4, 6);
    bubbles.ring(fish.position, fish.length * 0.9);
    this.figures.get(fish)?.pop(fish.length, 0.3, 0.4);
    this.figures.get(eater)?.pop(eater.length, 1.4, 0.3);
  }

  onEaten(fish: FishBase, eater: FishBase): void {
    if (fish.school) {
      soundManager.playSound('EnemyEat');
      soundManager.playVibrate();
      this.shock = 16;
      this.culprit = eater.level;
      this.figures.get(eater)?.pop(eater.length, 1.2, 0.35);
    }
    if (this.pond.sees(fish)) this.given.bubbles.blow(fish.position, fish.length / 2, 8);
    this.onLeave(fish);
  }

  onLeave(fish: FishBase): void {
    const look = this.figures.get(fish);
    this.figures.delete(fish);
    if (look) this.put(look);
  }

  private put(look: Figure): void {
    look.node.stopTweens();
    look.node.detach();
    this.free.push(look);
  }

  onMerge(grown: FishBase, others: readonly FishBase[]): void {
    const { bubbles } = this.given;
    const { position, length, level } = grown;
    for (const fish of others) {
      const look = this.figures.get(fish);
      if (!look) continue;
      this.figures.delete(fish);
      look.node.stopTweens();
      look.node
        .tween()
        .to(0.12, { ...position, scaleX: 0.3, scaleY: 0.3 }, 'quadIn')
        .call(() => this.put(look));
    }
    const look = this.figures.get(grown);
    look?.dress(level);
    if (look) look.node.order = -level;
    const { fish } = this.pond.school;
    const leads = fish.every((other) => other === grown || other.level < level);
    look?.pop(length, leads ? 0.4 : 0.6, leads ? 0.6 : 0.4);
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
    if (won) this.raiseDragon();
    const { culprit, best } = this;
    this.node
      .tween()
      .wait(won ? 2 * SIGHT : SIGHT)
      .call(() => {
        for (const fish of [...this.figures.keys()]) this.onLeave(fish);
        this.node.append(overPage(won, { StartPage, lastFishLevel, culprit, best }));
      });
  }

  /** The whole school melts into it. */
  private raiseDragon(): void {
    const { place, fish, radius } = this.pond.school;
    const small = { ...place, scaleX: 0.2, scaleY: 0.2 };
    for (const one of fish) this.figures.get(one)?.node.tween().to(0.5, small, 'quadIn');
    const dragon = sprite('goods/dragon', { ...place, height: 4 * radius });
    const { scale } = dragon;
    dragon.scale = 0;
    this.given.fish.append(dragon);
    dragon
      .tween()
      .wait(0.45)
      .to(0.6, { scaleX: scale, scaleY: scale }, 'backOut')
      .wait(2 * SIGHT - 1)
      .call(() => dragon.destroy());
  }

  onChange(): void {
    const { school } = this.pond;
    this.given.goal.show(
      school.level,
      school.fish.filter(({ level }) => level === school.level).length,
    );
  }
}
