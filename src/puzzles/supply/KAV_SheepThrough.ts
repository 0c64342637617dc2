import { uiModule } from '../../framework/boxes';
import { background, button, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { LevelBase, task } from '../../shell/levels';
import { click, drawing, Node, type Point, type Prefab, sprite } from '../../stage';
import { Pile, pile } from './Pile';
import { tolls } from './toll';
import { wayButtons } from './wayButtons';

const SWIM = 1.5;
/** How many cabbages the sheep can carry. */
const MOST = 2;
const ASHORE = 50;

/** Swims home from island to island, and eats a cabbage after each swim. */
class KAV_SheepThrough extends LevelBase<{
  sheep: Node;
  load: Node;
  islands: Node[];
  piles: Node[];
}> {
  private curr = 0;
  private CanCtr = true;

  private get carried(): Pile {
    return this.given.load.need(Pile);
  }

  /** What lies on the sheep's island; there is plenty on the first one. */
  private get store(): Pile | null {
    return this.curr > 0 ? this.given.piles[this.curr].need(Pile) : null;
  }

  /** Nobody gets far without food. */
  override start(): void {
    this.offerFood(true);
  }

  private offerFood(isOffered: boolean): void {
    const get = this.node.find('btn_Get');
    if (get) invite(get, isOffered);
  }

  OnBtnMoveTo(way: string): void {
    const { islands, sheep } = this.given;
    const next = this.curr + (way === 'forward' ? 1 : -1);
    if (!this.CanCtr || !islands[next]) return;
    this.CanCtr = false;
    this.curr = next;
    const { x, y } = islands[next];
    const figure = sheep.getBelow(Actor)?.node;
    if (figure) figure.scaleX = x > sheep.x ? 1 : -1;
    soundManager.playSound('glide');
    sheep.order = -1;
    sheep
      .tween()
      .to(0.15, { y: sheep.y - ASHORE })
      .to(SWIM - 0.3, { x, y }, 'sineInOut')
      .to(0.15, { y: y + ASHORE }, 'quadOut')
      .call(() => this.land());
  }

  private land(): void {
    this.CanCtr = true;
    this.given.sheep.order = 1;
    soundManager.playSound('step');
    if (this.curr === 0) return;
    const isHome = this.curr === this.given.islands.length - 1;
    if (this.carried.count > 0) this.carried.count--;
    else if (!isHome && (this.store?.count ?? 0) > 0) this.store?.fly(-1, this.mouth);
    else {
      this.fail(isHome ? '小羊空手回家失败了' : '小羊饿晕了');
      return;
    }
    soundManager.playSound('bleat');
    if (!isHome) return;
    if (this.carried.count === 0) this.fail('小羊空手回家失败了');
    else {
      this.CanCtr = false;
      this.given.sheep.getBelow(Actor)?.hop();
      this.Win();
    }
  }

  private get mouth(): Point {
    return this.given.sheep.worldPosition;
  }

  private fail(reason: string): void {
    this.CanCtr = false;
    const own = this.given.sheep.getBelow(Actor);
    if (own) own.mood = 'sad';
    uiModule.showMessageBox(reason);
    this.Lose(this.given.sheep);
  }

  OnBtnPutOrGet(what: string): void {
    if (!this.CanCtr) return;
    this.offerFood(false);
    const { carried, store } = this;
    if (what === 'get') {
      if (store?.count === 0) uiModule.showMessageBox('这里没有白菜');
      else if (carried.count >= MOST) uiModule.showMessageBox('已经带不了更多白菜了');
      else {
        store?.fly(-1, this.mouth);
        carried.count++;
      }
    } else if (store && carried.count === 0) uiModule.showMessageBox('身上没有白菜');
    else if (store) {
      carried.count--;
      store.fly(1, this.mouth);
    }
  }
}

const places: readonly Point[] = [
  { x: -235, y: -190 },
  { x: 110, y: -50 },
  { x: -190, y: 120 },
  { x: 170, y: 270 },
];

export const level: Prefab = () => {
  const islands = places.map((place, i) =>
    sprite(i === places.length - 1 ? 'things/house' : 'things/island', { ...place, width: 190 }),
  );
  const piles = places.map(({ x, y }, i) =>
    pile('things/cabbage', { name: `pile${i}`, x: x + 118, y: y - 30, most: 4, row: 2, size: 56 }),
  );
  piles[0].need(Pile).count = 4;
  const load = pile('things/cabbage', {
    ...{ name: 'load', x: 62, y: 30 },
    ...{ most: MOST, row: 1, size: 46, isBag: true },
  });
  const [start] = places;
  const way = drawing(
    {},
    { line: [...places], stroke: { color: 0xffffff, width: 9, dash: [4, 24] }, alpha: 0.9 },
  );
  const sheep = new Node('sheep', { x: start.x, y: start.y + ASHORE, order: 1 }, load);
  sheep.append(actor('sheep', { y: -40, height: 120 }));
  const buttons = wayButtons({ names: ['left', 'Right'], y: -360, height: 100 }, (way) =>
    click(KAV_SheepThrough, 'OnBtnMoveTo', way),
  );
  const carry = (name: string, label: string, what: string, x: number) =>
    button({
      ...{ name, colour: 'violet', label, size: 36, x, y: -465 },
      ...{ width: 320, height: 96, click: click(KAV_SheepThrough, 'OnBtnPutOrGet', what) },
    });
  return new Node(
    'supply',
    {},
    ...[background('water'), way, ...tolls('things/cabbage', places), ...islands, ...piles, sheep],
    ...buttons,
    carry('btn_Get', '采白菜', 'get', -172),
    carry('btn_Put', '放下白菜', 'put', 172),
    task('把白菜带回家。小羊每次上岸要吃一颗，最多带两颗，只有出发的岛长白菜，可以先存在路上'),
  ).add(KAV_SheepThrough, { sheep, load, islands, piles });
};
