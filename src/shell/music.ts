import { soundManager } from '../framework/soundManager';
import { stage, type Tween } from '../stage';
import { fetchedAhead } from './fetchAhead';

type Music = 'dating' | 'youxizhong';

let fade: Tween<typeof soundManager> | undefined;

/** One fade at a time: who returns to the hall quickly must not hear the end of the last one. */
function newFade(): Tween<typeof soundManager> {
  fade?.stop();
  fade = stage.tween(soundManager);
  return fade;
}

/** Its large file waits until the smaller ones have come. */
async function fadeIn(music: Music, seconds: number): Promise<void> {
  const turn = newFade();
  soundManager.stopMusic();
  await fetchedAhead();
  if (turn !== fade) return;
  soundManager.Volume = 0;
  soundManager.playMusic(music);
  newFade().to(seconds, { Volume: 1 });
}

export function beginHallMusic(): void {
  fadeIn('dating', 1.5);
}

/** Goes on while the scene changes. A level with music of its own has to ask for the usual one when it ends. */
export function changeToLevelMusic(music: Music = 'youxizhong'): void {
  newFade()
    .to(0.8, { Volume: 0 })
    .call(() => fadeIn(music, 0.8));
}
