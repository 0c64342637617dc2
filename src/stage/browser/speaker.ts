import { type SoundName, sounds } from '../../generated/assets';
import { log } from '../log';
import { type Playing, type Speaker, silence } from '../sound';
import { fetchFile } from './files';

/** Seconds of silence that some browsers leave before an MP3 file's first sound. */
const MP3_LEAD = 1105 / 44100;
/** Longer pieces are music. It fills much memory, so only the last piece stays. */
const LONGEST_EFFECT = 15;
/** An effect whose file comes later than this after its moment is left out. */
const LATE_MS = 250;

/** One sound being played. Rules wait for its end, so that follows the stage's clock, heard or not. */
class Voice implements Playing {
  private stopped = false;
  private source?: AudioBufferSourceNode;
  private gain?: GainNode;

  constructor(
    private time: Playing,
    private loop: boolean,
  ) {}

  get seconds(): number {
    return this.time.seconds;
  }
  get ended(): Promise<void> {
    return this.time.ended;
  }

  get volume(): number {
    return this.time.volume;
  }
  set volume(volume: number) {
    this.time.volume = volume;
    if (this.gain) this.gain.gain.value = volume;
  }

  stop(): void {
    this.stopped = true;
    this.time.stop();
    this.source?.stop();
  }

  begin(context: AudioContext, buffer: AudioBuffer): void {
    if (this.stopped) return;
    this.gain = new GainNode(context, { gain: this.volume });
    const lead = buffer.duration - this.seconds > MP3_LEAD / 2 ? MP3_LEAD : 0;
    const repeats = { loop: this.loop, loopStart: lead, loopEnd: lead + this.seconds };
    this.source = new AudioBufferSourceNode(context, { buffer, ...repeats });
    this.source.connect(this.gain).connect(context.destination);
    this.source.start(0, lead);
  }
}

/** Plays sounds with Web Audio. Before the player's first touch effects are lost and music waits. */
export class WebSpeaker implements Speaker {
  private readonly buffers = new Map<SoundName, Promise<AudioBuffer | null>>();
  private readonly missing = new Set<SoundName>();
  private music?: SoundName;
  private context?: AudioContext;
  private unlock: (context: AudioContext) => void = () => {};
  private readonly unlocked = new Promise<AudioContext>((resolve) => {
    this.unlock = resolve;
  });

  constructor() {
    for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
      addEventListener(type, () => this.wake(), { capture: true });
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.context?.suspend();
      else this.wake();
    });
  }

  /** Browsers allow sounds from the first touch on, and may want another one after an interruption. */
  private wake(): void {
    if (navigator.userActivation?.hasBeenActive === false) return;
    if (!this.context) {
      this.context = new AudioContext({ latencyHint: 'interactive' });
      this.unlock(this.context);
    }
    if (this.context.state !== 'running') this.context.resume().catch(() => {});
  }

  play(name: SoundName, options: { volume?: number; loop?: boolean } = {}): Playing {
    const voice = new Voice(silence.play(name, options), options.loop ?? false);
    if (options.loop || this.context) this.begin(name, voice, options.loop ? Infinity : LATE_MS);
    return voice;
  }

  private async begin(name: SoundName, voice: Voice, patience: number): Promise<void> {
    const asked = performance.now();
    const [buffer, context] = await Promise.all([this.load(name), this.unlocked]);
    if (buffer && performance.now() - asked < patience) voice.begin(context, buffer);
  }

  async prepare(names: readonly SoundName[]): Promise<void> {
    await Promise.all(names.map((name) => this.load(name)));
  }

  private load(name: SoundName): Promise<AudioBuffer | null> {
    const known = this.buffers.get(name);
    if (known) return known;
    if (sounds[name].seconds > LONGEST_EFFECT) {
      if (this.music) this.buffers.delete(this.music);
      this.music = name;
    }
    const buffer = fetchSound(name).catch((fault) => {
      this.buffers.delete(name); // the connection may come back
      if (!this.missing.has(name)) log.error('no sound', name, fault);
      this.missing.add(name);
      return null;
    });
    this.buffers.set(name, buffer);
    return buffer;
  }
}

async function fetchSound(name: SoundName): Promise<AudioBuffer> {
  const { url, seconds } = sounds[name];
  // Music is large and nobody waits for it.
  const priority = seconds > LONGEST_EFFECT ? 'low' : 'auto';
  const file = await fetchFile(url, { priority });
  // This kind of context may work before the player's first touch.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(await file.arrayBuffer());
}
