// Shows any level beside a list of all. The level starts again whenever one of its files changes.
import { rows } from '../bundles/rows';
import { gameMode_json } from '../framework/modes';

function find<E extends HTMLElement>(id: string, type: new () => E): E {
  const element = document.getElementById(id);
  if (element instanceof type) return element;
  throw new Error(`the page has no ${id}`);
}

const game = find('game', HTMLIFrameElement);
const debug = find('debug', HTMLInputElement);
const size = find('size', HTMLSelectElement);

const levels = [...rows]
  .sort((a, b) => a.list - b.list || a.place - b.place)
  .map((row) => {
    const link = document.createElement('a');
    link.id = `${row.list}:${row.place}`;
    link.href = `#${link.id}`;
    const mode = gameMode_json[row.list]?.explain;
    link.textContent = `${link.id} ${mode} · ${row.title} · ${row.prefab ?? row.family}`;
    return link;
  });
find('levels', HTMLDivElement).append(...levels);

function show(): void {
  const level = location.hash.slice(1) || levels[0].id;
  const [width, height] = size.value.split('×');
  Object.assign(game, { width, height });
  game.src = `/?record&level=${level}${debug.checked ? '&debug' : ''}`;
}

addEventListener('hashchange', show);
debug.addEventListener('change', show);
size.addEventListener('change', show);
show();
