import { background, beckon, colours, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Board, board } from '../../kit/board';
import { hop } from '../../kit/hop';
import { directionPad, pressAgain, refuse, spaceAbovePad } from '../../shell/input';
import { LevelBase, type LevelInfo, MainRoot } from '../../shell/levels';
import type { Move } from '../../shell/solution';
import {
  type Button,
  click,
  type Direction,
  directions,
  drawing,
  Node,
  type PictureName,
  type Prefab,
  Sprite,
  sprite,
} from '../../stage';
import { buttons } from './buttons';
import { boxAhead, isDone, isHopeless, walk, type Yard, yardOf } from './yard';

const SLIDE = 0.3;

/** The worker pushes boxes onto their goals. Nobody can lose, only start again. */
export class PushBox extends LevelBase {
  yard!: Yard;
  /** What a tip plays with. */
  private shown?: Yard;
  private board!: Board;
  private worker: Node | null = null;
  private boxes: (Node | null)[] = [];
  /** By cell. */
  private readonly goals = new Map<number, Node>();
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
    root.scale = Math.min(1.15, 702 / (root.width + 40), height / (root.height + 60));
    this.board = root.need(Board);
    const { pitch, tiles } = this.board.given;
    for (const goal of goals) {
      const mark = goalMark(pitch);
      this.goals.set(goal, mark);
      tiles[goal]?.append(mark);
    }
    this.boxes = boxes.map((cell) => this.board.thingOn(cell));
    this.worker = this.board.thingOn(worker);
    this.node.append(root);
  }

  /** The worker and the boxes go where a tip sends them. */
  override Rehearse(move?: Move): void {
    const { worker, boxes } = this.yard;
    this.shown ??= { ...this.yard, boxes: [...boxes] };
    const pressed = move && 'press' in move ? move.press : undefined;
    const direction = (Object.keys(buttons) as Direction[]).find((way) => buttons[way] === pressed);
    if (direction) {
      face(this.worker, direction);
      walk(this.shown, direction);
    } else {
      face(this.worker, 'down');
      Object.assign(this.shown, { worker, boxes: [...boxes] });
    }
    this.board.slide(this.worker, this.shown.worker, SLIDE);
    this.shown.boxes.forEach((cell, i) => {
      this.board.slide(this.boxes[i], cell, SLIDE);
    });
  }

  /** A press while the worker walks only counts when the thumb still rests there after the step. */
  OnBtnFowardContral(direction: Direction, button?: Button): void {
    if (this.verdict || this.isWalking) {
      button?.refuse();
      return;
    }
    const box = walk(this.yard, direction);
    if (box === undefined) {
      this.refuse(direction);
      return;
    }
    if (isDone(this.yard)) this.conclude('won');
    this.isWalking = true;
    face(this.worker, direction);
    const { worker, boxes } = this.yard;
    this.board.slide(this.worker, worker, SLIDE);
    if (box < 0) {
      soundManager.playSound('step');
      waddle(this.worker);
    } else {
      soundManager.playSound('pushBoxMode/push');
      lean(this.worker, direction);
      this.board.slide(this.boxes[box], boxes[box], SLIDE);
      this.showGoal(worker, true);
    }
    this.after(SLIDE, () => this.arrive(box));
  }

  /** Runs against what is in the way. A box that can't move shakes. */
  private refuse(direction: Direction): void {
    soundManager.playSound('pushBoxMode/stuck');
    face(this.worker, direction);
    if (this.worker) refuse(this.worker, this.board.placeOf(this.yard.worker), direction);
    const box = this.boxes[boxAhead(this.yard, direction)];
    box?.stopTweens('shake');
    box
      ?.tween()
      .tagged('shake')
      .to(0.05, { angle: 4 })
      .to(0.1, { angle: -4 })
      .to(0.05, { angle: 0 });
  }

  private arrive(box: number): void {
    this.isWalking = false;
    if (box >= 0) {
      if (!this.isStuck && isHopeless(this.yard)) this.despair(box);
      this.showWhetherHome(box);
    }
    if (!this.won) {
      if (this.isStuck) face(this.worker, 'sad');
      pressAgain(this.node);
      return;
    }
    face(this.worker, 'down');
    for (const thing of [this.worker, ...this.boxes]) hop(thing, 3, 18);
    this.Win();
  }

  /** The worker cries when a push has spoilt all, and its box shows what helps. */
  private despair(pushed: number): void {
    this.isStuck = true;
    soundManager.playSound('False');
    hop(this.worker);
    const mark = this.boxes[pushed]?.find('again');
    if (!mark) return;
    mark.active = true;
    popIn(mark);
  }

  private showWhetherHome(box: number): void {
    const cell = this.yard.boxes[box];
    this.showGoal(cell, false);
    const mark = this.boxes[box]?.find('home');
    // No praise for what can't be won any more.
    const isHome = this.yard.goals.includes(cell) && !this.isStuck;
    if (!mark || mark.active === isHome) return;
    mark.active = isHome;
    if (!isHome) return;
    popIn(mark);
    soundManager.playSound('luozi');
  }

  /** A goal can't be seen under its box. */
  private showGoal(cell: number, isShown: boolean): void {
    const goal = this.goals.get(cell);
    if (goal) goal.active = isShown;
  }
}

const views: Record<Direction | 'sad', PictureName> = {
  up: 'figures/worker-back',
  right: 'figures/worker-side',
  down: 'figures/worker',
  left: 'figures/worker-side',
  sad: 'figures/worker-sad',
};

/** He looks where he goes; down is towards the player. */
function face(worker: Node | null, view: keyof typeof views): void {
  const picture = worker?.child('picture');
  if (!picture) return;
  picture.scaleX = view === 'left' ? -1 : 1;
  picture.need(Sprite).picture = views[view];
}

function waddle(worker: Node | null): void {
  worker
    ?.child('picture')
    ?.tween()
    .to(SLIDE / 4, { angle: 7, y: 6 }, 'sineOut')
    .to(SLIDE / 2, { angle: -7 }, 'sineInOut')
    .to(SLIDE / 4, { angle: 0, y: 0 }, 'sineIn');
}

/** Puts his weight behind a box. */
function lean(worker: Node | null, direction: Direction): void {
  const { x, y } = directions[direction];
  worker
    ?.child('picture')
    ?.tween()
    .to(SLIDE / 3, { angle: -16 * x, scaleY: 1 - 0.08 * Math.abs(y) }, 'quadOut')
    .to((SLIDE * 2) / 3, { angle: 0, scaleY: 1 }, 'sineInOut');
}

/** With marks that show when the box has reached a goal, or should go back. */
function crate(size: number): Node {
  const corner = { x: size * 0.4, y: size * 0.4, active: false };
  const picture = sprite('things/crate', { name: 'picture', width: size * 1.12 });
  picture.append(
    sprite('ui/tick', { name: 'home', width: 52, ...corner }),
    new Node(
      'again',
      corner,
      sprite('ui/round-white', { width: 66 }),
      sprite('ui/sign-again', { width: 46, y: 3, color: colours.green }),
    ),
  );
  return new Node('box', { order: 1 }, picture);
}

const worker = (size: number): Node =>
  new Node(
    'worker',
    { order: 2 },
    sprite('figures/worker', { name: 'picture', height: size * 1.25 }),
  );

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
