import { uiModule } from '../../framework/boxes';
import { randomSortArray } from '../../framework/data_control';
import { prepare } from '../../framework/gameManager';
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { actor } from '../../kit/actors';
import { ziManager } from '../../kit/characters';
import { pick } from '../../kit/pick';
import { remark } from '../../kit/remark';
import { SceneLevel } from '../../kit/SceneLevel';
import { shake } from '../../kit/shake';
import { type LevelInfo, MainRoot } from '../../shell/levels';
import { Drawing, Label, type Node } from '../../stage';
import { Clock } from './Clock';
import { places } from './layout';
import { type Row, rows } from './rows';
import { scenes } from './stands';
import { twinsOf, WordItem } from './WordItem';

/** Seconds to find the character, and what a wrong one costs. */
const TIME = 30;
const PENALTY = TIME / 5;
/** From here on the clock is heard. */
const HURRY = 8;
/** Seconds for which somebody says that it is him. */
const LIE = 1.5;

/** Five twins hold up characters that look alike, and one of them is wanted. */
export class findWordMode extends SceneLevel<{
  poster: Node;
  AnswerLabel: Node;
  AnswerPYLabel: Node;
  clock: Node;
  GamingOne: Node;
  GamingTwo: Node;
  scenery: Node;
  WordGather: Node;
  toolItem: Node;
}> {
  override canShowTips = false;
  override readonly tipsLater = '游戏开始之后才能使用提示';
  private row!: Row;
  /** Seconds left; -1 while the clock stands still. */
  private time = -1;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    this.row = rows[info.place - 1];
    const who = twinsOf(info.place);
    // They come while the player still looks at the poster.
    void prepare(() => actor(who));
    const { stands, scenery = [] } = scenes[info.place - 1];
    this.given.scenery.need(Drawing).draw(...scenery);
    for (const [i, item] of this.items.entries()) {
      item.who = who;
      item.stand(stands[i]);
      item.setEventClick((word, node) => this.OnBtnClickWord(word, node));
    }
    this.onLevel();
    this.every(1, () => this.tick());
    const pulse = this.given.toolItem.tween().to(0.2, { scaleX: 1.2, scaleY: 1.2 });
    pulse.to(0.2, { scaleX: 1, scaleY: 1 }).forever();
    return page;
  }

  private get items(): WordItem[] {
    return this.given.WordGather.getAllBelow(WordItem);
  }

  private get wanted(): WordItem {
    return this.items.find(({ word }) => word === this.row.answer) as WordItem;
  }

  private onLevel(): void {
    const { AnswerLabel, AnswerPYLabel, GamingTwo, toolItem } = this.given;
    const { answer, mistake } = this.row;
    GamingTwo.active = false;
    toolItem.active = false;
    AnswerLabel.need(Label).text = answer;
    AnswerPYLabel.need(Label).text = `[ ${ziManager.getZiDiInfo(answer)?.py} ]`;
    const wanted = pick(this.items);
    for (const item of this.items) item.word = item === wanted ? answer : pick(mistake);
  }

  /** The poster makes room for the twins, who come one after the other. */
  OnBtnStart(): void {
    const { poster, clock, GamingOne, GamingTwo } = this.given;
    this.time = TIME;
    clock.need(Clock).show(TIME);
    GamingOne.active = false;
    GamingTwo.active = true;
    this.canShowTips = true;
    poster.tween().to(0.35, places().posterAside, 'quadInOut').set({ order: 0 });
    for (const [i, { node }] of this.items.entries()) {
      node.scale = 0;
      this.after(0.2 + 0.08 * i, () => popIn(node));
    }
    if (scenes[this.levelInfo.place - 1].liars) this.lie();
  }

  /** The second one lies, too. */
  private async lie(): Promise<void> {
    const innocent = this.items.filter((item) => item !== this.wanted);
    const words = [`我是${this.row.answer}！`, '别信他，我才是！'];
    for (const [i, liar] of randomSortArray(innocent).slice(0, words.length).entries()) {
      await this.wait(LIE);
      if (this.verdict || liar.isAsked) continue;
      liar.isLiar = true;
      this.say(liar.node, words[i], LIE, liar.node.worldBox.height);
    }
  }

  private tick(): void {
    if (this.time > 0) this.time--;
    if (this.time === 0) this.escape();
    const clock = this.given.clock.need(Clock);
    clock.show(this.time);
    if (this.time > 0 && this.time <= HURRY) clock.hurry();
  }

  /** Too late: the wanted one steps forward by himself. */
  private escape(): void {
    this.time = -1;
    this.close();
    const { node, twin } = this.wanted;
    const { clock } = this.given;
    twin.mood = 'happy';
    this.wanted.standUp();
    node.tween().to(0.3, { scaleX: 1.12, scaleY: 1.12 }, 'backOut');
    this.say(node, '嘿嘿，是我！', 3, 1.12 * node.height);
    this.Lose(clock.position);
  }

  /** A bubble that stays upright, above whoever is so high. */
  private say({ x, y }: Node, words: string, seconds: number, height: number): void {
    remark(this.given.WordGather, words, { x, y: y + height / 2 + 48 }, seconds);
  }

  private close(): void {
    for (const item of this.items) item.isDeaf = true;
    this.given.toolItem.active = false;
  }

  private OnBtnClickWord(word: string, node: Node): void {
    if (word === this.row.answer) this.arrest(node);
    else this.OnMisTake(word, node);
  }

  private async arrest(node: Node): Promise<void> {
    this.conclude('won');
    this.time = -1;
    this.close();
    // It would show 0, as if he had come too late.
    this.given.clock.tween().to(0.2, { opacity: 0 });
    this.wanted.standUp();
    for (const { node: other, twin } of this.items) {
      twin.mood = other === node ? 'scared' : 'happy';
      if (other !== node) twin.hop();
    }
    await node
      .tween()
      .to(0.2, { scaleX: 1.25, scaleY: 1.25 })
      .to(0.2, { scaleX: 1, scaleY: 1 })
      .repeat(2)
      .end();
    this.Win(this.given.clock.position);
  }

  private OnMisTake(word: string, node: Node): void {
    soundManager.playSound('error');
    this.time = Math.max(0, this.time - PENALTY);
    const clock = this.given.clock.need(Clock);
    clock.lose(PENALTY);
    clock.show(this.time);
    const { height } = node.worldBox;
    const item = node.need(WordItem);
    this.say(node, item.isLiar ? `骗你的，我是${word}！` : this.denial(word), 1.2, height);
    item.fade();
    shake(node);
  }

  private denial(word: string): string {
    const [reading, wanted] = [word, this.row.answer].map((one) => ziManager.getZiDiInfo(one)?.py);
    return reading && reading !== wanted ? `我是${reading}！` : '不是我！';
  }

  override OnTips(): void {
    if (this.given.GamingOne.active) uiModule.showMessageBox('游戏暂未开始不能使用提示');
    else this.onBtnTool();
  }

  /** A hand points at the wanted one. */
  override onBtnTool(): void {
    soundManager.playSound('anNiu');
    if (!this.hasSeenVideo) {
      this.hasSeenVideo = true;
      MainRoot.GotTips = true;
    }
    Object.assign(this.given.toolItem, { ...this.wanted.node.position, active: true });
  }
}
