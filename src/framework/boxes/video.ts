import { stage } from '../../stage';
import { miniGameService } from '../miniGameService';

interface Video {
  /** What it pays for; the host's statistics show it. */
  label: string;
  /** It was seen to its end. */
  onRewarded(): void;
  /** After either outcome. */
  onClosed?(): void;
}

/** Shows a rewarded video; the game waits meanwhile, whatever comes of it. */
export function watchVideo({ label, onRewarded, onClosed }: Video): void {
  // Two fingers would be paid twice for one video.
  if (stage.paused) return;
  stage.pause();
  miniGameService.getAppApiInstance().loadAndShowVideoAd(
    () => {
      stage.resume();
      onRewarded();
    },
    () => stage.resume(),
    () => {
      stage.resume();
      onClosed?.();
    },
    label,
  );
}
