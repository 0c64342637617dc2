import { colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { pointingHand, untilPlay } from '../../kit/guide';
import { hush, Opening } from '../../kit/remark';
import { Component, drawing, Node, Overlap, type Prefab, stage, text } from '../../stage';
import { Level_REM_PickGold } from './Level_REM_PickGold';
import { body, head } from './looks';
import { Tortoise } from './Tortoise';

/** Small enough that the feet can still be seen below the longest neck. */
const SCALE = 0.4;
const HEAD = 70;
/** Of the neck at first, below the middle of the head. */
const NECK = 130;
/** How far the hand of the lesson goes to either side. */
const SWAY = 70;

/** A thumb takes the body, or anything near it. */
function tortoise(): Node {
  const gbNode = drawing({ name: 'neck', height: NECK });
  const gsNode = new Node('gs', { y: -NECK }, body());
  const catcher = drawing({ name: 'head', width: 200, height: 200 }, ...head())
    .append(face({ size: 66, y: 10 }))
    .add(Overlap, { shape: { box: { width: 250, height: 190 } }, tag: 1 })
    .add(Tortoise, { gbNode, gsNode });
  const picture = new Node('picture', { scale: SCALE }, gsNode, gbNode, catcher);
  return new Node('tortoise', { y: HEAD, width: 420, height: 900, anchorY: 0.85 }, picture);
}

/** Below the tortoise a hand sways from side to side: it asks to be dragged, until the player does. */
class Lesson extends Component<{ lesson: Node; hand: Node }> {
  override start(): void {
    const { lesson, hand } = this.given;
    hand.tween().to(0.6, { x: SWAY }, 'sineInOut').to(0.6, { x: -SWAY }, 'sineInOut').forever();
    untilPlay(this, this.node, () => {
      hush(lesson);
      lesson.destroy();
    });
  }
}

function arrows(): Node {
  const stroke = { color: colours.violet, width: 12 };
  const heads = [-1, 1].map((side) => ({
    line: [22, 0, -22].map((y) => ({ x: side * (SWAY + 50 - Math.abs(y)), y })),
    stroke,
  }));
  return drawing({ name: 'lesson', y: -160 }, ...heads);
}

const catching: Prefab = () => {
  const hand = pointingHand({ x: -SWAY });
  const lesson = arrows()
    .append(hand)
    .add(Opening, { words: '拖着我去接脖子！', place: { x: 0, y: 270 } });
  const TortoiseNode = tortoise().append(lesson);
  const piece = { width: 110, height: 100, y: stage.height / 2 - 130, scale: SCALE, active: false };
  const gbNode = drawing({ name: 'gb', ...piece }).add(Overlap, { tag: 0 });
  const lb_Count = text('', {
    name: 'count',
    size: 44,
    y: stage.height / 2 - 262,
    color: colours.white,
    outline: { color: colours.violet, width: 10 },
  });
  return new Node('level', {}, TortoiseNode, gbNode, lb_Count)
    .add(Level_REM_PickGold, { TortoiseNode, gbNode, lb_Count })
    .add(Lesson, { lesson, hand });
};

export const prefabs: Record<string, Prefab> = { Level_REM_PickGold: catching };
