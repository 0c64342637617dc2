/*
 * Checks helpers for modes, icons, nodes and scenes against a storage, a clock and bundles that
 * the tests supply. Some of these change shared objects, such as the stage or a mode's row, so
 * what one test sets can be seen by the next.
 */
import { expect, it } from 'vitest';
import { GAME_MODE, gameMode_json } from '../framework/modes';
import { Component, Node, Sprite, sprite, stage } from '../stage';
import { memory } from '../stage/storage';
import { steps } from '../testing/steps';
import { showOssPathMiniGameJumpIcon } from './jumpIcon';
import { addModeLookCount, getModeInfo } from './lookedVideos';
import { getPosOfParentNode, mergePreLoadScenes, numFpsAfterRun } from './node_component';

class Watcher extends Component {}

it('counts videos for the modes that ask for some, and keeps the day', async () => {
  stage.storage = memory();
  const row = gameMode_json[GAME_MODE.FDDS] ?? expect.fail();
  addModeLookCount(row.type);
  expect(getModeInfo(row.type)).toBe(row);
  // Until now the row asked for no videos, so the call above left no trace. It belongs to the
  // shared table, hence the `delete` at the end.
  row.lookVideCount = 3;
  stage.now = () => new Date(2030, 0, 5, 9).getTime();
  const counted = () => {
    const { currLookedVideoCount, lookVideoUnlockDate } = getModeInfo(row.type) ?? {};
    return [currLookedVideoCount, lookVideoUnlockDate];
  };
  expect(counted()).toEqual([0, '']);
  addModeLookCount(row.type);
  addModeLookCount(row.type);
  expect(counted()).toEqual([2, 'Sat Jan 05 2030']);
  delete row.lookVideCount;
});

it('finds the icons of other games beside the configuration', () => {
  const icon = sprite('ui/well');
  showOssPathMiniGameJumpIcon('duck', icon.need(Sprite));
  expect(icon.need(Sprite).picture).toBe('./oss/qmvr/h5/duck.jpg');
});

it('has tools for nodes and scenes', async () => {
  const leaf = new Node('leaf', { x: 3, y: 4 });
  const branch = new Node('branch', { x: 10, angle: 90, scale: 2 }, leaf);
  await stage.showScene(() => new Node('tree', { x: 50 }, branch).add(Watcher));
  // The sums are 10 + 3 and 0 + 4: the branch's turn and scale are left out, and so is the 50 of
  // the canvas itself.
  expect(getPosOfParentNode(leaf, stage.canvas)).toEqual({ x: 13, y: 4 });

  const ran: string[] = [];
  numFpsAfterRun(stage.canvas.need(Watcher), () => ran.push('late'), 3);
  numFpsAfterRun(stage.canvas.need(Watcher), () => ran.push('next'), 0);
  // After two steps the callback with a count of 0 has run; the one with 3 needs the third step.
  await steps(2);
  expect(ran).toEqual(['next']);
  await steps(1);
  expect(ran).toEqual(['next', 'late']);

  const scene = async () => () => new Node('scene');
  stage.bundles.offer({ one: async () => ({ scene }), two: async () => ({ scene }) });
  const heard: number[][] = [];
  await mergePreLoadScenes(['one', 'two'], (finished, total) => heard.push([finished, total]));
  expect(heard).toEqual([
    [1, 2],
    [2, 2],
  ]);
});
