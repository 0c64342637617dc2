/*
 * Holds the paths that the packing tools share, and lists folders in a form that doesn't depend on
 * the system.
 */
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

/**
 * Resolved from this module, so the tools work from any current directory.
 */
export const ROOT = fileURLToPath(new URL('../..', import.meta.url));
export const ASSETS = path.join(ROOT, 'assets');
export const PAGE_PICTURES = path.join(ASSETS, 'pictures/site');
export const SOURCES = path.join(ROOT, 'src');
export const CACHE = path.join(ROOT, '.cache/pack');
export const DRAFTS = path.join(ROOT, '.cache/drafts');
export const SITE = path.join(ROOT, '.packed');
export const TABLE = path.join(SOURCES, 'generated/assets.ts');
export const CUTS = path.join(SOURCES, 'generated/cuts.json');

/** All files below a folder, by their paths within it, in the same order everywhere. */
export function filesIn(folder) {
  const entries = fs.readdirSync(folder, { recursive: true, withFileTypes: true });
  // Separators become slashes before sorting, since names and patterns elsewhere rely on them.
  return entries
    .filter((entry) => entry.isFile())
    .map((entry) => path.relative(folder, path.join(entry.parentPath, entry.name)))
    .map((file) => file.split(path.sep).join('/'))
    .sort();
}
