import { button } from '../../framework/parts';
import { fromEach } from '../../kit/fromEach';
import { Guide } from '../../kit/guide';
import { looks, meadow, readRiver } from '../../kit/meadow';
import { Opening } from '../../kit/remark';
import { orderAt } from '../../kit/units';
import { task } from '../../shell/levels';
import { click, Node, type Prefab, plus, sprite, stage } from '../../stage';
import { type River, rivers } from './crossings';
import { KAV_WolfAndSheep } from './KAV_WolfAndSheep';
import { type Banks, headOf, passenger } from './passengers';
import { signsOf } from './signs';

const moorings = { near: { x: 0, y: -146 }, far: { x: 0, y: 16 } };
/** Seen from the screen's middle. */
const BUTTON = -473;

/** Feet of the row that stands nearest to the water, on both banks, and of the other one. */
const shores = [
  [-296, 162],
  [-384, 262],
] as const;
const FEW = 5;
const WIDTH = 600;

/** Everybody has his own place on either bank. */
function placesOf(i: number, count: number): Banks {
  const perRow = count <= FEW ? count : Math.ceil(count / 2);
  const row = Math.floor(i / perRow);
  const inRow = Math.min(perRow, count - row * perRow);
  const pitch = WIDTH / perRow;
  // In the gaps of the other row, so that nobody hides anybody.
  const aside = count === 2 * perRow ? (row - 0.5) * (pitch / 2) : 0;
  const x = ((i % perRow) - (inRow - 1) / 2) * pitch + aside;
  const [near, far] = shores[row];
  return { near: { x, y: near }, far: { x, y: far } };
}

/** Lets the land rest on the button. On low screens it shrinks to leave a long title its place. */
function belowTitle(field: Node): Node {
  const lower = BUTTON + 60;
  const room = stage.height / 2 - 310 - lower;
  const scale = Math.min(1, room / field.height);
  return Object.assign(field, { scale, y: lower + (scale * field.height) / 2 });
}

function crossing(river: River): Node {
  const field = belowTitle(meadow(readRiver(4, 5, 3), { ...looks.meadow, swimmer: undefined }));
  const hull = sprite('things/raft', { width: 350, height: 92, y: -6 });
  const Ferry = new Node('Ferry', { ...moorings.near, width: 350, height: 110, order: 900 }, hull);
  const passengers = [...river.cast].map((kind, i) => {
    const places = placesOf(i, river.cast.length);
    const height = river.cast.length > FEW ? 110 : 132;
    return passenger(kind, places, {
      name: `${kind}${i}`,
      height,
      order: orderAt(places.near.y),
      rows: river.rowers?.includes(kind),
    });
  });
  // Before the trees, as whoever lands there will be.
  const ghosts = new Node('ghosts', { order: Ferry.order });
  field.append(...signsOf(river), ghosts, Ferry, ...passengers);
  const row = button({
    name: 'btn_Yellow',
    colour: 'green',
    label: '确定',
    sign: 'ui/sign-play',
    width: 260,
    height: 96,
    y: BUTTON,
    click: click(KAV_WolfAndSheep, 'OnBtnStartMove'),
  });
  // On the first river a hand shows how anybody gets aboard, and the farmer says what the signs leave out.
  if (river === rivers.Level_KAV_WolfAndSheep) {
    const [farmer] = passengers;
    farmer.add(Opening, { words: '有我在，谁也不敢吃！' });
    field.add(Guide, { way: [plus(farmer.position, { x: 0, y: 50 }), Ferry.position] });
  }
  // What somebody may dream of.
  const dreams = [...river.cast].map((kind) => sprite(headOf(kind)));
  const later = new Node('later', { active: false }, sprite('things/thought'), ...dreams);
  return new Node('crossing', {}, field, row, task(river.task), later).add(KAV_WolfAndSheep, {
    river,
    field,
    Ferry,
    ghosts,
    moorings,
    passengers,
  });
}

export const prefabs: Record<string, Prefab> = fromEach(rivers, (river) => () => crossing(river));
