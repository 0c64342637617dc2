import { Bundles } from './bundles';
import { Bus } from './bus';
import { type Device, noDevice } from './device';
import { betweenSteps, clock } from './loop';
import { Node } from './node';
import { roots, screen } from './screen';
import { type Speaker, silence } from './sound';
import { memory, type TextStore } from './storage';
import { loseTouches } from './touch';
import { Tween } from './tween';

/** Builds a fresh tree of nodes. */
export type Prefab = () => Node;

/** What the stage needs of whoever draws it. Without a page nobody does. */
export interface View {
  /** Resolves once all pictures and characters of the tree can be drawn. */
  prepare(tree: Node): Promise<void>;
}

/** Space that a notch or rounded corners take, in design units. */
interface Insets {
  top: number;
  bottom: number;
}

class Stage {
  /** What the host shows now; takes effect with the next scene. */
  visibleHeight = 1334;
  insets: Insets = { top: 0, bottom: 0 };
  view: View = { prepare: async () => {} };
  speaker: Speaker = silence;
  device: Device = noDevice;
  storage: TextStore = memory();
  /** Tells tests and measurements what is on; null takes the sign away. */
  sign: (name: 'scene' | 'ready' | 'level', value: string | null) => void = () => {};
  /** Fetches a JSON file; the address is relative to the game's page. */
  fetchJson: (address: string) => Promise<unknown> = (address) =>
    Promise.reject(new Error(`no way to fetch ${address}`));

  /** Between two levels, when the whole game can begin again without a loss. */
  isIdle = true;
  /** Something could not be fetched, perhaps because the server has a newer version of the game. */
  lacksFiles = false;
  /** Begins the whole game again if there is a newer version of it; answers whether it does. */
  renew: () => Promise<boolean> = async () => false;

  /** Wall-clock milliseconds, and random numbers from 0 up to 1. Tests and replays set both. */
  now: () => number = () => Date.now();
  random: () => number = Math.random;

  readonly bundles = new Bundles();

  /** The root node "Canvas" of the running scene, and the scene's events. */
  canvas = new Node('Canvas');
  bus = new Bus();
  /** Stays above every scene. */
  readonly overlay = new Node('UIRoot', { width: 750, height: 1334 });

  constructor() {
    roots.push(this.overlay, this.canvas);
    for (const root of roots) root.enterStage(true);
  }

  get width(): number {
    return screen.width;
  }
  /** Taken when a scene starts and kept until the next one. */
  get height(): number {
    return screen.height;
  }

  /** Ends the running scene and starts the next; resolves when its components have loaded. */
  showScene(scene: Prefab): Promise<void> {
    return new Promise((resolve) =>
      betweenSteps(() => {
        this.canvas.destroyNow();
        screen.height = this.visibleHeight;
        this.overlay.height = this.height;
        const canvas = scene();
        canvas.name = 'Canvas';
        canvas.width = this.width;
        canvas.height = this.height;
        this.canvas = canvas;
        this.bus = new Bus();
        roots[1] = canvas;
        canvas.enterStage(true);
        resolve();
      }),
    );
  }

  /** How much higher the screen is than the design's 1334. */
  get extraHeight(): number {
    return this.height - 1334;
  }

  /** Changes numbers of a plain object; goes on when the scene changes. */
  tween<T extends object>(target: T): Tween<T> {
    return new Tween(target);
  }

  /** Something lies over the scene that the player has to answer first: meanwhile it stands still. */
  get halted(): boolean {
    return clock.halted;
  }
  set halted(halted: boolean) {
    clock.halted = halted;
  }

  get paused(): boolean {
    return clock.paused;
  }
  /** Stops all steps, but neither promises nor loading nor scene changes. */
  pause(): void {
    clock.paused = true;
  }
  resume(): void {
    if (clock.paused) loseTouches();
    clock.paused = false;
  }
}

export const stage = new Stage();
