import { type SoundName, sounds } from '../generated/assets';
import { log, type Playing, stage } from '../stage';
import { miniGameService } from './miniGameService';
import { isRecord, readRecord, writeRecord } from './storage';

export const SOUND_LOCAL_KEY = 'sound-manager-key';

const isSound = (name: string): name is SoundName => Object.hasOwn(sounds, name);

/** Music, effects and vibration, each with the player's own switch. */
class SoundManager {
  private switches = { sound: true, vibrate: true, yxsound: true };
  private music: Playing | null = null;
  private musicVolume = 1;
  /** The running level's bundle: effects that the game's own bundle lacks are looked for there. */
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
    if (this.music) this.music.volume = volume;
  }

  /** Repeats until another one is played or it is stopped. */
  playMusic(name: string): void {
    if (!this.switches.sound) return;
    const clip = `gameBundle/${name}`;
    this.stopMusic();
    if (isSound(clip))
      this.music = stage.speaker.play(clip, { volume: this.musicVolume, loop: true });
    else log.error('no music', clip);
  }

  stopMusic(): void {
    this.music?.stop();
    this.music = null;
  }

  /** Fetches effects that would come too late: longer ones, and those that are heard once. */
  prepareSounds(names: readonly string[]): void {
    if (this.switches.yxsound)
      stage.speaker.prepare(names.flatMap((name) => this.clipOf(name) ?? []));
  }

  private clipOf(name: string): SoundName | undefined {
    return [`gameBundle/${name}`, `${this.levelBundle}/${name}`].find(isSound);
  }

  /** Plays an effect once. Null when effects are switched off or there is no such sound. */
  playSound(name: string): Playing | null {
    if (!this.switches.yxsound) return null;
    const clip = this.clipOf(name);
    if (clip) return stage.speaker.play(clip);
    log.error('no sound', name, 'in gameBundle or', this.levelBundle);
    return null;
  }

  playVibrate(): void {
    if (this.switches.vibrate) miniGameService.getAppApiInstance().vibrate();
  }

  private save(): void {
    writeRecord(SOUND_LOCAL_KEY, this.switches);
  }
}

export const soundManager = new SoundManager();
