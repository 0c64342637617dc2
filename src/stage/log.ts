export type LogLevel = 'error' | 'warn' | 'info';
type LogSink = (level: LogLevel, words: readonly unknown[]) => void;

const sinks = new Set<LogSink>();

/** Where log lines go is up to the host: the browser's console, a list in the tests. */
export function onLog(sink: LogSink): () => void {
  sinks.add(sink);
  return () => sinks.delete(sink);
}

const write =
  (level: LogLevel) =>
  (...words: unknown[]): void => {
    for (const sink of sinks) sink(level, words);
  };

/** `error` means a fault that somebody must mend; everything else is quiet by default. */
export const log = {
  error: write('error'),
  warn: write('warn'),
  info: write('info'),
};

/** Runs the code of a component or listener; what it throws is logged under its name. */
export function guarded(who: string, run: () => unknown): void {
  try {
    const result = run();
    if (result instanceof Promise) result.catch((fault) => log.error(who, fault));
  } catch (fault) {
    log.error(who, fault);
  }
}
