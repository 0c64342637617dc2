import { uiModule } from '../../framework/boxes';
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { playNote } from '../../kit/lineNote';
import { remark } from '../../kit/remark';
import {
  type Gesture,
  LevelBase,
  type LevelInfo,
  MainRoot,
  onTitleCard,
  TOUCH_TYPE,
} from '../../shell/levels';
import { between, type Node, type Point, plus } from '../../stage';
import { BLACK, blackFive, type Cell, FREE, lacking, start, WHITE, whiteFives } from './game';

/** So near its middle, to each side, a cell takes the spare stone. */
const NEAR = 30;
/** From so far it is drawn in: half a cell. */
const REACH = 43;

/** Whatever black does, white is faster. But there is a second black stone, in the title. */
export class Level_DU_8 extends LevelBase<{
  /** Rows of cells. */
  chessboardNode: Node;
  /** The spare stone. */
  black: Node;
  white: Node;
  /** Marks a five: the player's, the computer's. */
  point: readonly [Node, Node];
  fork: Node;
  banBlock: Node;
  /** Shows where the spare stone would go. */
  light: Node;
  master: Node;
}> {
  private readonly chessboardList = start.map((row) => [...row]);
  private home: Point = { x: 0, y: 0 };
  /** Where the finger has the spare stone. */
  private held?: Point;
  /** The cell in which it lies. */
  private taken?: Cell;
  protected override readonly glad = [this.given.master];

  override async Init(levelInfo: LevelInfo): Promise<void> {
    const { black } = this.given;
    this.home = black.position;
    onTitleCard(this.node).append(black);
    this.RegisterTouchMove(black, this.blackMove, () => this.blackMoveEnd());
    await super.Init(levelInfo);
    this.after(0.8, () => this.say('五子连珠才算赢，请！'));
  }

  changeChessboardList([row, column]: Cell, value: number): void {
    this.chessboardList[row][column] = value;
  }

  private cellNode([row, column]: Cell): Node {
    return this.given.chessboardNode.children[row].children[column];
  }

  private isFree([row, column]: Cell): boolean {
    return this.chessboardList[row][column] === FREE;
  }

  /** Whoever puts a stone onto another is told so. */
  private accepts(cell: Cell): boolean {
    if (this.isFree(cell)) return true;
    uiModule.showMessageBox('这里不能落子');
    return false;
  }

  private readonly blackMove: Gesture = (kind, _offset, delta) => {
    const { banBlock, black, light } = this.given;
    if (kind !== TOUCH_TYPE.SINGLE || banBlock.active) return;
    if (this.taken) {
      // It leaves no trace in its cell.
      this.changeChessboardList(this.taken, FREE);
      this.taken = undefined;
      black.moveTo(onTitleCard(this.node), { keepPlace: true });
    }
    this.held = plus(this.held ?? black.position, delta);
    black.position = this.held;
    const cell = this.cellBelow(REACH);
    light.active = !!cell && this.isFree(cell);
    if (!cell) return;
    // The nearest cell draws it in.
    const middle = this.cellNode(cell).worldPosition;
    light.worldPosition = middle;
    black.worldPosition = between(middle, black.worldPosition, 0.4);
  };

  private cellBelow(near = NEAR): Cell | undefined {
    const { x, y } = this.given.black.worldPosition;
    return this.chessboardList
      .flatMap((row, i) => row.map((_, column): Cell => [i, column]))
      .find((cell) => {
        const at = this.cellNode(cell).worldPosition;
        return Math.abs(at.x - x) <= near && Math.abs(at.y - y) <= near;
      });
  }

  blackMoveEnd(): void {
    const { banBlock, black, light } = this.given;
    light.active = false;
    this.held = undefined;
    if (banBlock.active || this.taken) return;
    const cell = this.cellBelow();
    if (!cell) return;
    if (!this.accepts(cell)) {
      black.tween().to(0.2, { ...this.home }, 'quadOut');
      return;
    }
    black.moveTo(this.cellNode(cell));
    Object.assign(black, { x: 0, y: 0, scale: 1 });
    this.taken = cell;
    this.changeChessboardList(cell, BLACK);
    soundManager.playSound('luozi');
    this.say('咦？这颗哪来的？');
  }

  private say(words: string): void {
    remark(this.given.master, words, { tail: 'left' });
  }

  /** `data` names the cell: its row, a sign between, and its column. */
  OnBtnChessboard(data: string): void {
    const cell: Cell = [Number(data[0]), Number(data[2])];
    if (!this.accepts(cell)) return;
    this.put(cell, BLACK);
    if (lacking.every(([row, column]) => this.chessboardList[row][column] === BLACK))
      this.playerWin();
    else this.cpPlayChess();
  }

  private put(cell: Cell, colour: number): void {
    const { black, white } = this.given;
    const stone = (colour === BLACK ? black : white).clone();
    Object.assign(stone, { x: 0, y: 0, active: true, opacity: 255 });
    this.cellNode(cell).append(stone);
    popIn(stone, 0.15);
    this.changeChessboardList(cell, colour);
    soundManager.playSound('luozi');
  }

  private async cpPlayChess(): Promise<void> {
    this.given.banBlock.active = true;
    const chance = whiteFives.find(({ last }) => this.isFree(last));
    await this.wait(0.3);
    if (chance) this.put(chance.last, WHITE);
    await this.wait(0.2);
    await this.failure((chance ?? whiteFives[0]).five);
  }

  private async mark(five: readonly Cell[], point: Node): Promise<void> {
    for (const [i, cell] of five.entries()) {
      if (i > 0) await this.wait(0.3);
      const mark = point.clone();
      mark.active = true;
      this.cellNode(cell).append(mark);
      popIn(mark, 0.2);
      playNote(i + 1);
    }
  }

  /** The game begins anew, at once and for nothing. */
  private async failure(five: readonly Cell[]): Promise<void> {
    const { fork, master, point } = this.given;
    master.need(Actor).hop();
    this.say('五子连珠，\n我赢啦！');
    await this.mark(five, point[1]);
    await this.wait(0.5);
    soundManager.playSound('cuo');
    fork.active = true;
    popIn(fork, 0.5);
    await this.wait(1);
    await MainRoot.LevelSystem.LoadLevel(this.m_mode, this.levelInfo.place);
  }

  private async playerWin(): Promise<void> {
    this.conclude('won');
    const { banBlock, point } = this.given;
    banBlock.active = true;
    await this.mark(blackFive, point[0]);
    this.say('佩服佩服！');
    this.Win();
  }
}
