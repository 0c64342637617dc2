import { uiModule } from '../../framework/boxes';
import { background, button, invite, popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { badge } from '../../kit/badge';
import { Guide } from '../../kit/guide';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { Reading, scaleDisplay } from '../../kit/scale';
import { shake } from '../../kit/shake';
import { LevelBase } from '../../shell/levels';
import {
  Component,
  click,
  drawing,
  Node,
  type Point,
  type Prefab,
  type Shape,
  sprite,
  stage,
} from '../../stage';

const JARS = 4;
/** Candies stand in a row, so that everybody sees how many are gone. */
const CANDIES = 6;
const WEIGHT = 10;
const LIGHT = 9;
const CANDY = 46;
const ROW = 45;

/** A jar of candies that all weigh the same. */
class SugarBowlCtr extends Component<{ lid: Node; sugars: Node[]; btnSelect: Node }> {
  weight = WEIGHT;
  private taken = 0;

  /** The uppermost candy leaves the jar; nothing when there is none. */
  async getSugar(): Promise<boolean> {
    const { lid, sugars } = this.given;
    const candy = sugars[CANDIES - 1 - this.taken];
    if (!candy) return false;
    this.taken++;
    lid.stopTweens();
    lid.tween().to(0.12, { angle: -75 }).wait(0.4).to(0.2, { angle: 0 });
    candy
      .tween()
      .by(0.25, { y: 150 }, 'quadOut')
      .to(0.08, { opacity: 0 })
      .call(() => {
        candy.active = false;
      });
    await this.wait(0.3);
    return true;
  }

  offer(isOffered: boolean): void {
    const { btnSelect } = this.given;
    if (btnSelect.active === isOffered) return;
    btnSelect.active = isOffered;
    if (isOffered) popIn(btnSelect, 0.2);
  }
}

/** One of four jars has lighter candies, and a single weighing must tell which. */
export class Level_DU_sugarWeight extends LevelBase<{
  sugarBowls: Node[];
  ndBalanceBox: Node;
  lbBalance: Node;
}> {
  private sum = 0;
  private got = 0;
  private weighings = 0;
  /** Candies on their way. */
  private inAir = 0;
  private isWaiting = false;

  override onLoad(): void {
    const light = Math.floor(stage.random() * JARS);
    this.bowls[light].weight = LIGHT;
    // Wherever the finger is lifted: some would rather pull a candy to the scale.
    for (const [i, bowl] of this.given.sugarBowls.entries())
      bowl.onTouch({ lift: () => this.takeSugar(i) }, this);
  }

  private get bowls(): SugarBowlCtr[] {
    return this.given.sugarBowls.map((bowl) => bowl.need(SugarBowlCtr));
  }

  private async takeSugar(jar: number): Promise<void> {
    if (this.hadEnd || this.isWaiting) return;
    const bowl = this.bowls[jar];
    this.inAir++;
    const isThere = await bowl.getSugar();
    if (isThere) await this.getSugar(bowl.weight);
    else {
      uiModule.showMessageBox('糖罐空了');
      shake(bowl.node);
    }
    this.inAir--;
  }

  /** It falls onto the tray, and counts once it lies there. */
  private async getSugar(weight: number): Promise<void> {
    const { ndBalanceBox: tray } = this.given;
    this.got++;
    const x = (stage.random() - 0.5) * (tray.width - CANDY);
    const y = (stage.random() - 0.5) * (tray.height - CANDY);
    const candy = sprite('things/candy', { width: CANDY, x, y: y + 150, opacity: 0 });
    candy.angle = stage.random() * 360;
    tray.append(candy);
    candy.tween().to(0.1, { opacity: 255 });
    await candy.tween().to(0.3, { y }, 'quadIn').end();
    soundManager.playSound('luozi');
    this.sum += weight;
  }

  /** What is still in the air is waited for. */
  async OnBtnWeight(): Promise<void> {
    if (this.hadEnd || this.isWaiting) return;
    this.isWaiting = true;
    while (this.inAir > 0) await this.wait(0);
    this.isWaiting = false;
    this.weighings++;
    this.given.lbBalance.need(Reading).count(this.sum);
    for (const bowl of this.bowls) bowl.offer(true);
    if (this.got > 0) return;
    // That was the only one.
    this.isStuck = true;
    remark(this.given.ndBalanceBox, '还没放糖呢！');
  }

  OnBtnSelectBowl(jar: string): void {
    if (this.hadEnd || this.isWaiting) return;
    const { sugarBowls, lbBalance } = this.given;
    const chosen = this.bowls[Number(jar)];
    for (const bowl of this.bowls) bowl.offer(false);
    const isRight = chosen.weight === LIGHT;
    if (isRight && this.got > 0 && this.weighings === 1) {
      invite(chosen.node);
      this.Win();
    } else if (isRight && this.got > 0) {
      this.levelInfo = { ...this.levelInfo, loseText: '小老弟，用这么多次啊' };
      this.Lose(lbBalance);
    } else this.Lose(sugarBowls[Number(jar)]);
  }
}

const JAR = { width: 112, height: CANDIES * ROW + 30 };

function jar(i: number, place: Point): Node {
  const { width, height } = JAR;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const glass: Shape = { box, corner: 30, fill: 0xe8f5ff, alpha: 0.72 };
  const shine = [height / 2 - 34, 34 - height / 2].map((y) => ({ x: 16 - width / 2, y }));
  const seat = (row: number) => ({ x: 4, y: 15 - height / 2 + ROW * (row + 0.5) });
  const rows = Array.from({ length: CANDIES }, (_, row) => seat(row));
  const back = drawing(
    {},
    { box, corner: 30, stroke: { color: 0x8f86c9, width: 16 }, alpha: 0.55 },
    glass,
    // Empty places stay to be seen.
    ...rows.map((middle): Shape => ({ circle: middle, radius: 13, fill: 0xb9cfe8, alpha: 0.8 })),
  );
  const sugars = rows.map((at) => sprite('things/candy', { ...at, width: CANDY }));
  const front = drawing(
    {},
    { box, corner: 30, stroke: { color: 0xffffff, width: 8 } },
    { line: shine, stroke: { color: 0xffffff, width: 8 }, alpha: 0.7 },
  );
  const cap = { x: 0, y: -8, width: width + 6, height: 34 };
  const lid = drawing(
    { name: 'lid', x: -width / 2 - 3, y: height / 2 + 2 },
    { box: { ...cap, y: cap.y - 5 }, corner: 14, fill: 0xd4560f },
    { box: cap, corner: 14, fill: 0xff9a3d },
  );
  const btnSelect = button({
    name: 'btnSelect',
    colour: 'green',
    label: '选这个',
    size: 34,
    y: -height / 2 - 56,
    width: 164,
    height: 92,
    active: false,
    click: click(Level_DU_sugarWeight, 'OnBtnSelectBowl', String(i)),
  });
  btnSelect.name = `btnSelect${i + 1}`;
  const number = Object.assign(badge(i + 1), { y: height / 2 + 10, order: 1 });
  return new Node(
    `jar${i + 1}`,
    { ...place, width: 160, height: height + 40 },
    back,
    ...sugars,
    front,
    lid,
    number,
    btnSelect,
  ).add(SugarBowlCtr, { lid, sugars, btnSelect });
}

export const jars: Prefab = () => {
  const { top, bottom } = freeRoom();
  const extra = stage.extraHeight / 4;
  // The title takes two lines.
  const y = top - 250 - extra;
  const sugarBowls = Array.from({ length: JARS }, (_, i) => jar(i, { x: -264 + 176 * i, y }));
  const plate = { x: 0, y: bottom + 260 + extra * 1.4 };
  const tray = { box: { x: -190, y: -58, width: 380, height: 116 }, corner: 40 };
  const ndBalanceBox = new Node('ndBalanceBox', { ...plate, width: 300, height: 84 });
  const scale = drawing(
    plate,
    { box: { x: -160, y: -170, width: 320, height: 150 }, corner: 40, fill: 0xc9324f },
    { box: { x: -160, y: -160, width: 320, height: 140 }, corner: 40, fill: 0xff7a6b },
    { ...tray, shift: { x: 0, y: -12 }, fill: 0x8f86c9 },
    { ...tray, fill: 0xe6e4fa },
    { box: { x: -170, y: -42, width: 340, height: 88 }, corner: 30, fill: 0xffffff },
  );
  const lbBalance = scaleDisplay('g', { x: 0, y: plate.y - 108 });
  const weigh = button({
    name: 'btnWeigh',
    colour: 'orange',
    label: '称重',
    y: bottom + 40,
    width: 260,
    height: 100,
    click: click(Level_DU_sugarWeight, 'OnBtnWeight'),
  });
  return new Node(
    'jars',
    {},
    background('wood'),
    scale,
    ndBalanceBox,
    lbBalance,
    weigh,
    ...sugarBowls,
  )
    .add(Level_DU_sugarWeight, { sugarBowls, ndBalanceBox, lbBalance })
    .add(Guide, { way: [sugarBowls[1].position] });
};
