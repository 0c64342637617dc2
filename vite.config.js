import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { promisify } from 'node:util';
import { defineConfig } from 'vite';
import { settings } from './src/framework/hosts/settings.ts';
import { cutAssets } from './tools/pack/cut.js';
import './tools/with-npm.js';

/** A page in a browser has no adverts to pay for more power, so new players get plenty. */
const tunables = JSON.stringify({ NORMAL_POWER: 99 });

/**
 * Tunables that a host may change without a new build: the game fetches this file at each start.
 * Its keys replace those of the same name in the game's own configuration.
 */
const remoteConfig = {
  name: 'remote-config',
  path: 'oss/qmvr/h5-1.0.2.json',
  configureServer(server) {
    server.middlewares.use(`/${remoteConfig.path}`, (_request, response) => {
      response.setHeader('content-type', 'application/json').end(tunables);
    });
  },
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: remoteConfig.path, source: tunables });
  },
};

/** What chats show beside a link. Most of them want its whole address, which only the host knows. */
const linkPicture = {
  name: 'link-picture',
  transformIndexHtml: () => [
    {
      tag: 'meta',
      attrs: { property: 'og:image', content: `${process.env.SITE ?? ''}link.png` },
      injectTo: 'head',
    },
  ],
};

/** The page shows packed pictures until the game does, and names them without their marks. */
const packedPictures = {
  name: 'packed-pictures',
  transformIndexHtml: {
    order: 'pre',
    handler(page) {
      const files = readdirSync('.packed/pictures');
      return page.replace(/pictures\/([\w-]+)\.webp/g, (_address, name) => {
        const isPicture = (file) => file.replace(/-\w+\.webp$/, '') === name;
        return `pictures/${files.find(isPicture)}`;
      });
    },
  },
};

/** Names the page's own scripts or styles by what is in them. Browsers read each line's end as \n. */
const hashesOf = (page, tag) =>
  Array.from(page.matchAll(RegExp(`<${tag}>(.*?)</${tag}>`, 'gs')), ([, text]) => {
    const hash = createHash('sha256').update(text.replaceAll('\r\n', '\n'));
    return `'sha256-${hash.digest('base64')}'`;
  });

/** The built page may do what the game needs, and nothing else, however careless its server is. */
const contentPolicy = {
  name: 'content-policy',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(page) {
      const allowed = {
        'default-src': ["'none'"],
        'script-src': ["'self'", ...hashesOf(page, 'script')],
        'style-src': hashesOf(page, 'style'),
        'img-src': ["'self'", 'data:'],
        // Pictures, fonts and sounds, too: the game fetches them itself.
        'connect-src': ["'self'", ...(/^https?:..[^/]+/.exec(settings.configuration) ?? [])],
        'manifest-src': ["'self'"],
        'base-uri': ["'none'"],
        'form-action': ["'none'"],
      };
      const policy = Object.entries(allowed).map(([what, from]) => [what, ...from].join(' '));
      const meta = `<meta http-equiv="Content-Security-Policy" content="${policy.join('; ')}">`;
      return page.replace('<meta charset="utf-8">', `$&\n    ${meta}`);
    },
  },
};

/** Fails the build when code that no player needs gets into the download. */
const nothingButTheGame = {
  name: 'nothing-but-the-game',
  generateBundle(_options, bundle) {
    const strangers = Object.values(bundle)
      .flatMap((file) => file.moduleIds ?? [])
      .filter((id) => /\/src\/(testing|dev|spare)\/|\.test\.|\/ideas\./.test(id));
    if (strangers.length > 0) this.error(`not for players:\n${strangers.join('\n')}`);
  },
};

/** What moves bodies, and what of the kit is made for it. */
const PHYSICS = /\/src\/(stage\/physics|kit\/(bees|bodies|draw|hazards|pen))\//;

/**
 * Fails the build when players fetch physics for a family of puzzles that asks for none of it: then
 * a file that it shares with others does.
 */
const noPhysicsForBoards = {
  name: 'no-physics-for-boards',
  generateBundle(_options, bundle) {
    const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
    const physics = chunks.find(({ name }) => name === 'physics');
    for (const chunk of chunks) {
      const [, family] = /\/puzzles\/([^/]+)\/index\.ts$/.exec(chunk.facadeModuleId) ?? [];
      if (!family) continue;
      const own = [...this.getModuleIds()].filter((id) => id.includes(`/puzzles/${family}/`));
      if (own.some((id) => this.getModuleInfo(id).importedIds.some((other) => PHYSICS.test(other))))
        continue;
      const fetched = new Set([chunk.fileName]);
      for (const name of fetched) for (const next of bundle[name].imports) fetched.add(next);
      if (fetched.has(physics.fileName))
        this.error(`${family} needs no physics, but fetches it:\n${[...fetched].join('\n')}`);
    }
  },
};

/** A new picture, sound or character is packed as soon as a file names it. */
const packAgain = {
  name: 'pack-again',
  configureServer({ watcher }) {
    let packing = Promise.resolve();
    let isWaiting = false;
    watcher.on('all', (_event, file) => {
      if (isWaiting || !/[/\\](src|assets)[/\\](?!generated)/.test(file)) return;
      isWaiting = true;
      packing = packing.then(() => {
        isWaiting = false;
        return promisify(execFile)(process.execPath, ['tools/pack/index.js']).catch(console.error);
      });
    });
  },
};

/** Adds a script to the page beside the game's own. */
const withScript = (src) => ({
  name: `with ${src}`,
  transformIndexHtml: {
    order: 'pre',
    handler: () => [{ tag: 'script', attrs: { type: 'module', src }, injectTo: 'body' }],
  },
});

/** What the drawing library would fetch by itself, and its loaders: the game has no use for them. */
const unusedExtensions = {
  find: /^\.\/(.*All|spritesheet\/init)\.mjs$/,
  replacement: 'data:text/javascript,',
};

/** Each folder of the kit is a file by itself: who draws on a board needs no bodies. */
const kitFolder = (id) => {
  const folder = /src\/kit\/(\w+)\//.exec(id)?.[1];
  return folder ? `kit-${folder}` : 'kit';
};

/** Strokes of characters have a licence of their own, so they are no part of the code's files. */
const strokesOf = (id) => `strokes-${/puzzles\/([^/]+)/.exec(id)[1]}`;

export default defineConfig(({ mode }) => ({
  base: './',
  resolve: { alias: [unusedExtensions] },
  publicDir: '.packed',
  plugins: [
    remoteConfig,
    linkPicture,
    packedPictures,
    cutAssets(),
    contentPolicy,
    mode === 'production' && nothingButTheGame,
    noPhysicsForBoards,
    mode === 'browser-tests' && withScript('/src/dev/hooks.ts'),
    mode === 'development' && withScript('/src/dev/tools.ts'),
    mode === 'development' && packAgain,
  ],
  server: { watch: { ignored: ['**/.cache/**'] } },
  build: {
    target: ['chrome92', 'safari15.4'],
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      output: {
        keepNames: true, // the log names classes
        codeSplitting: {
          // A family of puzzles is one file by itself: all of its levels hang on one import.
          groups: [
            { name: 'game', tags: ['$initial'], priority: 2 },
            { name: 'physics', test: /planck|poly-decomp|src\/stage\/physics/, priority: 1 },
            { name: strokesOf, debugName: 'strokes', test: /\/strokes\.json/, priority: 1 },
            {
              name: kitFolder,
              debugName: 'kit',
              test: /src\/kit\//,
              includeDependenciesRecursively: false,
            },
          ],
        },
      },
    },
  },
}));
