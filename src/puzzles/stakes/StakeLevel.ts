import { colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { hop } from '../../kit/hop';
import { type Field, footOn, type Look } from '../../kit/meadow';
import { remark } from '../../kit/remark';
import { orderAt } from '../../kit/units';
import { LevelBase } from '../../shell/levels';
import {
  type Component,
  clamp,
  Drawing,
  distance,
  Label,
  type Node,
  type Point,
  text,
} from '../../stage';
import { hearFence } from './fenceFinger';
import { Ground } from './rules/Ground';
import { Animal } from './view/animals';
import { ropes } from './view/ropes';
import { baiCaiNode, stake, woodNode } from './view/things';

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
    const counter = this.given.mutouLabel.parent;
    // Somebody wants to fetch a stake there.
    counter?.onTouch({ start: () => this.sayWhere(counter) }, this);
    let before = 0;
    hearFence(this.given.GameArea, this, this.given, {
      start: () => {
        before = this.placed.size;
        this.beginStroke();
      },
      aim: (cell) => this.aim(cell),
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

  /** Which cell a tap on this one means. */
  protected aim(cell: number): number {
    return cell;
  }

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

  private sayWhere(counter: Node): void {
    if (this.left > 0) remark(counter, '直接画在地上！');
  }

  private place(cell: number): void {
    if (this.left === 0) return;
    if (!this.takesStake(cell)) {
      if (this.given.grid.signs[cell] === '=') this.topple(cell);
      else this.nudge(cell);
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

  /** Who stands in the way of the fence hops, so that one sees why it has a gap there. */
  protected nudge(cell: number): void {
    const { GameArea, pitch } = this.given;
    const isThere = ({ node }: Component) =>
      distance(node.position, this.placeOf(cell)) < pitch / 2;
    GameArea.getAllBelow(Animal).find(isThere)?.node.getBelow(Actor)?.hop(2);
    hop(GameArea.getAllBelow(baiCaiNode).find(isThere)?.node ?? null, 2);
  }

  /** A bridge looks as if it could take a stake: there it wobbles, and topples into the water. */
  private topple(cell: number): void {
    const { node } = this.raise(cell);
    this.explain('桥上站不稳', node.position);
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
