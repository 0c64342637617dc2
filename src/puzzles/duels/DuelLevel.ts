import { TurnLevel } from '../../kit/turns';
import type { Culprit } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { type Node, stage } from '../../stage';
import { type Duel, Insight, type Match, matchOf } from './duel';
import { Opponent } from './Opponent';

/** Seconds for which he thinks. */
const THOUGHT = 0.7;

export type Side = 'player' | 'opponent';

export interface Table<Board, Turn> {
  duel: Duel<Board, Turn>;
  opponent: Node;
}

/** The player and an opponent, whose face tells how the game stands, take turns. */
export abstract class DuelLevel<Board, Turn, More extends object = object> extends TurnLevel<
  Match<Board, Turn>,
  Turn,
  Table<Board, Turn> & More
> {
  readonly rules = matchOf(this.given.duel, 1 + Math.floor(stage.random() * 2147483645));
  protected override readonly foresees = false;
  readonly insight = new Insight(this.given.duel);
  private isOpen = !this.given.duel.isOpened;

  /** The player can play. */
  get isReady(): boolean {
    return this.isFree && this.isOpen;
  }

  /** Shows what one of them does. */
  protected abstract play(who: Side, turn: Turn, before: Board): Promise<void>;

  /** What is left to touch for a turn; none when what has been touched doesn't fit it. */
  abstract touchesFor(turn: Turn): Solution | undefined;

  /** The player is next. */
  protected invite(): void {}

  /** Where the opponent begins, he does so before the player may. */
  protected async open(): Promise<void> {
    const { duel, opponent } = this.given;
    const { answer } = this.now;
    if (answer !== undefined) await this.play('opponent', answer, duel.start);
    opponent.need(Opponent).feel('calm');
    this.isOpen = true;
    this.invite();
  }

  protected async show(turn: Turn, { board }: Match<Board, Turn>): Promise<void> {
    const { duel } = this.given;
    const his = this.given.opponent.need(Opponent);
    const left = duel.after(board, turn);
    await this.play('player', turn, board);
    const { answer, end } = this.now;
    if (answer !== undefined) {
      his.feel(this.insight.isLostForHim(left) ? 'sweat' : 'calm');
      await this.wait(THOUGHT);
      await this.play('opponent', answer, left);
    }
    if (end) his.feel(end === 'won' ? 'sweat' : 'grin');
    else {
      his.feel(this.insight.canWin(this.now.board) ? 'calm' : 'grin');
      this.invite();
    }
  }

  protected override culprits(): Culprit[] {
    return [this.given.opponent];
  }
}
