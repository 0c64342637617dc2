import { button, colours, roundButton } from '../../framework/parts';
import type { Sound } from '../../framework/soundManager';
import { click, Node, type Prefab, sprite, text } from '../../stage';
import { caption } from './Caption';
import clips from './clips.json';
import { grids, questions } from './grids';
import { Level_HotWord10, TIME } from './Level_HotWord10';
import { level70, type Rules } from './level70';
import { ASKS, level81, REST } from './level81';
import { layoutOf, phraseBoard, speakerOf } from './phraseBoard';
import { phrases } from './phrases';
import { speakers } from './speakers';

/** Of what stands above the board. */
const HEAD_Y = 335;

function wordSearch(name: string): Node {
  const label = { name: 'time', size: 44, color: colours.ink, y: HEAD_Y + 5 };
  const time = text(`倒计时：${TIME}`, label);
  const card = sprite('ui/card', { width: 300, height: 92, y: HEAD_Y });
  const board = phraseBoard(name);
  const speaker = speakerOf(name, board);
  return new Node('level', {}, speaker, board, card, time).add(Level_HotWord10, {
    board,
    time,
    speaker,
    opening: speakers[name][1],
    phrases: phrases[name],
    layout: layoutOf(name),
  });
}

/** The voice tool writes their names, and each board's test hears them all. */
const clipsOf = (list: string, { sounds }: Rules): Sound[] | undefined =>
  (clips as Record<string, string>)[list]?.split(' ').map((clip) => (sounds + clip) as Sound);

function gridParts(name: string) {
  const chongwan = roundButton({
    name: 'chongwan',
    colour: 'white',
    sign: 'ui/sign-again',
    signColour: colours.green,
    x: 306,
    y: HEAD_Y,
    click: click(level70<object>, 'btnClickToInit'),
  });
  return {
    board: phraseBoard(name),
    build: () => phraseBoard(name),
    phrases: phrases[name],
    rules: { ...grids[name], clips: clipsOf(name, grids[name]) },
    chongwan,
  };
}

function grid(name: string): Node {
  const parts = gridParts(name);
  const speaker = speakerOf(name, parts.board);
  const said = caption({ x: 26, y: HEAD_Y, width: 456, height: 92 }, speaker);
  return new Node('level', {}, speaker, parts.board, said, parts.chongwan).add(level70<object>, {
    ...parts,
    speaker,
    opening: speakers[name][1],
    caption: said,
  });
}

function listening(name: string): Node {
  const parts = gridParts(name);
  const sound = button({
    name: 'sound',
    colour: 'orange',
    sign: 'ui/sign-sound',
    width: 130,
    height: 112,
    x: -200,
    click: click(level81, 'playSoundListOne'),
  });
  const card = { x: -30, y: HEAD_Y, width: 560, height: 140 };
  const label = { color: colours.ink, x: 60 };
  const asker = new Node(
    'asker',
    { x: card.x, y: card.y },
    sprite('ui/card', { width: card.width, height: card.height }),
    text(ASKS, { name: 'question', size: 38, ...label, y: 26 }),
    text(REST, { name: 'soundTime', size: 30, ...label, y: -26 }),
    sound,
  );
  const said = caption(card);
  const asked = clipsOf('questions', grids[name]) ?? [];
  return new Node('level', {}, parts.board, asker, said, parts.chongwan).add(level81, {
    ...parts,
    asker,
    caption: said,
    questions: questions.map((words, i) => ({ words, clip: asked[i] })),
  });
}

const kindOf = (name: string) => {
  if (name === 'Level_81') return listening;
  return name in grids ? grid : wordSearch;
};

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.keys(phrases).map((name) => [name, () => kindOf(name)(name)]),
);
