import { soundManager } from '../../framework/soundManager';
import { type cutItemAni, piecesIn } from '../../kit/cut';
import type { Prefab } from '../../stage';
import { type Remarks, totalArea } from './Counter';
import { good } from './goods';
import { bringOut, type Hidden } from './hidden';
import { type Row, remarks } from './offers';
import { sale } from './sale';
import { WeighLevel } from './WeighLevel';

const CHOCOLATE = 'chocolate';
/** Its colour when the foil is off. */
const BROWN = 0xa8643c;
/** Seconds that the customer looks forward to his gold, and that he chews. */
const JOY = 1.5;
const CHEW = 1.2;
const isFake = ({ node }: cutItemAni): boolean => node.name === CHOCOLATE;
const OUCH = '呸，巧克力！粘掉我一颗金牙！';

/**
 * One bar is chocolate, and lighter than its marks say. As soon as it lies beside gold the customer
 * bites it, and he leaves a gold tooth in it. The tooth weighs just what is missing then.
 */
class GoldTooth extends WeighLevel<Hidden & { bitten: Remarks }> {
  private readonly whole = totalArea(piecesIn(this.shop.goods));
  private isBiting = false;

  protected override get isOpen(): boolean {
    return super.isOpen && !this.isBiting;
  }

  protected override gameEnd(): void {
    const { counter } = this.given;
    const { weighed } = counter;
    const { weight, verdict } = counter.judge(this.whole);
    const isMixed = weighed.some(isFake) && !weighed.every(isFake);
    if (isMixed && verdict !== 'win') this.bite(weight);
    else if (counter.weigh({ whole: this.whole }) === 'win') this.sell();
  }

  /** He eats all the chocolate, also what was cut off and lies elsewhere. */
  private async bite(weight: number): Promise<void> {
    const { blindNode, bitten, counter } = this.given;
    const { customer, goods } = this.shop;
    const { who } = customer.given;
    const fakes = piecesIn(goods).filter(isFake);
    this.isBiting = true;
    counter.decide('win', weight, { isBrisk: true });
    await this.wait(JOY);
    const mouth = goods.toLocal(who.toWorld({ x: 0, y: 0.03 * who.height }));
    const bites = fakes.map((fake) => {
      fake.lifted = true;
      return fake.node
        .tween()
        .to(0.3, { ...mouth, scaleX: 0.5, scaleY: 0.5 }, 'quadIn')
        .end();
    });
    await Promise.all(bites);
    soundManager.playSound('newConenectLine/appleEat');
    // What he chews is no ware any more: all others can be moved again.
    for (const { node } of fakes) {
      node.color = BROWN;
      node.moveTo(this.node, { keepPlace: true });
      node.scale *= goods.scale;
    }
    this.isBiting = false;
    counter.given.remarks = { ...bitten, less: [OUCH] };
    counter.weigh({ whole: this.whole, isBrisk: true });
    customer.feel('scared');
    await this.wait(CHEW);
    for (const { node } of fakes) node.destroy();
    bringOut(goods, ...blindNode.children);
    counter.given.remarks = bitten;
    this.gameEnd();
  }
}

export const prefabs: Record<string, Prefab> = {
  level_cutMeat_7: () => {
    const row: Row = {
      // Gold weighs as many thousands as it has marks, and the chocolate 3500: with all of it no
      // bars make 7000.
      goods: [
        ['gold-4', { x: -50, y: 70, size: 0.7919, name: CHOCOLATE }],
        ['gold-1', { x: 195, y: 70, size: 0.9058 }],
        ['gold-3', { x: 98, y: -70, size: 0.8433 }],
        ['gold-2', { x: -146, y: -70, size: 0.8417 }],
      ],
      // A little over, so that each mark weighs its full 1000.
      total: 9501,
      wanted: 7000,
      tolerance: 300,
      price: '一个印1000元',
      isPatient: true,
      who: 'wolf',
      wish: '来7000元金条，假的我可不要！',
      win: '真亮！我先咬一口，验验真假。',
      less: '不急，接着放，我等着。',
    };
    const bitten = remarks({
      ...row,
      win: '咦，这颗金子……好眼熟！',
      less: '还不够7000，是金子都行！',
    });
    const { level, tools, hide } = sale(row);
    const blindNode = hide(good('gold-tooth', { x: -50, y: 70, size: 0.9096 }));
    return level.add(GoldTooth, { ...tools, blindNode, bitten });
  },
};
