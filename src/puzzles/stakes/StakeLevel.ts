import { colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { type Field, footOn, type Look } from '../../kit/meadow';
import { orderAt } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import { clamp, Drawing, Label, type Node, type Point, text } from '../../stage';
import { hearFence } from './fenceFinger';
import { Ground } from './rules/Ground';
import { ropes } from './view/ropes';
import { stake, woodNode } from './view/things';

export interface StakeGiven extends Field {
  look: Look;
  /** How many stakes the player has. */
  maxMutouNum: number;
  GameArea: Node;
  mutouLabel: Node;
  ropes: Node;
}

/** The player draws fences of stakes over a meadow. */
export abstract class StakeLevel<Given extends StakeGiven = StakeGiven> extends LevelBase<Given> {
  protected readonly ground = new Ground(this.given.grid);
  protected readonly placed = new Map<number, woodNode>();
  /** Those that were there before. */
  protected readonly standing: woodNode[] = [];

  override start(): void {
    for (const cell of this.ground.stakes) this.standing.push(this.raise(cell));
    this.tie();
    let before = 0;
    hearFence(this.given.GameArea, this, this.given, {
      start: () => {
        before = this.placed.size;
        this.beginStroke();
      },
      reach: (cell) => this.place(cell),
      lift: () => this.endStroke(),
      lose: () => {
        if (this.verdict) return;
        this.clearStakes(before);
        if (before > 0) this.endStroke();
      },
    });
  }

  protected beginStroke(): void {}
  protected endStroke(): void {}

  /** How many stakes the player can still set. */
  protected get left(): number {
    return this.verdict ? 0 : this.given.maxMutouNum - this.placed.size;
  }

  protected takesStake(cell: number): boolean {
    return this.ground.takesStake(cell);
  }

  /** Where somebody on that cell stands. */
  protected placeOf(cell: number): Point {
    return footOn(this.given, cell);
  }

  private place(cell: number): void {
    if (this.left === 0) return;
    if (!this.takesStake(cell)) {
      if (this.given.grid.signs[cell] === '=') this.refuse(cell);
      return;
    }
    this.ground.stakes.add(cell);
    const wood = this.raise(cell);
    wood.creatorAni();
    this.placed.set(cell, wood);
    soundManager.playSound('luozi');
    this.tie();
    this.showLeft();
  }

  private raise(cell: number): woodNode {
    const { GameArea, pitch, look } = this.given;
    const node = stake(look.stake, pitch);
    node.position = this.placeOf(cell);
    node.order = orderAt(node.y);
    GameArea.append(node);
    return node.need(woodNode);
  }

  /** A bridge looks as if it could take a stake: there it wobbles, and topples into the water. */
  private refuse(cell: number): void {
    const { node } = this.raise(cell);
    this.explain('桥上打不了桩', node.position);
    soundManager.playSound('knock');
    this.after(0.6, () => soundManager.playSound('splash'));
    node
      .tween()
      .to(0.12, { angle: 14 }, 'sineOut')
      .to(0.2, { angle: -12 }, 'sineInOut')
      .to(0.2, { angle: 6 }, 'sineInOut')
      .to(0.35, { x: node.x + 50, y: node.y - 20, angle: -110 }, 'sineIn')
      .to(0.25, { opacity: 0 })
      .call(() => node.destroy());
  }

  /** A few words above the finger. */
  private explain(words: string, { x, y }: Point): void {
    const { GameArea } = this.given;
    if (GameArea.child('why')) return;
    const outline = { color: colours.violet, width: 9 };
    const why = text(words, { name: 'why', size: 36, color: colours.white, outline });
    const side = GameArea.width / 2 - why.width / 2;
    Object.assign(why, { x: clamp(x, -side, side), y: y + 130, order: 9999 });
    GameArea.append(why);
    popIn(why, 0.2);
    why
      .tween()
      .wait(1.6)
      .to(0.3, { opacity: 0 })
      .call(() => why.destroy());
  }

  /** The fence has changed. */
  protected tie(): void {
    this.given.ropes
      .need(Drawing)
      .clear()
      .draw(...ropes(this.given, this.ground.stakes, this.given.look.rope));
  }

  private showLeft(): void {
    const { mutouLabel } = this.given;
    mutouLabel.need(Label).text = `x${this.left}`;
    popIn(mutouLabel, 0.15);
  }

  /** Pulls the player's stakes out again, but for the first ones. */
  protected clearStakes(left = 0): void {
    for (const [cell, { node }] of [...this.placed].slice(left)) {
      this.ground.stakes.delete(cell);
      this.placed.delete(cell);
      node.destroy();
    }
    this.tie();
    this.showLeft();
  }
}
