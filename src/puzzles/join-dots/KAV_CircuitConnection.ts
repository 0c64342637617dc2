/*
 * Runs a wiring level in which crossing wires are allowed while drawing and count only at the end.
 * Each finished wire is checked against the earlier ones, and the places where they cross are
 * kept. Once every end is wired and all switches are on, those places decide between winning and
 * losing, and sparks show where the faults are.
 */
import { uiModule } from '../../framework/boxes';
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { crossings, type JoinEnd, type JoinGiven, JoinLevel } from '../../kit/join';
import { distance, type Node, type Point, Sprite, sprite } from '../../stage';

interface CircuitGiven extends JoinGiven {
  holds(at: Point): boolean;
  switches: readonly Node[];
  lamp: Node;
  battery: Node;
}

/** Crossings that are nearer than this are one short circuit. */
const SPARK = 20;

/** The player wires a lamp, and sees where wires touch only when he switches it on. */
export class KAV_CircuitConnection extends JoinLevel<CircuitGiven> {
  private readonly errorPos: Point[] = [];
  private readonly switchedOn = new Set<Node>();

  /**
   * Both ends of a wire share a letter, so a wired letter cannot be started again from either
   * side.
   */
  protected mayStart({ letter }: JoinEnd): boolean {
    return !this.isWired(letter);
  }

  private isWired(letter: string): boolean {
    return this.lines.some((line) => line.letter === letter);
  }

  protected isOutside(at: Point): boolean {
    return !this.given.holds(at);
  }

  /**
   * Crossings are sought before the new wire is added, so it is never compared with itself. A
   * place 12 away from a known one is dropped, one 20 away is kept.
   */
  protected join({ letter }: JoinEnd, _to: JoinEnd, points: Point[]): void {
    for (const line of this.lines)
      for (const place of crossings(points, line.points))
        if (this.errorPos.every((other) => distance(other, place) >= SPARK))
          this.errorPos.push(place);
    this.lines.push({ letter, points });
  }

  /**
   * The switch arrives as text and is turned into an index. One that is already on is ignored, and
   * none goes on before all ends are wired.
   */
  OnBtnSwichOn(which: string): void {
    const { switches, ends } = this.given;
    const own = switches[Number(which)];
    if (this.switchedOn.has(own)) return;
    if (!ends.every(({ letter }) => this.isWired(letter))) {
      uiModule.showMessageBox('还有线路没有连完');
      return;
    }
    this.switchedOn.add(own);
    const picture = own.getBelow(Sprite);
    if (picture) picture.picture = 'things/switch-on';
    soundManager.playSound('knock');
    if (this.switchedOn.size === switches.length) this.CheckElectrify();
  }

  /** Current flows, and shows what the wires are worth. */
  private async CheckElectrify(): Promise<void> {
    // The outcome is settled before the first wait; the sparks and flicker after it only show it.
    this.conclude(this.errorPos.length > 0 ? 'lost' : 'won');
    const { battery, lamp } = this.given;
    this.flash(battery.position);
    await this.wait(0.5);
    // One spark after another: three crossings take 0.3 seconds, with half a second before and
    // after, so the boom comes after about 1.3.
    for (const place of this.errorPos) {
      this.flash(place);
      await this.wait(0.1);
    }
    if (this.errorPos.length > 0) {
      await this.wait(0.5);
      soundManager.playSound('boom');
      lamp.color = 0x9c90ae;
      this.Lose(lamp);
      return;
    }
    // The list must end with true, or the bulb would stay dark on a win.
    for (const isLit of [true, false, true, false, true]) {
      lamp.need(Sprite).picture = isLit ? 'things/bulb' : 'things/bulb-off';
      await this.wait(0.1);
    }
    popIn(lamp);
    this.Win();
  }

  private flash(at: Point): void {
    soundManager.playSound('zap');
    const spark = sprite('things/lightning', { ...at, height: 90, order: 10 });
    this.given.phyStage.append(spark);
    popIn(spark, 0.15);
  }
}
