/** What it means to hit a collider; anything else clangs. */
export const THROWER = 2;
export const SILENT = 3;
export const APPLE = 4;
