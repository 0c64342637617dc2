import { wayBack } from './shell/back';
import { log } from './stage';
import { openStage } from './stage/browser';
import { followBackKey } from './stage/browser/backKey';
import { start } from './start';

/** The page's own, for as long as the game can't tell anything itself. */
const message = document.getElementById('message');

function begin(): void {
  message?.remove();
  openStage().catch((fault) => {
    log.error('this browser draws nothing', fault);
    if (!message) return;
    message.textContent =
      '这个浏览器画不出游戏画面\n请重启手机或浏览器再打开\n也可以换个浏览器试试';
    message.hidden = false;
    document.body.append(message);
  });
  followBackKey(wayBack);
  start(new URLSearchParams(location.search).get('level'));
}

// The page has told whoever comes with an older browser.
if ('at' in Array.prototype) begin();
