import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { Gaze } from '../../kit/gaze';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { GAME_EVENT, LevelBase, type LevelInfo } from '../../shell/levels';
import { type Node, stage, text } from '../../stage';
import { Body } from '../../stage/physics';
import { getItem } from './getItem';
import { type Hunt, RotatePlayer } from './RotatePlayer';
import { RotateTarget } from './RotateTarget';

/** Seconds until a mouse is out of sight. */
const FLIGHT = 0.5;
/** Degrees a second, towards whoever looks to the right. */
const SPIN = 50;
/** Seconds until the world turns as fast as it will. */
const GATHERING = 0.8;

/** A cat on a turning planet jumps over whatever she had better not meet yet. Her first jump sets it going. */
export class KAV_RotateCath
  extends LevelBase<{ CtrClick: Node; CtrPlayer: Node; planet: Node; mouse: Node }>
  implements Hunt
{
  private hasBegun = false;
  private isHalted = false;
  private time = 0;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { CtrClick, CtrPlayer } = this.given;
    CtrClick.onTouch({ start: () => this.OnClickJump() }, this);
    CtrPlayer.need(RotatePlayer).Stage = this;
    return page;
  }

  override start(): void {
    stage.bus.on(GAME_EVENT.GAME_PAUSE, () => this.halt(), this);
    stage.bus.on(GAME_EVENT.GAME_RESUME, () => this.goOn(), this);
  }

  private goOn(): void {
    this.isHalted = this.verdict !== undefined;
  }

  get isTurning(): boolean {
    return this.hasBegun && !this.isHalted;
  }

  override update(seconds: number): void {
    if (!this.isTurning) return;
    this.time += seconds;
    this.given.planet.need(Body).angularVelocity = SPIN * Math.min(1, this.time / GATHERING);
  }

  /** Whoever has bought a tip reads what the mouse's number means. */
  protected override Trace(): void {
    if (this.node.child('advice')) return;
    const { mouse } = this.given;
    const words = `先跳过老鼠，攒够${mouse.need(RotateTarget).getValue()}再抓它!`;
    const outline = { color: colours.violet, width: 10 };
    const look = { name: 'advice', size: 42, color: colours.white, outline };
    this.node.append(text(words, { ...look, y: freeRoom().top - 50 }));
  }

  OnClickJump(): void {
    const cat = this.given.CtrPlayer.need(RotatePlayer);
    this.hasBegun ||= cat.isReady;
    cat.JumpOne();
  }

  /** The mouse sees whether she is a match for it, and the player whether she can still become one. */
  weigh(value: number): void {
    const { mouse } = this.given;
    const isWeaker = value >= mouse.need(RotateTarget).getValue();
    mouse.need(Gaze).feeling = isWeaker ? 'scared' : 'calm';
    const left = this.node.getAllBelow(getItem).filter(({ node }) => node.active);
    const gains = left.map(({ given }) => Math.max(0, given.ValueChange));
    const most = gains.reduce((sum, gain) => sum + gain, value);
    this.isStuck = most < mouse.need(RotateTarget).getValue();
  }

  private decide(end: 'won' | 'lost'): void {
    this.conclude(end);
    this.halt();
  }

  private halt(): void {
    this.isHalted = true;
    this.given.planet.need(Body).angularVelocity = 0;
  }

  hurt(by: Node): void {
    this.decide('lost');
    soundManager.playSound('sting');
    this.Lose(by);
  }

  escape(prey: RotateTarget): void {
    this.decide('lost');
    const { CtrPlayer } = this.given;
    const { given, ValueCurr } = CtrPlayer.need(RotatePlayer);
    const mouse = prey.node.moveTo(this.node, { keepPlace: true });
    const label = mouse.child('valueshow');
    if (label) label.active = false;
    soundManager.playSound('giggle');
    // It leaves her own number to be seen.
    remark(given.ShowValue, `还差${prey.getValue() - ValueCurr}!`, {}, 3);
    mouse
      .tween()
      .to(FLIGHT, { x: -500, angle: 0 }, 'quadIn')
      .call(() => this.Lose(CtrPlayer));
  }

  snatch(prey: RotateTarget): void {
    this.decide('won');
    const { CtrPlayer } = this.given;
    soundManager.playSound('Attack');
    prey.node.active = false;
    const cat = CtrPlayer.need(Actor);
    cat.mood = 'happy';
    cat.hop(4);
    this.Win();
  }
}
