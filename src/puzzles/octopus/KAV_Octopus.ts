import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { LevelBase } from '../../shell/levels';
import type { Node } from '../../stage';
import { BANK, DECK, DOWN, SEEN, UP } from './places';

/** Seconds from bank to bank, until the sheep can be turned, and back out of the octopus's sight. */
const TIME = { crossing: 7, turnable: 2, return: 5 };

/** Px per second through the air. */
const THROW = 300;

/**
 * An octopus strikes whoever it sees on the bridge, against the way he looks, and never rests for long
 * enough to get over. But who has turned round is thrown to the far bank.
 */
export class KAV_Octopus extends LevelBase<{
  Octopus: Node;
  /** The sheep. */
  People: Node;
  /** Turns the sheep. */
  Click: Node;
  /** What the octopus sees. */
  gaze: Node;
  tentacle: Node;
  btnStart: Node;
}> {
  private doing: 'waiting' | 'crossing' | 'returning' | 'flying' = 'waiting';
  private isWatching = true;
  private isLeftFoot = false;

  override start(): void {
    this.after(4.5, () => this.OctopusAction());
    this.every(0.22, () => this.step());
  }

  private get actor(): Actor {
    return this.given.People.getAllBelow(Actor)[0];
  }

  private get isWalking(): boolean {
    return this.doing === 'crossing' || this.doing === 'returning';
  }

  private step(): void {
    if (!this.isWalking) return;
    this.isLeftFoot = !this.isLeftFoot;
    this.actor.step(this.isLeftFoot);
    soundManager.playSound('step');
  }

  /** Rises, watches and rests, for ever. */
  private OctopusAction(): void {
    this.given.Octopus.tween()
      .to(0.5, { y: UP }, 'backOut')
      .wait(1)
      .call(() => this.watch(true))
      .wait(3)
      .call(() => this.watch(false))
      .to(0.5, { y: DOWN }, 'quadIn')
      .wait(2.5)
      .forever();
  }

  private watch(isWatching: boolean): void {
    this.isWatching = isWatching;
    this.given.gaze.tween().to(0.15, { opacity: isWatching ? 255 : 0 });
    if (!isWatching) soundManager.playSound('splash');
  }

  OnBtnMoveStart(): void {
    if (this.doing !== 'waiting' || this.verdict) return;
    const { People, btnStart } = this.given;
    this.doing = 'crossing';
    btnStart.active = false;
    this.actor.mood = 'calm';
    People.tween()
      .to(TIME.crossing, { x: BANK })
      .call(() => this.arrive());
    this.after(TIME.turnable, this.offerTurn);
  }

  private readonly offerTurn = (): void => {
    this.given.Click.active = true;
    popIn(this.given.Click);
  };

  private stop(): void {
    this.cancel(this.offerTurn);
    this.given.Click.active = false;
    this.given.People.stopTweens();
  }

  /**
   * A tap on the sheep turns it round, once in each crossing. The octopus never rests for so long that it
   * would get back unseen.
   */
  CanWin(): void {
    if (this.doing !== 'crossing') return;
    this.conclude('won');
    const { People } = this.given;
    this.stop();
    this.doing = 'returning';
    People.scaleX = -1;
    const pace = BANK / (TIME.crossing / 2);
    People.tween()
      .to(TIME.return, { x: SEEN - 1 })
      .to((BANK + SEEN) / pace, { x: -BANK })
      .call(() => this.rest());
  }
  override update(): void {
    if (this.isWalking && this.isWatching && this.given.People.x > SEEN) this.SlapPeople();
  }

  /** Throws the sheep to the bank behind it. */
  private SlapPeople(): void {
    const { People } = this.given;
    this.stop();
    this.doing = 'flying';
    this.actor.mood = 'scared';
    const side = -People.scaleX;
    const seconds = Math.max(0.5, Math.abs(side * BANK - People.x) / THROW);
    this.AtkAni(side);
    People.tween()
      .to(seconds, { x: side * BANK })
      .call(() => (side > 0 ? this.arrive() : this.rest()));
    People.tween()
      .to(seconds / 2, { y: DECK + 100 }, 'quadOut')
      .to(seconds / 2, { y: DECK }, 'quadIn');
  }

  /** The tentacle comes out of the water in front of the sheep and sweeps it away. */
  private AtkAni(side: number): void {
    const { tentacle, People } = this.given;
    soundManager.playSound('swing');
    Object.assign(tentacle, {
      x: People.x - 90 * side,
      angle: 30 * side,
      scaleY: 0.2,
      opacity: 255,
    });
    tentacle
      .tween()
      .to(0.1, { scaleY: 1 }, 'quadOut')
      .call(() => soundManager.playSound('Attack'))
      .to(0.15, { angle: -50 * side }, 'quadIn')
      .to(0.3, { scaleY: 0.1, angle: -20 * side }, 'quadIn')
      .to(0.05, { opacity: 0 });
  }

  /** Back on the near bank, free to try again. */
  private rest(): void {
    const { People, btnStart } = this.given;
    this.doing = 'waiting';
    People.scaleX = 1;
    this.actor.mood = 'sad';
    btnStart.active = true;
  }

  private arrive(): void {
    this.doing = 'waiting';
    this.given.People.scaleX = 1;
    this.actor.mood = 'happy';
    this.actor.hop();
    soundManager.playSound('bleat');
    this.Win({ x: 0, y: 0 });
  }
}
