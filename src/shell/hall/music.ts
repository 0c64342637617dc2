import { soundManager } from '../../framework/soundManager';
import { stage, type Tween } from '../../stage';

let fade: Tween<typeof soundManager> | undefined;

/** One fade at a time: who returns to the hall quickly must not hear the end of the last one. */
function newFade(): Tween<typeof soundManager> {
  fade?.stop();
  fade = stage.tween(soundManager);
  return fade;
}

export function beginHallMusic(): void {
  soundManager.Volume = 0;
  soundManager.playMusic('dating');
  newFade().to(1.5, { Volume: 1 });
}

/** Goes on while the scene changes. */
export function changeToLevelMusic(): void {
  newFade()
    .to(0.8, { Volume: 0 })
    .call(() => soundManager.playMusic('youxizhong'))
    .to(0.8, { Volume: 1 });
}
