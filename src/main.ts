import { openStage } from './stage/browser';
import { start } from './start';

document.getElementById('missing')?.remove();
openStage();
start(new URLSearchParams(location.search).get('level'));
