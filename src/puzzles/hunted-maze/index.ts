import { actor, type Who } from '../../kit/actors';
import { cellWith } from '../../kit/board';
import { fromEach } from '../../kit/fromEach';
import { pointingHand } from '../../kit/guide';
import { type Field, footOn, looks, meadow } from '../../kit/meadow';
import { letSleep } from '../../kit/nap';
import { Opening } from '../../kit/remark';
import { PLAY_MIDDLE } from '../../kit/room';
import { orderAt } from '../../kit/units';
import { task } from '../../shell/levels';
import { drawing, Node, type Prefab, sprite } from '../../stage';
import { Level_JOT_miGong } from './Level_JOT_miGong';
import { fieldOf, mazes } from './mazes';
import { slideFrom } from './rules';
import { SwipeHint } from './SwipeHint';
import { jot_mlang, jot_myang } from './units';

/** Flowers would look like the dots that tell where the wolf will go. */
const lawn = { ...looks.meadow, petals: undefined };

function runner(field: Field, who: Who, cell: number): Node {
  const foot = footOn(field, cell);
  const figure = actor(who, { height: field.pitch * 1.6 });
  return new Node(who, { ...foot, order: orderAt(foot.y) }, figure);
}

/** What a swipe does. */
function hint(field: Field, cell: number): Node {
  const end = slideFrom(field.grid, cell, 'right').at(-1) ?? cell;
  const [from, to] = [cell, end].map((at) => footOn(field, at));
  const ghost = runner(field, 'sheep', cell);
  const hand = pointingHand();
  return new Node('hint', { order: 9999 }, ghost, hand).add(SwipeHint, { ghost, hand, from, to });
}

function maze(map: string): Node {
  const field = fieldOf(map);
  const { grid, pitch } = field;
  const [sheepCell, wolfCell, doorCell] = ['S', 'W', 'D'].map((sign) => cellWith(grid, sign));
  const sheep = runner(field, 'sheep', sheepCell).add(jot_myang, { field, cell: sheepCell });
  const wolf = runner(field, 'hungryWolf', wolfCell).add(jot_mlang, { field, cell: wolfCell });
  const way = { ...footOn(field, doorCell), order: orderAt(footOn(field, doorCell).y) - 1 };
  const look = { height: pitch * 1.3, anchorY: 0, ...way };
  const door = sprite('things/door', { name: 'door', ...look });
  const scent = drawing({ name: 'scent' });
  const streak = drawing({ name: 'streak' });
  const goals = drawing({ name: 'goals' });
  // Whoever looks around first has all the time he wants.
  letSleep(wolf, { height: 60, x: pitch * 0.6, y: pitch * 1.7 });
  const GameArea = meadow(field, lawn);
  GameArea.y = PLAY_MIDDLE;
  GameArea.append(streak, goals, scent, sprite('things/door-open', look), door, sheep, wolf);
  // A swipe may begin anywhere.
  const size = { width: 750, height: 1800 };
  const level = new Node('level', size, GameArea, task('帮助小羊，逃离狼口'));
  if (map === mazes.Level_JOT_migong_1) {
    GameArea.append(hint(field, sheepCell));
    sheep.add(Opening, { words: '带我跑到门口！' });
  }
  return level.add(Level_JOT_miGong, {
    field,
    door,
    doorCell,
    scent,
    streak,
    goals,
    sheep: sheep.need(jot_myang),
    wolf: wolf.need(jot_mlang),
  });
}

export const prefabs: Record<string, Prefab> = fromEach(mazes, (map) => () => maze(map));
