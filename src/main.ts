import { wayBack } from './shell/back';
import { openStage } from './stage/browser';
import { followBackKey } from './stage/browser/backKey';
import { start } from './start';

document.getElementById('missing')?.remove();
openStage();
followBackKey(wayBack);
start(new URLSearchParams(location.search).get('level'));
