import { button, colours } from '../../framework/parts';
import { type Click, click, drawing, Node, type Prefab } from '../../stage';
import { Body, Collider, Hinge } from '../../stage/physics';
import { KAV_LuckDraw } from './KAV_LuckDraw';
import { KAV_LuckDraw2 } from './KAV_LuckDraw2';
import { Level_PIM_LuckDraw } from './Level_PIM_LuckDraw';
import { dial, needle, type Sector, SHAPE, wish } from './wheel';

const MIDDLE = { y: 20 };
const AREA = { width: 750, height: 2000 };
const pale = [0xfff1d9, 0xe9ddf7, 0xd8f0ff];

/** Everything else on the dial says the same. */
const others = (words: string, borders: readonly number[]): Sector[] =>
  borders.slice(1).map((to, i) => ({ from: borders[i], to, words, fill: pale[i % pale.length] }));

const start = (label: string, run: Click): Node =>
  button({ name: 'start', colour: 'green', label, width: 300, y: -400, click: run });

/** It has weight, and the axle holds it. Without bounce a finger can stop it. */
const heavy = (damping: number): Node =>
  needle(MIDDLE)
    .add(Body, { gravityScale: 0, angularDamping: damping })
    .add(Collider, { shape: SHAPE, friction: 0 })
    .add(Hinge);

const fever: Prefab = () => {
  const cure: Sector = { from: 135, to: 190, words: '去看医生', fill: 0xa5e85a };
  const pan = dial([cure, ...others('多喝热水', [190, 251, 312, 373, 434, 495])], MIDDLE);
  const hand = needleStop();
  const pointer = heavy(2);
  const run = click(KAV_LuckDraw, 'OnStartBtn');
  const content = [pan, hand, pointer, wish('我发烧了，39.8℃'), start('开始回答', run)];
  return new Node('level', AREA, ...content).add(KAV_LuckDraw, {
    pan,
    needle: pointer,
    Collider: hand,
  });
};

/** What stops the needle below a finger. */
const needleStop = (): Node =>
  drawing(
    { name: 'stopper', x: -10000, y: -10000 },
    {
      circle: { x: 0, y: 0 },
      radius: 26,
      fill: colours.orange,
      stroke: { color: 0xffffff, width: 6 },
    },
  )
    .add(Body, { type: 'static' })
    .add(Collider, { shape: { box: { width: 14, height: 14 } }, friction: 0 });

const sausage: Prefab = () => {
  const prize: Sector = { from: 10, to: 45, words: '烤肠', fill: 0xffb25a };
  const pan = dial([prize, ...others('谢谢', [45, 108, 171, 234, 297, 370])], MIDDLE);
  const pointer = heavy(4);
  const run = click(KAV_LuckDraw2, 'OnStartBtn');
  const content = [pan, pointer, wish('我想要吃烤肠。'), start('开始抽奖', run)];
  return new Node('level', AREA, ...content).add(KAV_LuckDraw2, { pan, needle: pointer });
};

const genius: Prefab = () => {
  const yes: Sector = { from: -20, to: 20, words: '是', fill: 0xa5e85a };
  const pan = dial([yes, ...others('不是', [20, 84, 148, 212, 276, 340])], MIDDLE);
  const pointer = needle(MIDDLE);
  const run = click(Level_PIM_LuckDraw, 'OnStartBtn');
  const content = [pan, pointer, wish('我是天才吗?'), start('开始测试', run)];
  return new Node('level', AREA, ...content).add(Level_PIM_LuckDraw, { pan, needle: pointer });
};

export const prefabs: Record<string, Prefab> = {
  Level_KAV_LuckDraw1: fever,
  Level_KAV_LuckDraw2: sausage,
  Level_PIM_LuckDraw: genius,
};
