import { miniGameService } from '../../framework/miniGameService';
import { GAME_MODE, MODE_NAME_MAP } from '../../framework/modes';
import { background, beckon } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { shake } from '../../kit/shake';
import { inputSystem, pressAgain, readWay, type Steered, spaceAbovePad } from '../../shell/input';
import { type LevelEntry, MainRoot, PAGE } from '../../shell/levels';
import {
  Component,
  type Direction,
  Drawing,
  directions,
  distance,
  drawing,
  Node,
  type PictureName,
  type Prefab,
  plus,
  sprite,
  stage,
} from '../../stage';
import { Guide, guide } from './Guide';
import guides from './guides.json';
import { mapOfLevel, worldOfLevel } from './maps';
import { CELL, placeOf } from './places';
import {
  biter,
  dropRocks,
  dropWolf,
  isEdible,
  isHurt,
  type Outcome,
  step,
  type Thing,
  thingAt,
  turnRound,
  type World,
} from './rules';
import { Sight } from './Sight';
import { abysses, searchWay, solve } from './solve';
import {
  cellsAround,
  chevrons,
  cloud,
  land,
  landedWolf,
  marks,
  spikesNode,
  thingNode,
  tiles,
} from './things';
import { STEP_TIME, Wolf, wolf } from './Wolf';

const MODE = GAME_MODE.APPLE_SNAKE;
const RECORD_SECONDS = 150;
/** From the step over the last edge to the end. */
const LONG_FALL = 31 * STEP_TIME;
/** Px above the middle of the board. */
const LESSON = 260;
/** A slow phone looks at so many in some ms. */
const WORLDS_A_STEP = 60;
/** So long a falling wolf can be seen. */
const OUT_OF_SIGHT = 1.3;

/** The greedy wolf's whole scene: builds the map of the current level and plays each step. */
class PlayBoard extends Component<{ board: Node; wolf: Wolf; guide: Guide }> implements Steered {
  won = false;
  /** From here no way leads to the door. */
  private isTrapped = false;
  /** Whether one does is found out bit by bit, while the player thinks. */
  private search?: ReturnType<typeof searchWay>;
  private world!: World;
  private readonly nodes = new Map<Thing, Node>();
  /** Warns of steps into nothing. */
  private readonly warnings = drawing({ name: 'warnings' });
  /** Pictures for the next steps, and the one that is shown. */
  private lessons: PictureName[] = [];
  private lesson?: Node;
  /** Set once the wolf has fallen out of sight: the next press ends the wait. */
  private goOn?: () => void;

  /** The arrow of a tip comes back with a new start, too. */
  get isStuck(): boolean {
    return this.isTrapped || this.given.guide.isLeft;
  }

  /** After the last level is won the stored number is one too high. */
  private get level(): number {
    const { LevelSystem } = MainRoot;
    return LevelSystem.realNum(LevelSystem.GetCurrLevel(MODE), MODE);
  }

  private get entry(): LevelEntry {
    return MainRoot.LevelSystem.GetModeLevelInfo(MODE)[this.level];
  }

  override onLoad(): void {
    const app = miniGameService.getAppApiInstance();
    app.gameRecordStart({ duration: RECORD_SECONDS });
    app.reportAnalytics('Level', { [MODE_NAME_MAP[GAME_MODE.NORMAL]]: this.level });
    inputSystem.enableInput = false;
    inputSystem.AddCtrlObj(this);
    this.build();
    this.openPage();
  }

  override onDestroy(): void {
    inputSystem.AddCtrlObj(null);
  }

  private async openPage(): Promise<void> {
    const { title, tips } = this.entry;
    const stands = await MainRoot.UISystem.OpenPage(PAGE.APPLESNAKE, { mode: MODE, title, tips });
    // Without it nobody could steer, or leave.
    if (!stands && this.isValid) await MainRoot.BackMain();
  }

  override async start(): Promise<void> {
    await this.wait(0.3);
    soundManager.playSound('appleSnakeMode/Pop');
    await this.given.wolf.appear(this.world.wolf);
    this.rest();
  }

  private build(): void {
    const { board, guide } = this.given;
    this.world = worldOfLevel(this.level);
    const things = [...this.world.things.values()];
    const used = [...things, ...this.world.wolf, ...this.world.spikes];
    board.need(Sight).fit(used);
    const cells = cellsAround(used);
    const map = mapOfLevel(this.level);
    if (map.tiles)
      board.append(tiles(cells.filter((cell) => thingAt(this.world, cell)?.kind !== 'ground')));
    else board.append(marks(cells.filter((cell) => !thingAt(this.world, cell))));
    this.lessons = [...(map.lessons ?? [])];
    this.teach();
    board.append(land(things.filter(({ kind }) => kind === 'ground')));
    for (const thing of things) {
      if (thing.kind === 'ground') continue;
      const floor = plus(thing, directions.down);
      if (thing.kind === 'door' && !thingAt(this.world, floor)) board.append(cloud(floor));
      const node = thingNode(thing.kind, thing);
      this.nodes.set(thing, node);
      board.append(node);
    }
    board.append(...this.world.spikes.map(spikesNode), this.warnings);
    guide.way = readWay(guides[this.level - 1] ?? solve(this.world));
  }

  /** Shows the picture for the next step, if there is one. */
  private teach(): void {
    this.lesson?.destroy();
    const picture = this.lessons.shift();
    this.lesson = picture && sprite(picture, { y: spaceAbovePad().y + LESSON, width: 110 });
    if (this.lesson) this.node.append(beckon(this.lesson));
  }

  TryMove(direction: Direction): boolean {
    if (this.goOn) {
      this.goOn();
      return false;
    }
    const way = directions[direction];
    const ahead = thingAt(this.world, plus(this.world.wolf[0], way));
    const outcome = step(this.world, way);
    if (outcome === 'refused') {
      soundManager.playSound('appleSnakeMode/Warn');
      this.given.wolf.bump(direction);
    } else if (outcome === 'hopped') {
      soundManager.playSound('appleSnakeMode/jump');
      // One cell more would do, right below the door.
      const isShort = ahead?.kind === 'door' && this.hasFood;
      this.given.wolf.hop(isShort ? '还差一个苹果！' : '站得太直，爬不上去！');
    } else this.play(outcome, ahead);
    return outcome !== 'refused';
  }

  private get hasFood(): boolean {
    return [...this.world.things.values()].some(({ kind }) => kind === 'food');
  }

  /** Nobody steers from the step on until the wolf rests again. */
  private async play(outcome: Outcome, ahead?: Thing): Promise<void> {
    inputSystem.enableInput = false;
    this.search = undefined;
    this.warnings.need(Drawing).clear();
    soundManager.playSound('appleSnakeMode/SnakeMove1');
    this.teach();
    if (ahead && isEdible(ahead)) this.eat(ahead);
    const trap = ahead?.kind === 'trap' && this.nodes.get(ahead);
    if (trap) shake(trap);
    if (ahead?.kind === 'rock') {
      soundManager.playSound('appleSnakeMode/pullRock');
      this.slide(ahead);
    }
    this.given.board.need(Sight).follow(this.world.wolf);
    await this.given.wolf.walk(this.world.wolf);
    if (outcome === 'swallowed a portal') {
      soundManager.playSound('swap');
      turnRound(this.world);
      this.given.wolf.stand(this.world.wolf);
    }
    if (outcome === 'entered the door') await this.win(ahead);
    else if (await this.comesToRest()) this.rest(outcome);
    else await this.lose();
  }

  /** Awaits the next step, with its mouth open beside food and a smile after a meal. */
  private rest(outcome?: Outcome): void {
    const { wolf } = this.given;
    const [head] = this.world.wolf;
    const seesFood = Object.values(directions).some((way) =>
      ['food', 'cake'].includes(thingAt(this.world, plus(head, way))?.kind ?? ''),
    );
    if (this.isTrapped) wolf.look = 'sad';
    else if (seesFood) wolf.look = 'hungry';
    else wolf.look = outcome === 'ate' ? 'happy' : 'calm';
    this.warnings
      .need(Drawing)
      .clear()
      .draw(...abysses(this.world).flatMap(chevrons));
    inputSystem.enableInput = true;
    // Whoever grows with each step finds a way anywhere, and the guide knows one for who follows it.
    const knowsWay = this.world.growth > 0 || this.given.guide.way.length > 0;
    if (!this.isTrapped && !knowsWay) this.search = searchWay(this.world);
    pressAgain(stage.overlay);
  }

  override update(): void {
    for (let i = 0; i < WORLDS_A_STEP && this.search; i++) {
      const { done, value } = this.search.next();
      if (!done) continue;
      this.search = undefined;
      if (value === null) this.getStuck();
    }
  }

  private getStuck(): void {
    this.isTrapped = true;
    soundManager.playSound('False');
    this.given.wolf.look = 'sad';
  }

  private eat(food: Thing): void {
    soundManager.playSound('appleSnakeMode/eat');
    this.given.wolf.munch();
    const node = this.nodes.get(food);
    node
      ?.tween()
      .wait(STEP_TIME / 2)
      .to(STEP_TIME / 2, { scaleX: 0.2, scaleY: 0.2 })
      .call(() => node.destroy());
  }

  /** Lets everything fall that hangs in the air. False when the wolf is lost. */
  private async comesToRest(): Promise<boolean> {
    for (;;) {
      if (isHurt(this.world)) return false;
      const rows = dropWolf(this.world);
      if (rows === Infinity) {
        await this.fallOff();
        return false;
      }
      if (rows > 0) {
        this.given.board.need(Sight).follow(this.world.wolf);
        await this.given.wolf.fall(rows);
        this.given.wolf.stand(this.world.wolf);
        soundManager.playSound('appleSnakeMode/dropGround');
      }
      const rocks = dropRocks(this.world);
      if (rocks.length > 0) {
        await Promise.all(rocks.map((rock) => this.slide(rock)));
        soundManager.playSound('rockDrop');
      } else if (rows === 0) return true;
    }
  }

  private async fallOff(): Promise<void> {
    this.after(STEP_TIME, () => soundManager.playSound('appleSnakeMode/dropFail'));
    this.given.wolf.fall(30);
    await this.wait(OUT_OF_SIGHT);
    this.node.append(landedWolf());
    const press = new Promise<void>((resolve) => {
      this.goOn = resolve;
    });
    inputSystem.enableInput = true;
    await Promise.race([press, this.wait(LONG_FALL - STEP_TIME - OUT_OF_SIGHT)]);
    inputSystem.enableInput = false;
  }

  /** Moves a rock's node to where the rock is now; off the map it vanishes. */
  private async slide(rock: Thing): Promise<void> {
    const node = this.nodes.get(rock);
    if (!node) return;
    const place = placeOf(rock);
    const cells = distance(node.position, place) / CELL;
    const easing = place.x === node.x ? 'quadIn' : 'linear';
    await node
      .tween()
      .to(0.1 * Math.sqrt(4 * cells), place, easing)
      .end();
    if (thingAt(this.world, rock) !== rock) node.destroy();
  }

  private report(outcome: 'winLevel' | 'loseLevel'): void {
    const app = miniGameService.getAppApiInstance();
    app.reportAnalytics('Level', { [outcome]: `${MODE_NAME_MAP[MODE]}:${this.level}` });
  }

  /** The dog has seen the wolf, and snaps. */
  private async bite(dog: Thing): Promise<void> {
    const node = this.nodes.get(dog);
    soundManager.playSound('appleSnakeMode/Scare');
    this.given.wolf.look = 'scared';
    await this.wait(0.5);
    soundManager.playSound('Attack');
    await node
      ?.tween()
      .by(0.1, { x: -CELL * 0.4 }, 'quadIn')
      .by(0.2, { x: CELL * 0.4 })
      .end();
    shake(this.given.board);
  }

  private async lose(): Promise<void> {
    const dog = biter(this.world);
    if (dog) await this.bite(dog);
    this.report('loseLevel');
    await this.wait(0.1 * this.world.wolf.length);
    const { loseText, tips } = this.entry;
    await MainRoot.ShowResult(this, PAGE.LOSEPAGE, { mode: MODE, loseText, tips });
  }

  /** The wolf goes through the door cell by cell. */
  private async win(door?: Thing): Promise<void> {
    this.won = true;
    this.report('winLevel');
    soundManager.playSound('appleSnakeMode/EnterDoor');
    this.given.wolf.look = 'happy';
    const frame = door && this.nodes.get(door);
    await this.wait(0.2);
    await this.given.wolf.lookBack();
    for (let i = 1; i < this.world.wolf.length; i++) {
      soundManager.playSound('appleSnakeMode/Pop');
      frame
        ?.tween()
        .to(0.07, { scaleX: 1.15, scaleY: 1.15 }, 'quadOut')
        .to(0.08, { scaleX: 1, scaleY: 1 }, 'quadIn');
      await this.given.wolf.slipIn();
      await this.wait(0.1);
    }
    this.given.wolf.node.tween().to(0.1, { opacity: 0 });
    await this.wait(0.5);
    const { level, entry } = this;
    MainRoot.LevelSystem.AddLevel(MODE);
    MainRoot.GotTips = false;
    await MainRoot.ShowResult(this, PAGE.WINPAGE, { mode: MODE, level, winText: entry.winText });
  }
}

export const greedyWolfScene: Prefab = () => {
  const arrow = guide();
  const hero = wolf(arrow);
  const board = new Node('board', {}, hero).add(Sight);
  // What maps are made of is fetched with the scene.
  const samples = (['food', 'door', 'rock', 'cake', 'dog', 'portal', 'trap'] as const).map((kind) =>
    thingNode(kind, { x: 0, y: 0 }),
  );
  return new Node(
    'Canvas',
    {},
    background('sky'),
    board,
    new Node('samples', { active: false }, ...samples),
  ).add(PlayBoard, { board, wolf: hero.need(Wolf), guide: arrow.need(Guide) });
};
