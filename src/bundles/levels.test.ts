import { expect, it } from 'vitest';
import { stage } from '../stage';
import { fetchLists, fetchSolution, offerBundles } from '.';
import { hostBundle, rows } from './rows';

it('finds everything that the level lists name', async () => {
  offerBundles();
  const faults: string[] = [];
  const check = async (what: string, fetched: Promise<unknown>) => {
    const found = await fetched.catch((fault) => faults.push(`${what}: ${fault}`));
    if (!found) faults.push(`${what} is missing`);
  };
  const places = new Map<string, string>();
  for (const row of rows) {
    const name = `${row.family}/levels.json: ${row.list}, ${row.place} (${row.prefab})`;
    const place = `${row.list}, ${row.place}`;
    if (places.has(place)) faults.push(`${name} has the place of ${places.get(place)}`);
    places.set(place, name);
    if (!row.title) faults.push(`${name} has no title`);
    const host = hostBundle(row);
    if (!host) faults.push(`${name} has no mode`);
    else
      await check(
        `${name}: scene`,
        stage.bundles.load(host).then((bundle) => bundle.scene()),
      );
    const prefab = async () => (await stage.bundles.load(row.bundle)).prefab(`Level/${row.prefab}`);
    if (row.prefab) await check(`${name}: prefab`, prefab());
  }
  for (const level of Object.values(await fetchLists()).flat())
    if (level) await check(`${level.family}: solution ${level.solution}`, fetchSolution(level));
  expect(faults).toEqual([]);
});
