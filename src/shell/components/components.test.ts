/*
 * Checks dragging, following and the flip-book on small scenes made for each test. Simulated steps
 * move time on, and the expected places follow from the scale of the parent and the distances at
 * the start.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ChangeImgUtil } from '../../framework/ChangeImgUtil';
import { Node, type PictureName, sprite, stage } from '../../stage';
import { drag } from '../../testing/drag';
import { steps } from '../../testing/steps';
import { DragBase, Follow } from '.';

const show = (...nodes: Node[]) => stage.showScene(() => new Node('scene', {}, ...nodes));

// The dragged node's limits depend on the screen's height, so no test may inherit another one.
beforeEach(() => {
  stage.visibleHeight = 1334;
});

describe('a node to be dragged', () => {
  const box = () => new Node('box', { x: 100, width: 80, height: 80 }).add(DragBase);

  it('goes with the finger, goes on from there, and stays on the screen', async () => {
    const node = box();
    await show(new Node('parent', { y: 50, scale: 0.5 }, node));
    // Too early: everything may still shift.
    await drag({ x: 50, y: 50 }, { x: 80, y: 50 });
    expect(node.position).toEqual({ x: 100, y: 0 });
    // Touches are ignored for the first 0.1 seconds; these steps let that time pass.
    await steps(6);
    await drag({ x: 60, y: 50 }, { x: 110, y: 60 });
    await drag({ x: 110, y: 60 }, { x: 135, y: 60 });
    // The parent has scale 0.5, so the finger's 50 and then 25 to the right count as 100 and 50:
    // 100 + 100 + 50 = 250. Scale 1 shows that the lift is undone.
    expect([node.position, node.scale]).toEqual([{ x: 250, y: 20 }, 1]);
    await drag({ x: 125, y: 60 }, { x: 900, y: 60 });
    // The right edge lies at half the screen's width, however far the finger goes.
    expect(node.worldPosition).toEqual({ x: 375, y: 60 });
    node.need(DragBase).CanMove(false);
    await drag({ x: 370, y: 60 }, { x: 0, y: 0 });
    expect(node.worldPosition.x).toBe(375);
  });
});

it('follows a target beside it, or from its mirror image', async () => {
  const target = new Node('target', { x: 10 });
  const beside = new Node('beside').add(Follow, { target, old: false });
  const mirrored = new Node('mirrored').add(Follow, { target });
  await show(target, beside, mirrored);
  target.position = { x: 20, y: 5 };
  await steps(1);
  // Both nodes start at 0 with the target at 10, so the offset is 10. With the target at 20, one
  // stands at 20 - 10 = 10, the other at 20 + 10 = 30.
  expect([beside.position, mirrored.position]).toEqual([
    { x: 10, y: 5 },
    { x: 30, y: 5 },
  ]);
});

it('turns the inner pages of a flip-book until it stops, and begins anew after the period', async () => {
  const pictures = ['ui/coin', 'ui/key', 'ui/card', 'ui/panel', 'ui/well'] as PictureName[];
  const book = sprite('ui/well').add(ChangeImgUtil, { pictures });
  await show(book);
  const pages = book.need(ChangeImgUtil);
  const seen = async () => {
    const shown = [];
    for (let i = 0; i < 6; i++) {
      await steps(2);
      shown.push(pages.nowIdx);
    }
    return shown;
  };
  pages.onPlay(1, 60);
  // Of five pictures the first and the last are left out, so the index runs from 1 to 3. The long
  // period does not end within these steps.
  expect(await seen()).toEqual([1, 2, 3, 1, 2, 3]);
  pages.onPlay(1, 0.06);
  expect(await seen()).toEqual([1, 1, 2, 1, 2, 1]);
  pages.onStop();
  expect(await seen()).toEqual([1, 1, 1, 1, 1, 1]);
});
