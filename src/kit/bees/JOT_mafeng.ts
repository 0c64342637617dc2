import { GAME_EVENT } from '../../framework/events';
import { Follow } from '../../shell/components/Follow';
import {
  Component,
  distance,
  length,
  minus,
  type Node,
  type Point,
  plus,
  stage,
  times,
  unit,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener, physics } from '../../stage/physics';
import { JOT_mfLine } from './JOT_mfLine';
import { mafengMan } from './mafengMan';

/** Px/s. */
const DART = 700;
const RECOIL = 500;
const GUIDED = 400;
const LEAVING = 450;
/** A second target is reached at this distance, in px. */
const CLOSE = 140;
/** Degrees by which it tilts when it flies straight up or down. */
const STEEP = 35;
/** Seconds between two looks at the target, and until the first. */
const GLANCE = 0.8;
const FIRST_GLANCE = 0.6;
/** After so many contacts on one flight it shoves more weakly, or has had enough for good. */
const TIRED = 4;
const FED_UP = 10;

/** From -1 to 1. */
const either = (): number => 2 * stage.random() - 1;
/** A way that strays from the given one by up to a half. */
const astray = ({ x, y }: Point): Point => ({ x: x + 0.5 * either(), y: y + 0.5 * either() });

/** Knows ways around corners. */
export interface Radar {
  /** The next place on the way to the target, in the world; none when there is no way. */
  getPath(from: Point): Point | undefined;
}

export interface Orders {
  radar?: Radar;
  /** Added to the way in which it shoves lines. */
  push?: Point;
  /** Hunted in turns with the first one. */
  second?: Node;
}

/**
 * A bee. It darts at its target, bounces off whatever it meets, and stings when nothing stands
 * between them.
 */
export class JOT_mafeng
  extends Component<{
    picture: Node;
    /** It shoves drawn lines, at `attLineV` px/s. */
    isAttLine?: boolean;
    attLineV?: number;
  }>
  implements ContactListener
{
  protected target?: Node;
  private targets: Node[] = [];
  private radar?: Radar;
  protected push: Point = { x: 0, y: 0 };
  /** The way of the tunnel that it is in. */
  protected guide?: Point;
  protected isAttacking = true;
  private isLeaving = false;
  private isRecoiling = false;
  /** It bounces off a line and minds nothing else. */
  private isDazed = false;
  protected contacts = 0;
  private readonly recover = () => {
    this.contacts = 0;
  };

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.STOP_ATT, this.stopAtt, this);
    this.given.picture.tween().to(0.06, { y: 3 }).to(0.06, { y: -3 }).forever();
  }

  /** Sends it off. */
  att(target: Node, way: Point, { push, second, radar }: Orders = {}): void {
    this.target = target;
    this.targets = second ? [target, second] : [target];
    this.radar = radar;
    if (push) this.push = push;
    this.velocity = times({ x: way.x + stage.random(), y: way.y + either() }, 100);
    this.every(GLANCE, () => this.aim(), { first: FIRST_GLANCE });
  }

  /** It loses interest, turns round and flies off, out of the picture. */
  stopAtt(): void {
    this.isAttacking = false;
    if (this.isLeaving || !this.target) return;
    this.isLeaving = true;
    this.body.linearDamping = 0;
    this.after(0.3 * stage.random(), this.leave);
  }
  private readonly leave = () => {
    const x = this.node.worldPosition.x - (this.target?.isValid ? this.target.worldPosition.x : 0);
    this.velocity = times(unit({ x: Math.sign(x || 1), y: 0.6 + stage.random() }), LEAVING);
  };

  protected get body(): Body {
    return this.node.need(Body);
  }
  protected set velocity(velocity: Point) {
    this.body.velocity = velocity;
    if (velocity.x === 0) return;
    const { picture } = this.given;
    // The picture looks to the left.
    const side = Math.sign(velocity.x);
    picture.scaleX = -side * Math.abs(picture.scaleX);
    picture.angle = side * STEEP * (velocity.y / length(velocity));
  }

  protected get mayAim(): boolean {
    return !this.guide;
  }

  /** From its second target it turns to the first again. */
  private turnBack(): void {
    const [first, second] = this.targets;
    if (second && distance(second.worldPosition, this.node.worldPosition) < CLOSE)
      this.target = first;
  }

  private aim(): void {
    if (this.isRecoiling || this.isDazed) return;
    if (this.guide && !this.mayAim) this.drift(this.guide);
    else if (!this.target?.isValid || !this.isAttacking) return;
    else if (this.contacts > FED_UP) this.isAttacking = false;
    else {
      this.turnBack();
      const at = this.node.worldPosition;
      const way = unit(minus(this.radar?.getPath(at) ?? this.target.worldPosition, at));
      this.velocity = times(astray(way), DART);
    }
  }

  onContactBegin(contact: Contact): void {
    const { other } = contact;
    const [, x, y] = /^(-?\d)_(-?\d)_dirPath/.exec(other.node.name) ?? [];
    if (x) this.guide = { x: Number(x), y: Number(y) };
    const goesOn = this.guide ? this.follow(this.guide, other.node) : this.recoil(contact);
    if (goesOn) this.sting(other.node);
  }

  onContactEnd({ other }: Contact): void {
    if (other.node.name.includes('dirPath')) this.guide = undefined;
  }

  private drift({ x, y }: Point): void {
    const [u, v] = [1 + stage.random(), 1 + stage.random()];
    this.velocity = times({ x: x * u, y: y * v }, GUIDED);
  }

  /** Inside a tunnel it flies on, whatever it meets. */
  protected follow(guide: Point, other: Node): boolean {
    this.contacts++;
    this.after(1, this.recover);
    if (this.isDazed) {
      this.guide = undefined;
      return false;
    }
    this.drift(guide);
    this.shove(other, { x: 0.5 + stage.random(), y: 0.5 + stage.random() });
    return true;
  }

  private recoil({ other: { node }, points: [point] }: Contact): boolean {
    if (!this.target) return true;
    this.contacts++;
    this.after(2, this.recover);
    this.velocity = { x: 0, y: 0 };
    if (this.isDazed) return false;
    this.isDazed = node.get(JOT_mfLine) !== undefined;
    const way = unit(minus(this.node.worldPosition, point ?? node.worldPosition));
    this.velocity = times(way, RECOIL);
    this.isRecoiling = true;
    this.after(0.2, this.calmDown);
    this.shove(node, plus(astray(times(way, -1)), this.push));
    this.target = this.targets[this.contacts % this.targets.length];
    return true;
  }
  private readonly calmDown = () => {
    this.isRecoiling = this.isDazed = false;
    if (this.isLeaving) this.leave();
    else this.velocity = { x: 0, y: 0 };
  };

  protected get shovesLines(): boolean {
    return this.isAttacking && this.given.isAttLine === true;
  }

  protected shove(other: Node, way: Point): void {
    if (!this.shovesLines) return;
    const { attLineV = 300 } = this.given;
    const strength = this.contacts > TIRED ? attLineV / 3 : attLineV;
    other.get(JOT_mfLine)?.setlinearVelocity(times(way, strength));
  }

  /** It stays with whom it has stung, wherever he falls, so that one sees who it was. */
  private sting(other: Node): void {
    const man = other.get(mafengMan);
    if (!man || man.isHurt || this.isLeaving) return;
    const between = physics.castRay(this.node.worldPosition, other.worldPosition);
    if (between.some(({ collider }) => collider.node !== other)) return;
    this.cancelAll();
    this.isAttacking = false;
    this.target = undefined;
    this.velocity = { x: 0, y: 0 };
    this.node.need(Collider).sensor = true;
    this.node.add(Follow, { target: other, old: false });
    man.Injured(this.node);
  }
}

/** A hornet: no tunnel leads it astray, and it shoves lines as hard as it likes. */
export class JOT_mafeng2 extends JOT_mafeng {
  protected override get mayAim(): boolean {
    return true;
  }

  protected override follow({ x, y }: Point, other: Node): boolean {
    if (!this.shovesLines) return true;
    this.velocity = times({ x: x + 0.4 * either(), y: y + 0.4 * either() }, DART);
    this.shove(other, { x, y });
    return true;
  }

  protected override shove(other: Node, way: Point): void {
    const { attLineV = 300 } = this.given;
    if (this.shovesLines && other.get(JOT_mfLine)) other.need(Body).velocity = times(way, attLineV);
  }
}
