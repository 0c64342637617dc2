import { miniGameService } from '../../framework/miniGameService';
import { soundManager } from '../../framework/soundManager';
import { Component, type Node, stage, times } from '../../stage';
import type { Bubbles } from './Bubbles';
import { Figure, figure } from './Figure';
import type { FishBase } from './FishBase';
import type { Goal } from './Goal';
import { overPage } from './overPage';
import { Pond, type PondNews } from './Pond';
import type { Rudder } from './Rudder';

const RECORD_SECONDS = 300;
/** Steps between two bubbles of the school. */
const BREATH = 9;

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
  /** How much the picture shakes, in px: somebody was bitten. */
  private shock = 0;
  /** Of the fish that ate the last one of the school. */
  private culprit = 0;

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
    this.pond.start(level);
    this.given.rudder.node.active = true;
    this.given.goal.node.active = true;
    this.onChange();
  }

  override update(): void {
    if (!this.pond.isPlaying) return;
    const { way } = this.given.rudder;
    if (way) this.pond.school.follow(way);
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
      node.angle = fish.angle;
      // Small fish swing their tails faster.
      look.swing = 17 * Math.sin((this.steps * 14) / Math.sqrt(fish.length) / 4 + fish.id);
      look.side = fish.school ? 'friend' : fish.level > school.level ? 'hunter' : 'meal';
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

  onCatch(fish: FishBase): void {
    soundManager.playSound('PlayerEat');
    this.given.bubbles.blow(fish.position, fish.length / 4, 4);
  }

  onEaten(fish: FishBase, eater: FishBase): void {
    if (fish.school) {
      soundManager.playSound('EnemyEat');
      soundManager.playVibrate();
      this.shock = 16;
      this.culprit = eater.level;
    }
    if (this.pond.sees(fish)) this.given.bubbles.blow(fish.position, fish.length / 2, 8);
    this.onLeave(fish);
  }

  onLeave(fish: FishBase): void {
    const look = this.figures.get(fish);
    if (!look) return;
    this.figures.delete(fish);
    look.node.stopTweens();
    look.node.detach();
    this.free.push(look);
  }

  onMerge(grown: FishBase, others: readonly FishBase[]): void {
    for (const fish of others) {
      this.given.bubbles.blow(fish.position, fish.length / 3, 5);
      this.onLeave(fish);
    }
    const look = this.figures.get(grown);
    if (!look) return;
    look.dress(grown.level);
    look.node.order = -grown.level;
    look.length = grown.length;
    look.node.stopTweens();
    const { scale } = look.node;
    look.node.scale = scale * 0.5;
    look.node.tween().to(0.45, { scaleX: scale, scaleY: scale }, 'backOut');
    const { fish } = this.pond.school;
    const leads = fish.every((other) => other === grown || other.level < grown.level);
    // The larger, the higher; a new leader rings.
    soundManager.playSound(leads ? 'ding' : `line${1 + Math.min(5, grown.level)}`);
    if (leads) this.given.bubbles.blow(grown.position, grown.length / 2, 14);
  }

  onEnd(won: boolean): void {
    miniGameService.getAppApiInstance().gameRecordStop();
    for (const fish of [...this.figures.keys()]) this.onLeave(fish);
    this.given.rudder.node.active = false;
    this.given.goal.node.active = false;
    soundManager.playSound(won ? 'guzhang' : 'cuo');
    const { lastFishLevel } = this.pond.school;
    const { StartPage } = this.given;
    this.node.append(overPage(won, { StartPage, lastFishLevel, culprit: this.culprit }));
  }

  onChange(): void {
    const { school } = this.pond;
    this.given.goal.show(
      school.level,
      school.fish.filter(({ level }) => level === school.level).length,
    );
  }
}
