import { button, colours, pressable, roundButton } from '../../framework/parts';
import { click, drawing, Node, sprite, stage } from '../../stage';
import { alphabet } from './alphabet';
import { charactersMode } from './charactersMode';
import { BLANK, KEY, SPACE } from './keys';
import { glyph } from './letter';

/** The page's own buttons lie below the keys. */
const FOOT = 150;
const CONTROLS = 104;
const HEIGHT = FOOT + CONTROLS + KEY.height + 24;

const bar = () =>
  drawing(
    { name: 'bar', y: -14 },
    { line: [-26, 26].map((x) => ({ x, y: 0 })), stroke: { color: 0x7f5cec, width: 9 } },
    ...[-26, 26].map((x) => ({
      line: [0, 15].map((y) => ({ x, y })),
      stroke: { color: 0x7f5cec, width: 9 },
    })),
  );

const key = (name: string, typed: string, sign: Node): Node =>
  pressable(
    {
      name,
      ...KEY,
      early: true,
      active: false,
      click: click(charactersMode, 'OnBtnBornOneWord', typed),
    },
    sprite('ui/button-white', KEY),
    new Node('sign', { y: 7 }, sign),
  );

/** The panel that slides away, with a key for every letter. */
export function keyboard() {
  const letters = Object.keys(alphabet).map((char) => key(char, char, glyph(char, 34)));
  const top = HEIGHT / 2;
  const KeyBoardNodes = new Node(
    'KeyBoardNodes',
    { y: top - 14 - KEY.height / 2 },
    ...letters,
    key(SPACE, BLANK, bar()),
  );
  const y = top - HEIGHT + FOOT + CONTROLS / 2 + 2;
  // It grows while it invites, and stays on the screen.
  const wide = { x: 190, y, width: 310, height: 104, size: 48 };
  const startBtn = button({
    name: 'startBtn',
    colour: 'green',
    label: '开始',
    ...wide,
    click: click(charactersMode, 'OnBtnStart'),
  });
  const againBtn = button({
    name: 'againBtn',
    colour: 'white',
    label: '再落一次',
    ...wide,
    active: false,
    click: click(charactersMode, 'OnInputAgain'),
  });
  const deleteBtn = button({
    name: 'delete',
    colour: 'white',
    label: '删除',
    x: -68,
    y,
    width: 160,
    height: 96,
    size: 40,
    click: click(charactersMode, 'OnBtnDelete'),
  });
  const box = { x: -375, y: -top - 60, width: 750, height: HEIGHT + 60 };
  const KeyBoardLayer = drawing(
    { name: 'KeyBoardLayer', width: 750, height: HEIGHT, y: -stage.height / 2 + top },
    { box, corner: 34, fill: colours.lavender },
    { box: { ...box, height: box.height - 7 }, corner: 32, fill: 0xe9ddf7 },
  ).append(
    KeyBoardNodes,
    deleteBtn,
    roundButton({
      name: 'setting',
      colour: 'white',
      sign: 'ui/sign-settings',
      x: -315,
      y,
      width: 92,
      click: click(charactersMode, 'OnBtnSetting'),
    }),
    startBtn,
    againBtn,
  );
  return { KeyBoardLayer, KeyBoardNodes, startBtn, againBtn, deleteBtn };
}

/** It stays where it is, so that it can bring the panel back. */
export const toggleButton = (): Node =>
  roundButton({
    name: 'toggle',
    colour: 'white',
    sign: 'ui/sign-down',
    width: 92,
    x: -212,
    y: -stage.height / 2 + FOOT + CONTROLS / 2 + 2,
    click: click(charactersMode, 'OnCloseOrShowKeyBoard'),
  });
