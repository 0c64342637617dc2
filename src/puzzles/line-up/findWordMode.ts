import { uiModule } from '../../framework/boxes';
import { prepare } from '../../framework/gameManager';
import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { actor } from '../../kit/actors';
import { ziManager } from '../../kit/characters';
import { pick } from '../../kit/pick';
import { hush, remark } from '../../kit/remark';
import { SceneLevel } from '../../kit/SceneLevel';
import { shake } from '../../kit/shake';
import { type LevelInfo, MainRoot, taskOf } from '../../shell/levels';
import { Drawing, Label, type Node } from '../../stage';
import { Clock } from './Clock';
import { places } from './layout';
import { type Row, rows } from './rows';
import { type Scene, scenes } from './stands';
import type { Setting, Trick } from './Trick';
import { twinsOf, WordItem } from './WordItem';

/** Seconds to find the character, and what a wrong one costs. */
const TIME = 30;
const PENALTY = TIME / 5;
/** From here on the clock is heard. */
const HURRY = 8;
/** Seconds in which a hint, or less than that, is read. */
const HINT = 2.4;
const DENIAL = 1.2;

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
  private trick?: Trick;
  /** Seconds left; -1 while the clock stands still. */
  private time = -1;

  override Init(info: LevelInfo): Promise<void> {
    this.row = rows[info.place - 1];
    const page = super.Init({ ...info, title: `${taskOf(this.node)}“${this.row.answer}”` });
    const who = twinsOf(info.place);
    // They come while the player still looks at the poster.
    void prepare(() => actor(who));
    const { stands, scenery = [] } = this.scene;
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

  private get scene(): Scene {
    return scenes[this.levelInfo.place - 1];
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
    this.trick = this.begin();
  }

  private begin(): Trick | undefined {
    const { trick: Kind } = this.scene;
    if (!Kind) return undefined;
    const { items, wanted } = this;
    const { clock, WordGather } = this.given;
    const say: Setting['say'] = (item, words, seconds) => this.say(item, words, seconds);
    return WordGather.attach(new Kind({ items, wanted, clock, say }));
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
    const { wanted } = this;
    wanted.twin.mood = 'happy';
    wanted.standUp();
    wanted.node.tween().to(0.3, { scaleX: 1.12, scaleY: 1.12 }, 'backOut');
    this.say(wanted, '嘿嘿，是我！', 3);
    this.Lose(this.given.clock.position);
  }

  /** A bubble that stays upright. Between two rows it hides nobody. */
  private say({ node }: WordItem, words: string, seconds = 1.8): void {
    const { x, y, worldBox } = node;
    const isBelow = this.scene.isApart && y > 0;
    const away = (worldBox.height / 2 + 48) * (isBelow ? -1 : 1);
    const tail = isBelow ? 'above' : 'below';
    remark(this.given.WordGather, words, { x, y: y + away, tail }, seconds);
  }

  /** Nobody hides any longer. */
  private close(): void {
    hush(this.given.WordGather);
    this.trick?.unmask(this.wanted);
    if (this.trick) this.trick.enabled = false;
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
    const item = node.need(WordItem);
    this.trick?.unmask(item);
    const hint = this.trick?.answer(item);
    if (hint) this.say(item, hint, HINT);
    else this.say(item, this.denial(word), DENIAL);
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
    this.given.toolItem.active = true;
    this.lateUpdate();
  }

  /** It stays on his sign, wherever he runs and however he lies. */
  override lateUpdate(): void {
    const { toolItem } = this.given;
    const { position, angle } = this.wanted.node;
    if (toolItem.active) Object.assign(toolItem, { position, angle });
  }
}
