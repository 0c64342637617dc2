import { uiModule } from '../../framework/boxes';
import { beckon, button, invite, pressable } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { demonstrate } from '../../kit/guide';
import { looks, meadow, readField } from '../../kit/meadow';
import { LevelBase, task } from '../../shell/levels';
import { Button, click, drawing, Node, type Point, type Prefab, sprite, stage } from '../../stage';
import { Pile, pile } from './Pile';
import { tolls } from './toll';
import { wayButtons } from './wayButtons';

const WALK = 0.3;
const GEMS = 8;
/** How many somebody can carry. */
const MOST = 4;
/** How many must come home. */
const ENOUGH = 2;

/** Carries gems home, past posts that want one each time. The first point is home, the last the start. */
class Level_DU_DaiBaoShi extends LevelBase<{
  points: readonly Point[];
  piles: Node[];
  player: Node;
  bag: Node;
  btns: Node[];
  btComplete: Node;
}> {
  private at = this.given.points.length - 1;
  private isBusy = false;
  /** A hand shows a newcomer how to take gems, and how to lay them down. */
  private lesson?: Node;
  private hasLaidDown = false;

  private get bag(): Pile {
    return this.given.bag.need(Pile);
  }
  private get pile(): Pile {
    return this.given.piles[this.at].need(Pile);
  }

  /** Nobody gets far without gems. */
  override start(): void {
    invite(this.pile.node);
    this.teach(this.pile.node);
  }

  private teach(what?: Node): void {
    this.lesson?.destroy();
    this.lesson = what && demonstrate(this.node, [this.node.toLocal(what.worldPosition)]);
  }

  /** Nobody can bring enough home any more, however often he walks. */
  private get isHopeless(): boolean {
    const { piles } = this.given;
    const gems = piles.reduceRight((sum, node, id) => {
      const here = sum + node.need(Pile).count + (id === this.at ? this.bag.count : 0);
      const isPost = id > 0 && id < piles.length - 1;
      return isPost ? here - Math.ceil(here / MOST) : here;
    }, 0);
    return gems < ENOUGH;
  }

  OnBtnPlayerMove(way: string): void {
    const next = this.at + (way === 'forward' ? -1 : 1);
    const { points, player, btComplete } = this.given;
    if (this.isBusy || this.hadEnd || !points[next]) return;
    const isPost = this.at > 0 && this.at < points.length - 1;
    const isFirstPost = next === points.length - 2;
    if (isPost && next < this.at) {
      if (this.bag.count === 0) {
        uiModule.showMessageBox('不给宝石不许过!');
        return;
      }
      this.bag.count--;
      soundManager.playSound('ding');
    }
    this.at = next;
    this.isBusy = true;
    this.teach();
    btComplete.active = false;
    player.getBelow(Actor)?.step(next % 2 === 0);
    soundManager.playSound('step');
    player
      .tween()
      .to(WALK, { ...points[next] }, 'sineInOut')
      .call(() => {
        this.isBusy = false;
        this.isStuck = this.isHopeless;
        btComplete.active = this.at === 0;
        if (isFirstPost && !this.hasLaidDown && this.bag.count > 1) this.teach(player);
      });
  }

  /** A tap on a pile takes a gem from it, when somebody stands there. */
  touchGemNodeTake(id: string): void {
    if (this.isBusy || this.hadEnd || Number(id) !== this.at) return;
    if (this.pile.count === 0 || this.bag.count >= MOST) return;
    invite(this.pile.node, false);
    this.teach();
    this.pile.fly(-1, this.given.bag.worldPosition);
    this.bag.count++;
  }

  /** A tap on whoever carries them puts one down. */
  touchGemNodeDeposit(): void {
    if (this.isBusy || this.hadEnd || this.bag.count === 0) return;
    this.hasLaidDown = true;
    this.teach();
    this.bag.count--;
    this.pile.fly(1, this.given.bag.worldPosition);
  }

  OnBtnComplete(): void {
    if (this.isBusy || this.hadEnd) return;
    this.isBusy = true;
    for (const { node } of this.node.getAllBelow(Button)) node.need(Button).enabled = false;
    const carried = this.bag.count;
    for (let i = 1; i <= carried; i++)
      this.after(0.5 * i, () => {
        this.bag.count--;
        this.pile.fly(1, this.given.bag.worldPosition);
      });
    this.after(0.5 * carried + 0.6, () => {
      if (this.pile.count >= ENOUGH) {
        this.given.player.getBelow(Actor)?.hop();
        this.Win();
      } else this.Lose(this.given.piles[0]);
    });
  }
}

const LAND = `
  . . . . . . . . . .
  Y . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . .
  . . . . . . . . . Y
`;

const points: readonly Point[] = [
  { x: 130, y: 330 },
  { x: -80, y: 240 },
  { x: 80, y: 130 },
  { x: -80, y: 15 },
  { x: 80, y: -105 },
  { x: -80, y: -230 },
];

/** The road home past the posts, where each passing costs a gem. */
function landscape(): Node[] {
  const land = Object.assign(meadow(readField(LAND), looks.meadow), { y: 30 });
  const line = points.map(({ x, y }) => ({ x, y: y - 46 }));
  const road = drawing(
    {},
    { line, stroke: { color: 0xd9b27a, width: 54 } },
    { line, stroke: { color: 0xf3dcae, width: 42 } },
  );
  const home = sprite('things/house', { x: 250, y: 330, height: 150 });
  const posts = points
    .slice(1, -1)
    .map(({ x, y }) => actor('policeman', { x: x + Math.sign(x) * 66, y: y - 40, height: 96 }));
  return [land, road, ...tolls('things/gem', line.slice(0, -1)), home, ...posts];
}

/** Room for gems beside a place of the road; a tap there takes one. */
function store({ x, y }: Point, id: number): Node {
  const most = id === points.length - 1 ? GEMS : MOST;
  const heap = pile('things/gem', { name: 'heap', most, row: MOST, size: 44 });
  const side = id === 0 ? -1 : Math.sign(x);
  const area = { x: x + side * (id === 0 ? 110 : 175), y: y - 30, width: 160, height: 100 };
  const take = click(Level_DU_DaiBaoShi, 'touchGemNodeTake', String(id));
  return pressable({ name: `pile${id}`, ...area, click: take }, heap);
}

export const level: Prefab = () => {
  const stores = points.map(store);
  const piles = stores.map((node) => node.find('heap') ?? node);
  piles[points.length - 1].need(Pile).count = GEMS;
  const bag = pile('things/gem', {
    ...{ name: 'bag', y: 74 },
    ...{ most: MOST, row: MOST, size: 38, isBag: true },
  });
  const player = pressable(
    {
      ...{ name: 'player', ...points[points.length - 1], width: 120, height: 150, order: 1 },
      click: click(Level_DU_DaiBaoShi, 'touchGemNodeDeposit'),
    },
    actor('man', { y: -60, height: 120 }),
    bag,
  );
  const names = ['btnRetreat', 'btnForward'] as const;
  const btns = wayButtons({ names, y: -446, height: 108 }, (way) =>
    click(Level_DU_DaiBaoShi, 'OnBtnPlayerMove', way),
  );
  const btComplete = button({
    ...{ name: 'btnComplete', colour: 'orange', label: '完成', active: false },
    ...{ x: -92, y: 346, width: 230, height: 104 },
    click: click(Level_DU_DaiBaoShi, 'OnBtnComplete'),
  });
  // Low screens leave less room below the long title.
  const fit = stage.extraHeight < 60 ? { scale: 0.96, y: -26 } : {};
  return new Node(
    'supply',
    fit,
    ...[...landscape(), ...stores, player, ...btns, beckon(btComplete)],
    task('把至少两颗宝石带回家。回家路上每过一关交一颗，往回走不用交，最多带四颗，可以放在路上'),
  ).add(Level_DU_DaiBaoShi, { points, piles, player, bag, btns, btComplete });
};
