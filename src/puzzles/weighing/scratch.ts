import { colours, showNumber } from '../../framework/parts';
import { Customer } from '../../kit/customer';
import { stall } from '../../kit/stall';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  Drawing,
  drawing,
  Label,
  minus,
  Node,
  type Prefab,
  plus,
  sprite,
  stage,
  type Touch,
  text,
} from '../../stage';
import type { Counter } from './Counter';
import { carryPieces } from './carry';
import { Foil, foil, RADIUS } from './Foil';
import type { Lots } from './goods';
import { sale } from './sale';

/** For the last of so many seconds, again and again, the foil leaves glitter where it is rubbed. */
const TURN = 5;
const GLITTERY = 2;

/** The goods lie under foil: scratch, and find what the customer wants. */
export class level_JOT_ggl extends LevelBase<{ counter: Counter; foil: Foil; glitter: Node }> {
  private secondsLeft = TURN;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { counter, foil, glitter } = this.given;
    const { board, goods } = counter.given;
    const count = () => {
      this.secondsLeft = this.secondsLeft > 1 ? this.secondsLeft - 1 : TURN;
    };
    this.every(1, count, { first: 2 });
    foil.onRub = (at) => {
      if (this.secondsLeft > GLITTERY) return;
      const aside = () => (2 * stage.random() - 1) * RADIUS;
      const circle = plus(minus(at, glitter.position), { x: aside(), y: aside() });
      glitter.need(Drawing).draw({ circle, radius: 4, fill: 0xffd94f });
    };
    Object.assign(this.node, { width: 750, height: 2100 });
    const held = carryPieces(this, counter, {
      may: () => !this.verdict,
      whenLaid: () => {
        if (counter.weigh() !== 'win') return;
        this.conclude('won');
        this.after(1, () => this.Win(this.node.toLocal(board.worldPosition)));
      },
    });
    // It clings to what is carried.
    const cling = (touch: Touch) => {
      if (held()) glitter.position = plus(glitter.position, touch.movedIn(goods));
    };
    this.node.onTouch({ move: cling }, this);
    return super.Init(levelInfo);
  }
}

/** So much must be clean before anybody can tell what it is. */
const CLEAN = 0.8;

/** Something old and dirty is polished; each touch of the finger is a step. */
export class level_JOT_ggll extends LevelBase<{
  foil: Foil;
  syLabel: Label;
  syNum: number;
  owner: Customer;
}> {
  override Init(levelInfo: LevelInfo): Promise<void> {
    const { foil, owner, syLabel } = this.given;
    foil.onScratch = () => {
      if (this.verdict || foil.share < CLEAN) return;
      this.conclude('won');
      owner.say(['哇 宝贝']);
      owner.feel('happy');
      this.after(1, () => this.Win(foil.node.position));
    };
    foil.onLift = () => {
      if (this.verdict) return;
      this.given.syNum--;
      showNumber(syLabel, this.given.syNum);
      if (this.given.syNum > 0) return;
      this.conclude('lost');
      this.after(0.5, () => this.Lose(foil.node));
    };
    return super.Init(levelInfo);
  }
}

const strawberries: Lots = Array.from({ length: 10 }, (_, i) => [
  'strawberry',
  { x: 104 * ((i % 5) - 2), y: i < 5 ? 80 : -80, size: 0.62 },
]);

export const prefabs: Record<string, Prefab> = {
  level_JOT_ggl: () => {
    const { level, tools, layer } = sale({
      goods: strawberries,
      total: 1000,
      wanted: 300,
      tolerance: 10,
      unit: 'g',
      who: 'rabbit',
      wish: '来300g草莓，刮开就能找到。',
      win: '刮刮乐，真快乐！',
    });
    const cover = foil({ width: 540, height: 330 }, { color: 0xb9bcdc, light: 0xc8cbe8 });
    const glitter = drawing({ name: 'glitter' });
    layer('cover', cover, glitter);
    return level.add(level_JOT_ggl, { counter: tools.counter, foil: cover.need(Foil), glitter });
  },

  level_JOT_ggl1: () => {
    const { area, guest } = stall({ who: 'monkey', wish: '看起来很旧', unit: '' });
    const treasure = sprite('things/treasure-open', { y: area.y, height: 330 });
    // A finger is wider there than its hole.
    const dirt = { y: area.y, width: 360, height: 230, scale: 1.6 };
    const cover = foil(dirt, { color: 0xa98a78, light: 0xb4968a });
    const label = { size: 40, color: colours.white, outline: { color: colours.violet, width: 9 } };
    const left = text('3', { ...label, size: 72, x: -100, y: area.y + 330 });
    const words = text('剩余步数：', { ...label, x: -230, y: area.y + 330 });
    return new Node('antique', {}, guest, treasure, cover, words, left).add(level_JOT_ggll, {
      foil: cover.need(Foil),
      syLabel: left.need(Label),
      syNum: 3,
      owner: guest.need(Customer),
    });
  },
};
