/*
 * Builds the scene with three candy boxes and the labels that are carried between them.
 * `candyBoxes` makes the labels first, because each `Box` needs the pictures of its own label to
 * switch between them. The labels lie beside the boxes on the table, not inside them, so they can
 * move on their own. Every button calls a method of `Level_REM_GuessCandy`.
 */
import { background, button, colours } from '../../framework/parts';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { click, drawing, Label, Node, sprite, text } from '../../stage';
import { Box, candies, type Kind } from './Box';
import { Level_REM_GuessCandy } from './Level_REM_GuessCandy';

const WIDTH = 204;
const HEIGHT = 220;

/**
 * The pictures must come in the order of the kinds: `Box` shows the one whose index is the
 * promised kind. Until `says` is set, all three are active.
 */
function tag(): { node: Node; labels: readonly Node[] } {
  const candy = (i: 0 | 1, x = 0, height = 78) => sprite(candies[i], { height, x });
  const labels = [
    new Node('strawberry', {}, candy(0)),
    new Node('chocolate', {}, candy(1)),
    new Node('mix', {}, candy(0, -32, 64), candy(1, 32, 58)),
  ];
  const node = new Node(
    'label',
    { width: 148, height: 104 },
    drawing({}, block(0, -7, 148, 104, colours.lavender, 22), block(0, 0, 148, 104, 0xfffdf6, 22)),
    ...labels,
  );
  return { node, labels };
}

function box(holds: Kind, x: number, y: number, labels: readonly Node[]): Node {
  // It turns about its right end.
  const lid = drawing(
    { x: WIDTH / 2 + 10, y: HEIGHT / 2 - 4 },
    block(-WIDTH / 2 - 10, -4, WIDTH + 20, 48, 0xc2497f, 20),
    block(-WIDTH / 2 - 10, 4, WIDTH + 20, 48, 0xff8fb8, 20),
  );
  // Hidden until a look or the end. `Box` sets the picture each time, so the one given here
  // doesn't tell what is inside.
  const candy = sprite(candies[0], { height: 110, active: false });
  const back = drawing({}, block(0, 0, WIDTH, HEIGHT, 0x7a2f58, 30));
  const front = drawing(
    {},
    block(0, -10, WIDTH, HEIGHT, 0xc2497f, 30),
    block(0, 0, WIDTH, HEIGHT, 0xf06c9b, 30),
    block(0, 0, WIDTH - 24, HEIGHT - 24, 0xff8fb8, 18),
  );
  // The kind is also the index of the box, in the name and in the argument: `look2` belongs to the
  // box with the mix, wherever that stands.
  const look = button({
    name: `look${holds}`,
    colour: 'violet',
    label: '查看糖果',
    size: 36,
    y: -HEIGHT / 2 - 78,
    width: 208,
    height: 100,
    click: click(Level_REM_GuessCandy, 'onBtnCKTG', `${holds}`),
  });
  // The candy comes between back and front, so it seems to rise out of the box.
  return new Node(`box${holds}`, { x, y }, back, candy, front, lid, look).add(Box, {
    holds,
    lid,
    candy,
    labels,
  });
}

export function candyBoxes(): Node {
  const { bottom, top } = freeRoom();
  const y = (bottom + top) / 2 - 10;
  const tags = [tag(), tag(), tag()];
  // Box i holds kind i. The boxes begin at -232, 0 and 232, and the level deals out these three
  // positions anew in `Init`.
  const boxes = tags.map(({ labels }, i) => box(i as Kind, (i - 1) * 232, y, labels));
  const lookCount = text('已查看糖果次数:0', { size: 38, color: colours.ink, y: 3 });
  const nodes = tags.map(({ node }) => node);
  // The labels come after the boxes, so that they lie on top of them.
  const table = new Node('table', { width: 750, height: 1800 }, ...boxes, ...nodes);
  return new Node(
    'candyBoxes',
    {},
    background('wood'),
    table,
    new Node(
      'looks',
      { y: bottom + 166 },
      sprite('ui/pill', { width: 400, height: 70 }),
      lookCount,
    ),
    button({
      name: 'done',
      colour: 'green',
      label: '完成',
      size: 56,
      y: bottom + 62,
      width: 300,
      height: 116,
      click: click(Level_REM_GuessCandy, 'onBtnJudegeWin'),
    }),
  ).add(Level_REM_GuessCandy, { table, boxes, tags: nodes, lookCount: lookCount.need(Label) });
}
