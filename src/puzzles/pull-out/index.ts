import { colours } from '../../framework/parts';
import { Guide } from '../../kit/guide';
import { Node, Overlap, type Point, type Prefab, plus, stage, text } from '../../stage';
import { LevelBlockItem } from './Block';
import { buildTower, type Tower } from './build';
import { type CountTower, countTowers } from './countTowers';
import { rulers } from './desk';
import { COUNT_WIDTH, DESK, HUNT_WIDTH, MIDDLE, readPull } from './drawing';
import { LevelBlock2, LevelBlock3, LevelBlockGoLong } from './hunts';
import { type HuntTower, huntTowers } from './huntTowers';
import { island, scenery } from './island';
import { LevelBlock } from './LevelBlock';
import { BlockLang, BlockLang4, Prowl } from './wolf';

/** How much wider than its tower an island is on each side; what is pulled out is to fall off. */
const LEDGE = 50;
const NARROW_LEDGE = 20;
/** For overlaps that mean nothing to others. */
const ZONE = 9;

/** The tower's place. Who stands on the desk itself is out, unless it `holdsAll`. */
function zone(left: number, right: number, holdsAll = false) {
  const [bottom, top] = [holdsAll ? DESK - 30 : DESK + 45, 2000];
  const shape = {
    box: { width: right - left, height: top - bottom },
    at: { x: (left + right) / 2, y: (top + bottom) / 2 },
  };
  return { shape, tag: ZONE };
}

/** Low towers float a little higher, nearer to the middle of what the page leaves free. */
const liftOf = ({ top }: Tower): number => 0.35 * (632 - (top + DESK - 120) / 2);

/** Where the countdown has room: above the tower, else beside its top. */
function placeOfCountdown(tower: Tower): Point {
  const highest = 1060 + stage.extraHeight / 2 - liftOf(tower);
  const y = Math.min(highest, tower.top + 140);
  return { x: y > tower.top + 50 ? MIDDLE : 640, y };
}

const sign = (name: string, place: Point, size: number, outline: number, words = ''): Node =>
  text(words, {
    name,
    ...place,
    size,
    color: colours.white,
    outline: { color: outline, width: 0.2 * size },
  });

function countOut({ drawing, needNum, place, hint, isFirm, smooth }: CountTower): Node {
  const tower = buildTower(drawing, COUNT_WIDTH, { isCounted: true, isFirm, smooth });
  const { pieces, blocks, others, left, right } = tower;
  const timeLess = sign('TimeLess', placeOfCountdown(tower), 84, colours.orange);
  const foot = (x: number): Point => ({ x: MIDDLE + x, y: DESK - 66 });
  const blockLess = sign('BlockLess', foot(62), 44, colours.violet);
  // Else it might be the blocks that are to stay.
  const wanted = sign('wanted', foot(-92), 36, colours.violet, '还要抽：');
  const ground = island(left - NARROW_LEDGE, right + NARROW_LEDGE);
  const signs = [wanted, blockLess, timeLess];
  const things = [...scenery(place, liftOf(tower)), ground, blocks, ...others, ...signs];
  const level = new Node('tower', {}, ...things)
    .add(Overlap, zone(left + 10, right - 10))
    .add(LevelBlock, { blocks, needNum, timeLess, blockLess, lift: liftOf(tower) });
  if (!hint) return level;
  const { piece, way } = readPull(pieces, hint);
  return level.add(Guide, { way: way.map((point) => plus(piece, point)) });
}

const levels = { LevelBlock2, LevelBlock3, LevelBlockGoLong };

function hunt({
  drawing,
  smooth,
  level,
  place,
  isBouncy,
  prowls,
  isSteady,
  ...rules
}: HuntTower): Node {
  const tower = buildTower(drawing, HUNT_WIDTH, { smooth });
  const { blocks, others, wolf, left, right } = tower;
  if (!wolf) throw new Error('a hunt needs a wolf');
  if (isBouncy) wolf.add(BlockLang4, { needNum: rules.needkillYang });
  else wolf.add(BlockLang);
  if (prowls) wolf.add(Prowl);
  if (isSteady) for (const one of blocks.children) one.add(LevelBlockItem);
  const ground = island(left - LEDGE, right + LEDGE);
  return new Node('tower', {}, ...scenery(place, liftOf(tower)), ground, blocks, ...others)
    .add(Overlap, zone(left - LEDGE, right + LEDGE, isBouncy))
    .add(levels[level], { blocks, wolf, lift: liftOf(tower), ...rules });
}

const each = <T>(towers: Record<string, T>, build: (tower: T) => Node): [string, Prefab][] =>
  Object.entries(towers).map(([name, tower]) => [name, () => build(tower)]);

export const prefabs: Record<string, Prefab> = Object.fromEntries([
  ...Object.entries(rulers),
  ...each(countTowers, countOut),
  ...each(huntTowers, hunt),
]);
