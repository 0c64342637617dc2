/**
 * Ends this process with the npm that started it. Who ends npm alone, by its number, ends the shell
 * below it, too, which passes no signal on: the server would live on and keep its port.
 */
const shell = process.ppid;

if (['start', 'dev'].includes(process.env.npm_lifecycle_event))
  setInterval(() => process.ppid === shell || process.exit(), 500).unref();
