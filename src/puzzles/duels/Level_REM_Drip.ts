import { background, button, colours, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { freeRoom } from '../../kit/room';
import type { Culprit } from '../../shell/levels';
import type { Solution } from '../../shell/solution';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { drops } from './counts';
import { DuelLevel, type Side } from './DuelLevel';
import { Glass, glass } from './glass';
import { NumberRow, numberRow } from './NumberRow';
import { Opponent, opponent } from './Opponent';

/** The glass bears so many drops more. */
const MOST = 20;
const FALL = 0.4;
const BEAT = 0.3;

/** Drops play a little tune. */
const notes = ['line4', 'line6', 'line5', 'line3'] as const;

type Sex = 'Women' | 'Men';

/** A couple at a glass that is full already: whoever makes it flow over loses. */
class Level_REM_Drip extends DuelLevel<
  number,
  number,
  {
    CupNode: Node;
    couple: Record<Sex, Node>;
    kettles: Record<Sex, Node>;
    BtnNode: Node;
    WaterSelectNode: Node;
  }
> {
  private nowSex: Sex = 'Women';
  private nowDripCount = 0;

  private get numbers(): NumberRow {
    return this.given.WaterSelectNode.need(NumberRow);
  }

  private ask(words: string): void {
    write(this.node, 'lb', words);
  }

  override touchesFor(count: number): Solution {
    const pour = { press: `number ${count}` };
    return this.given.BtnNode.active ? [{ press: 'Women' }, pour] : [pour];
  }

  onBtnSelectSex(sex: Sex): void {
    this.nowSex = sex;
    this.given.opponent = this.given.couple[sex === 'Women' ? 'Men' : 'Women'];
    this.given.BtnNode.active = false;
    this.given.WaterSelectNode.active = true;
    this.given.opponent.need(Opponent).say('谁倒洒了，\n谁就输哦！', 4);
    this.invite();
  }

  protected override invite(): void {
    this.ask('轮到你倒水了');
    this.numbers.allow(this.given.duel.turns(this.now.board));
  }

  onBtnSelectCount(count: string): void {
    this.numbers.allow([]);
    this.take(Number(count));
  }

  protected async play(who: Side, count: number): Promise<void> {
    const his: Sex = this.nowSex === 'Women' ? 'Men' : 'Women';
    if (who === 'opponent') this.ask(his === 'Women' ? '轮到她倒水了' : '轮到他倒水了');
    const kettle = this.given.kettles[who === 'player' ? this.nowSex : his];
    const tilt = 28 * Math.sign(-kettle.x);
    await kettle.tween().to(0.2, { angle: -tilt }, 'quadOut').end();
    for (let i = 0; i < count; i++) {
      this.drip(kettle);
      await this.wait(BEAT);
    }
    await this.wait(FALL);
    kettle.tween().to(0.2, { angle: 0 });
  }

  private async drip(kettle: Node): Promise<void> {
    const { CupNode } = this.given;
    const cup = CupNode.need(Glass);
    const spout = CupNode.toLocal(kettle.toWorld({ x: -kettle.width / 2, y: 0 }));
    const drop = sprite('things/drop', { ...spout, height: 40 });
    CupNode.append(drop);
    await drop
      .tween()
      .to(FALL, { ...cup.surface }, 'quadIn')
      .end();
    drop.destroy();
    this.nowDripCount++;
    write(this.node, 'lb_Water', `${this.nowDripCount}/${MOST}`);
    soundManager.playSound(notes[this.nowDripCount % notes.length]);
    if (this.nowDripCount <= MOST) cup.fill(this.nowDripCount / MOST);
    else if (this.nowDripCount === MOST + 1) this.overflow();
  }

  private overflow(): void {
    const { CupNode } = this.given;
    soundManager.playSound('splash');
    CupNode.need(Glass).fill(0);
    for (const side of [-1, 1])
      for (let i = 0; i < 9; i++) {
        const drop = sprite('things/drop', { x: side * 112, height: 74 - i * 5 });
        CupNode.append(drop);
        const x = side * (142 + 12 * (i % 4));
        drop
          .tween()
          .wait(0.05 * i)
          .to(0.12, { x, y: 34 }, 'quadOut')
          .to(0.45, { x: x + side * 10, y: -250, opacity: 120 }, 'quadIn')
          .call(() => drop.destroy());
      }
    const hasWon = this.now.end === 'won';
    if (!hasWon) this.given.couple[this.nowSex].need(Opponent).feel('sweat');
    this.ask(hasWon ? '你赢了' : '你输了');
  }

  protected override culprits(): Culprit[] {
    return [this.given.couple[this.nowSex]];
  }
}

export const level: Prefab = () => {
  const couple = {
    Women: opponent('girl', { x: -262, y: -68, height: 250, order: 1 }),
    Men: opponent('man', { x: 262, y: -68, height: 250, order: 1 }),
  };
  const kettle = (side: number) =>
    sprite('things/kettle', { x: side * 128, y: 252, height: 104, scaleX: side });
  const kettles = { Women: kettle(-1), Men: kettle(1) };
  const CupNode = glass({ x: 0, y: 60 });
  const label = { color: colours.ink, outline: { color: 0xffffff, width: 10 } };
  const lb = text('你是男生还是女生？', { name: 'lb', y: 400, size: 46, ...label });
  const lb_Water = text('0/20', { name: 'lb_Water', y: -224, size: 52, ...label });
  const choice = (sex: Sex, words: string, x: number) =>
    button({
      name: sex,
      colour: 'violet',
      label: words,
      x,
      width: 280,
      height: 112,
      click: click(Level_REM_Drip, 'onBtnSelectSex', sex),
    });
  const BtnNode = new Node('BtnNode', { y: -380 });
  BtnNode.append(choice('Women', '女生', -160), choice('Men', '男生', 160));
  const WaterSelectNode = numberRow('WaterSelectNode', 5, -380, (count) =>
    click(Level_REM_Drip, 'onBtnSelectCount', count),
  );
  WaterSelectNode.active = false;
  const box = { x: -400, y: -252, width: 800, height: 58 };
  const board = drawing(
    { name: 'board' },
    { box: { ...box, y: box.y - 14 }, fill: 0xb98550 },
    { box, fill: 0xf0cf9a, stroke: { color: 0xffffff, width: 6 } },
  );
  const figures = [board, couple.Women, couple.Men, CupNode, kettles.Women, kettles.Men];
  const table = new Node(
    'table',
    { y: freeRoom().middle },
    ...figures,
    lb,
    lb_Water,
    BtnNode,
    WaterSelectNode,
  );
  return new Node('drops', {}, background('meadow'), table).add(Level_REM_Drip, {
    duel: drops,
    opponent: couple.Men,
    couple,
    kettles,
    CupNode,
    BtnNode,
    WaterSelectNode,
  });
};
