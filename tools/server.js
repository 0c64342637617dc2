/*
 * Answers HTTP requests for a built folder from memory. Before the server listens, readSite maps
 * each file's address to finished headers and body, which answerWith makes. A request is then one
 * lookup in that map, without touching the disk, and an unknown address gets a 404.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, relative, sep } from 'node:path';
import { gzipSync } from 'node:zlib';

const TYPES = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
};
/**
 * The ^ binds only to "text"; "json" and "svg" match anywhere, as in application/manifest+json and
 * image/svg+xml.
 */
const COMPRESSED = /^text|json|svg/;
/** Their names change with their content. */
const LASTING = /^\/(assets|fonts|pictures|sounds)\//;

/**
 * Serves a built site compressed, as a good host does. All files are read once, so a new build
 * needs a new server. Port 0 is any free one.
 */
export async function serveSite(folder, { port = 0, host = 'localhost' } = {}) {
  const answers = readSite(folder);
  const server = createServer((request, response) => {
    // The query is dropped before the lookup, so /?level=4:13 finds /index.html.
    const path = request.url.split('?')[0];
    const answer = answers.get(path.endsWith('/') ? `${path}index.html` : path);
    if (answer) response.writeHead(200, answer.headers).end(answer.body);
    else response.writeHead(404).end();
  });
  await new Promise((resolve, reject) => {
    // A taken port rejects here with its code, by which tools/serve.js decides whether to try
    // another.
    server.once('error', reject).listen(port, host, resolve);
  });
  return {
    url: `http://localhost:${server.address().port}/`,
    // Without the second call, connections still in use would hold the server open.
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}

function readSite(folder) {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name));
  return new Map(
    files.map((file) => {
      // Browsers send addresses percent-encoded and with forward slashes, so the keys must have
      // the same form on every system.
      const address = encodeURI(`/${relative(folder, file).split(sep).join('/')}`);
      return [address, answerWith(readFileSync(file), address)];
    }),
  );
}

function answerWith(content, address) {
  const type = TYPES[extname(address)] ?? 'application/octet-stream';
  const isCompressed = COMPRESSED.test(type);
  const body = isCompressed ? gzipSync(content) : content;
  return {
    body,
    headers: {
      'content-type': type,
      'content-length': body.length,
      'cache-control': LASTING.test(address) ? 'max-age=31536000, immutable' : 'no-cache',
      ...(isCompressed && { 'content-encoding': 'gzip' }),
    },
  };
}
