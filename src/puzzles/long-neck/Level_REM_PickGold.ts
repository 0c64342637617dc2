import { showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { LevelBase } from '../../shell/levels';
import { Drawing, Label, type Node, Overlap, stage } from '../../stage';
import { loose } from './looks';
import { type Catcher, Tortoise } from './Tortoise';

/** Seconds from one piece to the next, for a fall, and until the verdict. */
const PAUSE = 0.5;
const FALL = 5;
const VERDICT = 5.1;
const DEEP = -1600;
/** So far below the head a piece is missed. */
const MISSED = 95;

/** Ten pieces of neck fall, and a tortoise must catch them all. */
export class Level_REM_PickGold
  extends LevelBase<{ TortoiseNode: Node; gbNode: Node; lb_Count: Node }>
  implements Catcher
{
  readonly needCount = 10;
  private CreateCount = 0;
  private nowCount = 0;
  private readonly falling = new Set<Node>();
  private readonly missed: Node[] = [];

  override onLoad(): void {
    const { TortoiseNode } = this.given;
    TortoiseNode.onTouch(
      {
        move: (touch) => {
          TortoiseNode.x += touch.movedIn(this.node).x;
        },
      },
      this,
    );
    this.tortoise.given.level = this;
    this.updateCount();
  }

  override start(): void {
    this.every(PAUSE, () => this.CreategbNode(), { times: this.needCount });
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
    piece.tween().to(FALL, { y: DEEP });
    this.CreateCount++;
    if (this.CreateCount === this.needCount) this.after(VERDICT, () => this.judge());
  }

  override update(): void {
    const { y } = this.given.TortoiseNode;
    for (const piece of this.falling) {
      if (piece.isValid && piece.y > y - MISSED) continue;
      this.falling.delete(piece);
      if (piece.isValid) this.miss(piece);
    }
  }

  /** Everybody sees at once that this won't be ten. */
  private miss(piece: Node): void {
    this.missed.push(piece);
    this.isStuck = true;
    soundManager.playSound('sulk');
    soundManager.playVibrate();
    this.tortoise.look = 'sad';
    remark(this.node, '漏了!', { x: piece.x, y: piece.y }, 0.8);
  }

  addNowCount(): void {
    this.nowCount++;
    soundManager.playSound(`line${Math.min(6, Math.ceil(this.nowCount / 2)) as 1}`);
    if (this.missed.length === 0) this.tortoise.look = 'happy';
    this.updateCount();
  }

  private updateCount(): void {
    showNumber(this.given.lb_Count.need(Label), `伸长次数:${this.nowCount}`);
  }

  private judge(): void {
    if (this.nowCount >= this.needCount) this.Win();
    else this.Lose(this.tortoise.node);
  }
}
