import { uiModule } from '../../framework/boxes';
import { beckon, button, invite, pressable } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { demonstrate } from '../../kit/guide';
import { looks, meadow, readField } from '../../kit/meadow';
import { TurnLevel } from '../../kit/turns';
import { task } from '../../shell/levels';
import { Button, click, drawing, Node, type Point, type Prefab, sprite, stage } from '../../stage';
import { Pile, pile } from './Pile';
import { type Deed, MOST, START, type Walk, walking } from './road';
import { tolls } from './toll';
import { wayButtons } from './wayButtons';

const WALK = 0.3;

/** Carries gems home, past posts that want one each time. */
class Level_DU_DaiBaoShi extends TurnLevel<
  Walk,
  Deed,
  {
    points: readonly Point[];
    piles: Node[];
    player: Node;
    bag: Node;
    btComplete: Node;
  }
> {
  readonly rules = walking;
  /** A hand shows a newcomer how to take gems, and how to lay them down. */
  private lesson?: Node;
  private hasLaidDown = false;

  private get pile(): Node {
    return this.given.piles[this.now.at];
  }

  /** Nobody gets far without gems. */
  override start(): void {
    invite(this.pile);
    this.teach(this.pile);
  }

  private teach(what?: Node): void {
    this.lesson?.destroy();
    this.lesson = what && demonstrate(this.node, [this.node.toLocal(what.worldPosition)]);
  }

  OnBtnPlayerMove(way: string): void {
    this.take(way === 'forward' ? 'forward' : 'back');
  }

  /** A tap on a pile takes a gem from it, when somebody stands there. */
  touchGemNodeTake(id: string): void {
    if (Number(id) === this.now.at) this.take('take');
  }

  /** A tap on whoever carries them puts one down. */
  touchGemNodeDeposit(): void {
    this.take('lay');
  }

  OnBtnComplete(): void {
    this.take('finish');
  }

  protected override refuse(deed: Deed): void {
    if (deed === 'forward' && this.now.at > 0) uiModule.showMessageBox('不给宝石不许过!');
  }

  protected async show(deed: Deed, before: Walk): Promise<void> {
    if (deed === 'finish') return this.unload(before.carried);
    this.teach();
    if (deed === 'take' || deed === 'lay') this.handOver(deed === 'take' ? -1 : 1);
    this.given.bag.need(Pile).count = this.now.carried;
    if (deed === 'forward' || deed === 'back') await this.walk(before);
  }

  private handOver(change: 1 | -1): void {
    invite(this.pile, false);
    this.hasLaidDown ||= change > 0;
    this.pile.need(Pile).fly(change, this.given.bag.worldPosition);
  }

  private async walk(before: Walk): Promise<void> {
    const { at, carried } = this.now;
    const { points, player, btComplete } = this.given;
    if (carried < before.carried) soundManager.playSound('ding');
    btComplete.active = false;
    player.getBelow(Actor)?.step(at % 2 === 0);
    soundManager.playSound('step');
    await player
      .tween()
      .to(WALK, { ...points[at] }, 'sineInOut')
      .end();
    btComplete.active = at === 0;
    if (at === START - 1 && !this.hasLaidDown && carried > 1) this.teach(player);
  }

  /** At home everything is counted, one after the other. */
  private async unload(carried: number): Promise<void> {
    for (const { node } of this.node.getAllBelow(Button)) node.need(Button).enabled = false;
    for (let left = carried - 1; left >= 0; left--) {
      await this.wait(0.5);
      this.given.bag.need(Pile).count = left;
      this.handOver(1);
    }
    await this.wait(0.6);
    if (this.rules.verdict(this.now) === 'won') this.given.player.getBelow(Actor)?.hop();
  }

  protected override culprits(): Node[] {
    return [this.given.piles[0]];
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
  { x: 130, y: 300 },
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

/** Room for gems beside a place of the road, or in front of the house; a tap there takes one. */
function store({ x, y }: Point, id: number): Node {
  const most = id === START ? walking.start.piles[START] : MOST;
  const heap = pile('things/gem', { name: 'heap', most, row: MOST, size: 44 });
  const place = id === 0 ? { x: x + 120, y: y - 80 } : { x: x + Math.sign(x) * 175, y: y - 30 };
  const area = { ...place, width: 160, height: 100 };
  const take = click(Level_DU_DaiBaoShi, 'touchGemNodeTake', String(id));
  return pressable({ name: `pile${id}`, ...area, click: take }, heap);
}

export const level: Prefab = () => {
  const stores = points.map(store);
  const piles = stores.map((node) => node.find('heap') ?? node);
  piles[START].need(Pile).count = walking.start.piles[START];
  const bag = pile('things/gem', {
    name: 'bag',
    y: 74,
    most: MOST,
    row: MOST,
    size: 38,
    isBag: true,
  });
  const player = pressable(
    {
      name: 'player',
      ...points[points.length - 1],
      width: 120,
      height: 150,
      order: 1,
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
    name: 'btnComplete',
    colour: 'orange',
    label: '完成',
    active: false,
    x: -92,
    y: 346,
    width: 230,
    height: 104,
    click: click(Level_DU_DaiBaoShi, 'OnBtnComplete'),
  });
  // Low screens leave less room below the long title.
  const fit = stage.extraHeight < 60 ? { scale: 0.96, y: -26 } : {};
  return new Node(
    'supply',
    fit,
    ...landscape(),
    ...stores,
    player,
    ...btns,
    beckon(btComplete),
    task('把至少两颗宝石带回家。前进每过一关要交一颗，后退不用交。最多带四颗，可以先放在路上。'),
  ).add(Level_DU_DaiBaoShi, { points, piles, player, bag, btComplete });
};
