import { soundManager } from '../../framework/soundManager';
import { hop, land } from '../../kit/hop';
import { Haste } from '../../kit/hurry';
import { type JoinEnd, type JoinGiven, JoinLevel } from '../../kit/join';
import { between, type Node, type Point } from '../../stage';
import { ConnectMoveItem } from './ConnectMoveItem';
import { Danger } from './dangers';
import { Bubble, Goal, Hideout } from './goals';
import type { Preview } from './Preview';
import { type End, March, type Marcher, type News, placeOf, type Terms } from './rules/March';
import { Road } from './rules/Road';
import type { Layout, Trip } from './trip';

export interface ConnectGiven extends JoinGiven {
  layout: Layout;
  terms: Terms;
  /** Who sets off, by line; copied where several come one after another. */
  walkers: readonly Node[];
  /** By danger. */
  dangers: readonly Node[];
  /** By bubble. */
  bubbles: readonly Node[];
  preview: Preview;
  crash?: string;
  calls?: Trip['calls'];
}

/** Steps from one look ahead to the next while a line grows: it takes a while. */
const LOOK = 4;

/** Lines that the player draws become ways, and those for whom they were drawn walk them. */
export class KAV_NewConenectLine extends JoinLevel<ConnectGiven> {
  /** By the lines of those who walk them. */
  protected readonly roads = new Map<number, Road>();
  protected readonly march = new March(this.given.terms);
  private readonly nodes = new Map<Marcher, Node>();
  /** Where each line leads. */
  private readonly goals = new Map<number, JoinEnd>();
  private isForeseen = true;
  private isSettled = false;
  private age = 0;

  /** Which line an end sets off on; -1 for goals. */
  private lineOf(end: JoinEnd): number {
    return this.given.layout.starts.findIndex(({ at }) => at === end.at);
  }

  /** Somebody who has no way yet. */
  protected isWaiting(end: JoinEnd): boolean {
    const line = this.lineOf(end);
    return line >= 0 && !this.roads.has(line);
  }

  protected mayStart(end: JoinEnd): boolean {
    return this.isWaiting(end);
  }

  protected override isPartner(a: JoinEnd, b: JoinEnd): boolean {
    return super.isPartner(a, b) && this.lineOf(a) < 0 !== this.lineOf(b) < 0;
  }

  protected override mayEnd(to: JoinEnd, from: JoinEnd): boolean {
    return this.isWaiting(to) || this.isWaiting(from);
  }

  protected isOutside(at: Point): boolean {
    return this.given.layout.isOutside(at);
  }

  protected join(from: JoinEnd, to: JoinEnd, points: Point[]): void {
    const [start, goal] = this.lineOf(from) < 0 ? [to, from] : [from, to];
    if (start === to) points.reverse();
    const line = this.lineOf(start);
    this.lines.push({ letter: from.letter, points });
    this.roads.set(line, new Road(points));
    this.goals.set(line, goal);
    this.joined(line);
  }

  private get isDrawn(): boolean {
    return this.roads.size === this.given.terms.need;
  }

  /** All set off as soon as everybody has a way. */
  protected joined(_line: number): void {
    if (this.isDrawn) this.MoveStart(this.roads);
    else this.callWaiting();
  }

  /** Those without a way want one, too. */
  protected callWaiting(): void {
    this.cancel(this.wave);
    this.every(3, this.wave, { first: 1 });
  }

  private readonly wave = () => {
    if (this.stroke || this.isDrawn || this.verdict) return;
    const { ends, calls } = this.given;
    for (const { node, letter } of ends.filter((end) => this.isWaiting(end))) {
      hop(node, 2);
      if (calls?.[letter]) node.need(ConnectMoveItem).say(calls[letter]);
    }
  };

  /** With all lines drawn there is nothing left to do but watch. */
  protected override begin(at: Point): void {
    super.begin(at);
    if (!this.hadEnd) this.haste.tap();
  }

  private get haste(): Haste {
    return this.given.phyStage.need(Haste);
  }

  protected MoveStart(roads: ReadonlyMap<number, Road>): void {
    for (const line of roads.keys()) this.given.walkers[line].need(ConnectMoveItem).call();
    this.march.start(roads);
    if (!this.isDrawn) return;
    this.haste.setOff();
    const end = this.march.foresee();
    if (end) this.conclude(end.won ? 'won' : 'lost');
  }

  protected override show(): void {
    super.show();
    this.isForeseen = false;
  }

  private foresee(): void {
    this.isForeseen = true;
    const { stroke, roads } = this;
    const { preview } = this.given;
    const line = stroke ? this.lineOf(stroke.from) : -1;
    const planned = new Map(roads);
    if (stroke && line >= 0) planned.set(line, new Road(stroke.points));
    if (this.isDrawn) preview.hide();
    // Nobody can take a line back.
    else this.isStuck = preview.show(planned, line < 0 ? undefined : line) && !stroke;
  }

  override update(): void {
    const { march } = this;
    this.age++;
    if (!this.isForeseen && this.age % LOOK === 0) this.foresee();
    if (this.hadEnd || !march.hasBegun) return;
    for (let step = 0; step < this.haste.factor && !march.end; step++)
      for (const news of march.step()) this.tell(news);
    for (const marcher of march.walking)
      this.nodeOf(marcher)
        .need(ConnectMoveItem)
        .go(placeOf(marcher), marcher.road.heading(marcher.gone));
    if (march.verdict && !this.isSettled) this.settle(march.verdict);
    if (!march.end) return;
    this.haste.arrive();
    this.decide(march.end);
  }

  /** Who sets off is a copy, so that others may follow him. */
  private nodeOf(marcher: Marcher): Node {
    const known = this.nodes.get(marcher);
    if (known) return known;
    const { walkers, phyStage, terms } = this.given;
    const template = walkers[marcher.line];
    land(template);
    const node = template.clone();
    node.active = true;
    phyStage.append(node);
    template.active = !!terms.space && template.active;
    this.nodes.set(marcher, node);
    return node;
  }

  /** One more is on his way. */
  protected cameOut(_line: number): void {}

  protected goalOf(line: number): Goal | undefined {
    return this.goals.get(line)?.node.need(Goal);
  }

  private tell(news: News): void {
    const { who } = news;
    const node = this.nodeOf(who);
    if (news.what === 'out') this.cameOut(who.line);
    if (news.what === 'home') {
      this.nodes.delete(who);
      this.goalOf(who.line)?.welcome(node, this.march.arrived[who.line]);
    }
    if (news.what === 'took') this.given.bubbles[news.bubble].need(Bubble).pop();
    if (news.what === 'met') {
      this.clash(node, this.nodeOf(news.other));
      // The first line is A's.
      this.goalOf(0)?.mock(this.given.crash);
    }
    if (news.what === 'hurt') this.seize(node, this.given.dangers[news.danger]);
    if (news.what === 'strayed') this.fail(node, this.goalOf(news.door)?.node);
  }

  private seize(who: Node, danger: Node): void {
    this.fail(who, danger);
    danger.need(Danger).seize(who);
  }

  private clash(...both: [Node, Node]): void {
    this.fail(...both);
    both[1].need(ConnectMoveItem).fall();
    this.ShowObj('ef_Die', (dust) => {
      dust.worldPosition = between(both[0].worldPosition, both[1].worldPosition, 0.5);
    });
  }

  private fail(who: Node, ...culprits: (Node | undefined)[]): void {
    soundManager.playSound('Attack');
    who.need(ConnectMoveItem).fall();
    this.Lose(who, ...culprits.filter((one) => one !== undefined));
  }

  /** Those who got too few visitors don't wait in silence for the end. */
  private settle({ failed }: End): void {
    this.isSettled = true;
    this.after(0.5, () => {
      for (const line of failed) this.goalOf(line)?.laugh();
    });
  }

  private decide({ won, failed }: End): void {
    // Who is found has something to say.
    const isFound = [...this.goals.values()].some(({ node }) => node.get(Hideout));
    if (won) this.Win(undefined, isFound);
    else this.Lose(...failed.flatMap((line) => this.goalOf(line)?.node ?? []));
  }
}
