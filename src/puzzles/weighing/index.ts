import outlines from '../../../assets/pictures/goods/outlines.json';
import { type Corner, cutItem } from '../../kit/cut';
import { type Node, type Prefab, sprite } from '../../stage';
import { jot_cutPolygonMeat } from './jot_cutPolygonMeat';
import { type Sale, shop } from './shop';

type Good = keyof typeof outlines;

function good(name: Good, flesh: number, { x = 0, y = 0, angle = 0 } = {}): Node {
  const numbers = outlines[name];
  const outline: Corner[] = [];
  for (let i = 0; i < numbers.length; i += 2) outline.push({ x: numbers[i], y: numbers[i + 1] });
  const item = cutItem('bg', { outline, flesh }, sprite(`goods/${name}`));
  return Object.assign(item, { x, y, angle });
}

const pizza: Sale = {
  total: 600,
  wanted: 300,
  tolerance: 20,
  unit: 'g',
  who: 'pig',
  wish: '来300g披萨，正好一半！',
  remarks: {
    win: ['刚刚好，真香！'],
    more: ['太多啦，我在减肥呢。'],
    less: ['就这么点？还不够塞牙缝。'],
    none: ['快切呀，我都饿了。'],
  },
};

export const prefabs: Record<string, Prefab> = {
  level_cutMeat_1: () => {
    const [level, given] = shop(pizza, good('pizza', 0xffe9a8));
    return level.add(jot_cutPolygonMeat, given);
  },
};
