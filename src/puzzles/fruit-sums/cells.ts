import { colours } from '../../framework/parts';
import { Node, type PictureName, placeInRow, sprite, text } from '../../stage';
import type { Token } from './slips';
import { fruits } from './sums';

const GAP = 9;
const WIDTH = 664;
const LARGEST = 156;

const picture = (name: PictureName, size: number): Node => {
  const node = sprite(name, { height: size });
  const scale = Math.min(1, size / node.width);
  return Object.assign(node, { width: node.width * scale, height: size * scale });
};

/** The number that is sought takes the place of the question mark as soon as the player has one. */
const sought = (size: number): Node =>
  new Node(
    'sought',
    { width: size, height: size },
    picture('things/question', size * 0.8),
    text('', { name: 'answer', size: 76, color: 0xd4560f }),
  );

const sign = (words: string): Node => {
  const isNumber = /\d/.test(words);
  const look = isNumber ? { size: 66, color: colours.ink } : { size: 58, color: colours.violet };
  return text(words.replace('-', '−'), look);
};

function cell({ text: word }: Token, size: number): Node {
  const fruit = fruits[word];
  if (fruit) return picture(fruit.picture, size);
  return word === '?' ? sought(size) : sign(word);
}

const isPicture = ({ text: word }: Token): boolean => word === '?' || !!fruits[word];

/** How large the pictures of a row can be. */
function room(row: readonly Token[]): number {
  const signs = row.filter((token) => !isPicture(token)).map((token) => cell(token, 0).width);
  const left = WIDTH - signs.reduce((sum, width) => sum + width, 0) - GAP * (row.length - 1);
  return left / row.filter(isPicture).length;
}

/** All rows as nodes, with pictures as large as the fullest row and the height allow. */
export function cellsOf(rows: readonly Token[][], height: number): Node[][] {
  const size = Math.min(LARGEST, height, ...rows.map(room));
  return rows.map((row) => {
    const cells = row.map((token) => cell(token, size));
    placeInRow(cells, GAP);
    return cells;
  });
}
