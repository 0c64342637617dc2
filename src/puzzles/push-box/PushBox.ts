import { background, beckon, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Board, board } from '../../kit/board';
import { type Direction, directionPad, refuse, spaceAbovePad } from '../../shell/input';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import { click, drawing, Node, type Prefab, sprite } from '../../stage';
import { buttons } from './buttons';
import { isDone, walk, type Yard, yardOf } from './yard';

const SLIDE = 0.3;

/** The worker pushes boxes onto their goals. Nobody can lose, only start again. */
class PushBox extends LevelBase {
  private yard!: Yard;
  private board!: Board;
  private worker: Node | null = null;
  private boxes: (Node | null)[] = [];
  private isWalking = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.yard = yardOf(info.level ?? MainRoot.LevelSystem.GetCurrLevel(info.mode));
    this.build();
    return page;
  }

  private build(): void {
    const { grid, goals, worker, boxes } = this.yard;
    const root = board(grid, { things });
    const { y, height } = spaceAbovePad();
    root.y = y;
    root.scale = Math.min(1.15, height / (root.height + 60));
    this.board = root.need(Board);
    const { pitch, tiles } = this.board.given;
    for (const goal of goals) tiles[goal]?.append(goalMark(pitch));
    this.boxes = boxes.map((cell) => this.board.thingOn(cell));
    this.worker = this.board.thingOn(worker);
    this.node.append(root);
  }

  /** A press while the worker walks is dropped. */
  OnBtnFowardContral(direction: Direction): void {
    if (this.hadEnd || this.isWalking) return;
    const box = walk(this.yard, direction);
    if (box === undefined) {
      if (this.worker) refuse(this.worker, this.board.placeOf(this.yard.worker), direction);
      return;
    }
    this.isWalking = true;
    this.board.slide(this.worker, this.yard.worker, SLIDE);
    if (box >= 0) this.board.slide(this.boxes[box], this.yard.boxes[box], SLIDE);
    this.after(SLIDE, () => this.arrive(box));
  }

  private arrive(box: number): void {
    this.isWalking = false;
    if (box >= 0) this.showWhetherHome(box);
    if (isDone(this.yard)) this.Win({ x: 0, y: 0 });
  }

  private showWhetherHome(box: number): void {
    const mark = this.boxes[box]?.child('home');
    const isHome = this.yard.goals.includes(this.yard.boxes[box]);
    if (!mark || mark.active === isHome) return;
    mark.active = isHome;
    if (!isHome) return;
    popIn(mark);
    soundManager.playSound('luozi');
  }
}

/** With a mark that shows when the box has reached a goal. */
function crate(size: number): Node {
  const mark = sprite('ui/tick', { name: 'home', width: 52, x: size * 0.4, y: size * 0.4 });
  mark.active = false;
  return new Node('box', { order: 1 }, sprite('things/crate', { width: size * 1.12 }), mark);
}

const worker = (size: number): Node =>
  new Node('worker', { order: 2 }, sprite('figures/worker', { height: size * 1.25 }));

const wall = (size: number): Node => sprite('things/stone-block', { width: size * 1.12 });

const things = { '#': wall, B: crate, P: worker };

/** Where a box belongs. */
function goalMark(pitch: number): Node {
  const half = pitch * 0.41;
  const box = { x: -half, y: -half, width: 2 * half, height: 2 * half };
  const stroke = { color: 0xffa62b, width: 7, dash: [16, 13] } as const;
  return beckon(drawing({ name: 'goal' }, { box, corner: 18, fill: 0xfff6c9, stroke }));
}

export const pushBoxScene: Prefab = () =>
  new Node(
    'Canvas',
    {},
    background('wood'),
    directionPad((direction) => ({
      name: buttons[direction],
      click: click(PushBox, 'OnBtnFowardContral', direction),
    })),
    // What the yard will show is fetched with the scene.
    new Node('pieces', { active: false }, wall(1), crate(1), worker(1)),
  ).add(PushBox);
