/*
 * Serves the built site from dist and prints its address.
 */
import { serveSite } from './server.js';
import './with-npm.js';

const { PORT, HOST } = process.env;

async function serve() {
  const place = { port: Number(PORT ?? 8000), host: HOST };
  try {
    return await serveSite('dist', place);
  } catch (fault) {
    // A port named in PORT is never swapped for another; only the default 8000 gives way, to any
    // free one.
    if (fault.code !== 'EADDRINUSE') throw fault;
    if (PORT) throw new Error(`Port ${PORT} is taken; name another one in PORT.`);
    return serveSite('dist', { ...place, port: 0 });
  }
}

try {
  const { url } = await serve();
  console.log(`\nNogginvale is ready: ${url}   (Ctrl+C ends it)`);
} catch (fault) {
  console.error(fault.message);
  process.exitCode = 1;
}
