import type { LevelLists } from './levels';
import { LevelSystem } from './levels/LevelSystem';
import { MainRoot, type Pages } from './MainRoot';

/** Starts the game's shell; the last step of the start. */
export async function GameInit(pages: Pages, fetchLists: () => Promise<LevelLists>): Promise<void> {
  MainRoot.UISystem = pages;
  MainRoot.LevelSystem = new LevelSystem(await fetchLists());
}
