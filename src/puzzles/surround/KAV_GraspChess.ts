import { type Chase, flight, type Hunt, hunting } from './runner';
import { SurroundLevel } from './SurroundLevel';

/** He runs for the nearest way out until he can't take a step. */
export class KAV_GraspChess extends SurroundLevel<Hunt, never, { chase: Chase }> {
  readonly rules = hunting(this.given.chase);

  protected get at(): number {
    return this.now.runner;
  }
  protected get goal(): number | undefined {
    return flight(this.rules.board, this.now);
  }
  protected get open(): number[] {
    return this.rules.board.beside[this.at].filter((cell) => !this.now.blocked.includes(cell));
  }

  protected async show(cell: number, before: Hunt): Promise<void> {
    await this.block(cell);
    const { end, runner } = this.now;
    if (runner !== before.runner) await this.run();
    if (end === 'caught') this.giveUp();
    else if (end === 'out') await this.escape();
    else if (end === 'late') this.mock();
    else this.look();
  }
}
