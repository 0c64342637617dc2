import { log, stage } from '../stage';
import { findHost } from './hosts/findHost';
import { logService } from './logService';
import { miniGameService } from './miniGameService';
import { ossService, PAUSE_SECONDS } from './ossService';
import { soundManager } from './soundManager';
import { userService } from './userService';

/** What the start needs of the scenes above it. */
export interface Above {
  /** Starts the game's shell once the framework stands. */
  GameInit(): Promise<void>;
  /** Says on the loading scene what keeps the player waiting. */
  tell(message: string): void;
  /** Begins again with the first scene. */
  restart(): void;
}

/** Starts the long-lived objects of the game, one after another. */
class GameEngine {
  /** Rejects when a step fails; what comes after it does not run then. */
  async loadAll(above: Above): Promise<void> {
    const started = stage.now();
    // Before all others: they read the tunables that it replaces.
    await this.loadRemoteConfig(above);
    await miniGameService.loadService(findHost());
    await userService.loadService();
    await logService.loadService();
    await soundManager.loadManager();
    log.info('framework started in ms', stage.now() - started);
    await above.GameInit();
  }

  private async loadRemoteConfig({ tell, restart }: Above): Promise<void> {
    try {
      await ossService.loadService();
    } catch {
      tell('网络不太好，正在重新连接……');
      stage.tween({}).wait(PAUSE_SECONDS).call(restart);
      // This run of the start ends here.
      await new Promise(() => {});
    }
  }
}

export const gameEngine = new GameEngine();
