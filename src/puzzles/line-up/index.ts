import { background, beckon, button, colours } from '../../framework/parts';
import { pointingHand } from '../../kit/guide';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Prefab, sprite, text } from '../../stage';
import { clock } from './Clock';
import { findWordMode } from './findWordMode';
import { POSTER, places } from './layout';
import { WALL } from './stands';
import { wordItem } from './WordItem';

/** From line to line. */
const PACE = 76;

/** A wall that shows how tall somebody is. */
function wall(): Node {
  const { width, height } = WALL;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const lines = Array.from({ length: Math.floor(height / PACE) }, (_, i) => {
    const at = (i + 0.5) * PACE - height / 2;
    return {
      box: { x: -width / 2, y: at, width, height: PACE / 2 },
      fill: 0xfbe8c6,
    };
  });
  return drawing({}, { box, corner: 36, fill: 0xfdf0d6 }, ...lines);
}

function findWordScene(): Node {
  const at = places();
  const AnswerLabel = text('', { font: 'thin', size: 256, color: colours.ink, y: 34 });
  const AnswerPYLabel = text('', { size: 60, color: colours.violet, y: -148 });
  const poster = new Node(
    'poster',
    { ...POSTER, ...at.poster, order: 1 },
    sprite('ui/card', POSTER),
    // Its needle ends well above the character, or it would look like one more stroke.
    sprite('things/pin', { height: 70, y: POSTER.height / 2 + 8 }),
    AnswerLabel,
    AnswerPYLabel,
  );
  const start = button({
    name: 'btOk',
    colour: 'orange',
    label: '开 始',
    size: 72,
    width: 380,
    height: 146,
    ...at.start,
    click: click(findWordMode, 'OnBtnStart'),
  });
  const GamingOne = new Node('GamingOne', {}, beckon(start));
  const twins = [1, 2, 3, 4, 5].map((i) => wordItem(`word${i}`));
  const WordGather = new Node('WordGather', WALL, ...twins);
  const toolItem = new Node('toolItem', {}, pointingHand({ y: -70 }));
  const scenery = drawing({ name: 'scenery' });
  const framed = new Node('framed', { ...WALL, clip: true }, scenery);
  const place = new Node('place', at.wall, wall(), framed, WordGather, toolItem);
  const time = clock();
  Object.assign(time, at.clock);
  const GamingTwo = new Node('GamingTwo', {}, place, time);
  return new Node(
    'Canvas',
    {},
    background('paper'),
    task('请在所有字中找到'),
    GamingOne,
    poster,
    GamingTwo,
  ).add(findWordMode, {
    poster,
    AnswerLabel,
    AnswerPYLabel,
    clock: time,
    GamingOne,
    GamingTwo,
    scenery,
    WordGather,
    toolItem,
  });
}

export const scenes: Record<string, Prefab> = { findWordMode: findWordScene };
