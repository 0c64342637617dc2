import { colours } from '../../framework/parts';
import { face } from '../../kit/face';
import { Guide } from '../../kit/guide';
import { drawing, Node, Overlap, type Prefab, stage, text } from '../../stage';
import { Level_REM_PickGold } from './Level_REM_PickGold';
import { body, head } from './looks';
import { Tortoise } from './Tortoise';

/** Small enough that the feet can still be seen below the longest neck. */
const SCALE = 0.4;
const HEAD = 70;
/** Of the neck at first, below the middle of the head. */
const NECK = 130;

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

const catching: Prefab = () => {
  const TortoiseNode = tortoise();
  const piece = { width: 110, height: 100, y: stage.height / 2 - 130, scale: SCALE, active: false };
  const gbNode = drawing({ name: 'gb', ...piece }).add(Overlap, { tag: 0 });
  const lb_Count = text('', {
    ...{ name: 'count', size: 44, y: stage.height / 2 - 262, order: 5, color: colours.white },
    outline: { color: colours.violet, width: 10 },
  });
  const way = [-110, 110, -110].map((x) => ({ x, y: HEAD - 140 }));
  return new Node('level', {}, TortoiseNode, gbNode, lb_Count)
    .add(Level_REM_PickGold, { TortoiseNode, gbNode, lb_Count })
    .add(Guide, { way });
};

export const prefabs: Record<string, Prefab> = { Level_REM_PickGold: catching };
