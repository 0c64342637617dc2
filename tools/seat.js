/** Plays the game by hand without a phone: it stands still between two calls. For authors. */
import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import { request } from 'node:http';
import os from 'node:os';
import path from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';

const HELP = `npm run seat -- [--as NAME] [--film 8] [--exact] [--size 390x844] "MOVES"
MOVES: open 4:13; wait 0.5; tap 195,700; draw 100,600 200,500 in 0.4; down 90,80; move 90,80 95,200; up 95,200;
pair 150,400 150,300 150,500 150,600 (two fingers, each from one place to another)
"open" alone begins as for a new player, "open 15" enters a mode without levels, "quit" ends the game.`;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: 'me' },
    film: { type: 'string', default: '1' },
    exact: { type: 'boolean', default: false },
    size: { type: 'string', default: '390x844' },
  },
});
const text = positionals.join(' ');
/** Each checkout has seats of its own. */
const checkout = createHash('md5')
  .update(import.meta.url)
  .digest('hex')
  .slice(0, 6);
const socket = path.join(os.tmpdir(), `seat-${checkout}-${values.as}.sock`);

if (!text) console.log(HELP);
else {
  if (!fs.existsSync(socket)) await begin();
  const wish = { text, film: Number(values.film), exact: values.exact };
  request({ socketPath: socket, method: 'POST' }, (answer) => answer.pipe(process.stdout)).end(
    JSON.stringify(wish),
  );
}

async function begin() {
  const game = fileURLToPath(new URL('seat/game.js', import.meta.url));
  // It outlives this call: with a pipe of ours in its hands, whoever reads that would wait for ever.
  const log = `${socket}.log`;
  const options = { detached: true, stdio: ['ignore', 'ignore', fs.openSync(log, 'w')] };
  const child = spawn(process.execPath, [game, socket, values.size], options);
  child.once('exit', () => {
    console.error(fs.readFileSync(log, 'utf8'));
    process.exit(1);
  });
  while (!fs.existsSync(socket)) await pause(100);
  child.removeAllListeners('exit');
  child.unref();
}
