import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { plus, times, unit } from '../../stage';
import { type Chase, flight, type Hunt, hunting } from './runner';
import { SurroundLevel } from './SurroundLevel';

/** How far beyond the edge he is safe from everybody. */
const AWAY = 74;

/** He runs for the nearest way out until he can't take a step. */
export class KAV_GraspChess extends SurroundLevel<Hunt, never, { chase: Chase }> {
  readonly rules = hunting(this.given.chase);
  private isShutIn = false;

  protected get at(): number {
    return this.now.runner;
  }
  protected get goal(): number | undefined {
    return flight(this.rules.board, this.now);
  }
  protected get open(): number[] {
    return this.rules.board.beside[this.at].filter((cell) => !this.now.blocked.includes(cell));
  }
  protected get exits(): readonly number[] {
    return this.rules.board.edge;
  }

  /** Who leaves while they close in on him has won. */
  override get won(): boolean {
    return this.isShutIn || super.won;
  }

  /** Once he has no way out any more, those who are many close in on him by themselves. */
  override update(): void {
    super.update();
    const { goal, isFree, isShutIn } = this;
    if (!isShutIn || !isFree || goal === undefined) return;
    this.haste = 2;
    this.take(goal);
  }

  protected async show(cell: number, before: Hunt): Promise<void> {
    this.isShutIn = !this.given.isScarce && this.rules.danger?.(this.now) === 0;
    await this.block(cell, 'luozi');
    if (this.at !== before.runner) await this.run();
    const { end } = this.now;
    if (!end) this.look();
    else if (end === 'caught') this.giveUp();
    else await this.mock(end === 'out');
  }

  /** He could burst with anger, and everybody around him is glad. */
  private giveUp(): void {
    this.gaze.look();
    this.gaze.feeling = 'cross';
    soundManager.playSound('sulk');
    for (const blocker of this.blockers) hop(blocker, 3);
  }

  /** If he is out, he first leaps off the board. */
  private async mock(isOut: boolean): Promise<void> {
    const { runner } = this.given;
    this.gaze.feeling = 'glad';
    soundManager.playSound('boing');
    runner.order = 2000;
    const goal = plus(runner.position, times(unit(runner.position), isOut ? AWAY : 0));
    await runner.tween().to(0.25, goal, 'quadOut').end();
    hop(runner, 3);
  }
}
