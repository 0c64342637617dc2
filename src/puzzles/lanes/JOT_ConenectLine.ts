import { popIn, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { raise } from '../../kit/carry';
import { endLesson, teachAgain } from '../../kit/guide';
import { hop, tipOver } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { distance, type Node, type Point } from '../../stage';
import { Dragged } from './dragging';
import { type Arrival, Lanes, type Mover, type Water } from './Lanes';
import { END, endOf, laneX, RIVER, START } from './places';

export interface LaneGiven {
  MoveLayer: Node;
  road: Node;
  /** By kind: who is copied for each wave, and who waits for them. */
  templates: readonly Node[];
  hosts: readonly Node[];
  /** The kind of host that stands at the end of each lane at first. */
  order: readonly number[];
  okBtn: Node;
  /** Hide who will come, until all set off. */
  doors?: readonly Node[];
  /** Leads one lane over the river. */
  bridge: Node;
  MoveSpeed?: number;
  receiveNum?: number;
}

/** Px below a host where whoever came to the wrong one is seen beside him. */
export const CLEAR = 110;
/** Where somebody's words stand. */
export const BELOW = { tail: 'above' } as const;

/** How near a host must be dropped to another one, and from where on he clings to him. */
const NEAR = 40;
const MAGNET = 110;

/**
 * Everybody goes straight up to the host at the end of his lane; hosts can trade places. What the river
 * on the way does to them is up to the subclass.
 */
export abstract class JOT_ConenectLine extends LevelBase<LaneGiven> {
  private readonly wanted = this.given.receiveNum ?? 10;
  readonly lanes = new Lanes([...this.given.order], {
    length: END - START,
    speed: this.given.MoveSpeed ?? 100,
    wanted: this.wanted,
    water: this.barrier,
  });
  private hasBegun = false;
  /** Who has come to the water where there is no bridge. */
  private readonly wet = new Set<Mover>();
  /** Where that is. */
  protected abstract readonly shore: number;
  /** What somebody says who has come to the wrong host. */
  protected abstract readonly lament: string;
  /** What he says who is touched before all set off. */
  protected abstract readonly advice: string;

  override start(): void {
    for (const [kind, host] of this.given.hosts.entries()) {
      host.add(JOT_ContDragItem, { level: this, kind });
      this.showCount(kind);
    }
    this.settle(0);
    for (const template of this.given.templates) {
      const start = () => remark(template, this.advice);
      template.onTouch({ start }, this);
    }
    const start = () => this.offerHosts();
    this.given.road.onTouch({ start, lift: () => teachAgain(this) }, this);
  }

  /** Where nobody gets on but over the bridge. */
  protected get barrier(): Water | undefined {
    return undefined;
  }

  /** What a finger can do with him. */
  protected abstract equip(node: Node, mover: Mover): void;
  protected abstract meetWater(node: Node, isFirst: boolean): void;
  /** He has come to the right host. */
  protected abstract arrive(node: Node, host: Node): void;

  /** Whoever draws on the empty road sees what he can drag instead. */
  private offerHosts(): void {
    soundManager.playSound('lift');
    for (const host of this.given.hosts) hop(host, 2, 24);
  }

  onOkBtn(): void {
    const { okBtn, templates, doors = [] } = this.given;
    for (const shown of [okBtn, ...templates]) shown.active = false;
    endLesson(this);
    if (doors.length > 0) soundManager.playSound('creak');
    for (const door of doors) door.tween().to(0.3, { scaleX: 0, x: door.x - 60 }, 'quadIn');
    this.hasBegun = true;
  }

  override update(): void {
    if (!this.hasBegun || this.hadEnd) return;
    for (const arrival of this.lanes.step()) this.receive(arrival);
    if (this.hadEnd) return;
    this.showMovers();
    if (!this.lanes.isFull) return;
    for (const host of this.given.hosts) hop(host, 3, 24);
    // Nobody waits for those who are still under way.
    for (const node of this.nodes.values()) this.vanish(node);
    this.Win();
  }

  protected vanish(node: Node): void {
    node
      .tween()
      .to(0.15, { scaleX: 0, scaleY: 0 })
      .call(() => node.destroy());
  }

  protected readonly nodes = new Map<Mover, Node>();

  private showMovers(): void {
    for (const mover of this.lanes.movers) {
      const node = this.nodes.get(mover) ?? this.send(mover);
      if (mover.isHeld) continue;
      node.position = { x: laneX(mover.lane), y: START + mover.gone };
      node.order = Math.round(1500 - node.y);
      if (mover.lane === RIVER.bridge || node.y < this.shore || this.wet.has(mover)) continue;
      this.meetWater(node, this.wet.size === 0);
      this.wet.add(mover);
    }
  }

  private send(mover: Mover): Node {
    const { templates, MoveLayer } = this.given;
    const node = templates[mover.kind].clone();
    this.equip(node, mover);
    node.active = true;
    MoveLayer.append(node);
    popIn(node, 0.2);
    this.nodes.set(mover, node);
    return node;
  }

  private receive({ who, host }: Arrival): void {
    const node = this.nodes.get(who);
    const receiver = this.given.hosts[host];
    this.nodes.delete(who);
    if (!node || this.hadEnd) return;
    if (host !== who.kind) {
      soundManager.playSound('Attack');
      // He bounces off to where he can be seen.
      node.order = 2500;
      node.tween().by(0.2, { y: -CLEAR }, 'quadOut');
      tipOver(node);
      this.Lose(node, receiver, ...this.besides(receiver));
      // Outside the ring around him.
      remark(node, this.lament, BELOW);
      return;
    }
    soundManager.playSound('luozi');
    hop(receiver);
    this.showCount(host);
    this.arrive(node, receiver);
  }

  /** Places all along the other lanes, which may be right: the cross stays off them. */
  private besides(host: Node): Point[] {
    const others = this.given.hosts.filter((other) => other !== host);
    return others.flatMap(({ x }) =>
      [0, 0.2, 0.4, 0.6, 0.8, 1].map((share) => {
        const place = { x, y: START + share * (END - START) };
        return this.node.toLocal(this.given.MoveLayer.toWorld(place));
      }),
    );
  }

  private showCount(kind: number): void {
    const count = this.lanes.counts[kind];
    writeNumber(this.given.hosts[kind], 'count', `${count}/${this.wanted}`);
    const host = this.given.hosts[kind].getBelow(Actor);
    if (host && count === this.wanted) host.mood = 'happy';
  }

  /** Where another host stands whom somebody is about to trade places with. */
  hostNear(kind: number, at: Point, reach: number): number | undefined {
    const { hosts } = this.lanes;
    return hosts.find((host, lane) => host !== kind && distance(endOf(lane), at) < reach);
  }

  placeOf(kind: number): Point {
    return endOf(this.lanes.hosts.indexOf(kind));
  }

  trade(kind: number, other: number): void {
    const { hosts } = this.lanes;
    this.lanes.trade(hosts.indexOf(kind), hosts.indexOf(other));
    endLesson(this);
    soundManager.playSound('swap');
  }

  /** Hosts go where they belong. */
  settle(seconds = 0.2): void {
    for (const [kind, host] of this.given.hosts.entries()) {
      raise(host, false);
      host.tween().to(seconds, this.placeOf(kind), 'quadOut');
    }
  }
}

/** A host who can be dragged onto another one. */
class JOT_ContDragItem extends Dragged<{ level: JOT_ConenectLine; kind: number }> {
  private finger: Point = { x: 0, y: 0 };

  protected mayDrag(): boolean {
    return !this.given.level.hadEnd;
  }

  protected override lifted(): void {
    super.lifted();
    this.finger = this.node.position;
  }

  protected override moved(place: Point): void {
    const { level, kind } = this.given;
    const { x, y } = this.node;
    this.finger = { x: this.finger.x + place.x - x, y: this.finger.y + place.y - y };
    const other = level.hostNear(kind, this.finger, MAGNET);
    this.node.position = other === undefined ? this.finger : level.placeOf(other);
  }

  protected dropped(): void {
    const { level, kind } = this.given;
    const other = level.hostNear(kind, this.node.position, NEAR);
    if (other !== undefined) level.trade(kind, other);
    level.settle();
  }
}
