import type { SoundName } from '../generated/assets';
import { sounds } from '../generated/assets';
import { Tween } from './tween';

/** A sound that is being played. */
export interface Playing {
  readonly seconds: number;
  /** 0 to 1. */
  volume: number;
  stop(): void;
  /** Resolves when it has been played to its end, never when it is stopped or repeats. */
  readonly ended: Promise<void>;
}

export interface Speaker {
  play(name: SoundName, options?: { volume?: number; loop?: boolean }): Playing;
  /** Fetches sounds before they are needed. */
  prepare(names: readonly SoundName[]): Promise<void>;
}

/** Plays nothing, but takes the time that each sound takes. */
export const silence: Speaker = {
  play(name, { volume = 1, loop = false } = {}) {
    const { seconds } = sounds[name];
    const playing = { volume };
    const time = new Tween(playing).wait(loop ? Infinity : seconds);
    return Object.assign(playing, { seconds, stop: () => time.stop(), ended: time.end() });
  },
  prepare: async () => {},
};
