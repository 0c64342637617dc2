import { expect, it } from 'vitest';
import { asksItself } from '../shell/levels/task';
import { stage } from '../stage';
import { fetchLists, fetchSolution, offerBundles } from '.';
import { hostBundle, levelLists, rows, rowsOf, wholeGames } from './rows';

it('finds everything that the level lists name', async () => {
  offerBundles();
  const faults: string[] = [];
  const check = async (what: string, fetched: Promise<unknown>) => {
    const found = await fetched.catch((fault) => faults.push(`${what}: ${fault}`));
    if (!found) faults.push(`${what} is missing`);
  };
  for (const row of rows) {
    const name = `${row.family}/levels.json: ${row.mode}, ${row.place} (${row.name})`;
    const host = hostBundle(row);
    const scene = async () => (await stage.bundles.load(host ?? '')).scene();
    if (!host) faults.push(`${name} has no mode`);
    else await check(`${name}: scene`, scene());
    const prefab = async () =>
      (await stage.bundles.load(row.bundleName)).prefab(`Level/${row.name}`);
    if (row.name) await check(`${name}: prefab`, prefab());
    const level = async () => (await (row.name ? prefab() : scene()))();
    if (!row.title && !asksItself(await level())) faults.push(`${name} has no title`);
  }
  for (const list of Object.values(await fetchLists()))
    for (const level of Object.values(list ?? {}))
      await check(`${level.family}: solution ${level.solution}`, fetchSolution(level));
  expect(faults).toEqual([]);
  // It opens every file of the game.
}, 240_000);

it('finds a line for each family in docs/families.md, which marks those without players', () => {
  const [guide] = Object.values(
    import.meta.glob<string>('../../docs/families.md', {
      eager: true,
      import: 'default',
      query: '?raw',
    }),
  );
  const folders = Object.keys(import.meta.glob('../puzzles/*/index.ts')).map(
    (path) => path.split('/')[2],
  );
  const lineOf = (family: string) =>
    guide.split('\n').find((line) => line.startsWith(`| \`${family}\` `));
  expect(folders.filter((family) => !lineOf(family))).toEqual([]);
  const played = new Set(
    [...rows.filter(({ sample }) => !sample), ...wholeGames].map(({ family }) => family),
  );
  const marked = folders.filter((family) => lineOf(family)?.includes('_samples_'));
  expect(marked).toEqual(folders.filter((family) => !played.has(family)));
});

it('lets a level say only what differs from its group, and nothing that nobody knows', () => {
  const shared = { list: 4, bundle: 'drawLineProtected', title: 'sheep' };
  const levels = { '1': 'first', '7': { prefab: 'seventh', title: 'man' } };
  const common = { mode: 4, bundleName: 'drawLineProtected' };
  expect(rowsOf([{ ...shared, levels }])).toMatchObject([
    { ...common, place: 1, name: 'first', title: 'sheep' },
    { ...common, place: 7, name: 'seventh', title: 'man' },
  ]);
  const misspelt = { prefab: 'first', mod: 18 };
  expect(() => rowsOf([{ ...shared, levels: { '1': misspelt } }])).toThrow(
    '4:1: nobody knows "mod"',
  );
});

it('refuses a place that is taken', () => {
  const [first, second] = ['lasso', 'pond'].flatMap((family) =>
    rowsOf([{ list: 5, levels: { '30': family } }], family),
  );
  expect(() => levelLists([first, second])).toThrow('lasso of lasso and pond of pond');
});
