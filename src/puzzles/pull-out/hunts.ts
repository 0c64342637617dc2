import { confetti } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { GAME_EVENT } from '../../shell/levels';
import { type Node, stage } from '../../stage';
import { Body } from '../../stage/physics';
import { TowerLevel } from './TowerLevel';

/** Seconds in which a newcomer sees what the wolf wants. */
const DREAM = 2.5;

/** Seconds of a hop after the other. */
const DANCE = 1.2;

/** A sheep must fall on the wolf, and nowhere else. */
export class LevelBlock3<Given extends object = object> extends TowerLevel<Given & { wolf: Node }> {
  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, this.gameEnd, this);
    this.showDream(true);
    // It hides what one may want to pull.
    this.after(DREAM, () => this.showDream(false));
  }

  protected get dream() {
    return { who: this.given.wolf, of: 'figures/head-sheep' } as const;
  }

  /** Not once he has got them all. */
  protected override get isWaiting(): boolean {
    return this.guests.some(({ enabled }) => enabled);
  }

  protected gameEnd(): void {
    this.Win();
  }

  protected override feel(mood: 'happy' | 'sad'): void {
    super.feel(mood);
    const wolf = this.given.wolf.need(Actor);
    wolf.mood = mood;
    if (mood === 'happy') wolf.hop();
    else {
      soundManager.playSound('sulk');
      // Nobody falls into his arms any more.
      wolf.node.need(Body).contacts = false;
    }
  }
}

/** Several sheep may be asked for. */
export class LevelBlock2 extends LevelBlock3<{ needkillYang?: number }> {
  private readonly contactNode = new Set<Node>();

  override start(): void {
    super.start();
    stage.bus.on(GAME_EVENT.ADD_YANG, (sheep) => this.addYang(sheep), this);
  }

  private addYang(sheep: Node): void {
    this.contactNode.add(sheep);
    if (this.contactNode.size >= (this.given.needkillYang ?? 10)) this.Win();
  }
}

/** Whoever was caught may bounce wherever he likes. */
export class LevelBlockGoLong extends LevelBlock3<{ isDelay?: boolean }> {
  override start(): void {
    super.start();
    stage.bus.on(GAME_EVENT.SHOW_COUNT, this.showCount, this);
  }

  private showCount(): void {
    if (this.verdict) return;
    this.conclude('won');
    if (this.given.isDelay) this.party();
  }

  private party(): void {
    for (const guest of this.guests) guest.finish('happy');
    const paper = confetti();
    this.node.append(paper);
    paper.worldPosition = { x: 0, y: 0 };
  }

  protected override gameEnd(): void {
    this.Win(undefined, this.given.isDelay);
    // They dance until the win page comes.
    if (this.given.isDelay) this.every(DANCE, () => this.feel('happy'));
  }
}
