import { log, stage } from '../stage';

/** Reads a stored JSON text. A damaged one counts as nothing stored. */
export function readRecord(key: string): unknown {
  const text = stage.storage.get(key);
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    log.warn('damaged record', key);
    return null;
  }
}

export function writeRecord(key: string, record: unknown): void {
  stage.storage.set(key, JSON.stringify(record));
}

/** A stored number. What is no number counts as 0, and the default is for what was never stored. */
export function readNumber(key: string, normal: number): number {
  const text = stage.storage.get(key);
  if (!text) return normal;
  const value = Number(text);
  if (Number.isFinite(value)) return value;
  log.warn('damaged number', key);
  return 0;
}

/** A record made by `{}` or JSON, neither a list nor null. */
export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isWhole = (value: unknown): value is number => Number.isSafeInteger(value);
