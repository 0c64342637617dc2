import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { type Culprit, GAME_EVENT } from '../../shell/levels';
import { type Node, type Point, stage } from '../../stage';
import { TowerLevel } from './TowerLevel';

/** A sheep must fall on the wolf, and nowhere else. */
export class LevelBlock3<Given extends object = object> extends TowerLevel<Given & { wolf: Node }> {
  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, this.gameEnd, this);
    this.showDream(true);
  }

  protected get dream() {
    return { who: this.given.wolf, of: 'figures/head-sheep' } as const;
  }

  protected gameEnd(): void {
    this.Win();
  }

  override Win(position?: Point, longWait?: boolean): void {
    if (this.hadEnd) return;
    super.Win(position, longWait);
    this.showEnd('happy');
  }

  override Lose(...culprits: Culprit[]): void {
    if (this.hadEnd) return;
    super.Lose(...culprits);
    this.showEnd('sad');
  }

  private showEnd(mood: 'happy' | 'sad'): void {
    const { wolf } = this.given;
    this.showDream(false);
    wolf.need(Actor).mood = mood;
    if (mood === 'happy') wolf.need(Actor).hop();
    else soundManager.playSound('sulk');
  }
}

/** Several sheep may be asked for. */
export class LevelBlock2 extends LevelBlock3<{ needkillYang?: number }> {
  private readonly contactNode = new Set<unknown>();

  override start(): void {
    super.start();
    stage.bus.on(GAME_EVENT.ADD_YANG, (sheep) => this.addYang(sheep), this);
  }

  private addYang(sheep: unknown): void {
    this.contactNode.add(sheep);
    if (this.contactNode.size >= (this.given.needkillYang ?? 10)) this.Win();
  }
}

/** Whoever was caught may bounce wherever he likes. */
export class LevelBlockGoLong extends LevelBlock3<{ isDelay?: boolean }> {
  private isWin = false;

  override start(): void {
    super.start();
    stage.bus.on(GAME_EVENT.SHOW_COUNT, this.showCount, this);
  }

  private showCount(): void {
    this.isWin = true;
  }

  protected override judge(): void {
    if (!this.isWin) super.judge();
  }

  protected override gameEnd(): void {
    this.Win(undefined, this.given.isDelay);
  }
}
