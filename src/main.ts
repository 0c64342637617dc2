import { openStage } from './stage/browser';
import { start } from './start';

await openStage();
await start(new URLSearchParams(location.search).get('level'));
