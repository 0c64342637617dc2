import { stage, type Tween } from '../../stage';

/** The recorders of the hosts, made alike. */
export interface Recorder {
  start(seconds: number): void;
  stop(): void;
  /** Hears each finished recording by its name. */
  onStop(hear: (video: string | undefined) => void): void;
  share(video: string, onOk: () => void, onFail: (fault: unknown) => void): void;
}

/** Hosts share nothing shorter. */
const SHORTEST_MS = 3000;

/** Records the screen, and keeps the last recording for sharing. */
export class Recording {
  private video: string | undefined;
  private began = 0;
  private end: Tween<object> | null = null;

  /** Old versions of a host have no recorder. */
  constructor(private readonly recorder: Recorder | null) {
    recorder?.onStop((video) => this.keep(video));
  }

  get isOver(): boolean {
    return this.video !== undefined;
  }

  /** One that is running goes on. */
  start(seconds: number): void {
    if (!this.recorder || this.end) return;
    this.video = undefined;
    this.began = stage.now();
    this.recorder.start(seconds);
    this.end = stage
      .tween({})
      .wait(seconds)
      .call(() => this.stop());
  }

  stop(): void {
    if (!this.end) return;
    this.end.stop();
    this.end = null;
    this.recorder?.stop();
  }

  share(onOk: () => void, onFail: (fault?: unknown) => void): void {
    if (!this.recorder) onFail(new Error('no recorder'));
    else if (this.video) this.recorder.share(this.video, onOk, onFail);
    else onFail();
  }

  private keep(video: string | undefined): void {
    this.video = stage.now() - this.began < SHORTEST_MS ? undefined : video;
  }
}
