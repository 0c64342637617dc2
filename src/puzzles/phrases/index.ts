import { button, colours, roundButton } from '../../framework/parts';
import { Board, board, placeOf } from '../../kit/board';
import { Guide } from '../../kit/guide';
import { click, Node, type Prefab, sprite, text } from '../../stage';
import { caption } from './Caption';
import clips from './clips.json';
import { grids, questions } from './grids';
import { Level_HotWord10, TIME } from './Level_HotWord10';
import layouts from './layouts.json';
import { level70 } from './level70';
import { ASKS, level81, REST } from './level81';
import { pitches } from './looks';
import { phrases } from './phrases';
import { type Layout, readLayout, spell } from './spelling';
import { wordCard } from './WordItemNew';

const layoutOf = (name: string): Layout => readLayout((layouts as Record<string, string>)[name]);

function phraseBoard(name: string): Node {
  const layout = layoutOf(name);
  const grid = spell(phrases[name], layout);
  const pitch = pitches[grid.columns];
  const node = board(grid, { tone: 'slot', ground: GROUND, pitch });
  node.y = BOARD_Y;
  grid.signs.forEach((sign, cell) => {
    const phrase = layout.findIndex((cells) => cells.includes(cell));
    const isFirst = layout[phrase][0] === cell;
    node.need(Board).put(wordCard(sign, phrase, isFirst, pitch), cell);
  });
  const shown = lessons[name];
  if (shown !== undefined)
    node.add(Guide, { way: layout[shown].map((cell) => placeOf(grid, cell, pitch)) });
  return node;
}

/** The phrase that a hand shows to newcomers. */
const lessons: Record<string, number> = { Level_70: 0, Level_HotWord: 4 };

const GROUND = 0xc4b0e4;
const BOARD_Y = -115;
/** Of what stands above the board. */
const HEAD_Y = 335;

function wordSearch(name: string): Node {
  const time = text(`倒计时：${TIME}`, {
    name: 'time',
    size: 44,
    color: colours.ink,
    y: HEAD_Y + 5,
  });
  const card = sprite('ui/card', { width: 300, height: 92, y: HEAD_Y });
  const board = phraseBoard(name);
  return new Node('level', {}, card, time, board).add(Level_HotWord10, {
    ...{ board, time, phrases: phrases[name], layout: layoutOf(name) },
  });
}

const clipsOf = (name: string): string[] | undefined =>
  (clips as Record<string, string>)[name]?.split(' ');

function gridParts(name: string, height?: number) {
  const chongwan = roundButton({
    ...{ name: 'chongwan', colour: 'white', sign: 'ui/sign-again', signColour: colours.green },
    ...{ x: 306, y: HEAD_Y, click: click(level70<object>, 'btnClickToInit') },
  });
  return {
    board: phraseBoard(name),
    build: () => phraseBoard(name),
    phrases: phrases[name],
    rules: { ...grids[name], clips: clipsOf(name) },
    caption: caption({ x: -30, y: HEAD_Y, height }),
    chongwan,
  };
}

function grid(name: string): Node {
  const parts = gridParts(name);
  const { board, caption, chongwan } = parts;
  return new Node('level', {}, board, caption, chongwan).add(level70<object>, parts);
}

const ASKER = 140;

function listening(name: string): Node {
  const parts = gridParts(name, ASKER);
  const { board, caption, chongwan } = parts;
  const sound = button({
    ...{ name: 'sound', colour: 'orange', sign: 'ui/sign-sound', width: 130, height: 112, x: -200 },
    click: click(level81, 'playSoundListOne'),
  });
  const label = { color: colours.ink, x: 60 };
  const asker = new Node(
    'asker',
    { x: -30, y: HEAD_Y },
    sprite('ui/card', { width: 560, height: ASKER }),
    text(ASKS, { name: 'question', size: 38, ...label, y: 26 }),
    text(REST, { name: 'soundTime', size: 30, ...label, y: -26 }),
    sound,
  );
  const clips = clipsOf('questions') ?? [];
  return new Node('level', {}, board, asker, caption, chongwan).add(level81, {
    ...{ ...parts, asker },
    questions: questions.map((words, i) => ({ words, clip: clips[i] })),
  });
}

const kindOf = (name: string) => {
  if (name === 'Level_81') return listening;
  return name in grids ? grid : wordSearch;
};

export const prefabs: Record<string, Prefab> = Object.fromEntries(
  Object.keys(phrases).map((name) => [name, () => kindOf(name)(name)]),
);
