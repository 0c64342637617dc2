import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));
export const ASSETS = path.join(ROOT, 'assets');
export const SOURCES = path.join(ROOT, 'src');
export const CACHE = path.join(ROOT, '.cache/pack');
export const SITE = path.join(ROOT, '.packed');
export const TABLE = path.join(SOURCES, 'generated/assets.ts');
