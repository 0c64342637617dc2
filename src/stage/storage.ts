import { log } from './log';

/** Texts by key that outlive the game. */
export interface TextStore {
  get(key: string): string | null;
  /** A store that is full or forbidden keeps the text for as long as the game runs. */
  set(key: string, text: string): void;
  remove(key: string): void;
}

export function memory(texts: Record<string, string> = {}): TextStore {
  const kept = new Map(Object.entries(texts));
  return {
    get: (key) => kept.get(key) ?? null,
    set: (key, text) => void kept.set(key, text),
    remove: (key) => void kept.delete(key),
  };
}

/** What a browser offers for keeping texts; every call may throw. */
interface HostStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

/** Keeps texts with the host, and goes on in memory where the host refuses. */
export function hostStorage(open: () => HostStore): TextStore & { knows(key: string): boolean } {
  const spare = new Map<string, string | null>();
  const asked = new Set<string>();
  const attempt = <T>(what: string, act: (host: HostStore) => T): T | undefined => {
    try {
      return act(open());
    } catch (fault) {
      log.warn('storage refuses to', what, fault);
      return undefined;
    }
  };
  const put = (key: string, text: string | null, act: (host: HostStore) => void): void => {
    spare.set(key, text);
    const done = attempt(text === null ? 'forget' : 'keep', (host) => {
      act(host);
      return true;
    });
    if (done) spare.delete(key);
  };
  return {
    /** Other pages of the same site keep their own texts beside the game's. */
    knows: (key) => asked.has(key),
    get(key) {
      asked.add(key);
      if (spare.has(key)) return spare.get(key) ?? null;
      return attempt('read', (host) => host.getItem(key)) ?? null;
    },
    set: (key, text) => put(key, text, (host) => host.setItem(key, text)),
    remove: (key) => put(key, null, (host) => host.removeItem(key)),
  };
}
