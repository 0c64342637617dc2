import { button, counter } from '../../framework/parts';
import type { Who } from '../../kit/actors';
import { cellsWith, type Grid, readGrid } from '../../kit/board';
import { orderAt } from '../../kit/units';
import { click, drawing, Node, type PictureName } from '../../stage';
import { looks } from './looks';
import { footOn, meadow } from './meadow';
import type { StakeLevel } from './StakeLevel';
import { animal, boat, food, langNode, lieRenNode, pit, stake, yangNode } from './views';

/** A level as its author describes it. */
export interface Board {
  /**
   * . meadow, + meadow where the tip's fence stands, i stake, # hedge, Y tree, o rock, ~ water,
   * = bridge, B boat, X pit, W who hunts, S who is hunted, C what he would like, H who hunts hunters
   */
  drawing: string;
  /** How many the player has. */
  stakes: number;
  look?: keyof typeof looks;
  W?: Who;
  S?: Who;
  C?: PictureName;
}

/** What the page leaves to a board with a row of buttons below it, seen from the screen's middle. */
const SPACE = { width: 670, height: 800, middle: 20 };
const BUTTONS = -462;

/** From cell to cell. */
export const pitchOn = ({ columns, rows }: Grid): number =>
  Math.floor(Math.min(SPACE.width / columns, SPACE.height / rows));

export function stakeLevel(
  Level: new (...given: ConstructorParameters<typeof StakeLevel>) => StakeLevel,
  board: Board,
): Node {
  const { stakes, W = 'hungryWolf', S = 'sheep', C = 'things/cabbage' } = board;
  const look = looks[board.look ?? 'meadow'];
  const grid = readGrid(board.drawing);
  const pitch = pitchOn(grid);
  const GameArea = meadow(grid, pitch, look);
  GameArea.y = SPACE.middle;
  const ropes = drawing({ name: 'ropes' });
  GameArea.append(ropes);
  const settle = (sign: string, build: (cell: number) => Node, isFlat = false) => {
    for (const cell of cellsWith(grid, sign)) {
      const foot = footOn(grid, cell, pitch);
      GameArea.append(Object.assign(build(cell), foot, { order: isFlat ? 0 : orderAt(foot.y) }));
    }
  };
  settle('X', (cell) => pit(cell, pitch), true);
  settle('B', () => boat(pitch), true);
  settle('C', (cell) => food(C, cell, pitch));
  settle('S', (cell) => animal(yangNode, S, cell, pitch));
  settle('W', (cell) => animal(langNode, W, cell, pitch));
  settle('H', (cell) => animal(lieRenNode, 'hunter', cell, pitch));

  // What the player will set is fetched with the level.
  const sample = stake(look.stake, pitch);
  sample.active = false;
  const count = `x${stakes}`;
  const left = counter({ name: 'stakes', picture: look.stake, count, x: -270, y: BUTTONS });
  const uiBtnsNode = new Node(
    'btns',
    { y: BUTTONS, active: false },
    button({
      ...{ name: 'resetButton', colour: 'white', label: '重画', sign: 'ui/sign-eraser' },
      ...{ width: 210, height: 100, x: -20, click: click(Level, 'onResetBtn') },
    }),
    button({
      ...{ name: 'okButton', colour: 'green', label: '好了', sign: 'ui/sign-play' },
      ...{ width: 240, height: 100, x: 225, click: click(Level, 'OnOkBtn') },
    }),
  );
  const level = new Node('level', {}, GameArea, sample, left, uiBtnsNode);
  const mutouLabel = left.child('count') ?? left;
  const nodes = { GameArea, uiBtnsNode, mutouLabel, ropes };
  level.attach(new Level({ grid, pitch, look, maxMutouNum: stakes, ...nodes }));
  return level;
}
