import { PLAY_MIDDLE } from '../../kit/room';
import { drawing, Node, type PictureName, type Prefab, sprite } from '../../stage';
import { LinkLineBase } from './LinkLineBase';

const column = (name: string, x: number, pictures: readonly PictureName[]): Node =>
  new Node(
    name,
    { x, y: PLAY_MIDDLE },
    ...pictures.map((picture, i) => {
      const y = ((pictures.length - 1) / 2 - i) * 210;
      const card = sprite('ui/card', { width: 176, height: 176 });
      return new Node(
        'item',
        { y, width: 176, height: 176 },
        card,
        sprite(picture, { height: 120 }),
      );
    }),
  );

/** What belongs together; on the right it stands in another order. */
function pairs(
  all: readonly (readonly [PictureName, PictureName])[],
  order: readonly number[],
): Node {
  const leftRoot = column(
    'leftRoot',
    -230,
    all.map(([left]) => left),
  );
  const rightRoot = column(
    'rightRoot',
    230,
    order.map((pair) => all[pair][1]),
  );
  const lines = drawing({ name: 'lines', order: 1 });
  const correctAnswer = all.map((_, pair) => order.indexOf(pair));
  return new Node('matching', { width: 750, height: 2100 }, leftRoot, rightRoot, lines).add(
    LinkLineBase,
    { leftRoot, rightRoot, correctAnswer, lines },
  );
}

export const prefabs: Record<string, Prefab> = {
  Level_PIM_Link1: () =>
    pairs(
      [
        ['figures/rabbit', 'things/carrot'],
        ['figures/mouse', 'things/cheese'],
        ['figures/monkey', 'things/banana'],
      ],
      [1, 2, 0],
    ),
};
