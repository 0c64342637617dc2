import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { PLAY_MIDDLE } from '../../kit/room';
import { drawing, Node, Overlap, type Point, type Prefab, sprite } from '../../stage';
import { AIMS, jot_ropeCi, jot_ropeLieren, jot_ropeYang } from './dangers';
import { jot_ropeAni } from './jot_ropeAni';

interface Valley {
  from: Point;
  to: Point;
  pegs: readonly Point[];
  /** Those that are turned sway. */
  thorns: readonly (Point & { angle?: number })[];
  hunter: Point;
}

const post = (name: string, place: Point, color: number): Node =>
  drawing(
    { name, ...place, width: 90, height: 90 },
    { circle: { x: 0, y: 0 }, radius: 34, fill: colours.woodEdge },
    { circle: { x: 0, y: 4 }, radius: 28, fill: 0xdda972 },
    { circle: { x: 0, y: 4 }, radius: 12, fill: color },
  );

const thorn = ({ x, y, angle = 0 }: Point & { angle?: number }): Node =>
  sprite('things/mine-red', { name: 'ci', x, y, angle, width: 110 })
    .add(Overlap, { shape: { circle: 44 } })
    .add(jot_ropeCi, { moveDis: 24 });

/** His zone reaches upwards from where he stands. */
function hunter({ x, y }: Point): Node {
  const arrow = drawing(
    { name: 'ci', active: false, width: 14, height: 60 },
    { box: { x: -5, y: -30, width: 10, height: 60 }, corner: 5, fill: colours.harm },
  ).add(Overlap);
  const zone = { box: { width: 90, height: 300 }, at: { x: 0, y: 170 } };
  return new Node('lieren', { x, y }, actor('hunter', { height: 130 }), arrow)
    .add(Overlap, { shape: zone, tag: AIMS.up })
    .add(jot_ropeLieren, { bullet: arrow });
}

function valley({ from, to, pegs, thorns, hunter: aim }: Valley): Node {
  const startNode = post('start', from, colours.green);
  const endNode = post('end', to, colours.orange);
  const nails = pegs.map((place) => post('peg', place, 0xffffff));
  const obstacles = [...thorns.map(thorn), hunter(aim)];
  for (const thing of obstacles) Object.assign(thing, { width: 110, height: 110 });
  const linelayer = drawing({ name: 'linelayer' });
  const flock = [0, 1, 2].map((k) => {
    const sheep = new Node(
      'yang',
      { x: from.x - 60 * k, y: from.y - 110 },
      actor('sheep', { height: 96 }),
    );
    return sheep.add(Overlap, { shape: { circle: 20 } }).add(jot_ropeYang);
  });
  const yangNode = new Node('yangNode', { order: 2 }, ...flock);
  const GameArea = new Node(
    'GameArea',
    { y: PLAY_MIDDLE, width: 750, height: 900 },
    ...obstacles,
    ...nails,
    startNode,
    endNode,
    linelayer,
    yangNode,
  );
  return new Node('valley', {}, GameArea).add(jot_ropeAni, {
    GameArea,
    startNode,
    endNode,
    pegs: nails,
    obstacles,
    yangNode,
    linelayer,
  });
}

export const prefabs: Record<string, Prefab> = {
  // Straight on there are thorns, and below them somebody waits.
  level_ropeAni_1: () =>
    valley({
      from: { x: -250, y: -180 },
      to: { x: 200, y: 240 },
      pegs: [
        { x: -250, y: 200 },
        { x: 60, y: -60 },
      ],
      thorns: [
        { x: -60, y: 20, angle: 90 },
        { x: 230, y: 40 },
      ],
      hunter: { x: 60, y: -330 },
    }),
};
