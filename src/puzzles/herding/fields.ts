import type { Who } from '../../kit/actors';
import type { Gazer } from '../../kit/gaze';
import type { Rules } from '../../kit/turns';
import type { PictureName } from '../../stage';
import { bolt, jostle } from './answers';
import { type Answer, type Herd, herding, type Step } from './herd';
import { type Land, readLand } from './land';
import { outwit } from './wily';

export interface Field {
  land: Land;
  /** What the animals do. */
  answer: Answer;
  /** Herders never go down. */
  onlyUp?: boolean;
  herder: Who;
  /** What players call him. */
  called: string;
  animal: Gazer;
  ground: 'meadow' | 'barn' | 'street';
  /** What the exits are, if they don't need a sign, and the pen. */
  exit?: PictureName;
  pen?: PictureName;
  task: string;
  /** Players learn on it what they can do. */
  isFirst?: boolean;
}

const cows = { herder: 'farmer', called: '农民', animal: 'cow', ground: 'meadow' } as const;

/** A frame of three by three points, with another one at each end. */
const frame = {
  drawing: `
    . K .
    H I J
    E F G
    B C D
    . A .
  `,
  wide: 1.6,
  paths: 'AB AC AD BCD EFG HIJ BEH CFI DGJ BFJ HFD HK IK JK',
};

export const fields: Readonly<Record<string, Field>> = {
  Level_KAV_FamerAndCattle3: {
    land: readLand({ ...frame, pens: 'F', exits: 'A', herders: 'HJ', animals: 'I' }),
    answer: bolt,
    herder: 'cat',
    called: '猫',
    animal: 'mouse',
    ground: 'barn',
    exit: 'things/hole',
    pen: 'things/cage',
    task: '猫抓老鼠，每次只能控制一只猫移动一格，老鼠走到出口则游戏失败',
    isFirst: true,
  },
  Level_KAV_FamerAndCattle: {
    land: readLand({
      drawing: `
        A . B . C
        . . . . .
        D . E . F
        . . . . .
        G . H . I
        . . . . .
        . J . K .
      `,
      wide: 1.3,
      paths: 'ABC DEF GHI ADG BEH CFI GJHKI',
      pens: 'E',
      exits: 'DF',
      herders: 'JK',
      animals: 'B',
    }),
    answer: bolt,
    ...cows,
    pen: 'things/house',
    task: '赶牛进牛棚，每次只能控制一个农夫移动一格，牛走到出口则游戏失败',
  },
  Level_KAV_FamerAndCattle1: {
    land: readLand({
      drawing: `
        . . . B . . .
        . K . . . C .
        J . . . . . D
        . . . A . . .
        I . . . . . E
        . H . . . F .
        . . . G . . .
      `,
      paths: 'BCDEFGHIJKB CAG EA IAK',
      pens: 'G',
      exits: 'A',
      herders: 'FH',
      animals: 'B',
    }),
    answer: bolt,
    herder: 'policeman',
    called: '警察',
    animal: 'thief',
    ground: 'street',
    exit: 'things/hole',
    pen: 'things/cage',
    task: '抓住小偷',
  },
  level_3: {
    land: readLand({
      drawing: `
        . . A . .
        . . . . .
        B . . . C
        . . D . .
        . . . . .
        . . E . .
      `,
      wide: 1.1,
      paths: 'ABCA BDC BEC DE',
      herders: 'CD',
      animals: 'AB',
    }),
    answer: jostle((stuck) => stuck === 2),
    ...cows,
    task: '赶牛，每次只能控制一个农夫移动一格，当牛无路可走时胜利',
  },
  level_6: {
    land: readLand({
      drawing: `
        . . B . .
        . A . C .
        D . . . E
        . F . H .
        . . G . .
      `,
      wide: 1.15,
      paths: 'ABCA ADFA CEHC FGHF',
      exits: 'DE',
      herders: 'BF',
      animals: 'AE',
    }),
    answer: outwit,
    ...cows,
    pen: 'things/fence',
    task: '赶牛，每次只能控制一个农夫移动一格，当牛无路可走时就会赶进牛棚，把两只牛赶进牛棚获得胜利',
  },
  level_7: {
    land: readLand({ ...frame, pens: 'K', exits: 'A', herders: 'ABD', animals: 'F' }),
    answer: bolt,
    onlyUp: true,
    ...cows,
    pen: 'things/house',
    task: '赶牛进牛棚，每次只能控制一个农夫移动一格，牛走到出口则游戏失败',
  },
  level_4_notuse: {
    land: readLand({
      drawing: `
        . A .
        B . C
        . D .
        E . F
        . G .
      `,
      wide: 1.6,
      paths: 'ABEGFCA BDC EDF',
      herders: 'ACF',
      animals: 'BDE',
    }),
    // One that is stuck alone gives up; two of them don't.
    answer: jostle((stuck, all) => stuck === 1 || stuck === all),
    ...cows,
    task: '赶牛，每次只能控制一个农夫移动一格，当牛无路可走时胜利',
  },
};

export function rulesOf({ land, answer, onlyUp }: Field, luck = 0): Rules<Herd, Step> {
  const { spots } = land;
  const mayGo = (from: number, to: number) => !onlyUp || spots[to].y <= spots[from].y;
  return herding(land, answer, { luck, mayGo });
}
