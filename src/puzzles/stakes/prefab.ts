import { beckon, button, counter } from '../../framework/parts';
import type { Who } from '../../kit/actors';
import { cellIn, cellsWith } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { footOn, looks, meadow, middleOf, readField } from '../../kit/meadow';
import { orderAt } from '../../kit/units';
import { task } from '../../shell/levels';
import { click, type Direction, drawing, Node, type PictureName, sprite } from '../../stage';
import type { FenceLevel } from './FenceLevel';
import { exitName, exitsOf, JOT_Jingcha, WAYS } from './JOT_Jingcha';
import { level_yzw } from './level_yzw';
import { Squeeze } from './Squeeze';
import type { StakeGiven } from './StakeLevel';
import { strokesOver } from './strokes';
import { animal, Disguise, langNode, lieRenNode, yangNode } from './view/animals';
import { boat, food, pit, stake } from './view/things';
import { yangZhuanwanNode } from './yangZhuanwanNode';

/** A level as its author describes it. */
export interface Board {
  /**
   * . meadow, + meadow where the tip's fence stands, i stake, # hedge, Y tree, o rock, ~ water,
   * = bridge, B boat, X pit, W who hunts, S who is hunted, C what he would like, H who hunts hunters,
   * D a wolf dressed as a sheep, T a thief dressed as a policeman
   */
  drawing: string;
  /** How many the player has. */
  stakes: number;
  look?: keyof typeof looks;
  /** How high everybody is at least. */
  tall?: number;
  /** A hand shows newcomers how to draw. */
  guide?: boolean;
  /** Dots show newcomers where those who flee would run. */
  showsWays?: boolean;
  /** The last wolf shows newcomers that he can't slip through between these cells, from column and row. */
  squeeze?: readonly [before: readonly [number, number], behind: readonly [number, number]];
  W?: Who;
  S?: Who;
  C?: PictureName;
}

const CABBAGE = 'things/cabbage';

/** Seen from the screen's middle. */
const MIDDLE = 20;
const BUTTONS = -462;

/** A wolf in sheep's clothing. */
const woollyWolf = (cell: number, pitch: number): Node =>
  animal(langNode, 'woollyWolf', cell, pitch).add(Disguise, {
    is: 'hungryWolf',
    found: '你怎么认出我的？',
    missed: '嘿嘿，我也是狼！',
  });

/** A thief in uniform, with a bag behind his back. */
function crook(cell: number, pitch: number, tall = 0): Node {
  const loot = sprite('things/money-bag', { x: 0.27 * tall, y: 0.28 * tall, height: 0.34 * tall });
  loot.order = -1;
  const words = { found: '哎呀，钱袋没藏好！', missed: '嘿嘿，我也是小偷！' };
  return animal(yangNode, 'policeman', cell, pitch, tall)
    .append(loot)
    .add(Disguise, { is: 'thief', ...words });
}

/** The board with everybody on it, and how many stakes there are. */
function landscape(
  { drawing: map, stakes, look: name = 'meadow', guide, squeeze, tall, ...cast }: Board,
  Prey = yangNode,
): { given: StakeGiven; nodes: Node[] } {
  const { W = 'hungryWolf', S = 'sheep', C = CABBAGE } = cast;
  const look = looks[name];
  const field = readField(map);
  const { grid, pitch } = field;
  const GameArea = meadow(field, look);
  GameArea.y = MIDDLE;
  const ropes = drawing({ name: 'ropes' });
  GameArea.append(ropes);
  const settle = (sign: string, build: (cell: number) => Node, isFlat = false) => {
    for (const cell of cellsWith(grid, sign)) {
      const foot = footOn(field, cell);
      GameArea.append(Object.assign(build(cell), foot, { order: isFlat ? 0 : orderAt(foot.y) }));
    }
  };
  settle('X', (cell) => pit(cell, pitch), true);
  settle('B', () => boat(pitch), true);
  settle('C', (cell) => food(C, cell, pitch));
  settle('S', (cell) => animal(Prey, S, cell, pitch, tall));
  settle('D', (cell) => woollyWolf(cell, pitch));
  settle('T', (cell) => crook(cell, pitch, tall));
  settle('W', (cell) => animal(langNode, W, cell, pitch, tall));
  settle('H', (cell) => animal(lieRenNode, 'hunter', cell, pitch));
  if (guide) GameArea.add(Guide, { way: strokesOver(field, cellsWith(grid, '+'))[0] });
  if (squeeze) {
    const [before, behind] = squeeze.map(([x, y]) => footOn(field, cellIn(grid, { x, y })));
    GameArea.getAllBelow(langNode).at(-1)?.node.add(Squeeze, { before, behind });
  }

  // What will be shown later is fetched with the level.
  const later = [stake(look.stake, pitch), sprite('things/hammer'), sprite('things/anger')];
  const count = `x${stakes}`;
  const left = counter({ name: 'stakes', picture: look.stake, count, x: -270, y: BUTTONS });
  const mutouLabel = left.child('count') ?? left;
  return {
    given: { ...field, look, maxMutouNum: stakes, GameArea, mutouLabel, ropes },
    nodes: [GameArea, new Node('later', { active: false }, ...later), left],
  };
}

/** The player draws a fence, and then all run. */
export function fenceLevel(
  Level: new (...given: ConstructorParameters<typeof FenceLevel>) => FenceLevel,
  board: Board,
): Node {
  const { given, nodes } = landscape(board);
  const uiBtnsNode = new Node(
    'btns',
    { y: BUTTONS, active: false },
    button({
      name: 'resetButton',
      colour: 'white',
      label: '重画',
      sign: 'ui/sign-eraser',
      width: 210,
      height: 100,
      x: -20,
      click: click(Level, 'onResetBtn'),
    }),
    beckon(
      button({
        name: 'okButton',
        colour: 'green',
        label: '好了',
        sign: 'ui/sign-play',
        width: 240,
        height: 100,
        x: 225,
        click: click(Level, 'OnOkBtn'),
      }),
    ),
  );
  const level = new Node('level', {}, ...nodes, uiBtnsNode);
  const wish = given.GameArea.child('food') && (board.C ?? CABBAGE);
  level.attach(new Level({ ...given, uiBtnsNode, wish }));
  return level;
}

/** Arrows show where those who flee would leave the board. */
export function cornerLevel(board: Board): Node {
  const level = fenceLevel(JOT_Jingcha, { W: 'wolf', ...board });
  const { given } = level.need(JOT_Jingcha);
  if (board.showsWays) given.GameArea.append(drawing({ name: WAYS, order: 1 }));
  for (const exit of exitsOf(given.grid)) {
    const place = middleOf(given, exit.cell);
    const look = { name: exitName(exit), width: 60, angle: exit.angle, order: 1 };
    given.GameArea.append(beckon(sprite('things/arrow', { ...look, ...place })));
  }
  return level;
}

/** The sheep walks from the beginning, that way. */
export function walkLevel(board: Board & { heading: Direction }): Node {
  const { given, nodes } = landscape(board, yangZhuanwanNode);
  const { GameArea } = given;
  const sheep = GameArea.child(board.S ?? 'sheep');
  const cabbage = GameArea.child('food');
  if (!sheep || !cabbage) throw new Error('somebody is missing');
  sheep.append(
    sprite('things/arrow', { name: 'jiantou', width: 56 }),
    sprite('things/arrow', { name: 'side', width: 44, opacity: 200 }),
  );
  const lane = drawing({ name: 'lane' });
  GameArea.append(lane);
  const hurryButton = button({
    name: 'hurryButton',
    colour: 'white',
    label: '快跑',
    sign: 'ui/sign-skip',
    width: 220,
    height: 100,
    x: 235,
    y: BUTTONS,
    click: click(level_yzw, 'hurry'),
  });
  hurryButton.active = false;
  const level = new Node('level', {}, ...nodes, hurryButton, task('合理使用木桩，使小羊吃到菜'));
  const { heading: moveDirect } = board;
  level.attach(new level_yzw({ ...given, moveDirect, sheep, cabbage, lane, hurryButton }));
  return level;
}
