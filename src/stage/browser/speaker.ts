import { type SoundName, sounds } from '../../generated/assets';
import { log } from '../log';
import { type Playing, type Speaker, silence } from '../sound';
import { fetchFile } from './files';

/** Seconds of silence that some browsers leave before an MP3 file's first sound. */
const MP3_LEAD = 1105 / 44100;
/** An effect whose file comes later than this after its moment is left out. */
const LATE_MS = 250;
/** The same effect twice at one moment is only louder, and six times a crash. */
const SAME_MS = 30;
/** Seconds in which most of a change of volume is done: a sudden one clicks. */
const FADE = 0.03;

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
    this.gain?.gain.setTargetAtTime(volume, this.gain.context.currentTime, FADE);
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
  /** When each effect was last begun. */
  private readonly begun = new Map<SoundName, number>();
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
    if (options.loop) this.begin(name, voice, Infinity);
    else if (this.context && !this.isDouble(name)) this.begin(name, voice, LATE_MS);
    return voice;
  }

  private isDouble(name: SoundName): boolean {
    const now = performance.now();
    const isDouble = now - (this.begun.get(name) ?? -Infinity) < SAME_MS;
    if (!isDouble) this.begun.set(name, now);
    return isDouble;
  }

  private async begin(name: SoundName, voice: Voice, patience: number): Promise<void> {
    const asked = performance.now();
    const [buffer, context] = await Promise.all([this.load(name), this.unlocked]);
    await running(context);
    if (buffer && performance.now() - asked < patience) voice.begin(context, buffer);
  }

  async prepare(names: readonly SoundName[]): Promise<void> {
    await Promise.all(names.map((name) => this.load(name)));
  }

  private load(name: SoundName): Promise<AudioBuffer | null> {
    const known = this.buffers.get(name);
    if (known) return known;
    // Music fills much memory, so only the last piece stays.
    if (sounds[name].kind === 'music') {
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

/** What began while a call or another app has the speaker would wait, and then come all at once. */
async function running(context: AudioContext): Promise<void> {
  while (context.state !== 'running')
    await new Promise((resolve) =>
      context.addEventListener('statechange', resolve, { once: true }),
    );
}

async function fetchSound(name: SoundName): Promise<AudioBuffer> {
  const { url, kind } = sounds[name];
  // Music is large and nobody waits for it.
  const priority = kind === 'music' ? 'low' : 'auto';
  const file = await fetchFile(url, { priority });
  // This kind of context may work before the player's first touch.
  return new OfflineAudioContext(1, 1, 44100).decodeAudioData(await file.arrayBuffer());
}
