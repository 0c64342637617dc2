import { background, colours } from '../../framework/parts';
import { pointingHand, untilPlay } from '../../kit/guide';
import { freeRoom } from '../../kit/room';
import {
  Component,
  clamp,
  drawing,
  Node,
  type Point,
  type Prefab,
  sprite,
  text,
  turned,
} from '../../stage';
import { CUP } from './half';
import { KAV_PourWater4 } from './KAV_PourWater4';
import { stream } from './Stream';
import { shelf } from './shelf';
import { vessel } from './vessels';

const LITRES = 4;
/** Two fingers around the cup. */
const REACH = 165;

/** Two hands turn the cup, again and again, until the player does it himself. */
class TurnLesson extends Component<{ hands: readonly Node[] }> {
  private time = 0;

  override start(): void {
    untilPlay(this, this.node.parent, () => this.node.destroy());
  }

  override update(seconds: number): void {
    this.time = (this.time + seconds) % 2;
    const share = clamp(this.time - 0.3, 0, 1);
    const angle = 38 * share * share * (3 - 2 * share);
    for (const [i, hand] of this.given.hands.entries())
      Object.assign(hand, turned({ x: i === 0 ? -REACH : REACH, y: 0 }, angle));
    this.node.opacity = 255 * Math.min(1, 4 * this.time, 4 * (2 - this.time));
  }
}

function lesson(place: Point): Node {
  const arcs = [0, 180].map((from) => ({
    arc: { x: 0, y: 0 },
    radius: REACH,
    from,
    to: from + 38,
    stroke: { color: colours.white, width: 12, dash: [18, 18] as const },
  }));
  const hands = [pointingHand(), pointingHand()];
  const way = drawing({ name: 'lesson', ...place, order: 3000 }, ...arcs);
  return way.append(...hands).add(TurnLesson, { hands });
}

export const tiltingCup: Prefab = () => {
  const { middle, bottom, height } = freeRoom();
  const base = Math.max(bottom + 130, middle - 330);
  const cupLook = { width: CUP.width, height: CUP.lip, corner: 3, isBlank: true };
  const glass = { capacity: LITRES };
  const y = base + CUP.lip / 2 + 8;
  const LockCup = vessel(glass, { ...cupLook, x: -125, y });
  const cup = vessel({ ...glass, start: LITRES }, { ...cupLook, x: 93, y: y + 200 });
  cup.name = 'cup';
  LockCup.name = 'LockCup';
  const glint = sprite('things/sparkles', { height: 84, y: -CUP.lip / 2, active: false, order: 9 });
  const half = halfMark();
  cup.append(glint, half);
  const around = new Node('around', { ...cup.position, width: 640, height: 640 });
  const block = drawing(
    { y: base },
    { box: { x: -10, y: 0, width: 206, height: 196 }, corner: 24, fill: 0xb9743f },
    { box: { x: -10, y: 8, width: 206, height: 188 }, corner: 24, fill: 0xe3a868 },
    { box: { x: -10, y: 182, width: 206, height: 14 }, corner: 7, fill: 0xf6cf97 },
  );
  const water = stream();
  const given = { cup, LockCup, around, stream: water, table: base, glint, half };
  return new Node(
    'tilting',
    { width: 750, height },
    background('wood'),
    shelf(base),
    block,
    LockCup,
    cup,
    water,
    around,
    lesson(cup.position),
  ).add(KAV_PourWater4, given);
};

/** Only who has let go sees where half is. */
function halfMark(): Node {
  const line = [-CUP.width / 2, CUP.width / 2].map((x) => ({ x, y: 0 }));
  const stroke = { color: colours.orange, width: 8, dash: [16, 14] as const };
  const label = text(`${LITRES / 2}L`, { size: 40, color: colours.white, y: 34 });
  return drawing({ name: 'half', active: false, order: 8 }, { line, stroke }).append(label);
}
