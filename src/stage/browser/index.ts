import { Painter } from '../draw/painter';
import { onLog } from '../log';
import { clock, step } from '../loop';
import { stage } from '../stage';
import { hostStorage } from '../storage';
import { reportPointers } from '../touch';
import { browserDevice } from './device';
import { fetchFile } from './files';
import { MOST_STEPS, Pointers, Schedule } from './frame';
import { listenToPointers } from './gestures';
import { Page } from './page';
import { reload } from './reload';
import { renewPage } from './renew';
import { WebSpeaker } from './speaker';

/**
 * Gives the stage a canvas in the page, fingers, a voice and a memory, and lets its clock run.
 * Rejects where the browser can't draw.
 */
export function openStage(): Promise<void> {
  onLog((level, words) => {
    if (level === 'error' || level === 'warn') console[level](...words);
  });
  const page = new Page();
  const storage = hostStorage(() => localStorage);
  stage.storage = storage;
  stage.speaker = new WebSpeaker();
  stage.device = browserDevice;
  stage.fetchJson = async (address) => JSON.parse(await (await fetchFile(address)).text());
  stage.sign = (name, value) => {
    const { dataset } = document.documentElement;
    if (value === null) delete dataset[name];
    else dataset[name] = value;
  };
  stage.renew = renewPage;
  const painter = new Painter(page.canvas, page.density);
  stage.view = painter;
  const pointers = new Pointers();
  listenToPointers(page, pointers);
  runFrames(page, painter, pointers);
  giveWayToOtherTabs(storage.knows);
  return painter.opened;
}

/** When the game went on in another tab, this one begins again as soon as nothing is lost by it. */
function giveWayToOtherTabs(isOurs: (key: string) => boolean): void {
  let isOutdated = false;
  addEventListener('storage', ({ key, newValue }) => {
    if (key && newValue !== null && isOurs(key)) isOutdated = true;
  });
  setInterval(() => {
    if (!isOutdated || !stage.isIdle || !document.hasFocus()) return;
    isOutdated = false;
    reload();
  }, 250);
}

/**
 * Each step is a callback of its own in the frame: between two callbacks the browser runs
 * everything that promises have queued.
 */
function runFrames(page: Page, painter: Painter, pointers: Pointers): void {
  const schedule = new Schedule();
  let due: number[] = [];
  /** Steps made when it was drawn last: a screen may show more frames than the game has. */
  let drawn = -1;
  const makeStep = () => {
    const until = due.shift();
    if (until === undefined) return;
    reportPointers(...pointers.until(until));
    step();
  };
  const frame = () => {
    requestAnimationFrame((time) => {
      due = schedule.stepsAt(time);
      makeStep();
    });
    for (let i = 1; i < MOST_STEPS; i++) requestAnimationFrame(makeStep);
    requestAnimationFrame(() => {
      frame();
      const isResized = page.fit();
      if (isResized) painter.resize(page.density);
      if (isResized || drawn !== clock.steps) painter.draw();
      drawn = clock.steps;
    });
  };
  frame();
}
