import { gameConfig } from '../../framework/gameConfig';
import { gameManager, MAIN_SCENE } from '../../framework/gameManager';
import { miniGameService } from '../../framework/miniGameService';
import { ProgressBar, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Component, log, type Node, stage } from '../../stage';
import { showAgeNotice } from '../extras/showAgeNotice';
import { fetchAhead } from '../fetchAhead';

/** What the loading scene needs of whoever starts the game. */
export interface Start {
  /** Starts everything but the scenes; `tell` says what keeps the player waiting. */
  boot(tell: (message: string) => void): Promise<void>;
  /** Begins again with a new loading scene. */
  restart(): void;
}

interface Part {
  words: string;
  /** Parts without one are fetched when the player may already tap: nobody waits for them. */
  bundle?: string;
}

const parts: readonly Part[] = [
  { words: '加载框架包', bundle: 'kvModuleRes' },
  { words: '加载框架资源' },
  { words: '加载游戏公共包', bundle: 'gameBundle' },
  { words: '加载游戏资源' },
  { words: '加载总场景包', bundle: MAIN_SCENE },
  { words: '加载主场景' },
];

/** Seconds for which the page's own welcome will do. */
const PATIENCE = 4;

/** Starts the game while it shows how far that is, then waits for the tap that opens the hall. */
export class Loading extends Component<{
  start: Start;
  welcome: Node;
  bar: Node;
  partBar: Node;
  progress: Node;
  cover: Node;
  retry: Node;
}> {
  override onLoad(): void {
    const { cover } = this.given;
    cover.onTouch({ end: () => this.enter() }, this);
    this.tell('正在初始化');
    this.run();
  }

  private async run(): Promise<void> {
    try {
      await Promise.all([this.appear(), this.loadAll()]);
      this.awaitTap();
      // Once the sign can be seen; a quick tap doesn't stop it.
      stage.tween({}).wait(0.03).call(fetchAhead);
    } catch (fault) {
      log.error('start', fault);
      this.offerRetry();
    }
  }

  /** All at once, so that nothing pops up late. On a bad network some words are better than nothing. */
  private async appear(): Promise<void> {
    const { node, given } = this;
    const isComplete = stage.view.prepare(node);
    node.opacity = 0;
    await Promise.race([
      isComplete,
      Promise.all([stage.view.prepare(given.welcome), this.wait(PATIENCE)]),
    ]);
    node.opacity = 255;
    await isComplete;
  }

  private async loadAll(): Promise<void> {
    await this.given.start.boot((message) => this.tell(message));
    for (const i of parts.keys()) await this.loadPart(i);
  }

  private tell(message: string): void {
    write(this.node, 'pmLoadLabel', message);
  }

  private async loadPart(i: number): Promise<void> {
    const { bar, partBar } = this.given;
    const { words, bundle } = parts[i];
    const share = i / parts.length;
    this.tell(`${words}(${(99.99 * share).toFixed(2)}%)`);
    bar.need(ProgressBar).share = share;
    if (bundle) await stage.bundles.load(bundle);
    partBar.need(ProgressBar).share = 1;
    bar.need(ProgressBar).share = (i + 1) / parts.length;
    // Each one is seen, as soon as there is anything to see.
    if (this.node.opacity > 0) await this.wait(0);
  }

  private awaitTap(): void {
    const { cover, progress } = this.given;
    progress.active = false;
    cover.active = true;
    stage.sign('ready', 'tap');
    // The native app answers with facts about the player.
    const getParam = (answer: string) => Object.assign(gameConfig, { LS_SDK_INFO: answer });
    Object.assign(globalThis, { getParam });
    miniGameService.getAppApiInstance().tellApp('SendRequre');
  }

  private async enter(): Promise<void> {
    const { cover } = this.given;
    // Two fingers end here twice.
    if (!cover.active) return;
    cover.active = false;
    soundManager.playSound('anNiu');
    stage.sign('ready', null);
    if (await gameManager.returnMainScene()) await gameManager.onGameRun();
    else this.awaitTap();
  }

  private offerRetry(): void {
    const { bar, partBar, retry } = this.given;
    this.tell('加载失败，请检查网络');
    bar.active = false;
    partBar.active = false;
    retry.active = true;
  }

  onBtnRetry(): void {
    this.given.start.restart();
  }

  onClickOpenshilin(): void {
    showAgeNotice();
  }
}
