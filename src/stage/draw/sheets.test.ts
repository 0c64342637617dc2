/*
 * Checks with a stubbed browser and renderer that loading a sheet beyond the memory limit drops
 * one that has no users, and that a dropped sheet can be loaded again.
 */
import type { WebGLRenderer } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import { type PictureName, pictures } from '../../generated/assets';
import { Sheets } from './sheets';

// The drawing library looks at the browser while it loads.
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }));
vi.mock('../browser/files', () => ({ fetchFile: async () => new Blob() }));

const MEGABYTES_EACH = 30;

it('keeps as many sheets as a phone bears, first of all those that are shown', async () => {
  // At 4 bytes a pixel, 1000 by 7500 pixels make 30e6 bytes, so three sheets exceed the limit of
  // 70e6.
  const image = { width: 1000, height: (MEGABYTES_EACH * 1000) / 4, close() {} };
  vi.stubGlobal('createImageBitmap', async () => image);
  const texture = { initSource: vi.fn() };
  const sheets = new Sheets(Promise.resolve({ texture } as unknown as WebGLRenderer));
  // Each has a sheet of its own.
  const names: PictureName[] = ['ui/bg-meadow', 'ui/bg-sky', 'ui/bg-water'];
  const show = async (name: PictureName) => {
    await sheets.with(name)?.load();
    return sheets.with(name)?.picture(pictures[name]);
  };
  const areThere = () => names.map((name) => (sheets.with(name)?.bytes ?? 0) > 0);

  await show('ui/bg-meadow');
  const shown = sheets.with('ui/bg-meadow');
  // Meadow is the oldest and would go first, but a sheet with users is passed over.
  if (shown) shown.users = 1;
  await show('ui/bg-sky');
  await show('ui/bg-water');
  expect(areThere()).toEqual([true, false, true]);
  // Sky is fetched anew, and now water is the one without users that must go.
  expect(await show('ui/bg-sky')).toBeDefined();
  expect(areThere()).toEqual([true, true, false]);
});
