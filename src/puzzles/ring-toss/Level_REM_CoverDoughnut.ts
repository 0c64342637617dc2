import { invite, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hearCarrying } from '../../kit/carry';
import { hop, wriggle } from '../../kit/hop';
import { next } from '../../kit/pick';
import { hush, remark } from '../../kit/remark';
import { LevelBase, titleEdge } from '../../shell/levels';
import {
  type Button,
  distance,
  Label,
  length,
  minus,
  type Node,
  type Point,
  plus,
  stage,
} from '../../stage';
import { Body } from '../../stage/physics';
import { type Doughnut, doughnut, letGo } from './doughnut';
import { Bottom, GunZi } from './sensors';

const WANTED = 3;
const PUSH = { x: 800, y: 1500 };
/** From the row down to where the next one waits, and from icon to icon. */
export const DROP = 150;
export const APART = 75;
/** Px from the stick from which on it wasn't the stick that one fell for. */
const AWAY = 130;
/** Seconds after which one that lies somewhere has missed. */
const PATIENCE = 0.8;
const CREEPING = 12;

/** A doughnut on its way. It ends once: around the stick, or anywhere else. */
interface Flight extends Doughnut {
  isDragged: boolean;
  /** Away from the stick first. */
  wentBack?: boolean;
  restedFor: number;
}

/** Doughnuts are thrown over a stick. Those that wait in the row can also be taken there by hand. */
export class Level_REM_CoverDoughnut extends LevelBase<{
  GameNode: Node;
  stick: Node;
  floor: Node;
  showNode: Node;
  lb_CGGS: Node;
  launch: Point;
}> {
  /** Those on the stick. */
  protected override readonly glad: Node[] = [];
  private CGGS = 0;
  private row = [...this.given.showNode.children];
  /** Waits at the launch point or was thrown from there. Until it lands, the buttons push it. */
  private current?: Flight;
  private held?: Flight;
  /** On its way from the row to the launch point. */
  private coming?: Node;
  /** What the next one says when one has only bumped into the stick. */
  private readonly advice = ['离得太近，跳不过去！', '要不，先往后跳？'];
  private words?: string;
  private readonly flying = new Set<Flight>();
  private missed?: Node;
  /** One was wanted when the row was empty. What is still on its way decides then. */
  private isLast = false;

  override onLoad(): void {
    const { stick, floor } = this.given;
    stick.need(GunZi).given.target = this;
    floor.need(Bottom).given.target = this;
  }

  override start(): void {
    this.hearHands();
    this.after(0.5, this.showNodeNormalAni);
    // The row is alive: who looks at it closely gets an idea.
    this.every(4, () => this.row.forEach(wriggle));
  }

  private closeRow(): void {
    this.row.forEach((icon, i) => {
      icon.stopTweens('row');
      icon
        .tween()
        .tagged('row')
        .to(0.3, { x: -APART * i });
    });
  }

  /** The next one comes down to the launch point. */
  private readonly showNodeNormalAni = (): void => {
    this.cancel(this.showNodeNormalAni);
    if (this.hadEnd) return;
    const next = this.row.shift();
    if (!next) {
      this.isLast = true;
      return;
    }
    this.coming = next;
    this.closeRow();
    soundManager.playSound('glide');
    next.stopTweens();
    next
      .tween()
      .to(0.2, { x: 0, y: -DROP, scaleX: 1, scaleY: 1 })
      .call(() => this.arrive());
  };

  /** A quick player may have called it a moment earlier. */
  private arrive(): void {
    if (!this.coming) return;
    this.coming.destroy();
    this.coming = undefined;
    this.current = this.make(this.given.launch, false);
    this.advise(this.current);
  }

  private advise({ up }: Flight): void {
    if (this.words) remark(up, this.words, { x: 0, y: -120, tail: 'above' }, 3);
    this.words = undefined;
  }

  private make(place: Point, isDragged: boolean): Flight {
    const made = doughnut(place, isDragged ? 'ttq_Mouse' : 'doughnut');
    this.given.GameNode.append(made.up, made.down);
    return { ...made, isDragged, restedFor: 0 };
  }

  private release(flight: Flight): void {
    if (this.flying.has(flight)) return;
    this.flying.add(flight);
    letGo(flight);
  }

  // ---- The buttons

  onBtnLeft(_?: string, button?: Button): void {
    this.push(1, button);
  }
  onBtnRight(_?: string, button?: Button): void {
    this.push(-1, button);
  }

  private push(side: 1 | -1, button?: Button): void {
    if (!this.current && !this.hadEnd) this.hurry();
    const { current } = this;
    if (!current || this.hadEnd) {
      button?.refuse();
      return;
    }
    hush(current.up);
    current.wentBack ??= side < 0;
    this.release(current);
    soundManager.playSound('swing');
    const half = side > 0 ? current.down : current.up;
    half.need(Body).velocity = { x: side * PUSH.x, y: PUSH.y };
  }

  /** Whoever is quicker than the next one has it at once. */
  private hurry(): void {
    if (!this.coming && this.row.length > 0) this.showNodeNormalAni();
    if (this.coming) this.arrive();
  }

  // ---- The hand

  private hearHands(): void {
    const { GameNode, showNode } = this.given;
    const placeOf = (icon: Node) => plus(showNode.position, icon.position);
    let from: Point = { x: 0, y: 0 };
    hearCarrying<Node>(GameNode, this, {
      things: () => (this.hadEnd ? [] : this.row),
      away: (icon, place) => distance(placeOf(icon), place) - APART / 2,
      lift: (icon, place) => {
        this.row.splice(this.row.indexOf(icon), 1);
        icon.destroy();
        this.closeRow();
        soundManager.playSound('lift');
        from = place;
        this.held = this.make(place, true);
      },
      move: (_, __, way) => {
        const { held } = this;
        if (held) for (const half of [held.up, held.down]) half.position = plus(from, way);
      },
      drop: () => {
        const { held } = this;
        this.held = undefined;
        if (held) this.release(held);
      },
    });
  }

  // ---- How they end

  private flightOf(half: Node): Flight | undefined {
    return [...this.flying].find(({ up, down }) => up === half || down === half);
  }

  /** Called by the stick. */
  addCGGS(half: Node): void {
    const flight = this.flightOf(half);
    if (!flight || this.hadEnd) return;
    this.flying.delete(flight);
    this.CGGS++;
    this.glad.push(half);
    soundManager.playSound('ding');
    invite(this.given.lb_CGGS);
    this.after(0.6, () => invite(this.given.lb_CGGS, false));
    if (this.CGGS === WANTED) {
      this.Win();
      return;
    }
    if (flight === this.current) {
      this.current = undefined;
      // It can hardly wait, and needn't: a push calls it at once.
      hop(this.row[0] ?? null, 6, 40);
      this.after(1.5, this.showNodeNormalAni);
    }
  }

  /** Called by the floor. */
  destroyUpAndDown(half: Node): void {
    const flight = this.flightOf(half);
    if (flight) this.miss(flight);
  }

  private miss(flight: Flight): void {
    this.flying.delete(flight);
    this.missed = flight.up;
    soundManager.playSound('plate');
    const place = minus(flight.down.worldPosition, this.node.worldPosition);
    this.ShowObj('ef_Die', (puff) => {
      puff.position = place;
    });
    const isThrown = flight === this.current;
    if (isThrown) {
      this.current = undefined;
      this.words = this.adviceFor(flight);
    }
    this.after(0, () => {
      if (isThrown) this.showNodeNormalAni();
      if (!this.hadEnd) this.judge();
      // The last one stays, for all to see.
      if (this.hadEnd) return;
      flight.up.destroy();
      flight.down.destroy();
    });
  }

  private adviceFor({ up, wentBack }: Flight): string {
    const ahead = up.x - this.given.stick.x;
    if (ahead > 0) return '跳过头啦！';
    if (ahead < -AWAY) return '太远了，够不着！';
    if (wentBack) return '差一点，再跳高些！';
    return next(this.advice);
  }

  /** Nobody loses as long as one is in the hand or in the air. */
  private judge(): void {
    const busy = this.flying.size + Number(!!this.held);
    const waits = Number(!!this.current && !this.flying.has(this.current));
    const coming = Number(!!this.coming);
    this.isStuck = this.CGGS + this.row.length + coming + waits + busy < WANTED;
    if (this.isLast && busy === 0) this.Lose(this.culprit);
  }

  /** Who has just missed; where nobody is to be seen, there are too few. */
  private get culprit(): Node {
    const { missed } = this;
    const isSeen = missed?.isValid && Math.abs(missed.worldPosition.x) < stage.width / 2;
    return isSeen ? missed : this.given.lb_CGGS;
  }

  /** Half of it at least looks out below the title: what nobody sees can't be steered. */
  private keepInSight({ up, down }: Flight): void {
    if (up.worldPosition.y < titleEdge()) return;
    for (const half of [up, down]) {
      const body = half.need(Body);
      body.velocity = { x: body.velocity.x, y: Math.min(0, body.velocity.y) };
    }
  }

  override update(seconds: number): void {
    const { lb_CGGS, showNode } = this.given;
    showNumber(lb_CGGS.need(Label), `成功套中:${this.CGGS}`);
    // So that it is clear which one flies.
    showNode.opacity = this.flying.size > 0 ? 110 : 255;
    for (const flight of [...this.flying]) {
      this.keepInSight(flight);
      const { node, velocity } = flight.up.need(Body);
      flight.restedFor = length(velocity) < CREEPING ? flight.restedFor + seconds : 0;
      const { x, y } = node.worldPosition;
      const isOut = Math.abs(x) > stage.width / 2 + 80 || y < -stage.height / 2;
      if (isOut || flight.restedFor > PATIENCE) this.miss(flight);
    }
    if (!this.hadEnd) this.judge();
  }
}
