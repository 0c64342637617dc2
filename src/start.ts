import { fetchLists, fetchSolution, offerBundles } from './bundles';
import { gameEngine } from './framework/gameEngine';
import { MainRoot } from './shell/levels';
import { LevelSystem } from './shell/levels/LevelSystem';
import { UISystem } from './shell/pages/UISystem';
import { log, stage } from './stage';
import { memory } from './stage/storage';

/** Starts everything but the scenes. `tell` says on the screen what keeps the player waiting. */
export function boot(tell: (message: string) => void, restart: () => void): Promise<void> {
  stage.overlay.destroyChildren();
  offerBundles();
  return gameEngine.loadAll({
    GameInit: async () => {
      MainRoot.UISystem = new UISystem();
      MainRoot.WayToWin = fetchSolution;
      MainRoot.WayToWin = async (level) => (await import('./bundles/waysToWin')).wayToWin(level);
      MainRoot.LevelSystem = new LevelSystem(await fetchLists());
    },
    tell,
    restart,
  });
}

/** Opens one level at once, given as "MODE:NUMBER"; nothing of it is stored. */
export async function startWithLevel(level: string): Promise<void> {
  stage.storage = memory();
  await boot(log.warn, () => startWithLevel(level));
  const [mode, number] = level.split(':').map(Number);
  await MainRoot.LevelSystem.LoadLevel(mode, number);
}
