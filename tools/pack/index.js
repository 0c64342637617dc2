// Packs the assets: writes the site's files to .packed, and what the code has to know about them
// to src/generated/assets.ts. Called before each start, build and test, so it must be quick when
// nothing has changed.
import { isPacked, notePacked, readState } from './state.js';

const state = readState();
if (!isPacked(state)) {
  const { pack } = await import('./pack.js');
  if (await pack()) notePacked(state);
  else process.exitCode = 1;
}
