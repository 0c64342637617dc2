import { background, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Board, board } from '../../kit/board';
import { type Direction, directionPad, directions, spaceAbovePad } from '../../shell/input';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import {
  click,
  drawing,
  Node,
  type NodeProps,
  type PictureName,
  type Prefab,
  sprite,
} from '../../stage';
import { isDone, walk, type Yard, yardOf } from './yard';

const pictures: Record<string, PictureName> = {
  '#': 'things/stone-block',
  B: 'things/crate',
  P: 'figures/worker',
};

const SLIDE = 0.3;

/** The worker pushes boxes onto their goals. Nobody can lose, only start again. */
class PushBox extends LevelBase {
  private yard!: Yard;
  private board!: Board;
  private worker!: Node;
  private boxes: Node[] = [];
  private isWalking = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.yard = yardOf(info.level ?? MainRoot.LevelSystem.GetCurrLevel(info.mode));
    this.build();
    return page;
  }

  private build(): void {
    const root = board(this.yard.grid, pictures);
    const { y, height } = spaceAbovePad();
    root.y = y;
    root.scale = Math.min(1.15, height / (root.height + 60));
    this.board = root.need(Board);
    const pitch = root.width / this.yard.grid.columns;
    for (const goal of this.yard.goals) this.board.given.tiles[goal]?.append(goalMark(pitch));
    const standing = (cell: number, looks: NodeProps): Node => {
      const thing = this.board.thingOn(cell);
      if (!thing) throw new Error(`nothing stands on ${cell}`);
      return Object.assign(thing, looks);
    };
    this.boxes = this.yard.boxes.map((cell) => standing(cell, { order: 1, scale: 1.12 }));
    for (const box of this.boxes) box.append(tick(pitch));
    this.worker = standing(this.yard.worker, { order: 2, scale: 1.25 });
    this.node.append(root);
  }

  /** A press while the worker walks is dropped. */
  OnBtnFowardContral(direction: Direction): void {
    if (this.hadEnd || this.isWalking) return;
    const box = walk(this.yard, direction);
    if (box === undefined) {
      this.bump(direction);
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
    const mark = this.boxes[box].find('home');
    const isHome = this.yard.goals.includes(this.yard.boxes[box]);
    if (!mark || mark.active === isHome) return;
    mark.active = isHome;
    if (!isHome) return;
    popIn(mark);
    soundManager.playSound('luozi');
  }

  /** He runs against what he can't move. */
  private bump(direction: Direction): void {
    const { x, y } = directions[direction];
    soundManager.playVibrate();
    this.worker.stopTweens('slide');
    const place = this.board.placeOf(this.yard.worker);
    this.worker
      .tween()
      .tagged('slide')
      .to(0.06, { x: place.x + 14 * x, y: place.y - 14 * y }, 'quadOut')
      .to(0.1, place, 'quadIn');
  }
}

/** Where a box belongs. */
function goalMark(pitch: number): Node {
  const half = pitch * 0.41;
  const box = { x: -half, y: -half, width: 2 * half, height: 2 * half };
  const stroke = { color: 0xffa62b, width: 7, dash: [16, 13] } as const;
  const mark = drawing({ name: 'goal' }, { box, corner: 18, fill: 0xfff6c9, stroke });
  mark
    .tween()
    .to(0.9, { scaleX: 1.05, scaleY: 1.05 }, 'sineInOut')
    .to(0.9, { scaleX: 1, scaleY: 1 }, 'sineInOut')
    .forever();
  return mark;
}

const tick = (pitch: number): Node =>
  sprite('ui/tick', { name: 'home', width: 52, x: pitch * 0.26, y: pitch * 0.28, active: false });

const buttons: Record<Direction, string> = {
  up: 'BtnUp',
  right: 'BtnRight',
  down: 'BtnDown',
  left: 'BtnLeft',
};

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
    new Node('pieces', { active: false }, ...Object.values(pictures).map((name) => sprite(name))),
  ).add(PushBox);
