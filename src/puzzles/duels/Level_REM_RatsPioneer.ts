/*
 * Sets out rows of bubbles and turns touches on them into a turn of the duel. A tap and a stroke
 * pass the same checks and gather columns of a single row in clickRow and clickCol, while the
 * board stays as it was. Committing makes a run of them and hands it to take. The opponent's run
 * arrives in play, which leads a hand over the bubbles and presses them in with the same pop.
 * Bubbles are looked up by their order under BoardNode, so that order has to match the board.
 */
import { uiModule } from '../../framework/boxes';
import { background, button, pressable } from '../../framework/parts';
import { pointingHand } from '../../kit/guide';
import { playNote } from '../../kit/lineNote';
import { freeRoom } from '../../kit/room';
import type { LevelInfo } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import {
  Button,
  click,
  Drawing,
  distance,
  drawing,
  Node,
  type Point,
  type Prefab,
  type Shape,
  stage,
  type Touch,
} from '../../stage';
import { DuelLevel, type Side } from './DuelLevel';
import { opponent } from './Opponent';
import { type Buttons, type Run, rows } from './rows';

/**
 * Rows lie 0.94 of this apart, about 96. Circles 84 across therefore don't overlap, and one point
 * of a stroke hits at most one bubble.
 */
const PITCH = 102;
const RADIUS = 42;
/** Seconds for each button that the opponent presses. */
const PRESS = 0.22;

/** Each row of the toy has its colour, and a darker one. */
const tones = [
  [0xff8fa0, 0xe0607a],
  [0xffb566, 0xe58a35],
  [0xffe066, 0xe0b030],
  [0xa6e07a, 0x6fb54a],
  [0x86c8f7, 0x4f98d8],
  [0xc3a8ff, 0x9274e0],
] as const;

/** A bubble that stands up, or is pressed in. */
function bubble(row: number, isUp: boolean): Shape[] {
  // There must be as many tones as rows in rows.start, now six; a row without one would fail here.
  const [light, dark] = tones[row];
  const middle = { x: 0, y: 0 };
  if (!isUp)
    return [
      { circle: middle, radius: RADIUS, fill: dark, alpha: 0.55 },
      { circle: { x: 0, y: -5 }, radius: RADIUS - 9, fill: light, alpha: 0.55 },
    ];
  return [
    { circle: { x: 0, y: -6 }, radius: RADIUS, fill: dark },
    { circle: middle, radius: RADIUS, fill: light },
    { circle: { x: -13, y: 15 }, radius: 10, fill: 0xffffff, alpha: 0.75 },
  ];
}

/** Whoever presses the last bubble loses. */
export class Level_REM_RatsPioneer extends DuelLevel<
  Buttons,
  Run,
  { BoardNode: Node; BtnComit: Node; HandNode: Node }
> {
  /**
   * These two change together: -1 and an empty list mean that nothing is pressed yet. Columns are
   * kept in the order of pressing, not sorted.
   */
  private clickRow = -1;
  private clickCol: number[] = [];

  /** What the player has pressed in this turn. */
  private get pressed(): Run {
    // Needs at least one pressed column, as Math.min of none is Infinity. The columns have no
    // gaps, so pressing 3, 2, 4 gives from 2 and count 3.
    return { row: this.clickRow, from: Math.min(...this.clickCol), count: this.clickCol.length };
  }

  /**
   * Gives the touches still needed for this run, or undefined if something pressed already lies
   * outside it, since a press can't be taken back.
   */
  override touchesFor({ row, from, count }: Run): Solution | undefined {
    const columns = Array.from({ length: count }, (_, i) => from + i);
    const isBegun = this.clickCol.length > 0;
    if (isBegun && !(row === this.clickRow && this.clickCol.every((col) => columns.includes(col))))
      return undefined;
    // From what is pressed already to both sides.
    const first = isBegun ? this.pressed.from : from;
    // With 3 pressed and a run of 1 to 4, what is left is 1, 2, 4 and the order becomes 4, 2, 1.
    // Without the reversal 1 would come before 2 and be refused as not adjacent.
    const left = columns.filter((col) => !this.clickCol.includes(col));
    const order = [
      ...left.filter((col) => col >= first),
      ...left.filter((col) => col < first).reverse(),
    ];
    return [...order.map((col) => ({ press: `${row},${col}` })), { press: 'BtnComit' }];
  }

  /**
   * Lifts the lock that onBtnComit puts on the button.
   */
  protected override invite(): void {
    this.given.BtnComit.need(Button).interactable = true;
  }

  /** A finger may also stroke over several bubbles. */
  override Init(info: LevelInfo): Promise<void> {
    const { BoardNode } = this.given;
    const press = (place: Point) => {
      for (const [row, line] of BoardNode.children.entries())
        for (const [col, { x }] of line.children.entries())
          if (distance({ x, y: line.y }, place) < RADIUS && this.isUp(row, col))
            if (!this.objection(row, col)) this.pick(row, col);
    };
    // Moves that stay within a radius of the start are left to the click. The starting point is
    // passed in again on later moves, which does no harm because isUp turns down what is picked
    // already. Unlike a tap, a stroke skips forbidden bubbles without a message.
    const move = (touch: Touch) => {
      if (distance(touch.in(BoardNode), touch.startIn(BoardNode)) < RADIUS) return;
      for (const place of [touch.startIn(BoardNode), ...touch.pathIn(BoardNode)]) press(place);
    };
    BoardNode.onTouch({ watch: true, move }, this);
    return super.Init(info);
  }

  onItemClick(place: string): void {
    const [row, col] = place.split(',').map(Number);
    if (!this.isUp(row, col)) return;
    const objection = this.objection(row, col);
    if (objection) this.say(objection);
    else this.pick(row, col);
  }

  /** Above the bubbles, which the player is to look at. */
  private say(words: string): void {
    uiModule.showMessageBox(words, undefined, freeRoom().top - 100);
  }

  /**
   * The board doesn't know the bubbles of the unfinished turn, so these are checked apart from it.
   */
  private isUp(row: number, col: number): boolean {
    const isPicked = row === this.clickRow && this.clickCol.includes(col);
    return this.isFree && !isPicked && this.now.board[row][col] === 'o';
  }

  /** Why a bubble can't be pressed in the same turn as others. */
  private objection(row: number, col: number): string | undefined {
    if (this.clickCol.length === 0) return undefined;
    if (row !== this.clickRow) return '不可以跨行';
    // One neighbour is enough, since the pressed columns already hang together. With 2 and 3
    // pressed, 1 and 4 may follow but 5 may not; a bubble pressed in an earlier turn can't be
    // jumped over either.
    const isBeside = this.clickCol.some((other) => Math.abs(other - col) === 1);
    return isBeside ? undefined : '不可以跨列';
  }

  /**
   * Callers must have asked isUp and objection first; nothing is checked here.
   */
  private pick(row: number, col: number): void {
    this.clickRow = row;
    this.clickCol.push(col);
    this.pop(row, col);
  }

  onBtnComit(): void {
    if (this.clickCol.length === 0) {
      this.say('请先按下任意圆球');
      return;
    }
    this.given.BtnComit.need(Button).interactable = false;
    // The run has to be read before the fields are reset, or it would have row -1 and an infinite
    // start.
    const run = this.pressed;
    this.clickRow = -1;
    this.clickCol = [];
    this.take(run);
  }

  private pop(row: number, col: number): Node {
    const button = this.given.BoardNode.children[row].children[col];
    const shown = button.find('bubble');
    shown
      ?.need(Drawing)
      .clear()
      .draw(...bubble(row, false));
    shown
      ?.tween()
      .to(0.06, { scaleX: 0.85, scaleY: 0.85 })
      .to(0.15, { scaleX: 1, scaleY: 1 }, 'backOut');
    playNote(col + 1);
    return button;
  }

  /**
   * The player's bubbles were pressed in by pick already, so only the opponent's turn is shown.
   * For three bubbles it takes 0.44 + 0.22 + 0.22 seconds to press, 0.22 to rest and 0.33 to go
   * back.
   */
  protected async play(who: Side, { row, from, count }: Run): Promise<void> {
    if (who === 'player') return;
    const { HandNode, BoardNode } = this.given;
    HandNode.active = true;
    for (let col = from; col < from + count; col++) {
      // The hand and the bubbles have different parents, so the place goes through world
      // coordinates.
      const { worldPosition } = BoardNode.children[row].children[col];
      const place = HandNode.parent?.toLocal(worldPosition) ?? worldPosition;
      await HandNode.tween()
        .to(col === from ? PRESS * 2 : PRESS, { ...place }, 'quadInOut')
        .end();
      this.pop(row, col);
    }
    await this.wait(PRESS);
    await HandNode.tween()
      .to(PRESS * 1.5, { ...HOME }, 'quadIn')
      .end();
    HandNode.active = false;
  }
}

/** Where the opponent keeps his hand. */
const HOME = { x: 0, y: 420 };

export const level: Prefab = () => {
  const lines = rows.start.map((buttons, row) => {
    const places = [...buttons].map((_, col) => {
      // Centres the row on 0: three buttons stand at -102, 0 and 102.
      const x = (col - (buttons.length - 1) / 2) * PITCH;
      // The name is what touchesFor presses, and the click passes the same text to onItemClick.
      const area = { name: `${row},${col}`, x, width: PITCH, height: PITCH };
      const press = click(Level_REM_RatsPioneer, 'onItemClick', `${row},${col}`);
      return pressable(
        { ...area, click: press },
        drawing({ name: 'bubble' }, ...bubble(row, true)),
      );
    });
    return new Node('row', { y: (2.5 - row) * PITCH * 0.94 }, ...places);
  });
  // The toy's body is one thick line behind each row. At about 118 wide the lines overlap their
  // neighbours and merge into one shape. Their y must follow the same formula as the rows above.
  const toy = rows.start.map((buttons, row): Shape => {
    const half = ((buttons.length - 1) / 2) * PITCH;
    const y = (2.5 - row) * PITCH * 0.94;
    const line = [
      { x: -half, y },
      { x: half, y },
    ];
    return { line, stroke: { color: 0xfffdf7, width: PITCH * 1.16 } };
  });
  const BoardNode = new Node('BoardNode', { y: -30 }, ...lines);
  const his = opponent('mouse', { ...HOME, y: 372, height: 170 });
  const HandNode = pointingHand({ ...HOME, height: 120, active: false, scaleY: -1 });
  const BtnComit = button({
    name: 'BtnComit',
    colour: 'green',
    label: '确定',
    y: -412,
    width: 300,
    height: 108,
    click: click(Level_REM_RatsPioneer, 'onBtnComit'),
  });
  // The title takes two lines.
  const free = { top: stage.height / 2 - 264, bottom: 150 - stage.height / 2 };
  // The stage's height cancels out here: the middle is (150 - 264) / 2 = -57 on a stage of any
  // height.
  const table = new Node(
    'table',
    { y: (free.top + free.bottom) / 2 },
    drawing({ y: -30 }, ...toy),
    BoardNode,
    his,
    HandNode,
    BtnComit,
  );
  return new Node('rows', {}, background('paper'), table).add(Level_REM_RatsPioneer, {
    duel: rows,
    opponent: his,
    BoardNode,
    BtnComit,
    HandNode,
  });
};
