import { uiModule } from '../../framework/boxes';
import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { demonstrate } from '../../kit/guide';
import { pick } from '../../kit/pick';
import { bitByBit } from '../../kit/searching';
import { Walker } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import { between, Drawing, distance, type Node, type Point, plus, type Touch } from '../../stage';
import { flights, type Plan, placeAt, planHunt, type Road, roadsFrom, type Town } from './rules';
import { type Chase, placeOf } from './towns';

/** Seconds for a road, and to see whose turn it is. */
const RUN = 0.25;
const PAUSE = 0.1;

/** After so many moves in vain a hand shows what the loose road is good for. */
const PATIENCE = 4;
/** Where there is none, a hand leads him after so many moves. */
const LONG = 7;

/** So near must the loose road be let go to a place where it fits. */
const NEAR = 110;

/** He who is hunted runs first; the player moves the hunter, a road at a time. */
export class Level_REM_9 extends LevelBase<{
  chase: Chase;
  hunter: Node;
  prey: Node;
  /** Where the hunter can go. */
  hints: Node;
  looseRoad: Node;
  btnStart: Node;
  /** Falls over him who is caught. */
  GouNode: Node;
}> {
  /** Where both are. */
  readonly at = { ...this.given.chase.from };
  private town: Town = this.given.chase;
  private isHuntersTurn = false;
  private isFirstMove = true;
  private dragging: Touch | null = null;
  private movesInVain = 0;
  private moves = 0;
  private plan?: Plan;
  private lesson?: Node;

  /** One should see it fall. */
  protected override readonly glad = [this.given.GouNode];

  override async start(): Promise<void> {
    const { btnStart, chase, looseRoad } = this.given;
    // Nobody moves before the start, wherever somebody taps or pulls.
    this.node.onTouch({ start: () => btnStart.active && invite(btnStart), watch: true }, this);
    looseRoad.onTouch(
      {
        start: (touch) => this.lift(touch),
        move: (touch) => this.roadMoveFun(touch),
        lift: (touch) => this.RoadEndFun(touch),
      },
      this,
    );
    if (!chase.hasLooseRoad) this.plan = await bitByBit(planHunt(chase));
  }

  private placeOf(place: number): Point {
    return placeOf(this.given.chase, place);
  }

  onBtnStartClick(): void {
    this.given.btnStart.active = false;
    this.after(PAUSE, () => this.SheepMove());
  }

  private SheepMove(): void {
    const { hunter, prey } = this.at;
    const goals = flights(this.town, prey, hunter, this.isFirstMove);
    this.isFirstMove = false;
    this.at.prey = pick(goals);
    this.run(this.given.prey, this.at.prey, () => {
      this.isHuntersTurn = true;
      this.showHints();
    });
  }

  /** The player taps a crossroads. */
  RoadClick(data: string): void {
    const place = Number(data);
    if (!this.isHuntersTurn) return;
    if (place === this.at.hunter) this.tell('现在正处在点击的路径');
    else if (!this.reach.includes(place)) this.tell('无法到达当前选择的地点!');
    else {
      this.isHuntersTurn = false;
      this.moves++;
      this.movesInVain = this.isOutOfStep ? this.movesInVain + 1 : 0;
      this.at.hunter = place;
      if (place === this.at.prey) this.conclude('won');
      this.showHints();
      this.run(this.given.hunter, place, () => this.JudgeWin());
    }
  }

  /** Below the town, where the start button was: so nobody is hidden. */
  private tell(words: string): void {
    uiModule.showMessageBox(words, undefined, this.given.btnStart.worldPosition.y);
  }

  private get reach(): number[] {
    return [...roadsFrom(this.town, this.at.hunter).values()];
  }

  private run(who: Node, place: number, then: () => void): void {
    soundManager.playSound('step');
    who.need(Walker).follow([{ place: this.placeOf(place), seconds: RUN }], then);
  }

  private JudgeWin(): void {
    if (!this.won) {
      this.after(PAUSE, () => this.SheepMove());
      return;
    }
    this.lockUp();
    this.Win();
  }

  private lockUp(): void {
    const { hunter, prey, GouNode } = this.given;
    const [catcher, caught] = [hunter, prey].map((who) => who.getBelow(Actor));
    if (catcher) catcher.mood = 'happy';
    if (caught) caught.mood = 'scared';
    catcher?.hop();
    const { x, y } = prey;
    hunter.tween().by(0.15, { x: x > 0 ? -76 : 76 }, 'quadOut');
    Object.assign(GouNode, { x, y: y + 300, active: true });
    GouNode.tween()
      .to(0.35, { y: y + 36 }, 'quadIn')
      .call(() => soundManager.playSound('rockDrop'));
  }

  /** On straight roads he would always come a step too late. */
  private get isOutOfStep(): boolean {
    const { hunter, prey } = this.at;
    const { columns } = this.town;
    const steps = (place: number) => (place % columns) + Math.trunc(place / columns);
    return (steps(hunter) - steps(prey)) % 2 === 0;
  }

  /** Shows him the way over the loose road, or where to lay it first. */
  private teach(): void {
    this.lesson?.destroy();
    this.lesson = undefined;
    if (!this.given.chase.hasLooseRoad) {
      this.lead();
      return;
    }
    const isLost = this.isHuntersTurn && this.isOutOfStep && this.movesInVain >= PATIENCE;
    const { looseRoad, hints } = this.given;
    if (!isLost || !looseRoad.active || !hints.parent) return;
    const { hunter } = this.at;
    const isNear = (road: Road) => road.includes(hunter);
    const lies = this.town.diagonals.find(isNear);
    const fits = this.slants.find(isNear);
    const way = lies
      ? [hunter, lies[0] === hunter ? lies[1] : lies[0]].map((place) => this.placeOf(place))
      : fits && [looseRoad.position, this.middleOf(fits)];
    if (way) this.lesson = demonstrate(hints.parent, way);
  }

  private lead(): void {
    const { parent } = this.given.hints;
    if (!parent || !this.plan || !this.isHuntersTurn || this.moves < LONG) return;
    const { hunter, prey } = this.at;
    const way = [hunter, this.plan(hunter, prey)].map((place) => this.placeOf(place));
    this.lesson = demonstrate(parent, way);
  }

  /** Rings around all places that the hunter can reach now. */
  private showHints(): void {
    this.teach();
    const places = this.isHuntersTurn ? this.reach : [];
    const rings = places.map((place) => ({
      circle: this.placeOf(place),
      radius: 50,
      stroke: { color: 0xffc93c, width: 9 },
    }));
    this.given.hints
      .need(Drawing)
      .clear()
      .draw(...rings);
  }

  // ---- The loose road

  private lift(touch: Touch): void {
    if (this.dragging || this.verdict) return;
    this.dragging = touch;
    Object.assign(this.given.looseRoad, { scale: 1.08, order: 3 });
  }

  private roadMoveFun(touch: Touch): void {
    if (touch !== this.dragging) return;
    const { looseRoad } = this.given;
    if (looseRoad.parent)
      looseRoad.position = plus(looseRoad.position, touch.movedIn(looseRoad.parent));
  }

  private RoadEndFun(touch: Touch): void {
    if (touch !== this.dragging) return;
    this.dragging = null;
    const { looseRoad } = this.given;
    const away = (road: Road) => distance(this.middleOf(road), looseRoad.position);
    const [nearest] = this.slants.sort((a, b) => away(a) - away(b));
    const fits = away(nearest) < NEAR;
    if (fits) {
      this.town = { ...this.town, diagonals: [nearest] };
      soundManager.playSound('lineDrop');
    }
    const home = this.middleOf(this.town.diagonals[0]);
    looseRoad.tween().to(fits ? 0.2 : 0.4, { ...home, scaleX: 1, scaleY: 1 }, 'quadOut');
    looseRoad.order = 1;
    this.showHints();
  }

  private middleOf([a, b]: Road): Point {
    return between(this.placeOf(a), this.placeOf(b), 0.5);
  }

  /** All places where the loose road fits. */
  private get slants(): Road[] {
    const { columns, rows } = this.town;
    return Array.from(
      { length: columns * rows },
      (_, place): Road => [place, placeAt(this.town, place, 'downLeft')],
    ).filter(([, other]) => other >= 0);
  }
}
