import { type SoundName, sounds } from '../generated/assets';
import { log, type Playing, stage, type Tween } from '../stage';
import { miniGameService } from './miniGameService';
import { isRecord, readRecord, writeRecord } from './storage';

export const SOUND_LOCAL_KEY = 'sound-manager-key';

type OwnSound<Name = SoundName> = Name extends `gameBundle/${infer Short}` ? Short : never;
/** What our code calls a sound: those of the game's own bundle need no folder. */
export type Sound = OwnSound | SoundName;

/** What is left of the music while somebody speaks. */
const UNDER_VOICE = 0.4;

const isSound = (name: string): name is SoundName => Object.hasOwn(sounds, name);

/** Music, effects and vibration, each with the player's own switch. */
class SoundManager {
  private switches = { sound: true, vibrate: true, yxsound: true };
  private music: Playing | null = null;
  private musicVolume = 1;
  private speech?: Tween<object>;
  /** The running level's bundle. Calls from outside the game may leave its name out. */
  levelBundle = '';

  async loadManager(): Promise<void> {
    const stored = readRecord(SOUND_LOCAL_KEY);
    const switchOf = (name: string) => !isRecord(stored) || stored[name] !== false;
    this.switches = {
      sound: switchOf('sound'),
      vibrate: switchOf('vibrate'),
      yxsound: switchOf('yxsound'),
    };
    if (!isRecord(stored)) this.save();
  }

  isSoundEnabled(): boolean {
    return this.switches.sound;
  }
  isyxSoundEnabled(): boolean {
    return this.switches.yxsound;
  }
  isVibrateEnabled(): boolean {
    return this.switches.vibrate;
  }

  /** The switch for music; on begins the hall's. */
  setSoundEnabled(on: boolean): void {
    this.switches.sound = on;
    this.stopMusic();
    if (on) {
      // A fade that went on in silence may have left it low.
      this.musicVolume = 1;
      this.playMusic('dating');
    }
    this.save();
  }
  /** The switch for effects. */
  setyxSoundEnabled(on: boolean): void {
    this.switches.yxsound = on;
    this.save();
  }
  setVibrateEnabled(on: boolean): void {
    this.switches.vibrate = on;
    this.save();
  }

  /** Of the music, 0 to 1. It can't be changed while the music is switched off. */
  get Volume(): number {
    return this.musicVolume;
  }
  set Volume(volume: number) {
    if (!this.switches.sound) return;
    this.musicVolume = volume;
    this.mix();
  }

  private get loudness(): number {
    return this.speech ? this.musicVolume * UNDER_VOICE : this.musicVolume;
  }

  private mix(): void {
    if (this.music) this.music.volume = this.loudness;
  }

  /** The music steps back while somebody speaks. */
  private makeRoom(seconds: number): void {
    this.speech?.stop();
    this.speech = stage
      .tween({})
      .wait(seconds)
      .call(() => {
        this.speech = undefined;
        this.mix();
      });
    this.mix();
  }

  /** Repeats until another one is played or it is stopped. */
  playMusic(name: OwnSound): void {
    if (!this.switches.sound) return;
    const clip = `gameBundle/${name}`;
    this.stopMusic();
    if (isSound(clip)) this.music = stage.speaker.play(clip, { volume: this.loudness, loop: true });
    else log.error('no music', clip);
  }

  stopMusic(): void {
    this.music?.stop();
    this.music = null;
  }

  /** Fetches effects that would come too late: longer ones, and those that are heard once. */
  prepareSounds(names: readonly Sound[]): void {
    if (this.switches.yxsound)
      stage.speaker.prepare(names.flatMap((name) => this.clipOf(name) ?? []));
  }

  private clipOf(name: string): SoundName | undefined {
    const clip = [`gameBundle/${name}`, name, `${this.levelBundle}/${name}`].find(isSound);
    if (!clip) log.error('no sound', name);
    return clip;
  }

  /** Plays an effect once. Null when effects are switched off or there is no such sound. */
  playSound(name: Sound): Playing | null {
    if (!this.switches.yxsound) return null;
    const clip = this.clipOf(name);
    if (!clip) return null;
    const { kind, seconds } = sounds[clip];
    if (kind === 'voice') this.makeRoom(seconds);
    return stage.speaker.play(clip);
  }

  playVibrate(): void {
    if (this.switches.vibrate) miniGameService.getAppApiInstance().vibrate();
  }

  private save(): void {
    writeRecord(SOUND_LOCAL_KEY, this.switches);
  }
}

export const soundManager = new SoundManager();
