import { GAME_EVENT } from '../../framework/events';
import { deathPuff, popIn } from '../../framework/parts';
import { type Sound, soundManager } from '../../framework/soundManager';
import {
  Component,
  drawing,
  type Node,
  type Overlap,
  type OverlapListener,
  stage,
} from '../../stage';
import { Body, Collider, type Contact, type ContactListener } from '../../stage/physics';
import { Actor } from '../actors';
import { DEADLY } from '../bodies';
import { culpritOf } from '../draw';

/** The names of whatever is made of lava. */
export const LAVA = 'yanjiang';

/** The one whom the bees hunt. What happens to him first decides. */
export class mafengMan
  extends Component<{
    /** He turns on and on as soon as play begins; his body must let him. */
    isRota?: boolean;
  }>
  implements ContactListener, OverlapListener
{
  isHurt = false;
  /** What has hurt him, or himself where that can't be marked. */
  culprit?: Node;
  /** The game is over: nothing can happen to him any more. */
  private isSafe = false;

  override onLoad(): void {
    const save = () => {
      this.isSafe = true;
    };
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, save, this);
  }

  startGame(): void {
    const roll = () => {
      this.node.need(Body).angularVelocity = 200;
    };
    if (this.given.isRota) this.every(1, roll, { first: 0.1 });
  }

  /** Stung: a lump rises, tears flow, and in a moment all is lost. */
  Injured(by: Node): void {
    if (!this.hurt('sting')) return;
    const { figure } = this.node.need(Actor).given;
    const { height } = this.node;
    const top = Math.max(...this.node.need(Collider).outline.map(({ y }) => y)) + height / 2;
    const side = by.worldPosition.x < this.node.worldPosition.x ? -1 : 1;
    const lump = drawing(
      { x: side * 0.16 * height, y: 0.88 * top },
      { circle: { x: 0, y: 0 }, radius: 0.1 * height, fill: 0xff6f8d },
      { circle: { x: -0.03 * height, y: 0.03 * height }, radius: 0.03 * height, fill: 0xffc2cf },
    );
    figure.append(lump);
    popIn(lump);
    this.lose(by, 2);
  }

  /** Gone in a puff of smoke. */
  die(by: Node, seconds = 1): void {
    if (!this.hurt('pitfall')) return;
    const puff = deathPuff();
    puff.position = this.node.position;
    this.node.parent?.append(puff);
    this.node.need(Collider).sensor = true;
    this.node.need(Actor).given.figure.active = false;
    this.lose(by, seconds);
  }

  /** Touched by lava: he leaps up, black with soot. */
  pigDie(by: Node, seconds = 1): void {
    if (!this.hurt('sizzle')) return;
    this.node.need(Actor).given.figure.color = 0x7a6488;
    this.node.need(Body).velocity = { x: 0, y: 260 };
    this.lose(by, seconds);
  }

  private hurt(sound: Sound): boolean {
    if (this.isHurt || this.isSafe) return false;
    this.isHurt = true;
    soundManager.playSound(sound);
    this.node.need(Actor).hop();
    return true;
  }

  private lose(by: Node, seconds: number): void {
    const culprit = by.isValid ? culpritOf(this.node, by) : this.node;
    this.culprit = culprit;
    const tell = () =>
      stage.bus.emit(GAME_EVENT.DRAWLINE_LOSE, culprit.isValid ? culprit : this.node);
    if (seconds > 0) this.after(seconds, tell);
    else tell();
  }

  onContactBegin({ other }: Contact): void {
    if (other.node.name === LAVA) this.pigDie(other.node, 0);
    else if (other.tag === DEADLY) this.die(other.node, 0);
  }

  onOverlapEnter({ tag, node }: Overlap): void {
    if (tag === DEADLY) this.die(node, 0);
  }
}
