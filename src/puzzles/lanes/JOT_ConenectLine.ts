import { popIn, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { raise } from '../../kit/carry';
import { hop, tipOver } from '../../kit/hop';
import { LevelBase } from '../../shell/levels';
import { boxHolds, distance, type Node, type Point } from '../../stage';
import { Dragged } from './dragging';
import { type Arrival, Lanes, type Mover } from './Lanes';

interface LaneGiven {
  MoveLayer: Node;
  /** By kind: who is copied for each wave, and who waits for them. */
  templates: readonly Node[];
  hosts: readonly Node[];
  /** The kind of host that stands at the end of each lane at first. */
  order: readonly number[];
  okBtn: Node;
  /** Hide who will come, until all set off. */
  doors?: readonly Node[];
  /** Lies in a lane: whoever is dropped onto it goes on there. */
  bridge: Node;
  MoveSpeed?: number;
  receiveNum?: number;
}

/** Where lanes begin and end. */
export const START = -365;
export const END = 300;
const WIDTH = 224;
export const laneX = (lane: number): number => (lane - 1) * WIDTH;
export const endOf = (lane: number): Point => ({ x: laneX(lane), y: END });

/** Px below a host where whoever came to the wrong one is seen beside him. */
const CLEAR = 110;

/** How near a host must be dropped to another one, and from where on he clings to him. */
const NEAR = 40;
const MAGNET = 110;

/** Everybody walks straight up to the host at the end of his lane; hosts can trade places. */
export class JOT_ConenectLine extends LevelBase<LaneGiven> {
  private readonly wanted = this.given.receiveNum ?? 10;
  readonly lanes = new Lanes([...this.given.order], {
    length: END - START,
    speed: this.given.MoveSpeed ?? 100,
    wanted: this.wanted,
  });
  private hasBegun = false;

  override start(): void {
    for (const [kind, host] of this.given.hosts.entries()) {
      host.add(JOT_ContDragItem, { level: this, kind });
      this.showCount(kind);
    }
    this.settle(0);
  }

  onOkBtn(): void {
    const { okBtn, MoveLayer, templates, doors = [] } = this.given;
    for (const shown of [okBtn, ...templates]) shown.active = false;
    MoveLayer.child('guide')?.destroy();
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
    this.Win();
  }

  private readonly nodes = new Map<Mover, Node>();

  private showMovers(): void {
    const { templates, MoveLayer } = this.given;
    for (const mover of this.lanes.movers) {
      let node = this.nodes.get(mover);
      if (!node) {
        node = templates[mover.kind].clone();
        node.add(JOT_ContMoveItem, { level: this, mover });
        node.active = true;
        MoveLayer.append(node);
        popIn(node, 0.2);
        this.nodes.set(mover, node);
      }
      if (mover.isHeld) continue;
      node.position = { x: laneX(mover.lane), y: START + mover.gone };
      node.order = Math.round(900 - node.y);
    }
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
      return;
    }
    soundManager.playSound('luozi');
    hop(receiver);
    this.showCount(host);
    node
      .tween()
      .to(0.15, { scaleX: 0, scaleY: 0 })
      .call(() => node.destroy());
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
    soundManager.playSound('swap');
  }

  /** Hosts go where they belong. */
  settle(seconds = 0.2): void {
    for (const [kind, host] of this.given.hosts.entries()) {
      raise(host, false);
      host.tween().to(seconds, this.placeOf(kind), 'quadOut');
    }
  }

  /** Somebody was let go: on the bridge he goes on from there, elsewhere he goes back. */
  drop(mover: Mover, { x, y }: Point): void {
    const { bridge } = this.given;
    mover.isHeld = false;
    if (boxHolds(bridge.box, { x, y })) {
      mover.lane = this.lanes.hosts.findIndex((_, lane) => laneX(lane) === bridge.x);
      mover.gone = y - START;
    }
    this.lanes.sort();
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

/** Somebody who can be lifted over to another lane. */
class JOT_ContMoveItem extends Dragged<{ level: JOT_ConenectLine; mover: Mover }> {
  protected mayDrag(): boolean {
    return !this.given.level.hadEnd;
  }

  protected override lifted(): void {
    super.lifted();
    this.given.mover.isHeld = true;
  }

  protected dropped(): void {
    raise(this.node, false);
    this.given.level.drop(this.given.mover, this.node.position);
  }
}
