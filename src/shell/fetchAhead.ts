import { fetchMainScene } from '../framework/gameManager';
import { GAME_MODE } from '../framework/modes';
import { type SoundName, sounds } from '../generated/assets';
import { log, stage } from '../stage';
import { MainRoot, PAGE } from './levels';

const isEffect = (name: SoundName): boolean =>
  name.startsWith('gameBundle/') && sounds[name].seconds < 10;

const effects = (Object.keys(sounds) as SoundName[]).filter(isEffect);

/** What the player will need, in the order of need. */
const needs: (() => Promise<unknown>)[] = [
  fetchMainScene,
  () => stage.speaker.prepare(effects),
  () => MainRoot.UISystem.Prefetch(PAGE.INGAMEPAGE, PAGE.WINPAGE, PAGE.LOSEPAGE, PAGE.LEVELMENU),
  () => MainRoot.LevelSystem.Prefetch(GAME_MODE.NORMAL),
  () => stage.speaker.prepare(['gameBundle/dating', 'gameBundle/youxizhong']),
];

/** Fetches everything that the first scene could do without, while it waits for the tap. */
export async function fetchAhead(): Promise<void> {
  for (const fetch of needs) await fetch().catch((fault) => log.warn('not fetched ahead', fault));
}
