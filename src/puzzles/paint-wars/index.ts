import { background } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { movesLeft } from '../../kit/movesLeft';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab } from '../../stage';
import { JOT_Discolour } from './JOT_Discolour';
import { maps, middleOf, outlineOf, type WorldMap } from './lands';

const HEIGHT = 930;
const COAST = 0xe0b070;

function world(map: WorldMap): Node {
  const { height, middle } = freeRoom();
  const coast = map.lands.map((land) => ({
    polygon: outlineOf(map, land),
    shift: { x: 0, y: -16 },
    fill: COAST,
    stroke: { color: COAST, width: 7 },
  }));
  const shapes = map.lands.map(({ name }) => drawing({ name }));
  const arrow = drawing({ name: 'jian', order: 5000 });
  const air = new Node('zidanLayer', { order: 6000 });
  const GameArea = new Node(
    'GameArea',
    {
      width: 750,
      height: HEIGHT + 60,
      y: middle + 40,
      scale: Math.min(1.02, (height - 80) / HEIGHT),
    },
    drawing({ name: 'coast' }, ...coast),
    ...shapes,
    arrow,
    air,
  );
  // On the first map a hand shows that wolves can shoot.
  if (map === maps.Level_JOT_Discolour1) {
    const [, , , sheep, , wolf] = map.lands;
    GameArea.add(Guide, { way: [middleOf(map, wolf), middleOf(map, sheep)] });
  }
  const { left, moves } = movesLeft('还能射');
  return new Node('world', {}, background('water'), moves, GameArea).add(JOT_Discolour, {
    map,
    GameArea,
    shapes,
    arrow,
    air,
    left,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(maps, (map) => () => world(map));
