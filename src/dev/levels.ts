// Shows any level beside a list of all. The level starts again whenever one of its files changes.
import { rows } from '../bundles/rows';
import { gameMode_json } from '../framework/modes';
import type { LevelInfo } from '../shell/levels';
import { fetchIdeas } from '../testing/ideas';

/**
 * Checks the element's class at run time, so the caller gets the right type without a cast, and a
 * page that lacks the element fails at once with its id.
 */
function find<E extends HTMLElement>(id: string, type: new () => E): E {
  const element = document.getElementById(id);
  if (element instanceof type) return element;
  throw new Error(`the page has no ${id}`);
}

const game = find('game', HTMLIFrameElement);
const debug = find('debug', HTMLInputElement);
const size = find('size', HTMLSelectElement);
const play = find('play', HTMLSelectElement);

/** Where the level is to be found, and its prefab. */
const folderOf = ({ family, name = '' }: LevelInfo): string => `${family}/${name}`;

/**
 * Copied first, because sort works in place and rows is shared with other modules. Place decides
 * only where the modes are equal.
 */
const levels = [...rows]
  .sort((a, b) => a.mode - b.mode || a.place - b.place)
  .map((row) => {
    const link = document.createElement('a');
    // The same mode:place serves as id, as hash and as the level's address, so following a link is
    // enough to choose a level.
    link.id = `${row.mode}:${row.place}`;
    link.href = `#${link.id}`;
    const mode = gameMode_json[row.mode]?.explain;
    link.textContent = `${link.id} ${mode} · ${row.title} · ${folderOf(row)}`;
    return link;
  });
find('levels', HTMLDivElement).append(...levels);

/**
 * A word of its own, since the empty value already stands for the solution.
 */
const BY_HAND = 'hand';

function show(): void {
  const level = location.hash.slice(1) || levels[0].id;
  const [width, height] = size.value.split('×');
  Object.assign(game, { width, height });
  const wishes = new URLSearchParams({ level, record: '' });
  if (debug.checked) wishes.set('debug', '');
  if (play.value !== BY_HAND) wishes.set('play', play.value);
  // Setting src loads the game anew, so each call starts the level from its beginning.
  game.src = `/?${wishes}`;
}

/** The solution and the level's first ideas play themselves. */
async function showAnother(): Promise<void> {
  // Replacing the options puts the choice back to the first one, so a newly chosen level starts by
  // hand. It is shown before the ideas are fetched and needn't wait for them.
  play.replaceChildren(new Option('yourself', BY_HAND), new Option('the solution', ''));
  show();
  const row = rows.find(({ mode, place }) => location.hash === `#${mode}:${place}`);
  if (!row) return;
  const ideas = await fetchIdeas(row);
  play.append(...Object.keys(ideas).map((idea) => new Option(idea)));
}

addEventListener('hashchange', showAnother);
for (const wish of [debug, size, play]) wish.addEventListener('change', show);
showAnother();
