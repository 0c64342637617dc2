import type { ProgressBar } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, type Mood } from '../../kit/actors';
import { Board } from '../../kit/board';
import { refuse } from '../../shell/input';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import { type Direction, type Node, sprite } from '../../stage';
import { cellBeside, passDoors, readMaze, wayToGoal } from './maze';
import { zzsMen } from './zzsMen';
import { zzsPlayer } from './zzsPlayer';

const STEP = 0.3;
/** What the end takes before the mark appears. */
const RELIEF = 2;

/** The chick must reach the toilet in time, through doors that only open inwards. */
export class zzsLevelBase extends LevelBase<{
  /** The maze as it is drawn in text. */
  maze: string;
  board: Node;
  player: Node;
  /** By their cells. */
  doors: Readonly<Record<number, Node>>;
  progress: ProgressBar;
  /** Seconds. */
  timeCount?: number;
}> {
  private readonly maze = readMaze(this.given.maze);
  private cell = this.maze.start;
  private secondsLeft = this.given.timeCount ?? 45;
  private isHurried = false;
  private isWalking = false;
  private isOver = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    if (MainRoot.GotTips) this.given.player.need(zzsPlayer).showTip(wayToGoal(this.maze));
    return page;
  }

  /** The arrows begin where the chick did, so the maze starts afresh. */
  override OnTips(): void {
    MainRoot.GotTips = true;
    MainRoot.LevelSystem.LoadLevel(this.m_mode, this.levelInfo.place);
  }

  override update(seconds: number): void {
    if (this.isOver) return;
    const { timeCount = 45, progress } = this.given;
    this.secondsLeft -= seconds;
    progress.share = Math.max(0, this.secondsLeft / timeCount);
    if (!this.isHurried && this.secondsLeft < timeCount / 2) {
      this.isHurried = true;
      this.mood = 'scared';
      soundManager.playSound('sound_cq');
    }
    // A step that is under way may still end on the goal.
    if (this.secondsLeft <= 0 && !this.isWalking) this.gameOver();
  }

  private set mood(mood: Mood) {
    this.given.player.need(Actor).mood = mood;
  }

  /** A press while the chick walks is dropped. */
  onClickBtn(way: Direction): void {
    if (this.isOver || this.isWalking) return;
    const { player, board, doors } = this.given;
    const next = cellBeside(this.maze, this.cell, way);
    if (next < 0) {
      refuse(player, board.need(Board).placeOf(this.cell), way);
      return;
    }
    if (!passDoors(this.maze, this.cell, next, way)) {
      doors[this.cell].need(zzsMen).rattle();
      return;
    }
    for (const cell of [this.cell, next])
      doors[cell]?.need(zzsMen).changeDoorType(this.maze.barred[cell]);
    this.cell = next;
    this.isWalking = true;
    soundManager.playSound('sound_walk');
    player.need(zzsPlayer).leave(way);
    board.need(Board).slide(player, next, STEP);
    this.after(STEP, () => this.arrive());
  }

  private arrive(): void {
    this.isWalking = false;
    this.given.player.need(zzsPlayer).showTips();
    if (this.cell === this.maze.goal) this.playerWin();
  }

  private playerWin(): void {
    this.isOver = true;
    this.mood = 'happy';
    this.given.player.need(Actor).hop(4);
    soundManager.playSound('sound_shuang');
    soundManager.playSound('sound_mt');
    this.after(RELIEF, () => this.Win());
  }

  private gameOver(): void {
    this.isOver = true;
    this.mood = 'sad';
    const { player } = this.given;
    const puff = sprite('things/smoke', { x: 34, y: -40, width: 20, order: -1 });
    player.append(puff);
    puff.tween().to(0.4, { width: 90, height: 90, x: 56 }, 'backOut');
    soundManager.playSound('sound_pi');
    this.after(RELIEF, () => this.Lose(player));
  }
}
