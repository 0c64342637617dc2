import { popIn, writeNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { raise } from '../../kit/carry';
import { endLesson, teachAgain } from '../../kit/guide';
import { hop, tipOver, wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { clamp, distance, type Node, type Point } from '../../stage';
import { Dye } from './Dye';
import { Dragged } from './dragging';
import { type Arrival, Lanes, type Mover } from './Lanes';
import { END, endOf, laneX, RIVER, SHORE, START } from './places';

/** What is said in it. */
interface Words {
  /** When the first one comes to the water. */
  atWater: string;
  /** By whoever comes to the wrong host. */
  astray: string;
}

interface LaneGiven {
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
  /** Leads one lane over the river. Where that is deep, all others must be lifted onto the bridge. */
  bridge: Node;
  isDeep?: boolean;
  words: Words;
  MoveSpeed?: number;
  receiveNum?: number;
}

/** Px below a host where whoever came to the wrong one is seen beside him. */
const CLEAR = 110;
/** Where somebody's words stand. */
const ABOVE = { x: 0, y: 105 };
const BELOW = { x: 0, y: -135, tail: 'above' } as const;
/** Seconds. */
const PATIENCE = 3;

/** How near a host must be dropped to another one, and from where on he clings to him. */
const NEAR = 40;
const MAGNET = 110;

/** Everybody goes straight up to the host at the end of his lane; hosts can trade places. */
export class JOT_ConenectLine extends LevelBase<LaneGiven> {
  private readonly wanted = this.given.receiveNum ?? 10;
  readonly lanes = new Lanes([...this.given.order], {
    length: END - START,
    speed: this.given.MoveSpeed ?? 100,
    wanted: this.wanted,
    water: this.given.isDeep ? { gone: SHORE - START, bridge: RIVER.bridge } : undefined,
  });
  private hasBegun = false;
  /** Who has come to the water where there is no bridge. */
  private readonly wet = new Set<Mover>();

  override start(): void {
    for (const [kind, host] of this.given.hosts.entries()) {
      host.add(JOT_ContDragItem, { level: this, kind });
      this.showCount(kind);
    }
    this.settle(0);
    for (const template of this.given.templates) {
      const start = () => remark(template, '先按开始！', ABOVE);
      template.onTouch({ start }, this);
    }
    this.every(PATIENCE, () => this.beg());
    const { bridge, isDeep, road } = this.given;
    const start = () => remark(bridge, '我搬不动，搬车位吧！', BELOW);
    if (isDeep) bridge.onTouch({ start }, this);
    road.onTouch({ start: () => this.offerHosts(), lift: () => teachAgain(this) }, this);
  }

  /** Whoever draws on the empty road sees what he can drag instead. */
  private offerHosts(): void {
    soundManager.playSound('lift');
    for (const host of this.given.hosts) hop(host, 2, 24);
  }

  /** Whoever waits at the river would like to be lifted over it. */
  private beg(): void {
    for (const [mover, node] of this.nodes) if (this.lanes.isWaiting(mover)) wriggle(node);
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

  private vanish(node: Node): void {
    node
      .tween()
      .to(0.15, { scaleX: 0, scaleY: 0 })
      .call(() => node.destroy());
  }

  private readonly nodes = new Map<Mover, Node>();

  private showMovers(): void {
    for (const mover of this.lanes.movers) {
      const node = this.nodes.get(mover) ?? this.send(mover);
      if (mover.isHeld) continue;
      node.position = { x: laneX(mover.lane), y: START + mover.gone };
      node.order = Math.round(1500 - node.y);
      this.meetWater(mover, node);
    }
  }

  private send(mover: Mover): Node {
    const { templates, hosts, MoveLayer, isDeep } = this.given;
    const node = templates[mover.kind].clone();
    if (isDeep) node.add(JOT_ContMoveItem, { level: this, mover });
    else node.onTouch({ start: () => hosts.forEach(wriggle) }, this);
    node.active = true;
    MoveLayer.append(node);
    popIn(node, 0.2);
    this.nodes.set(mover, node);
    return node;
  }

  private meetWater(mover: Mover, node: Node): void {
    const { hosts, isDeep, words } = this.given;
    const isThere = mover.lane !== RIVER.bridge && node.y >= (isDeep ? SHORE : RIVER.y);
    if (!isThere || this.wet.has(mover)) return;
    if (this.wet.size === 0) {
      remark(node, words.atWater, isDeep ? BELOW : ABOVE);
      if (!isDeep) hosts.forEach(wriggle);
    }
    this.wet.add(mover);
    if (isDeep) {
      soundManager.playSound('honk');
      wriggle(node);
    } else {
      soundManager.playSound('splash');
      node.getBelow(Dye)?.washOff();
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
      // Outside the ring around him.
      remark(node, this.given.words.astray, BELOW);
      return;
    }
    soundManager.playSound('luozi');
    hop(receiver);
    this.showCount(host);
    if (this.given.isDeep) this.park(node, receiver);
    else this.vanish(node);
  }

  /** From now on he goes wherever his host does. */
  private park(node: Node, host: Node): void {
    node.touchListeners.length = 0;
    node.moveTo(host, { keepPlace: true });
    node.tween().to(0.15, { x: 0, y: 0, scaleX: 0.9, scaleY: 0.9 }, 'quadOut');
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

  /** Somebody was let go: in the lane with the bridge he goes on, elsewhere he goes back. */
  drop(mover: Mover, node: Node): void {
    const { position } = node;
    const { bridge } = this.given;
    const isOver = START + mover.gone > RIVER.y;
    mover.isHeld = false;
    if (Math.abs(position.x - bridge.x) < bridge.width / 2) {
      mover.lane = RIVER.bridge;
      // Nobody is set down beyond the bridge, where he might have arrived already.
      const farthest = isOver ? mover.gone : RIVER.y - START;
      mover.gone = clamp(position.y - START, 0, farthest);
    } else if (position.y > SHORE + CLEAR / 2) {
      remark(node, isOver ? '让车位来接我！' : '我不会飞，走桥吧！', BELOW);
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
    this.given.level.drop(this.given.mover, this.node);
  }
}
