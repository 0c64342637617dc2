/*
 * Puts small components on nodes in a scene and checks places, angles and scales after a known
 * number of steps. Sixty steps make a second, so a turn of 0.1 seconds takes six. Each test builds
 * its own nodes, shows them and lets the steps run before it looks.
 */
import { beforeEach, expect, it } from 'vitest';
import { Node, stage, text } from '../stage';
import { drag } from '../testing/drag';
import { steps } from '../testing/steps';
import { Drag } from './Drag';
import { HeadChar } from './HeadChar';
import { Mass } from './Mass';
import { TweenAnim } from './TweenAnim';
import { Ulme_SimpleAni_icon } from './Ulme_SimpleAni_icon';
import { widgetNode, widgetNodeCustom } from './widgetNode';

const show = (...nodes: Node[]) => stage.showScene(() => new Node('scene', {}, ...nodes));

// The height belongs to the shared stage and one test raises it to 1624, so each begins again from
// 1334.
beforeEach(() => {
  stage.visibleHeight = 1334;
});

it('snaps into its target for good, goes back from elsewhere, and says one thing at a time', async () => {
  const node = new Node('card', { width: 80, height: 80 }).add(Drag, {
    speakLabelPref: () => text(''),
  });
  await show(node);
  await steps(1);
  const card = node.need(Drag);
  await drag({ x: 0, y: 0 }, { x: 90, y: 40 });
  expect(node.position).toEqual({ x: 90, y: 40 });
  card.setPrePos({ x: 0, y: 0 });
  card.setTargetPos({ x: 200, y: 10 });
  await drag({ x: 90, y: 40 }, { x: 150, y: 0 });
  await steps(12);
  expect(node.position).toEqual({ x: 0, y: 0 });
  // From here a drop counts as a hit: the card ends at the target (200, 10), not at (180, 0) where
  // it was let go, and the next drag no longer moves it.
  card.setIsInArea(true);
  await drag({ x: 0, y: 0 }, { x: 180, y: 0 });
  await steps(6);
  await drag({ x: 200, y: 0 }, { x: 0, y: 0 });
  expect(node.position).toEqual({ x: 200, y: 10 });
  card.speak('early');
  card.speak('late');
  await steps(1);
  expect(node.children).toHaveLength(1);
  await steps(150);
  expect(node.children).toHaveLength(0);
});

it('keeps content in the middle of a higher screen before others look at it', async () => {
  stage.visibleHeight = 1624;
  const node = new Node('content').add(widgetNode);
  const early = new Node('early').add(widgetNodeCustom);
  await show(node, early);
  // Half of the extra height is (1624 - 1334) / 2 = 145. `widgetNodeCustom` has moved its node by
  // the time the scene is shown, `widgetNode` not before the next step.
  expect([node.y, early.y]).toEqual([0, 145]);
  await steps(1);
  expect([node.y, early.y]).toEqual([145, 145]);
});

it('keeps a face upright on whatever turns', async () => {
  const face = new Node('face').add(HeadChar);
  const wheel = new Node('wheel', { angle: 60 }, new Node('spoke', { angle: 30 }, face));
  await show(wheel.add(TweenAnim, { actionType: 'rotate' }));
  await steps(6);
  // Six steps turn the wheel from 60 to 70 degrees. With the spoke's 30 that makes 100, which the
  // face's own -100 cancels.
  expect([wheel.angle, face.angle]).toEqual([70, -100]);
});

it('waggles an icon as often as wanted', async () => {
  const icon = new Node('icon').add(Ulme_SimpleAni_icon, { repeatCnt: 2 });
  await show(icon);
  const seen = [];
  for (let i = 0; i < 10; i++) {
    await steps(6);
    seen.push(Math.round(icon.angle));
  }
  // Two rounds of four turns fill eight samples; the last two show that the icon keeps the angle
  // of the last turn.
  expect(seen).toEqual([5, -5, 5, -5, 5, -5, 5, -5, -5, -5]);
});

it('lets an icon breathe, with a rest between two breaths', async () => {
  const icon = new Node('icon').add(Ulme_SimpleAni_icon, { aniType: 'scale', yScaleMax: 0.5 });
  await show(icon);
  const seen = [];
  for (const seconds of [1, 0.3, 0.3, 0.3, 1, 0.3]) {
    await steps(seconds * 60);
    seen.push([icon.scaleX, icon.scaleY].map((scale) => Math.round(scale * 10) / 10));
  }
  // Only `yScaleMax` is given, so the first turn reaches 1 + 0.5 in y, while the other shares keep
  // their default of 0.1.
  const breath = [
    [1.1, 1.5],
    [0.9, 0.9],
    [1, 1],
  ];
  expect(seen).toEqual([[1, 1], ...breath, [1, 1], breath[0]]);
});

it('moves a decoration for ever and puts it back when it stops', async () => {
  const shaking = new Node('shaking', { angle: 30 }).add(TweenAnim, { actionType: 'shake' });
  const turning = new Node('turning', { angle: 30 }).add(TweenAnim, { actionType: 'rotate' });
  await show(shaking, turning);
  await steps(36);
  expect([shaking.angle, turning.angle]).toEqual([30, 90]);
  turning.need(TweenAnim).onStop();
  await steps(36);
  // Half a second of rest, then it trembles again.
  expect([Math.round(shaking.angle), turning.angle]).toEqual([20, 30]);
});

it('throws a point mass by forces that last one step', async () => {
  const node = new Node('ball').add(Mass, { iMass: 2 });
  await show(node);
  node.need(Mass).AddForce({ x: 30, y: 0 });
  await steps(1);
  expect(node.x * 60).toBeCloseTo(1);
  await steps(1);
  // The same distance again: the speed stays, whereas a force still at work would have made this
  // step longer.
  expect(node.x * 60).toBeCloseTo(2);
});
