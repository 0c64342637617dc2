import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Face, type Look } from '../../kit/face';
import { remark } from '../../kit/remark';
import {
  type Gesture,
  LevelBase,
  type LevelInfo,
  onTitleCard,
  TOUCH_TYPE,
} from '../../shell/levels';
import { clamp, distance, Label, minus, type Node, type Point, plus, times } from '../../stage';

/** So near its middle the target time counts as lying in the display. */
const NEAR = 50;
/** From so far the display draws it in, also when it is held out to the mouth above it. */
const REACH = { x: 160, below: 100, above: 240 };
const DRAWN = 0.2;
/** Where the stopwatch stops counting. */
const MOST = 99.981;

/** Seconds as the display shows them: 9.83 is "09:83". */
const asShown = (seconds: number): string => seconds.toFixed(2).padStart(5, '0').replace('.', ':');

/** What the stopwatch thinks of somebody who has missed by so many seconds. */
function comment(late: number): { words: string; look: Look } {
  if (Math.abs(late) < 0.2) return { words: '哎呀，就差一点点！', look: 'wow' };
  if (late > 3) return { words: '我都跑出汗啦！', look: 'asleep' };
  return late < 0
    ? { words: '嘻嘻，太早啦！', look: 'sly' }
    : { words: '嘻嘻，太晚啦！', look: 'sly' };
}

/** Nobody stops a watch at the hundredth. But the time to be shown stands in the title. */
export class Level_PIM_TimeOut extends LevelBase<{
  btnLabel: Node;
  timeShow: Node;
  /** The words on the title's card, and the one among them that comes off. */
  words: Node;
  targetTimeShow: Node;
  targetTime: number;
  watch: Node;
  face: Node;
  button: Node;
}> {
  private time = 0;
  private paused = true;
  private home = this.given.targetTimeShow.position;
  /** Where the finger has the word. */
  private held = this.home;
  protected override readonly glad = [this.given.watch];

  override async Init(levelInfo: LevelInfo): Promise<void> {
    const { targetTime, targetTimeShow, words } = this.given;
    onTitleCard(this.node).append(words);
    this.write(targetTimeShow, asShown(targetTime));
    this.RegisterTouchMove(
      targetTimeShow,
      this.OnMoveTargetTime,
      () => this.OnReleaseTargetTime(),
      {
        lose: () => this.takeBack(),
      },
    );
    await super.Init(levelInfo);
  }

  private write(node: Node, words: string): void {
    const label = node.getBelow(Label);
    if (label) label.text = words;
  }

  private get face(): Face {
    return this.given.face.need(Face);
  }

  override update(seconds: number): void {
    if (this.verdict || this.paused || this.time > MOST) return;
    const before = this.time;
    this.time += seconds;
    this.write(this.given.timeShow, asShown(this.time));
    if (Math.floor(this.time) > Math.floor(before)) this.tick();
  }

  /** The buttons on the case nod with each second, and who has waited long enough sees the word wink. */
  private tick(): void {
    const { targetTimeShow, watch } = this.given;
    soundManager.playSound('normalMode/second');
    watch
      .tween()
      .to(0.06, { angle: Math.floor(this.time) % 2 ? 1.6 : -1.6 })
      .to(0.2, { angle: 0 });
    if (this.time > this.given.targetTime) invite(targetTimeShow);
  }

  OnBtnPause(): void {
    if (this.verdict) return;
    const { btnLabel, button, targetTime, timeShow } = this.given;
    this.paused = !this.paused;
    invite(button, false);
    this.write(btnLabel, this.paused ? '开始' : '暂停');
    if (Math.abs(this.time - targetTime) < 0.01) this.cheer();
    else if (this.paused) {
      const { words, look } = comment(this.time - targetTime);
      this.say(words);
      this.face.look = look;
      soundManager.playSound('giggle');
      timeShow.tween().to(0.1, { opacity: 90 }).to(0.1, { opacity: 255 }).repeat(4);
      this.Lose(...this.telling);
    }
  }

  /** What the cross must not hide: the time, and what the stopwatch thinks of it. */
  private get telling(): Point[] {
    const { face, timeShow } = this.given;
    const places = [this.node.toWorld(this.mouth), face.worldPosition, timeShow.worldPosition];
    return places.flatMap(({ x, y }) => [-90, 90].map((side) => ({ x: x + side, y })));
  }

  /** Its words stand there. */
  private get mouth(): Point {
    const { watch } = this.given;
    return { x: 0, y: watch.y + watch.height / 2 - 62 };
  }

  private say(words: string): void {
    remark(this.node, words, this.mouth);
  }

  private readonly OnMoveTargetTime: Gesture = (kind, offset, delta) => {
    if (kind !== TOUCH_TYPE.SINGLE || this.verdict) return;
    const { targetTimeShow: word, timeShow, words } = this.given;
    if (this.paused) {
      if (distance(word.position, this.home) === 0) this.askForStart();
      const give = (way: number) => clamp(way * 0.15, -14, 14);
      word.position = plus(this.home, { x: give(offset.x), y: give(offset.y) });
      return;
    }
    this.lift(true);
    this.held = plus(this.held, delta);
    // Over the display it is drawn in, and the stopwatch opens its mouth.
    const goal = words.toLocal(timeShow.worldPosition);
    const away = minus(this.held, goal);
    const isThere = Math.abs(away.x) < REACH.x && away.y > -REACH.below && away.y < REACH.above;
    word.position = isThere ? plus(goal, times(away, DRAWN)) : this.held;
    this.face.look = isThere ? 'wow' : 'calm';
  };

  /** The word isn't stuck: it only waits for the start. */
  private askForStart(): void {
    invite(this.given.button);
    this.say('想喂我？先按开始！');
  }

  private lift(isHeld: boolean): void {
    const { targetTimeShow } = this.given;
    if (targetTimeShow.order === Number(isHeld)) return;
    targetTimeShow.order = Number(isHeld);
    invite(targetTimeShow, false);
    const scale = isHeld ? 1.9 : 1;
    targetTimeShow.tween().to(0.15, { scaleX: scale, scaleY: scale }, 'backOut');
    this.face.watch(isHeld ? targetTimeShow : undefined);
    if (isHeld) soundManager.playSound('luozi');
  }

  OnReleaseTargetTime(): void {
    const { targetTimeShow: word, timeShow } = this.given;
    if (this.verdict) return;
    if (this.paused) {
      if (distance(word.position, this.home) === 0) this.askForStart();
      word.tween().to(0.25, { ...this.home }, 'backOut');
      return;
    }
    if (distance(word.worldPosition, timeShow.worldPosition) < NEAR) this.swallow();
  }

  private takeBack(): void {
    this.held = this.home;
    this.given.targetTimeShow.position = this.home;
    this.lift(false);
    this.face.look = 'calm';
  }

  private swallow(): void {
    const { targetTimeShow, timeShow } = this.given;
    this.conclude('won');
    targetTimeShow
      .tween()
      .to(0.15, { opacity: 0 })
      .call(() => {
        this.write(timeShow, asShown(this.given.targetTime));
        this.cheer();
      });
  }

  private cheer(): void {
    const { button, watch } = this.given;
    soundManager.playSound('normalMode/gulp');
    this.face.watch();
    this.face.look = 'happy';
    this.say('好吃！');
    watch
      .tween()
      .to(0.12, { scaleX: 1.08, scaleY: 0.92 })
      .to(0.15, { scaleX: 0.95, scaleY: 1.06 })
      .to(0.15, { scaleX: 1, scaleY: 1 }, 'backOut');
    button.active = false;
    this.Win(this.node.toLocal(button.worldPosition));
  }
}
