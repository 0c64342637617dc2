import { gameManager } from '../framework/gameManager';
import { type Point, stage } from '../stage';
import { clock, STEP, step } from '../stage/loop';
import { reportPointers } from '../stage/touch';
import { Fingers, onScreen } from '../testing/fingers';
import { toWorld } from './page';

/** What a player without a phone sees, hears and feels besides the picture. */
interface Senses {
  level?: string;
  pages: string[];
  heard: string[];
}

/** Milliseconds. */
const PATIENCE = 30_000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** The game stands still until it is asked for steps. What is being fetched takes none. */
class Seat extends Fingers {
  private made = 0;
  private heard: string[] = [];

  constructor() {
    super();
    clock.paused = true;
    const started = Date.now();
    stage.now = () => started + clock.steps * STEP * 1000;
    const { speaker, device } = stage;
    const play = speaker.play.bind(speaker);
    speaker.play = (name, options) => {
      this.hear(name);
      return play(name, options);
    };
    device.vibrate = () => this.hear('buzz');
  }

  private hear(what: string): void {
    this.heard.push(`${(this.made * STEP).toFixed(2)} ${what}`);
  }

  private step(): void {
    clock.paused = false;
    step();
    clock.paused = true;
  }

  override async steps(count: number): Promise<void> {
    for (let i = 0; i < count; i++) {
      while (stage.bundles.busy || stage.overlay.child('kvLoading')?.isValid) {
        this.step();
        await pause(10);
      }
      this.step();
      this.made++;
      await pause(0);
    }
  }

  /** Until a level stands, or the first scene waits for a tap. */
  async arrive(): Promise<void> {
    const { dataset } = document.documentElement;
    const latest = Date.now() + PATIENCE;
    while (!dataset.level && dataset.ready !== 'tap') {
      if (Date.now() > latest) throw new Error('nothing opens; is there a level of that number?');
      this.step();
      await pause(5);
    }
  }

  /** Into a mode that is one game without levels. */
  async enter(mode: number): Promise<void> {
    await this.press('checkNode');
    await this.steps(90);
    gameManager.selectMode(mode);
    await this.steps(60);
  }

  /** A place in the page's pixels. */
  finger(phase: 'down' | 'move' | 'up', { x, y }: Point, pointer = 0): void {
    reportPointers({ pointer, phase, ...onScreen(toWorld({ clientX: x, clientY: y })) });
  }

  /** Since it was last asked. */
  senses(): Senses {
    const { heard } = this;
    this.heard = [];
    this.made = 0;
    const pages = stage.overlay.children.filter(({ isLive }) => isLive).map(({ name }) => name);
    return { level: document.documentElement.dataset.level, pages, heard };
  }
}

export function takeSeat(): void {
  Object.assign(window, { seat: new Seat() });
}
