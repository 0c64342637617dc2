import { type ProgressBar, wag } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, type Mood } from '../../kit/actors';
import { placeOf } from '../../kit/board';
import { Nap } from '../../kit/nap';
import { remark } from '../../kit/remark';
import { bump, pressAgain, refuse } from '../../shell/input';
import { LevelBase, MainRoot } from '../../shell/levels';
import { type Button, type Direction, type Node, plus, sprite } from '../../stage';
import { cellBeside, opposite, passDoors, readMaze, wayToGoal } from './maze';
import { Mouse } from './mouse';
import { zzsMen } from './zzsMen';
import { zzsPlayer } from './zzsPlayer';

const STEP = 0.3;
/** What the end takes before the mark appears. */
const RELIEF = 2;
/** Seconds before the end at which the clock rings. */
const LAST = 8;

/** The chick must reach the toilet in time, through doors that only open inwards. */
export class zzsLevelBase extends LevelBase<{
  /** The maze as it is drawn in text. */
  maze: string;
  /** From cell to cell. */
  pitch: number;
  player: Node;
  /** By their cells. */
  doors: Readonly<Record<number, Node>>;
  clock: Node;
  progress: ProgressBar;
  /** Seconds. */
  timeCount?: number;
}> {
  private readonly maze = readMaze(this.given.maze);
  private cell = this.maze.start;
  private secondsLeft = this.given.timeCount ?? 45;
  private alarms = 0;
  private isWalking = false;
  private readonly said = new Set<string>();

  protected override Trace(): void {
    this.node.getBelow(Mouse)?.flee();
    this.given.player.need(zzsPlayer).showTip(wayToGoal(this.maze));
  }

  /** The arrows begin where the chick did, so the maze starts afresh. */
  override OnTips(): void {
    MainRoot.GotTips = true;
    MainRoot.LevelSystem.LoadLevel(this.m_mode, this.levelInfo.place);
  }

  override update(seconds: number): void {
    if (this.verdict) return;
    const { timeCount = 45, progress } = this.given;
    this.secondsLeft -= seconds;
    progress.share = Math.max(0, this.secondsLeft / timeCount);
    if (this.alarms === 0 && this.secondsLeft < timeCount / 2) {
      this.alarms++;
      this.getUp();
      this.given.player.need(zzsPlayer).hurry();
      soundManager.playSound('normalMode/sound_cq');
    }
    if (this.alarms === 1 && this.secondsLeft < LAST) {
      this.alarms++;
      soundManager.playSound('normalMode/naozhong');
      const { clock } = this.given;
      wag(clock, 8, Infinity);
    }
    // A step that is under way may still end on the goal.
    if (this.secondsLeft <= 0 && !this.isWalking) this.gameOver();
  }

  /** The mouse only comes while the chick sleeps. */
  private getUp(): void {
    this.given.player.need(Nap).getUp();
    this.node.getBelow(Mouse)?.flee();
  }

  private set mood(mood: Mood) {
    this.given.player.need(Actor).mood = mood;
  }

  private placeOf(cell: number) {
    return placeOf(this.maze.grid, cell, this.given.pitch);
  }

  /** A press while the chick walks only counts when the thumb still rests there after the step. */
  onClickBtn(way: Direction, button?: Button): void {
    if (this.verdict || this.isWalking || this.given.player.need(zzsPlayer).overlooks(way)) {
      button?.refuse();
      return;
    }
    this.getUp();
    const { player, doors } = this.given;
    const next = cellBeside(this.maze, this.cell, way);
    player.need(zzsPlayer).turn(way);
    if (next < 0) {
      refuse(player, this.placeOf(this.cell), way);
      soundManager.playSound('luozi');
      return;
    }
    if (!passDoors(this.maze, this.cell, next, way)) {
      bump(player, this.placeOf(this.cell), way);
      const door = doors[this.cell].need(zzsMen);
      door.rattle();
      this.sayOnce(door.isLocked ? '锁着呢，绕过去！' : '这边推不开！', way);
      return;
    }
    const { barred } = this.maze;
    if (doors[this.cell]?.need(zzsMen).fallShut(barred[this.cell])) {
      this.sayOnce('咦，门跟着我关上了！', opposite[way]);
    }
    doors[next]?.need(zzsMen).changeDoorType(barred[next]);
    this.cell = next;
    this.isWalking = true;
    soundManager.playSound('normalMode/sound_walk');
    // The arrows come back with a new start.
    if (player.need(zzsPlayer).leave(way, this.placeOf(next), STEP)) this.isStuck = true;
    this.after(STEP, () => this.arrive());
  }

  /** The chick tells what it has found out about a door. Its words stay off that side, where the door is. */
  private sayOnce(words: string, side: Direction): void {
    if (this.said.has(words)) return;
    this.said.add(words);
    remark(this.given.player, words, { tail: side === 'up' ? 'above' : 'below' });
  }

  private arrive(): void {
    this.isWalking = false;
    this.given.player.need(zzsPlayer).showTips();
    if (this.cell === this.maze.goal) this.playerWin();
    else pressAgain(this.node);
  }

  private playerWin(): void {
    this.conclude('won');
    const { player, pitch } = this.given;
    player.need(zzsPlayer).sit(plus(this.placeOf(this.cell), { x: -pitch * 0.08, y: pitch * 0.3 }));
    this.mood = 'happy';
    soundManager.playSound('normalMode/sound_shuang');
    soundManager.playSound('normalMode/sound_mt');
    this.after(RELIEF, () => this.Win());
  }

  private gameOver(): void {
    this.conclude('lost');
    this.isStuck = true;
    const { player } = this.given;
    player.need(zzsPlayer).turn('down');
    this.mood = 'sad';
    const puff = sprite('things/smoke', { x: 34, y: -40, width: 20, order: -1 });
    const mishap = sprite('things/poo', { x: 30, y: -34, width: 10, order: -1 });
    player.append(puff, mishap);
    puff.tween().to(0.4, { width: 90, height: 90, x: 56 }, 'backOut').to(0.5, { opacity: 0 });
    mishap.tween().wait(0.3).to(0.3, { width: 56, height: 56, x: 62 }, 'backOut');
    soundManager.playSound('normalMode/sound_pi');
    this.after(RELIEF, () => this.Lose(player));
  }
}
