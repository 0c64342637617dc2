import type { GAME_MODE } from '../framework/modes';
import { MainRoot, PAGE } from '../shell/levels';
import { Label, log, stage } from '../stage';
import { onLog } from '../stage/log';
import { clock, STEP } from '../stage/loop';
import { memory } from '../stage/storage';
import { boot } from '../start';
import { Fingers } from './fingers';
import { settled, steps } from './steps';

/** Plays the real game without a page, as fast as the machine can. */
export class Player extends Fingers {
  /** Errors that the game has logged. */
  readonly faults: unknown[][] = [];

  constructor() {
    super();
    onLog((level, words) => {
      if (level === 'error') this.faults.push([...words]);
    });
  }

  /** None is taken while something is being fetched. */
  override async steps(count: number): Promise<void> {
    for (let i = 0; i < count; i++) {
      await this.loaded();
      await steps(1);
    }
    await this.loaded();
  }

  private async loaded(): Promise<void> {
    await settled();
    while (stage.bundles.busy || stage.overlay.child('kvLoading')?.isValid) await settled();
  }

  /** Goes on until the condition holds. Fails when that takes longer. */
  async until(condition: () => unknown, seconds: number, what = String(condition)): Promise<void> {
    const last = clock.steps + seconds * 60;
    await this.loaded();
    while (!condition()) {
      if (clock.steps >= last) throw new Error(`not within ${seconds} s: ${what}`);
      await this.steps(1);
    }
  }

  /** Opens a level by the game's own road. */
  async open(mode: GAME_MODE, level: number, height = 1334): Promise<void> {
    stage.visibleHeight = height;
    stage.random = seeded(level);
    await this.leaveResult();
    const stands = MainRoot.LevelSystem.LoadLevel(mode, level);
    await this.loaded();
    if (!(await stands)) throw new Error(`level ${mode}:${level} does not open`);
    // The pages before it fade out over it.
    await this.steps(10);
  }

  /** The page after the last level holds back touches for a moment. */
  private async leaveResult(): Promise<void> {
    const results = [PAGE.WINPAGE, PAGE.LOSEPAGE].filter((page) => this.isOpen(page));
    for (const page of results) MainRoot.UISystem.ClosePage(page);
    if (results.length > 0) await this.steps(30);
  }

  /** The same by the name of the level's prefab. */
  async openPrefab(name: string): Promise<void> {
    const place = MainRoot.LevelSystem.FindLevel(name);
    if (!place) throw new Error(`no level has the prefab ${name}`);
    await this.open(place.mode, place.level);
  }

  /** What stands in speech bubbles now. */
  get said(): string[] {
    return stage.canvas
      .getAllBelow(Label)
      .flatMap(({ node, text }) => (node.name === 'speech' && node.isLive ? text : []));
  }

  isOpen(page: PAGE): boolean {
    return stage.overlay.child(page)?.isValid === true;
  }
}

/** The same numbers for each start, so that a replay always ends alike. */
export function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 0x7fffffff;
    return state / 0x7fffffff;
  };
}

const STARTED = Date.UTC(2030, 0, 1);

/** Starts the real game without a page, with these texts in the player's storage. */
export async function startGame(storage: Record<string, string> = {}): Promise<Player> {
  const player = new Player();
  stage.storage = memory(storage);
  stage.fetchJson = async () => ({});
  stage.now = () => STARTED + clock.steps * STEP * 1000;
  await boot(log.error, () => log.error('restarts'));
  return player;
}
