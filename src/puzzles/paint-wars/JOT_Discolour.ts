import { colours, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { hearCarrying } from '../../kit/carry';
import { hush, remark } from '../../kit/remark';
import { TurnLevel } from '../../kit/turns';
import type { Culprit, LevelInfo } from '../../shell/levels';
import {
  Drawing,
  distance,
  drawing,
  insidePolygon,
  type Label,
  minus,
  type Node,
  type Point,
  plus,
  times,
  turned,
  unit,
} from '../../stage';
import { middleOf, outlineOf, type WorldMap } from './lands';
import { groupOf, rulesOf, SHOTS, type Shot, type War } from './war';

const COLORS = { green: 0x8fd65e, blue: 0x8aa6f5 };
const PAINT = { green: colours.green, blue: 0x4a6cf0 };
const HEIGHT = 132;
/** Paintballs in a volley, and the seconds between two of them. */
const BALLS = 7;
const BEAT = 0.07;
const FLIGHT = 0.45;
/** Seconds in which the paint gets from one land to the next. */
const SPREAD = 0.16;
/** So far around somebody's middle a finger means him. */
const BREADTH = 60;

const colourOf = (isGreen: boolean) => (isGreen ? 'green' : 'blue');

/** Who shoots paint at somebody else's land gets all of it that hangs together, and its people. */
export class JOT_Discolour extends TurnLevel<
  War,
  Shot,
  {
    map: WorldMap;
    GameArea: Node;
    /** One for each land. */
    shapes: readonly Node[];
    arrow: Node;
    air: Node;
    left: Label;
  }
> {
  readonly rules = rulesOf(this.given.map);
  private readonly outlines = this.given.map.lands.map((land) => outlineOf(this.given.map, land));
  readonly middles = this.given.map.lands.map((land) => middleOf(this.given.map, land));
  private people: Node[] = [];

  override Init(info: LevelInfo): Promise<void> {
    const { GameArea, map } = this.given;
    this.count();
    this.people = map.lands.map((_, i) => this.settler(i, this.now.greens[i]));
    for (const i of map.lands.keys()) this.paint(i, this.now.greens[i]);
    hearCarrying<number>(GameArea, this, {
      things: () => (this.isFree ? map.lands.keys() : []),
      away: (i, place) => distance(place, plus(this.middles[i], { x: 0, y: 10 })) - BREADTH,
      lift: (i) => {
        soundManager.playSound('lagong');
        this.people[i].need(Actor).hop(1);
      },
      move: (i, place) => this.aim(i, place),
      drop: (i, place) => this.fire(i, this.landAt(place)),
    });
    return super.Init(info);
  }

  private count(): void {
    showNumber(this.given.left, SHOTS - this.now.shots);
  }

  private settler(land: number, isGreen: boolean): Node {
    const { x, y } = this.middles[land];
    const mood = isGreen ? 'calm' : 'happy';
    const who = isGreen ? 'sheep' : 'wolf';
    const node = actor(who, { x, y: y - HEIGHT / 2 + 8, height: HEIGHT, mood, order: 2000 - y });
    this.given.GameArea.append(node);
    return node;
  }

  private paint(land: number, isGreen: boolean, glow = 0): void {
    const polygon = this.outlines[land];
    const stroke = { color: 0xffffff, width: 7 + glow };
    this.given.shapes[land]
      .need(Drawing)
      .clear()
      .draw({ polygon, fill: COLORS[colourOf(isGreen)], stroke });
  }

  private landAt(place: Point): number {
    return this.outlines.findIndex((outline) => insidePolygon(place, outline));
  }

  /** The arrow ends at the finger. All land that would be won lights up. */
  private aim(from: number, place: Point): void {
    const { arrow, map } = this.given;
    const { greens } = this.now;
    const target = this.landAt(place);
    const isFoe = target >= 0 && greens[target] !== greens[from];
    const group = isFoe ? groupOf(map, this.now, target) : [];
    for (const i of map.lands.keys()) this.paint(i, greens[i], group.includes(i) ? 9 : 0);
    for (const [i, one] of this.people.entries())
      one.need(Actor).mood = group.includes(i) ? 'scared' : greens[i] ? 'calm' : 'happy';
    const start = this.middles[from];
    const way = unit(minus(place, start));
    const shown = arrow.need(Drawing).clear();
    if (distance(start, place) < BREADTH) return;
    const color = PAINT[colourOf(greens[from])];
    const line = [plus(start, times(way, 50)), place];
    const head = [0, 150, -150].map((turn) =>
      plus(place, turned(times(way, turn ? 34 : 12), turn)),
    );
    shown.draw(
      { line, stroke: { color: 0xffffff, width: 26 } },
      { polygon: head, fill: color, stroke: { color: 0xffffff, width: 14 } },
      { line, stroke: { color, width: 13 } },
      { polygon: head, fill: color, stroke: { color, width: 4 } },
    );
  }

  private fire(from: number, to: number): void {
    const { arrow, map } = this.given;
    arrow.need(Drawing).clear();
    for (const i of map.lands.keys()) this.paint(i, this.now.greens[i]);
    if (to === from) this.say(from, '从我这儿拖过去！');
    else if (to >= 0) this.take([from, to]);
  }

  private say(land: number, words: string, seconds?: number): void {
    hush(this.node);
    remark(this.people[land], words, {}, seconds);
  }

  protected override async show([from, to]: Shot, before: War): Promise<void> {
    const isGreen = before.greens[from];
    this.count();
    for (let i = 0; i < BALLS; i++) this.after(BEAT * i, () => this.throwPaint(from, to, isGreen));
    await this.wait(FLIGHT + BEAT * 2);
    const group = groupOf(this.given.map, before, to);
    group.forEach((land, i) => {
      this.after(SPREAD * i + 0.01, () => this.convert(land, isGreen));
    });
    await this.wait(SPREAD * group.length + 0.5);
    if (!isGreen && !this.verdict) this.giveHint();
  }

  /** A sheep that is left can shoot as well as the wolves can. */
  private giveHint(): void {
    const { hint } = this.given.map;
    const sheep = this.now.greens.indexOf(true);
    if (!hint || sheep < 0) return;
    this.people[sheep].need(Actor).hop(2);
    this.say(sheep, hint, 4);
  }

  private throwPaint(from: number, to: number, isGreen: boolean): void {
    const [start, end] = [this.middles[from], this.middles[to]];
    const fill = PAINT[colourOf(isGreen)];
    const stroke = { color: 0xffffff, width: 4 };
    const ball = drawing(start, { circle: { x: 0, y: 0 }, radius: 13, fill, stroke });
    this.given.air.append(ball);
    soundManager.playSound('line1');
    const highest = Math.max(start.y, end.y) + 70;
    ball
      .tween()
      .together(
        (across) => across.to(FLIGHT, { x: end.x }),
        (up) => up.to(FLIGHT / 2, { y: highest }, 'quadOut').to(FLIGHT / 2, { y: end.y }, 'quadIn'),
      )
      .to(0.12, { scaleX: 3, scaleY: 2.4, opacity: 0 })
      .call(() => ball.destroy());
  }

  /** The land takes the colour, and who lives there becomes like the shooter. */
  private convert(land: number, isGreen: boolean): void {
    this.paint(land, isGreen);
    const shape = this.given.shapes[land];
    shape.tween().to(0.08, { y: -8 }).to(0.2, { y: 0 }, 'backOut');
    soundManager.playSound(isGreen ? 'bleat' : 'normalMode/plop');
    this.ShowObj('ef_Die', (dust) => {
      dust.worldPosition = this.people[land].worldMiddle;
    });
    this.people[land].destroy();
    this.people[land] = this.settler(land, isGreen);
    const { figure } = this.people[land].need(Actor).given;
    figure.scaleX = 0.2;
    figure.tween().to(0.3, { scaleX: 1 }, 'backOut');
  }

  protected override culprits(): Culprit[] {
    return this.people.filter((_, i) => this.now.greens[i]);
  }
}
