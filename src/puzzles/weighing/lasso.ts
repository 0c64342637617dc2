import { drawing, Label, type Node, type Point, type Prefab, type Shape } from '../../stage';
import { sugarHeart } from './heart';
import { jot_drawPolygonMeat } from './jot_drawPolygonMeat';
import type { Row } from './offers';
import { sale } from './sale';
import { note } from './shop';

/** `pattern`: a line of sugar to follow. */
const lasso = (row: Row, pattern?: Point[]) => (): Node => {
  const { level, tools, layer } = sale(row);
  const { counter } = tools;
  const { board, goods } = counter.given;
  const rest = Object.assign(goods.clone(), { name: 'rest', opacity: 70, order: 0 });
  level.append(rest);
  const dashes: Shape[] = pattern
    ? [{ line: pattern, closed: true, stroke: { color: 0xf78fb0, width: 9, dash: [18, 18] } }]
    : [];
  goods.children[0].find('inside')?.append(drawing({}, ...dashes));
  const tipNode = note(board, '请绘制不交叉的线条', 'below');
  const state = note(board, '移动', 'right');
  return level.add(jot_drawPolygonMeat, {
    counter,
    rest,
    tipNode,
    draw: layer('draw', drawing()).children[0],
    operateLabel: state.children[0].need(Label),
  });
};

export const prefabs: Record<string, Prefab> = {
  level_DrawMeat_1: lasso(
    {
      goods: 'cake',
      total: 1560,
      wanted: 520,
      tolerance: 90,
      who: 'sheep',
      wish: '画个爱心，要520元的！',
      win: '你切的，就是爱心！',
    },
    sugarHeart(),
  ),
  level_DrawMeat_2: lasso({
    goods: 'watermelon',
    total: 60,
    wanted: 20,
    tolerance: 3,
    who: 'monkey',
    wish: '只要中间最甜的，20元！',
    win: '第一口，全是我的！',
  }),
  level_DrawMeat_3: lasso({
    goods: 'full-moon',
    total: 400,
    wanted: 100,
    tolerance: 16,
    who: 'rabbit',
    wish: '天上星星不够，再切一颗！100元。',
    win: '挂到天上，它就是星星！',
  }),
};
