/*
 * Checks how display frames become game steps, how pointer reports are dealt to them, and how the
 * canvas is laid out in windows of different shapes.
 */
import { expect, test } from 'vitest';
import { Pointers, Schedule } from './frame';
import { layOut, visibleHeight } from './page';

const places = (pointers: Pointers, until: number) => pointers.until(until).map(({ x }) => x);

test('a late frame deals what fingers did to the steps in which it happened', () => {
  const schedule = new Schedule();
  const pointers = new Pointers();
  expect(schedule.stepsAt(1000)).toHaveLength(1);
  for (const time of [1005, 1016, 1030, 1049, 1051])
    pointers.report(time, 1, 'move', { x: time - 1000, y: 0 });
  // The gap of 50 ms makes three steps of a sixtieth of a second. The first two end near 1016.7
  // and 1033.3; the last ends at Infinity, so it takes even the report from 1051.
  const steps = schedule.stepsAt(1050);
  expect(steps.map((until) => places(pointers, until))).toEqual([[5, 16], [30], [49, 51]]);
});

test('a tab that was hidden for a minute goes on with a single step', () => {
  const schedule = new Schedule();
  schedule.stepsAt(0);
  schedule.stepsAt(17);
  // The gap of 59983 ms is over the limit for a hidden page and counts as one step's length.
  expect(schedule.stepsAt(60_000)).toHaveLength(1);
  expect(schedule.stepsAt(60_017)).toHaveLength(1);
});

test('a mouse that lets go while it pins becomes a second finger', () => {
  const pointers = new Pointers();
  const at = (x: number) => ({ x, y: 0 });
  // A move with no button down belongs to no finger and is dropped, so it is missing from what is
  // told.
  pointers.reportMouse(1, 'move', at(0), false);
  pointers.reportMouse(2, 'down', at(1), false);
  pointers.reportMouse(3, 'up', at(2), true);
  pointers.reportMouse(4, 'down', at(3), true);
  pointers.reportMouse(5, 'up', at(4), true);
  // The first finger's release was held back at x 2 and is reported only now, after the second
  // finger has come and gone.
  pointers.unpin(6);
  const told = pointers.until(Infinity).map(({ pointer, phase, x }) => [pointer, phase, x]);
  const [first, second] = [told[0][0], told[1][0]];
  expect(second).not.toBe(first);
  expect(told).toEqual([
    [first, 'down', 1],
    [second, 'down', 3],
    [second, 'up', 4],
    [first, 'up', 2],
  ]);
});

test.each([
  { window: { width: 390, height: 844 }, ratio: 3, stage: 1623, width: 390, left: 0 },
  { window: { width: 1280, height: 800 }, ratio: 1, stage: 1334, width: 450, left: 415 },
  { window: { width: 300, height: 900 }, ratio: 2, stage: 1700, width: 300, left: 0 },
])('fits the stage into $window', ({ window, ratio, stage, width, left }) => {
  // With a screen 750 units wide, 844 / 390 * 750 gives 1623; the wide window is held at 1334 and
  // the narrow one at 1700.
  const height = visibleHeight(window);
  const layout = layOut(window, height, ratio);
  expect(Math.floor(height)).toBe(stage);
  expect(layout).toMatchObject({ width, left });
  // Rounding to whole display pixels may add up to one of them, which is 1 / ratio in the page's
  // pixels.
  expect(layout.height).toBeLessThanOrEqual(window.height + 1 / ratio);
  expect(layout.top).toBeCloseTo(Math.max(0, window.height - layout.height) / 2, 0);
});
