import { uiModule } from '../../framework/boxes';
import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { remark } from '../../kit/remark';
import { type Culprit, LevelBase, type LevelInfo } from '../../shell/levels';
import { type Button, log, type Node, type Point, Sprite, shortWay, stage } from '../../stage';
import { Body, physics } from '../../stage/physics';
import { alphabet } from './alphabet';
import { checkPoint, TOUCHED, tellEarly } from './checkPoint';
import { Eyes } from './eyes';
import { inputFrame } from './inputFrame';
import { arrangeKeys, BLANK, SPACE } from './keys';
import { word } from './letter';
import { CLEAR, level_magicChar } from './level_magicChar';

/** The keys that a level offers. "kg" is the space bar. */
export const magicCharCfg = {
  config: [
    { id: 1, char: 'kg,q,l,i,t,s' },
    { id: 2, char: 'kg,y,k,m,i,f' },
  ],
};

export enum GameState {
  Stand,
  Run,
  Puse,
  Over,
}

/** What the level asks where its list gives no title. */
export const WISH = '选字母，让它们掉下来，同时碰到所有星星';

/** The name of what a prefab has once for each level that shares it. */
export const GROUND = 'ground';

/** Seconds in which nobody asks whether the letters still move. */
const PATIENCE = 3;
/** Seconds from the decision until the letters go, and from then until the mark. */
const LOOK = 2;
const PAUSE = 0.5;
/** Opacity of what can't be used. */
const PALE = 110;
/** So far beside a target somebody is below it. */
const REACH = 130;
const APART = '没有同时触碰到目标点';
/** Where words hide neither targets nor cross. */
const ABOVE = 340;
/** Where they hide neither what is typed nor the rule. */
const UNDER = -130;

/** Typed letters fall, and must touch all targets at the same moment. */
export class charactersMode extends LevelBase<{
  physicStage: Node;
  KeyBoardLayer: Node;
  KeyBoardNodes: Node;
  startBtn: Node;
  againBtn: Node;
  deleteBtn: Node;
  toggle: Node;
}> {
  private CheckPointGather?: Node;
  private KeyBoardShow = true;
  private ConfimGameTime = 0;
  private m_GameState = GameState.Stand;
  private usualGravity: Point = physics.gravity;

  override onLoad(): void {
    this.given.KeyBoardLayer.y = this.keyboardPlace(true);
    this.m_GameState = GameState.Run;
    this.usualGravity = physics.gravity;
    physics.gravity = { x: 0, y: 0 };
    stage.bus.on(TOUCHED, this.checkGameWin, this);
  }

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init({ ...info, title: info.title || WISH });
    this.initData(info.level);
    return page;
  }

  private initData(level = 1): void {
    const { physicStage } = this.given;
    const grounds = physicStage.child('LevelNode')?.children.filter(({ name }) => name === GROUND);
    const ground = grounds?.[level - 1];
    if (ground) ground.active = true;
    this.CheckPointGather = ground?.find('checkGather');
    const { levelid = 1 } = physicStage.getBelow(level_magicChar)?.given ?? {};
    arrangeKeys(this.given.KeyBoardNodes, magicCharCfg.config[levelid].char.split(','));
  }

  get entry(): inputFrame {
    const entry = this.given.physicStage.getBelow(inputFrame);
    if (!entry) throw new Error('there is nothing to type into');
    return entry;
  }
  private get isFalling(): boolean {
    return physics.gravity.y !== 0;
  }
  private get targets(): checkPoint[] {
    return this.CheckPointGather?.getAllBelow(checkPoint) ?? [];
  }
  private get bodies(): Body[] {
    return this.entry.letters.flatMap((one) => one.getAllBelow(Body));
  }

  // ---- Typing

  OnBtnBornOneWord(key: string, button?: Button): void {
    soundManager.playSound('magciCharMode/wordkey');
    if (!this.isTyping) {
      button?.refuse();
      return;
    }
    if (key !== BLANK && !alphabet[key]) {
      log.warn('没有这个字母', key);
      return;
    }
    if (!this.entry.fits(key)) {
      soundManager.playVibrate();
      button?.refuse();
      uiModule.showMessageBox('放不下了', undefined, UNDER);
      return;
    }
    this.entry.add(key);
    this.showEntry();
  }

  private get isTyping(): boolean {
    return this.m_GameState === GameState.Run && !this.isFalling;
  }

  private showEntry(): void {
    const { KeyBoardNodes, startBtn } = this.given;
    for (const key of KeyBoardNodes.children)
      key.opacity = this.entry.fits(key.name === SPACE ? BLANK : key.name) ? 255 : PALE;
    invite(startBtn, this.entry.letters.length > 0);
  }

  OnBtnDelete(): void {
    soundManager.playSound('magciCharMode/delete');
    soundManager.playVibrate();
    if (!this.isTyping) return;
    this.entry.takeBack();
    this.showEntry();
  }

  // ---- The fall

  OnBtnStart(): void {
    soundManager.playSound('magciCharMode/confim');
    soundManager.playVibrate();
    if (!this.entry.typed) {
      uiModule.showMessageBox('没有输入字符');
      return;
    }
    uiModule.hushMessages();
    this.given.startBtn.active = false;
    this.given.againBtn.active = true;
    if (!this.isTyping) {
      log.info('游戏不再运行中或者已在下坠测试中');
      return;
    }
    this.after(0, () => {
      physics.gravity = this.usualGravity;
    });
    this.given.KeyBoardNodes.opacity = PALE;
    this.given.deleteBtn.opacity = PALE;
    this.ConfimGameTime = 0;
    this.entry.node.opacity = 0;
  }

  /** The same letters fall once more. */
  OnInputAgain(): void {
    if (this.m_GameState !== GameState.Run) return;
    for (const one of this.entry.letters) {
      const bodies = one.getAllBelow(word);
      one.angle = 0;
      one.position = bodies[0].parentPos;
      for (const body of bodies) body.resetPos();
    }
    this.OnCloseOrShowKeyBoard();
    this.entry.node.opacity = 255;
    this.ResetAllCheckPoint();
    // They stand still for a moment; that is no rest.
    this.ConfimGameTime = 0;
  }

  private ResetAllCheckPoint(): void {
    for (const point of this.targets) point.resetCheckPoint();
  }

  private keyboardPlace(isShown: boolean): number {
    const half = this.given.KeyBoardLayer.height / 2;
    return -stage.height / 2 + (isShown ? half : -half);
  }

  OnCloseOrShowKeyBoard(): void {
    const { KeyBoardLayer, toggle } = this.given;
    this.KeyBoardShow = !this.KeyBoardShow;
    for (const sign of toggle.getAllBelow(Sprite))
      if (sign.picture.startsWith('ui/sign'))
        sign.picture = this.KeyBoardShow ? 'ui/sign-down' : 'ui/sign-up';
    const y = this.keyboardPlace(this.KeyBoardShow);
    KeyBoardLayer.stopTweens();
    KeyBoardLayer.tween().to(0.3, { y }, this.KeyBoardShow ? 'quadOut' : 'quadIn');
  }

  OnBtnSetting(): void {
    uiModule.showFramePrefab('preload/control/gameSetting');
  }

  // ---- The verdict

  override update(seconds: number): void {
    this.ConfimGameTime += seconds;
    if (this.ConfimGameTime > PATIENCE) this.CheckDefeat();
  }

  private CheckDefeat(): void {
    if (!this.isFalling || !this.entry.typed) return;
    if (this.m_GameState === GameState.Over) return;
    const { bodies } = this;
    if (bodies.every(({ isAtRest }) => isAtRest)) {
      this.miss(0);
      return;
    }
    const deepest = 0.75 * stage.height;
    const { physicStage } = this.given;
    const isOut = ({ node }: Body) => Math.abs(physicStage.toLocal(node.worldPosition).y) > deepest;
    if (bodies.some(isOut)) this.miss(PAUSE);
  }

  /** The targets that nothing has touched are to be seen. */
  private miss(pause: number): void {
    const left = this.targets.filter(({ wasCollider }) => !wasCollider);
    if (left.length < this.targets.length) uiModule.showMessageBox(APART, undefined, ABOVE);
    for (const { node } of left) {
      // What still comes is too late.
      node.need(Body).enabled = false;
      this.excuse(node);
    }
    this.fail(
      pause,
      left.map(({ node }) => node),
    );
  }

  /** Whoever lies or stands below a target that he has missed says why. */
  private excuse(target: Node): void {
    const below = this.entry.letters
      .map((one) => one.getAllBelow(word)[0].node)
      .find((one) => Math.abs(one.worldPosition.x - target.worldPosition.x) < REACH);
    if (!below) return;
    const words =
      Math.abs(shortWay(below.angle)) > 45 ? '我躺平了，够不着！' : '我太矮了，够不着！';
    const { x, y } = this.node.toLocal(below.worldPosition);
    remark(this.node, words, { x, y: y - 110, tail: 'above' }, LOOK);
  }

  private fail(pause: number, culprits: readonly Culprit[]): void {
    this.decide('sad');
    this.isStuck = true;
    this.MarkLoss(...culprits);
    this.after(LOOK, () => {
      this.ClearCollider();
      if (pause > 0) this.after(pause, () => this.Lose());
      else this.Lose();
    });
  }

  private decide(feeling: 'glad' | 'sad'): void {
    this.m_GameState = GameState.Over;
    this.given.againBtn.active = false;
    for (const eyes of this.given.physicStage.getAllBelow(Eyes)) eyes.feeling = feeling;
  }

  /** Called whenever a target was touched. */
  checkGameWin(): void {
    if (this.m_GameState !== GameState.Run || !this.CheckPointGather) return;
    const { targets } = this;
    if (targets.every((point) => point.getWasCheck())) {
      this.conclude('won');
      this.decide('glad');
      soundManager.playSound('ding');
      for (const body of this.bodies) {
        body.velocity = { x: 0, y: 0 };
        body.node.need(word).rise();
      }
      uiModule.showMessageBox('同时碰到啦！', undefined, ABOVE);
      this.after(LOOK, () => {
        this.ClearCollider();
        this.after(PAUSE, () => this.Win());
      });
    } else if (targets.every(({ wasCollider }) => wasCollider)) {
      uiModule.showMessageBox(APART, undefined, ABOVE);
      for (const { node, touchedFor } of targets) tellEarly(node, touchedFor);
      this.fail(
        PAUSE,
        targets.filter((point) => !point.getWasCheck()).map(({ node }) => node.position),
      );
    }
  }

  private ClearCollider(): void {
    this.entry.clear();
    this.CheckPointGather?.destroyChildren();
    stage.bus.emit(CLEAR);
  }
}
