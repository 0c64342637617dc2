import { getRandIPosByWeights, getValueOfAreaMinMax } from '../../framework/data_control';
import { distance, log, type Point, stage } from '../../stage';
import { eaterOf } from './eaterOf';
import { FishBase, type Size } from './FishBase';
import { FishConfig, randArrays } from './FishConfig';
import { FishRobotAiManager } from './FishRobotAiManager';
import { PlayerCircular, type SchoolNews } from './PlayerCircular';

/** So far above the middle of the screen the school is seen, clear of the thumb. In px. */
export const RAISED = 90;

/** Where the school has room. */
export const POND: Size = { width: 4000, height: 6400 };
/** Shallow water around it. Others turn back only there, so that there is life at the shores. */
export const SHALLOWS = 240;
const WATER: Size = { width: POND.width + 2 * SHALLOWS, height: POND.height + 2 * SHALLOWS };

const ROOM = 12.5;
/** Steps after which somebody makes room for others in a full pond. */
const STAY_STEPS = 4;
/** So many come or go before a run begins. */
const SETTLERS = 300;
const DRAWS = 1000;
const THINK_STEPS = 6;

/** What happens in the pond, for those who show it. */
export interface PondNews extends Pick<SchoolNews, 'onMerge'> {
  /** A robot or the school's first fish. */
  onAppear(fish: FishBase): void;
  /** One of the school has caught it: it belongs to the school now. */
  onCatch(fish: FishBase, eater: FishBase): void;
  onEaten(fish: FishBase, eater: FishBase): void;
  /** The school may have other fish than before. */
  onChange(): void;
  /** It swims elsewhere, out of sight. */
  onLeave(fish: FishBase): void;
  onEnd(won: boolean): void;
}

/** The fish game's rules: a run from one fish on until the school has won or is gone. */
export class Pond {
  school!: PlayerCircular;
  isPlaying = false;
  /** How large everything is seen. It goes on from one run to the next. */
  zoom = 1;
  private steps = 0;
  private readonly robots = new FishRobotAiManager();

  constructor(private readonly news: PondNews) {}

  get fish(): FishBase[] {
    return [...this.robots.fish, ...this.school.fish];
  }

  get hunters(): FishBase[] {
    return this.robots.fish.filter(({ level }) => level > this.school.level);
  }

  start(level = 0): void {
    for (const fish of this.robots.fish) this.robots.deleteRobotFish(fish);
    this.school = new PlayerCircular(POND, {
      onMerge: (grown, others) => this.news.onMerge(grown, others),
      onWin: () => this.end(true),
    });
    this.isPlaying = true;
    const first = new FishBase(level);
    this.news.onAppear(first);
    this.school.add(first);
    this.settle();
  }

  /** Others are there from the first moment on, close by, but not in the school's way. */
  private settle(): void {
    const { zoom } = this;
    this.zoom = 1.4 * this.wantedZoom;
    for (let i = 0; i < SETTLERS; i++) this.populate();
    this.zoom = zoom;
  }

  step(): void {
    if (!this.isPlaying) return;
    this.steps++;
    if (!this.isFull || this.steps % STAY_STEPS === 0) this.populate();
    if (this.steps % THINK_STEPS === 0) this.robots.tick(this.school);
    for (const robot of this.robots.fish) robot.swim(WATER);
    this.school.swim(this.robots.fish);
    this.zoom = getValueOfAreaMinMax(this.zoom + (this.wantedZoom - this.zoom) * 0.05, 0.1, 1);
    this.feed();
  }

  private get wantedZoom(): number {
    return getValueOfAreaMinMax(100 / this.school.radius, 0.1, 1);
  }

  /** Whether some of a fish there is on the screen. */
  sees(fish: FishBase, zoom = this.zoom, { x, y }: Point = fish.position): boolean {
    const { place } = this.school;
    return (
      Math.abs(x - place.x) < (fish.length + stage.width / zoom) / 2 &&
      Math.abs(y - place.y + RAISED / zoom) < (fish.length + stage.height / zoom) / 2
    );
  }

  // ---- Others come and go

  private get isFull(): boolean {
    return this.fish.reduce((sum, { level }) => sum + FishConfig[level].utilCount, 0) >= ROOM;
  }

  private populate(): void {
    if (this.isFull) this.renew();
    else this.spawn();
  }

  private spawn(): void {
    const fish = new FishBase(getRandIPosByWeights(randArrays[this.school.level]));
    this.hide(fish);
    this.robots.addRobotFish(fish);
    this.news.onAppear(fish);
  }

  /** Puts a new fish where nobody sees it appear, but close enough to be met. */
  private hide(fish: FishBase): void {
    for (let draw = 0; draw < DRAWS; draw++) {
      fish.place = {
        x: (stage.random() - 0.5) * (POND.width - 2 * fish.length),
        y: (stage.random() - 0.5) * (POND.height - 2 * fish.length),
      };
      if (!this.sees(fish) && this.sees(fish, this.zoom / 2)) return;
    }
    log.warn('no room for a new fish among', this.fish.length);
  }

  /** Nobody vanishes before the player's eyes. */
  private get unseen(): FishBase[] {
    const zoom = Math.min(this.zoom, this.wantedZoom);
    return this.robots.fish.filter((robot) => !this.sees(robot, zoom));
  }

  /** Whoever is far away leaves first, so that life gathers around the school. */
  private renew(): void {
    const { place } = this.school;
    const { unseen } = this;
    const weights = unseen.map((fish) => distance(fish.position, place));
    const first = weights.indexOf(Math.max(...weights));
    this.dismiss(unseen.slice(first, first + 1));
  }

  private dismiss(robots: readonly FishBase[]): void {
    for (const robot of robots) {
      this.robots.deleteRobotFish(robot);
      this.news.onLeave(robot);
    }
  }

  // ---- Eating

  private feed(): void {
    const swimmers = this.fish.map((fish) => ({
      fish,
      ...fish.position,
      reach: (fish.school ? 0.8 : 0.6) * fish.length,
    }));
    for (let i = 0; i < swimmers.length; i++)
      for (let j = 0; j < i; j++) {
        const [a, b] = [swimmers[i], swimmers[j]];
        const reach = a.reach + b.reach;
        if (Math.abs(a.x - b.x) > reach || Math.abs(a.y - b.y) > reach) continue;
        const eater = eaterOf(a.fish, b.fish);
        if (!eater) continue;
        this.eat(eater, eater === a.fish ? b.fish : a.fish);
        // Who is left meets the others in the next step.
        return;
      }
  }

  private eat(eater: FishBase, eaten: FishBase): void {
    const { school } = this;
    const { level } = school;
    if (eaten.school) school.lose(eaten);
    else this.robots.deleteRobotFish(eaten);
    if (eater.school) {
      this.news.onCatch(eaten, eater);
      school.add(eaten);
    } else this.news.onEaten(eaten, eater);
    if (school.fish.length === 0) this.end(false);
    if (!this.isPlaying) return;
    this.news.onChange();
    // To a larger school belongs other company.
    if (school.level > level) this.dismiss(this.unseen);
  }

  private end(won: boolean): void {
    this.isPlaying = false;
    this.news.onEnd(won);
  }
}
