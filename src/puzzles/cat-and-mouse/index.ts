import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { gazer } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { drawing, Node, Overlap, type Prefab, sprite, text } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { getItem } from './getItem';
import { KAV_RotateCath } from './KAV_RotateCath';
import { planet, RADIUS, standing } from './planet';
import { DANGER, PREY, RotatePlayer } from './RotatePlayer';
import { RotateTarget } from './RotateTarget';

const MIDDLE = { x: 0, y: -188 };
/** Heavy enough for short jumps. */
const WEIGHT = 3;
const TALL = 138;

const number = (name: string, size: number, y = 0): Node =>
  text('', { name, size, y, color: colours.white, outline: { color: colours.violet, width: 10 } });

function item(value: number, angle: number): Node {
  const circle = { x: 0, y: 0 };
  const [fill, edge] = value > 0 ? [colours.deepGreen, colours.white] : [0x7f5cec, colours.harm];
  const ShowValue = text('', { name: 'value', size: 32, color: colours.white, y: 2 });
  return drawing(
    { name: `item${value}`, ...standing(angle, 26), width: 56, height: 56 },
    { circle, radius: 26, fill, stroke: { color: edge, width: 6 } },
  )
    .append(ShowValue)
    .add(Overlap, { shape: { circle: 22 } })
    .add(getItem, { ValueChange: value, ShowValue });
}

function mouse(value: number, angle: number): Node {
  const ShowValue = number('valueshow', 40);
  return gazer('mouse', { height: 60, ...standing(angle, 26) })
    .append(ShowValue)
    .add(Overlap, { shape: { box: { width: 40, height: 36 }, at: { x: 0, y: -8 } }, tag: PREY })
    .add(RotateTarget, { ValueChange: value, ShowValue });
}

const cactus = (angle: number): Node =>
  sprite('things/cactus-red', { name: 'cactus', height: 66, ...standing(angle, 28) }).add(Overlap, {
    shape: { box: { width: 30, height: 40 }, at: { x: 0, y: -10 } },
    tag: DANGER,
  });

function cat(): Node {
  const ShowValue = number('value', 52, TALL / 2 + 34);
  const feet = { x: 0, y: 22 - TALL / 2 };
  return actor('cat', { y: MIDDLE.y + RADIUS, height: TALL })
    .append(ShowValue)
    .add(Body, { gravityScale: WEIGHT, fixedRotation: true })
    .add(Collider, { shape: { circle: 22, at: feet }, friction: 0 })
    .add(Overlap, { shape: { box: { width: 36, height: 70 }, at: { x: 0, y: 35 - TALL / 2 } } })
    .add(RotatePlayer, { ConX: 0, ValueCurr: 3, ShowValue });
}

/**
 * One round is never enough. Whoever jumps over the mouse as late as he can lands on what makes the
 * cat weaker.
 */
const hunt: Prefab = () => {
  const prey = mouse(11, 130);
  const numbers = [item(2, 50), item(3, 85), item(-4, 178), item(2, 228), item(3, 315)];
  const CtrClick = new Node('CtrClick', { width: 750, height: 2000 });
  const CtrPlayer = cat();
  const world = planet(MIDDLE, ...numbers, prey, cactus(270));
  return new Node('level', {}, CtrClick, world, CtrPlayer)
    .add(KAV_RotateCath, { CtrClick, CtrPlayer, planet: world, mouse: prey })
    .add(Guide, { way: [MIDDLE] });
};

export const prefabs: Record<string, Prefab> = { Level_KAV_Rotate: hunt };
