import { uiModule } from '../../framework/boxes';
import { background, button, invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { TurnLevel } from '../../kit/turns';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Point, type Prefab, sprite } from '../../stage';
import { Pile, pile } from './Pile';
import { type Deed, foodAt, HOME, MOST, type Swim, swimming } from './swim';
import { tolls } from './toll';
import { wayButtons } from './wayButtons';

const SWIM = 1.5;
const ASHORE = 50;
/** From the middle of an island to its shore. */
const BEACH = 70;

/** Swims home from island to island, and eats a cabbage after each swim. */
class KAV_SheepThrough extends TurnLevel<
  Swim,
  Deed,
  {
    sheep: Node;
    /** Instead of the figure, while it is in the water. */
    swimmer: Node;
    load: Node;
    islands: Node[];
    piles: Node[];
  }
> {
  readonly rules = swimming;

  /** Nobody gets far without food. */
  override start(): void {
    this.offerFood(true);
  }

  private offerFood(isOffered: boolean): void {
    const get = this.node.find('btn_Get');
    if (get) invite(get, isOffered);
  }

  OnBtnMoveTo(way: string): void {
    this.take(way === 'forward' ? 'forward' : 'back');
  }

  OnBtnPutOrGet(what: string): void {
    if (!this.isFree) return;
    this.offerFood(false);
    this.take(what === 'get' ? 'get' : 'put');
  }

  protected override refuse(deed: Deed): void {
    if (deed === 'get')
      uiModule.showMessageBox(foodAt(this.now) === 0 ? '这里没有白菜' : '已经带不了更多白菜了');
    if (deed === 'put' && this.now.at > 0) uiModule.showMessageBox('身上没有白菜');
  }

  protected async show(deed: Deed, before: Swim): Promise<void> {
    if (deed === 'get' || deed === 'put') {
      this.handOver(deed === 'get' ? -1 : 1, before);
      this.showLoad();
      return;
    }
    await this.swim();
    this.eat(before);
    if (this.now.end === 'hungry') uiModule.showMessageBox('小羊饿晕了');
    if (this.now.end === 'emptyHanded') uiModule.showMessageBox('小羊空手回家失败了');
    const own = this.given.sheep.getBelow(Actor);
    if (this.now.end === 'home') own?.hop();
    else if (own && this.now.end) own.mood = 'sad';
  }

  private showLoad(): void {
    this.given.load.need(Pile).count = this.now.carried;
  }

  /** A cabbage flies between the sheep and what lies on its island; the first one has plenty. */
  private handOver(change: 1 | -1, { at }: Swim): void {
    if (at > 0) this.given.piles[at].need(Pile).fly(change, this.given.sheep.worldPosition);
  }

  private async swim(): Promise<void> {
    const { islands, sheep, swimmer } = this.given;
    const { x, y } = islands[this.now.at];
    const side = x > sheep.x ? 1 : -1;
    const figure = sheep.getBelow(Actor)?.node ?? sheep;
    figure.scaleX = swimmer.scaleX = side;
    const dive = (isInWater: boolean) => {
      swimmer.active = isInWater;
      figure.active = !isInWater;
    };
    soundManager.playSound('glide');
    await sheep
      .tween()
      .by(0.15, { x: side * BEACH, y: -ASHORE })
      .call(() => dive(true))
      .to(SWIM - 0.3, { x: x - side * BEACH, y }, 'sineInOut')
      .call(() => dive(false))
      .to(0.15, { x, y: y + ASHORE }, 'quadOut')
      .end();
    soundManager.playSound('step');
  }

  private eat({ carried }: Swim): void {
    const { at, end } = this.now;
    if (at === 0 || end === 'hungry') return;
    if (carried === 0 && at < HOME) this.handOver(-1, this.now);
    this.showLoad();
    soundManager.playSound('bleat');
  }

  protected override culprits(): Node[] {
    return [this.given.sheep];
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
    name: 'load',
    x: 62,
    y: 30,
    most: MOST,
    row: 1,
    size: 46,
    isBag: true,
  });
  const [start] = places;
  const way = drawing(
    {},
    { line: [...places], stroke: { color: 0xffffff, width: 9, dash: [4, 24] }, alpha: 0.9 },
  );
  const sheep = new Node('sheep', { x: start.x, y: start.y + ASHORE, order: 1 }, load);
  const swimmer = sprite('things/sheep-swimming', { width: 150, y: 10, active: false });
  sheep.append(actor('sheep', { y: -40, height: 120 }), swimmer);
  const buttons = wayButtons({ names: ['left', 'Right'], y: -360, height: 100 }, (way) =>
    click(KAV_SheepThrough, 'OnBtnMoveTo', way),
  );
  const carry = (name: string, label: string, what: string, x: number) =>
    button({
      name,
      colour: 'violet',
      label,
      size: 36,
      x,
      y: -465,
      width: 320,
      height: 96,
      click: click(KAV_SheepThrough, 'OnBtnPutOrGet', what),
    });
  return new Node(
    'supply',
    {},
    background('water'),
    way,
    ...tolls('things/cabbage', places),
    ...islands,
    ...piles,
    sheep,
    ...buttons,
    carry('btn_Get', '采白菜', 'get', -172),
    carry('btn_Put', '放下白菜', 'put', 172),
    task('把白菜带回家。小羊每次上岸要吃一棵，最多带两棵，只有出发的岛长白菜，可以先放在路上。'),
  ).add(KAV_SheepThrough, { sheep, swimmer, load, islands, piles });
};
