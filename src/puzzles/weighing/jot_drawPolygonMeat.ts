import { uiModule } from '../../framework/boxes';
import { blink } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { type Corner, type cutItemAni, piecesIn } from '../../kit/cut';
import { drawnLine } from '../../kit/line';
import { playLineNote } from '../../kit/lineNote';
import { GAME_EVENT, LevelBase, type LevelInfo } from '../../shell/levels';
import {
  areaOf,
  Drawing,
  distance,
  type Label,
  type Node,
  type Point,
  stage,
  type Touch,
} from '../../stage';
import type { Counter } from './Counter';
import { carryPieces } from './carry';
import { closedLoop, crossedLoop, crossesItself } from './loop';

/** Points that are closer together say nothing new. */
const SPACING = 4;
const POINTS_PER_NOTE = 12;

interface Lasso {
  counter: Counter;
  /** Shows the line, in the space of the goods. */
  draw: Node;
  /** The goods once more: what is left of them when a piece is cut out. */
  rest: Node;
  /** Says whether the finger draws or carries. */
  operateLabel: Label;
  tipNode: Node;
}

/** The player draws a loop on the goods and carries what is inside to the scale. */
export class jot_drawPolygonMeat extends LevelBase<Lasso> {
  private DrawState: 'draw' | 'carry' | 'wait' = 'draw';
  private finger: Touch | null = null;
  private line: Point[] = [];
  private whole: readonly Corner[] = [];

  private get piece(): cutItemAni {
    return piecesIn(this.given.counter.given.goods)[0];
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { counter, tipNode } = this.given;
    const { node } = this;
    Object.assign(node, { width: 750, height: 2100 });
    this.whole = this.piece.points;
    blink(tipNode, 0);
    this.setDrawState('draw');

    carryPieces(this, counter, {
      may: () => this.DrawState === 'carry',
      whenLaid: () => this.gameEnd(),
    });
    const start = (touch: Touch) => {
      tipNode.active = false;
      stage.bus.emit(GAME_EVENT.START_DRAWLINE);
      if (this.DrawState !== 'draw' || this.finger) return;
      this.finger = touch;
      this.line = [];
    };
    const move = (touch: Touch) => {
      if (touch === this.finger) this.extend(touch.pathIn(counter.given.goods));
    };
    const lift = (touch: Touch) => {
      if (touch !== this.finger) return;
      this.finger = null;
      this.cutOut(closedLoop(this.line));
    };
    const lose = (touch: Touch) => {
      if (touch !== this.finger) return;
      this.finger = null;
      this.cutOut(null);
    };
    node.onTouch({ start, move, lift, lose }, this);
    return super.Init(levelInfo);
  }

  private setDrawState(state: 'draw' | 'carry' | 'wait'): void {
    this.DrawState = state;
    this.given.operateLabel.text = state === 'draw' ? '画' : '移动';
    this.given.rest.active = state !== 'draw';
    this.given.draw.need(Drawing).clear();
  }

  /** Only what is drawn on the goods counts. */
  private extend(points: readonly Point[]): void {
    const { goods } = this.given.counter.given;
    const { line } = this;
    for (const point of points) {
      if (this.piece.distanceTo(goods.toWorld(point)) > 0) continue;
      if (line.length > 0 && distance(line[line.length - 1], point) < SPACING) continue;
      line.push(point);
      if (line.length % POINTS_PER_NOTE === 0) playLineNote(line.length / POINTS_PER_NOTE);
      const loop = crossedLoop(line);
      if (!loop) continue;
      this.finger = null;
      this.cutOut(loop);
      return;
    }
    this.given.draw
      .need(Drawing)
      .clear()
      .draw(...drawnLine(line));
  }

  private cutOut(loop: readonly Point[] | null): void {
    this.given.draw.need(Drawing).clear();
    if (!loop) return;
    if (crossesItself(loop)) {
      uiModule.showMessageBox('线段交叉了哦 重新画');
      return;
    }
    soundManager.playSound('slice');
    this.setDrawState('carry');
    this.piece.drawToPoints(loop.map((point) => ({ ...point, cut: true })));
  }

  private gameEnd(): void {
    const { counter } = this.given;
    const verdict = counter.weigh({
      whole: areaOf(this.whole),
      isBrisk: true,
    });
    if (verdict === 'win') {
      this.conclude('won');
      this.setDrawState('wait');
      this.after(1, () => this.Win(this.node.toLocal(counter.given.board.worldPosition)));
    } else if (counter.weighed.length > 0) this.tryAgain();
  }

  /** The scale glows red, then the goods are whole again. */
  private async tryAgain(): Promise<void> {
    const { counter } = this.given;
    this.setDrawState('wait');
    await counter.given.display.complain();
    counter.putBack(this.piece);
    this.piece.drawToPoints(this.whole);
    this.setDrawState('draw');
  }
}
