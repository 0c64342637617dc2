import { defineConfig } from 'vite';

/**
 * Tunables that a host may change without a new build: the game fetches this file at each start.
 * Its keys replace those of the same name in the game's own configuration.
 */
const remoteConfig = {
  name: 'remote-config',
  path: 'oss/qmvr/h5-1.0.2.json',
  configureServer(server) {
    server.middlewares.use(`/${remoteConfig.path}`, (_request, response) => {
      response.setHeader('content-type', 'application/json').end('{}\n');
    });
  },
  generateBundle() {
    this.emitFile({ type: 'asset', fileName: remoteConfig.path, source: '{}\n' });
  },
};

/** Fails the build when code meant for tests or level authors gets into the download. */
const nothingButTheGame = {
  name: 'nothing-but-the-game',
  generateBundle(_options, bundle) {
    const strangers = Object.values(bundle)
      .flatMap((file) => file.moduleIds ?? [])
      .filter((id) => /\/src\/(testing|dev)\/|\.test\./.test(id));
    if (strangers.length > 0) this.error(`not for players:\n${strangers.join('\n')}`);
  },
};

export default defineConfig({
  base: './',
  publicDir: '.packed',
  plugins: [remoteConfig, nothingButTheGame],
  build: {
    target: 'es2022',
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      output: {
        keepNames: true, // the log names classes
        codeSplitting: {
          groups: [
            { name: 'game', tags: ['$initial'], priority: 3 },
            { name: 'physics', test: /planck|poly-decomp|src\/stage\/physics/, priority: 2 },
            // The rows of all levels: the game puts its lists together from them at the start.
            { name: 'levels', test: /levels\.json|src\/bundles\//, priority: 2 },
            { name: 'kit', test: /src\/(kit|shell|framework|stage)\//, priority: 1 },
            // Only tips need the ways to win.
            {
              name: (id) =>
                id.match(/src\/puzzles\/([^/]+)\/solutions/)?.[1].concat('-tips') ?? null,
              debugName: 'ways to win',
              priority: 1,
            },
            // A family's levels are small: together they are one request. Its solutions are
            // another one, for whoever buys a tip.
            {
              name(id) {
                const [, family, file] = id.match(/src\/puzzles\/([^/]+)\/(.*)/) ?? [];
                return family && (file === 'solutions.ts' ? `${family}-tips` : family);
              },
              debugName: 'puzzle family',
            },
          ],
        },
      },
    },
  },
});
