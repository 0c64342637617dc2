import { soundManager } from '../../framework/soundManager';
import { hop, wriggle } from '../../kit/hop';
import type { Culprit, LevelInfo } from '../../shell/levels';
import { between, clamp, distance, dot, minus, type Node, type Touch } from '../../stage';
import { Gate } from './Gate';
import { type Fold, type Siege, sheltering, stroll, waysOf } from './lamb';
import { SurroundLevel } from './SurroundLevel';

/** Past the middle of its rail a gate runs on by itself. */
const HALF = 0.5;

/** She knows the ways to all gates, and a wolf waits behind each. */
export class KAV_NewGraspChess extends SurroundLevel<Siege, 'push', { fold: Fold; gates: Node[] }> {
  readonly rules = sheltering(this.given.fold);
  /** Which gate can slide, -1 for none. */
  private readonly sliding = this.given.fold.gates.findIndex(({ away }) => away !== undefined);
  /** She was still walking when a gate was pushed. */
  private isPushed = false;
  /** By a finger, until it runs on. */
  private isHeld = false;

  protected get at(): number {
    return this.now.lamb;
  }
  protected get goal(): number | undefined {
    return stroll(this.given.fold, this.now)[0];
  }
  protected get open(): number[] {
    return this.given.fold.beside[this.at].filter((cell) => !this.now.fences.includes(cell));
  }
  protected get exits(): readonly number[] {
    return this.now.gates;
  }

  override Init(info: LevelInfo): Promise<void> {
    // Whoever pulls at a gate doesn't mean the cell over which he lets go.
    for (const [i, gate] of this.given.gates.entries()) {
      const start = () => {
        this.isHeld = i === this.sliding;
      };
      const move = (touch: Touch) => this.isHeld && this.slide(touch);
      const lift = (touch: Touch) => {
        // Whoever taps one wants to put a fence there, and hears that he can't. It also catches
        // thumbs that are on the next cell.
        if (touch.isTap) this.takeUnder(touch);
        if (i !== this.sliding) wriggle(gate);
        else if (this.isHeld) this.release();
      };
      gate.onTouch({ keep: true, start, move, lift }, this);
    }
    return super.Init(info);
  }

  /** The ends of the rail: where the gate is, and where it isn't. */
  private get rail() {
    const { home, away = home } = this.given.fold.gates[this.sliding];
    const isHome = (this.now.gates[this.sliding] === home) !== this.isPushed;
    const [from, to] = [home, away].map((cell) => this.board.placeOf(cell));
    return isHome ? { from, to } : { from: to, to: from };
  }

  /** The gate stays on its rail, and stops at its ends. */
  private slide(touch: Touch): void {
    if (this.hadEnd) return;
    const { from, to } = this.rail;
    const way = minus(to, from);
    const pulled = minus(touch.in(this.given.board), touch.startIn(this.given.board));
    const share = clamp(dot(pulled, way) / dot(way, way), 0, 1);
    this.given.gates[this.sliding].position = between(from, to, share);
    if (share <= HALF) return;
    this.isHeld = false;
    this.isPushed = !this.isPushed;
    soundManager.playSound('lineDrop');
    this.settle();
  }

  private release(): void {
    const gate = this.given.gates[this.sliding];
    if (distance(gate.position, this.rail.from) < 1) wriggle(gate);
    else this.settle();
  }

  /** The gate goes to the end where it belongs now. */
  private settle(): void {
    this.given.gates[this.sliding].tween().to(0.15, this.rail.from, 'quadOut');
  }

  /** What was pushed while she walked counts when she has arrived. */
  override update(): void {
    super.update();
    if (!this.isPushed || !this.isFree) return;
    this.isPushed = false;
    this.take('push');
  }

  protected async show(deed: number | 'push', before: Siege): Promise<void> {
    if (typeof deed === 'number') await this.block(deed, 'hammer');
    const ways = waysOf(this.given.fold, this.now);
    this.given.gates.forEach((gate, i) => {
      gate.need(Gate).isOpen = ways[i].length > 0 || this.now.gates[i] === this.at;
    });
    if (this.at !== before.lamb) await this.run();
    const { end } = this.now;
    if (!end) this.look();
    else if (end === 'safe') this.cheer();
    else await this.door.need(Gate).snap(this.given.runner);
  }

  private cheer(): void {
    this.gaze.look();
    this.gaze.feeling = 'glad';
    soundManager.playSound('bleat');
    hop(this.given.runner, 3);
  }

  /** The one at which she has arrived. */
  private get door(): Node {
    return this.given.gates[this.now.gates.indexOf(this.at)];
  }

  protected override culprits(): Culprit[] {
    return [this.door];
  }
}
