import sharp from 'sharp';
import { expect, test } from 'vitest';
import { openGame } from './game.js';

test('the first scene is drawn', async () => {
  const game = await openGame();
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
});

test('the game needs no code but its files, and the page allows no other', async () => {
  const game = await openGame();
  const { page } = game;
  await game.enter();
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
  expect(game.faults).toEqual([]);
  const ran = await page.evaluate(async () => {
    setTimeout('window.hasRun = true');
    const script = document.createElement('script');
    script.textContent = 'window.hasRun = true';
    document.head.append(script);
    await new Promise((resolve) => setTimeout(resolve, 100));
    return window.hasRun;
  });
  expect(ran).toBeUndefined();
  expect(game.faults).toHaveLength(2);
  game.faults = []; // what the page refused
});

test('what the page shows at first stays where it is when the game draws it', async () => {
  const game = await openGame();
  const { page } = game;
  const look = async () => {
    const sky = await page.screenshot({ clip: { x: 0, y: 0, width: 320, height: 460 } });
    return sharp(sky).greyscale().raw().toBuffer();
  };
  await game.sign({ scene: 'loading', ready: 'tap' });
  const drawn = await look();
  await page.route('**/index-*.js', () => {}); // never comes
  await page.reload({ waitUntil: 'commit' });
  await page.waitForFunction(() => document.images[1]?.complete && document.images[0].complete);
  const shown = await look();
  const moved = shown.filter((light, i) => Math.abs(light - drawn[i]) > 40);
  expect(moved.length / shown.length).toBeLessThan(0.01);
});

test('an address opens a level, which stands on the screen', async () => {
  const game = await openGame({ address: '?level=5:14' });
  await game.sign({ level: '5:14' });
  await expect.poll(() => game.countColours()).toBeGreaterThan(50);
});

test('a tab starts afresh in the hall when the game went on in another one', async () => {
  const game = await openGame();
  const { page } = game;
  await game.enter();
  const other = await page.context().newPage();
  // The game itself would start afresh there, too, for what this tab stores.
  await other.goto(new URL('credits.txt', page.url()).href);
  await page.bringToFront();
  const store = (key) => other.evaluate((name) => localStorage.setItem(name, '7'), key);
  const isSame = () => page.evaluate(() => window.isSame === true);

  await page.evaluate(() => Object.assign(window, { isSame: true }));
  await store('of another game');
  await game.press('BtnStart');
  await game.sign({ level: '0:1' });
  await store('user-key');
  await game.press('RestartBtn');
  await expect.poll(async () => (await game.stored()).power).toBe(97);
  expect([await isSame(), (await game.stored()).keys]).toEqual([true, 7]);
  await game.press('BtnExit');
  await game.sign({ scene: 'loading' });
  expect(await isSame()).toBe(false);
});

test('a page without its first file says so, and tries again', async () => {
  const game = await openGame();
  const { page } = game;
  await game.sign({ scene: 'loading' });
  await page.route('**/index-*.js', (request) => request.abort());
  await page.reload();
  const retry = page.getByText('重试');
  await retry.waitFor();
  await page.unroute('**/index-*.js');
  await retry.click();
  await game.sign({ scene: 'loading' });
  await expect.poll(() => retry.count()).toBe(0);
  game.faults = []; // the missing file
});

test.each([
  ['is too old', '这个浏览器太旧了', () => delete Array.prototype.at],
  [
    'has no graphics',
    '这个浏览器画不出',
    () => {
      HTMLCanvasElement.prototype.getContext = () => null;
    },
  ],
])('whoever comes with a browser that %s hears it at once', async (_, words, spoil) => {
  const game = await openGame();
  const { page } = game;
  await game.sign({ scene: 'loading' });
  await page.addInitScript(spoil);
  await page.reload();
  await page.getByText(words).waitFor({ timeout: 5000 });
  await page.close();
  game.faults = []; // what such a browser can't do
});

test('in the hall an old page gives way to a new version, and to nothing else', async () => {
  const game = await openGame();
  const { page } = game;
  await game.enter();
  await page.route('**/rescue-*.js', (request) => request.fulfill({ status: 404 }));
  const isAsked = page.waitForResponse(page.url());
  await game.press('Mode4');
  await isAsked;

  // The server's page names another first file from now on.
  await page.route(page.url(), async (request) => {
    const answer = await request.fetch();
    const body = (await answer.text()).replace(/index-[\w-]+\.js/, 'index-new.js');
    await request.fulfill({ response: answer, body });
  });
  const file = await page.locator('script[src*="index-"]').getAttribute('src');
  await page.route('**/index-new.js', (request) =>
    request.fulfill({
      contentType: 'text/javascript',
      body: `import ${JSON.stringify(new URL(file, page.url()).href)};`,
    }),
  );
  await game.press('Mode4');
  await game.enter();
  game.faults = []; // the missing files
});
