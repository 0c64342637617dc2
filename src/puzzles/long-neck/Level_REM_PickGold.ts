import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { playNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import { GAME_EVENT, LevelBase } from '../../shell/levels';
import { Drawing, Label, type Node, Overlap, stage } from '../../stage';
import { loose, plumb } from './looks';
import { type Catcher, Tortoise } from './Tortoise';

/** Seconds from one piece to the next, for a fall, and until the verdict. */
const PAUSE = 0.5;
const FALL = 5;
const VERDICT = 5.1;
const DEEP = -1600;
/** So far below the head a piece is missed. */
const MISSED = 95;
/** The tick hides no face. */
const BESIDE = 190;

/** Ten pieces of neck fall, and a tortoise must catch them all. Who reads first misses none. */
export class Level_REM_PickGold
  extends LevelBase<{ TortoiseNode: Node; gbNode: Node; lb_Count: Node }>
  implements Catcher
{
  readonly needCount = 10;
  private CreateCount = 0;
  private nowCount = 0;
  private readonly falling = new Set<Node>();
  private readonly missed = new Set<Node>();
  /** Seconds that were played. */
  private time = 0;
  private hasBegun = false;
  private isPaused = false;
  private isTraced = false;

  override onLoad(): void {
    const { TortoiseNode } = this.given;
    const begin = () => {
      this.hasBegun = true;
    };
    TortoiseNode.onTouch(
      {
        start: begin,
        move: (touch) => {
          begin();
          TortoiseNode.x += touch.movedIn(this.node).x;
        },
      },
      this,
    );
    this.tortoise.given.level = this;
    this.updateCount();
  }

  override start(): void {
    stage.bus.on(GAME_EVENT.GAME_PAUSE, () => this.pause(true), this);
    stage.bus.on(GAME_EVENT.GAME_RESUME, () => this.pause(false), this);
  }

  /** Nothing falls while the player reads a tip. */
  private pause(isPaused: boolean): void {
    this.isPaused = isPaused;
  }

  /** Whoever has bought a tip sees where the pieces will come down. */
  protected override Trace(): void {
    this.isTraced = true;
    for (const piece of this.falling) plumb(piece);
  }

  private get tortoise(): Tortoise {
    return this.given.TortoiseNode.getBelow(Tortoise) as Tortoise;
  }

  private CreategbNode(): void {
    const { gbNode } = this.given;
    const piece = gbNode.clone();
    piece.height = 100 * stage.random() + 50;
    piece
      .need(Drawing)
      .clear()
      .draw(...loose(piece.height));
    piece.need(Overlap).shape = { box: { width: piece.width, height: piece.height } };
    piece.x = 550 * stage.random() + 100 - stage.width / 2;
    piece.active = true;
    this.node.append(piece);
    this.falling.add(piece);
    if (this.isTraced) plumb(piece);
    this.CreateCount++;
  }

  override update(seconds: number): void {
    if (!this.hasBegun || this.isPaused || this.hadEnd) return;
    this.time += seconds;
    const { TortoiseNode, gbNode } = this.given;
    for (const piece of this.falling)
      if (piece.isValid) piece.y += ((DEEP - gbNode.y) / FALL) * seconds;
      else this.falling.delete(piece);
    const { needCount, CreateCount } = this;
    if (CreateCount < needCount && this.time >= PAUSE * (CreateCount + 1)) this.CreategbNode();
    if (this.time >= PAUSE * needCount + VERDICT) this.judge();
    this.lookForMissed(TortoiseNode.y);
  }

  private lookForMissed(y: number): void {
    for (const piece of this.falling) {
      if (piece.y > y - MISSED || this.missed.has(piece)) continue;
      if (this.missed.size === 0) this.miss(piece);
      this.missed.add(piece);
    }
  }

  /** Everybody sees at once that this won't be ten. Nobody needs to be told twice. */
  private miss(piece: Node): void {
    this.isStuck = true;
    soundManager.playSound('sulk');
    soundManager.playVibrate();
    this.tortoise.look = 'sad';
    remark(this.node, '漏了!', { x: piece.x, y: piece.y }, 0.8);
  }

  addNowCount(): void {
    this.nowCount++;
    playNote(Math.ceil(this.nowCount / 2));
    if (this.missed.size === 0) this.tortoise.look = 'happy';
    this.updateCount();
    if (this.nowCount < this.needCount) return;
    this.conclude('won');
    const { x, y } = this.given.TortoiseNode;
    remark(this.node, '全接住啦!', { x, y: y + 90 }, VERDICT);
  }

  private updateCount(): void {
    showNumber(this.given.lb_Count.need(Label), `伸长次数:${this.nowCount}`);
  }

  private judge(): void {
    const { x, y } = this.given.TortoiseNode;
    if (this.nowCount >= this.needCount) this.Win({ x: x > 0 ? x - BESIDE : x + BESIDE, y });
    else this.Lose(this.tortoise.node);
  }
}
