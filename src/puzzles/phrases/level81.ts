import { invite, write } from '../../framework/parts';
import { type Sound, soundManager } from '../../framework/soundManager';
import type { LevelInfo } from '../../shell/levels';
import type { Node, Playing } from '../../stage';
import { level70 } from './level70';

export const ASKS = '请问你听到了什么？';
export const REST = '点击播放';

/** What is asked aloud, and its clip. */
export interface Question {
  words: string;
  clip: Sound;
}

/**
 * Spoken questions: only the phrase that answers the current one can be stroked off the board. They
 * are asked in the order of the phrases.
 */
export class level81 extends level70<{
  questions: readonly Question[];
  /** The button "sound" and the texts beside it. */
  asker: Node;
}> {
  /** The current question. */
  private asked = 0;
  private clicks = 0;
  private playing: Playing | null = null;

  private get speaker(): Node | undefined {
    return this.given.asker.child('sound');
  }

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.ask(0);
    return super.Init(levelInfo);
  }

  protected override get answers(): string {
    return this.numbered('先点喇叭听问题，再划出答案', this.given.phrases);
  }

  protected override get clips(): readonly Sound[] {
    return [...this.given.questions.map(({ clip }) => clip), ...super.clips];
  }

  protected override leadOf(phrase: number): string {
    return `${this.given.questions[phrase].words}：`;
  }

  /** The next question waits for a click. */
  private ask(question: number): void {
    this.asked = question;
    this.clicks = 0;
    write(this.given.asker, 'question', ASKS);
    if (this.speaker) invite(this.speaker, question < this.given.questions.length);
  }

  /** Whoever hears nothing, or asks again, can read the question as well. */
  playSoundListOne(): void {
    const question = this.given.questions[this.asked];
    if (!question || this.verdict) return;
    this.hush();
    this.clicks++;
    const playing = soundManager.playSound(question.clip);
    if (!playing || this.clicks > 1) write(this.given.asker, 'question', question.words);
    if (!playing) return;
    this.playing = playing;
    write(this.given.asker, 'soundTime', `${playing.seconds.toFixed(2)}"`);
    if (this.speaker) invite(this.speaker, false);
    this.beat(true);
    this.lock(playing.seconds);
    playing.ended.then(() => {
      if (this.playing === playing) this.hush();
    });
  }

  /** The speaker's sign moves as long as it speaks. */
  private beat(speaks: boolean): void {
    const sign = this.speaker?.find('sign-sound');
    if (!sign) return;
    sign.stopTweens();
    sign.scale = 1;
    if (!speaks) return;
    sign
      .tween()
      .to(0.1, { scaleX: 1.35, scaleY: 1.35 }, 'quadOut')
      .to(0.18, { scaleX: 1, scaleY: 1 }, 'quadIn')
      .forever();
  }

  private hush(): void {
    this.playing?.stop();
    this.playing = null;
    this.beat(false);
    write(this.given.asker, 'soundTime', REST);
  }

  /** It has to be the first that is left. The one before may still be on its way out. */
  protected override isRight(cells: readonly number[]): boolean {
    const left = [...this.free].map((cell) => this.phraseOf(cell));
    return super.isRight(cells) && left.every((phrase) => phrase >= this.phraseOf(cells[0]));
  }

  protected override clear(cells: readonly number[]): void {
    super.clear(cells);
    this.hush();
    this.ask(this.asked + 1);
  }

  override btnClickToInit(): void {
    super.btnClickToInit();
    if (this.verdict) return;
    this.hush();
    this.ask(0);
  }
}
