import { fetchLists, fetchTip, offerBundles } from './bundles';
import { gameConfig } from './framework/gameConfig';
import { gameEngine } from './framework/gameEngine';
import { gameManager } from './framework/gameManager';
import { MainRoot } from './shell/levels';
import { LevelSystem } from './shell/levels/LevelSystem';
import { loadingScene } from './shell/loading/loadingScene';
import { UISystem } from './shell/pages/UISystem';
import { log, stage } from './stage';
import { PATIENCE, within } from './stage/patience';
import { memory } from './stage/storage';

/** Starts everything but the scenes. `tell` says on the screen what keeps the player waiting. */
export function boot(tell: (message: string) => void, restart: () => void): Promise<void> {
  stage.overlay.destroyChildren();
  offerBundles();
  // Fetched beside everything else; its turn comes last.
  const lists = within(PATIENCE, fetchLists());
  lists.catch(() => {});
  return gameEngine.loadAll({
    GameInit: async () => {
      MainRoot.UISystem = new UISystem();
      MainRoot.WayToWin = (level) => within(PATIENCE, fetchTip(level));
      MainRoot.LevelSystem = new LevelSystem(await lists);
    },
    tell,
    restart,
  });
}

/** Starts the game. A level that is given opens at once, as "MODE:NUMBER" or by its prefab's name. */
export async function start(level: string | null): Promise<void> {
  if (level) return startWithLevel(level);
  stage.sign('scene', 'start');
  const restart = () => start(null);
  const scene = loadingScene({ boot: (tell) => boot(tell, restart), restart });
  await gameManager.showScene('loading', scene);
}

/** Opens one level at once; nothing of it is stored, and playing is free. */
async function startWithLevel(level: string): Promise<void> {
  stage.storage = memory();
  await boot(log.warn, () => startWithLevel(level));
  gameConfig.MODE_POWER = {};
  const place = MainRoot.LevelSystem.FindLevel(level);
  if (place) await MainRoot.LevelSystem.LoadLevel(place.mode, place.level);
  else await MainRoot.BackMain();
}
