import { within } from '../patience';
import { reload } from './reload';

/** How the built page names the game's first file, which changes with any other. */
const FIRST_FILE = /assets\/index-[\w-]+\.js/;
/** Seconds. */
const PATIENCE = 8;

/**
 * Loads the page anew when the server has another version of the game, and no longer the files of
 * this one; answers whether it does.
 */
export async function renewPage(): Promise<boolean> {
  const offered = await fetchFirstFile().catch(() => undefined);
  const scripts = Array.from(document.scripts, ({ src }) => src);
  if (!offered || scripts.some((address) => address.endsWith(offered))) return false;
  reload();
  return true;
}

async function fetchFirstFile(): Promise<string | undefined> {
  const answer = await within(PATIENCE, fetch(location.href, { cache: 'no-store' }));
  return answer.ok ? FIRST_FILE.exec(await answer.text())?.[0] : undefined;
}
