import { fetchMainScene, gameManager, MAIN_SCENE, prepare } from '../framework/gameManager';
import { modes } from '../framework/modes';
import { crossMark, tickMark } from '../framework/parts';
import { type SoundName, sounds } from '../generated/assets';
import { log, stage, text } from '../stage';
import { mainMode } from './hall/playable';
import { MainRoot, PAGE } from './levels';

const isEffect = (name: SoundName): boolean =>
  name.startsWith('gameBundle/') && sounds[name].kind === 'effect';

const effects = (Object.keys(sounds) as SoundName[]).filter(isEffect);

const { INGAMEPAGE, WINPAGE, LOSEPAGE, LEVELMENU, TIPSPAGE } = PAGE;

/** Level menus bear the name of their mode. */
const titles = () => {
  const names = Object.values(modes).map(({ name }) => name);
  return text(names.join(''), { font: 'title' });
};

/** Effects come in so many turns that none holds up what somebody begins to wait for meanwhile. */
const TURNS = 8;

/** What the player will need, in the order of need. */
const needs: (() => Promise<unknown>)[] = [
  fetchMainScene,
  () =>
    Promise.all([
      MainRoot.UISystem.Prefetch(INGAMEPAGE),
      MainRoot.LevelSystem.Prefetch(mainMode()),
    ]),
  () => prepare(tickMark, crossMark),
  ...Array.from({ length: TURNS }, (_, turn) => () => {
    return stage.speaker.prepare(effects.filter((_, i) => i % TURNS === turn));
  }),
  () => MainRoot.UISystem.Prefetch(WINPAGE, LOSEPAGE, LEVELMENU, TIPSPAGE),
  async () => prepare(await (await stage.bundles.load(MAIN_SCENE)).prefab('cards'), titles),
];

/** What somebody waits for comes first. */
async function leisure(): Promise<void> {
  while (gameManager.isChanging) await stage.tween({}).wait(0.3).end();
}

async function fetchAll(): Promise<void> {
  for (const fetch of needs) {
    await leisure();
    await fetch().catch((fault) => log.warn('not fetched ahead', fault));
  }
}

let fetched = Promise.resolve();

/** Fetches everything that the first scene could do without, while it waits for the tap. */
export function fetchAhead(): void {
  fetched = fetchAll();
}

/** Resolves when everything has come that is more urgent than music. */
export const fetchedAhead = (): Promise<void> => fetched;
