import { serveSite } from './server.js';

const WANTED_PORT = 8000;

const { PORT, HOST } = process.env;
const port = Number(PORT ?? WANTED_PORT);
const { url } = await serveSite('dist', { port, host: HOST }).catch((error) => {
  if (error.code !== 'EADDRINUSE' || PORT) throw error;
  return serveSite('dist', { host: HOST });
});
console.log(`\nNogginvale is ready: ${url}   (Ctrl+C ends it)`);
