import { within } from '../../stage/patience';
import { soundManager } from '../soundManager';

type Close = (result?: { isEnded?: boolean }) => void;

/** A host's rewarded video; one object serves for all showings. */
export interface VideoAd {
  load?(): Promise<unknown>;
  show(): Promise<unknown>;
  onClose(hear: Close): void;
  offClose(hear: Close): void;
}

/** The game stands still meanwhile. A video that comes later isn't shown. */
const LOADING_SECONDS = 10;

/** Shows the video. Answers null when it was seen to its end, else why it pays nothing. */
export async function watch(ad: VideoAd | null): Promise<string | null> {
  if (!ad) return '没有可看的视频';
  try {
    await within(LOADING_SECONDS, Promise.resolve(ad.load?.()));
  } catch (fault) {
    return `视频加载错误  :${JSON.stringify(fault)}`;
  }
  soundManager.stopMusic();
  let hear: Close = () => {};
  const closed = new Promise<string | null>((resolve) => {
    hear = (result) => resolve(result?.isEnded ? null : '视频中途退出');
  });
  ad.onClose(hear);
  try {
    await ad.show();
    return await closed;
  } catch (fault) {
    return `视频显示错误  :${JSON.stringify(fault)}`;
  } finally {
    ad.offClose(hear);
  }
}
