import { colours } from '../../framework/parts';
import { board, cloudOver, lively, onBoard, pitchOf, placeOf, type Thing } from '../../kit/board';
import { moveOver } from '../../kit/board/solve';
import { fitted } from '../../kit/fitted';
import { fromEach } from '../../kit/fromEach';
import { eyeballs } from '../../kit/gaze';
import { Guide } from '../../kit/guide';
import { Opening } from '../../kit/remark';
import {
  directions,
  drawing,
  Node,
  type PictureName,
  type Point,
  type Prefab,
  plus,
  times,
} from '../../stage';
import { boards } from './boards';
import { glanceOf, startOf, wayOfEyes } from './eyes';
import { Level_JOT_DogDrawLine, WAITING } from './Level_JOT_DogDrawLine';

/** Places and sizes are shares of a cell's room. */
interface Animal {
  picture: PictureName;
  size: number;
  /** The right one, and how large both are. */
  eyes: Point;
  eye: number;
  /** What is handed on from one to the next, and where it should end up. */
  target: PictureName;
  end: PictureName;
}

const animals = {
  dog: {
    picture: 'figures/head-dog',
    size: 1,
    eyes: { x: 0.16, y: 0.11 },
    eye: 0.17,
    target: 'things/basketball',
    end: 'things/hoop',
  },
  chick: {
    picture: 'figures/chick',
    size: 1.3,
    eyes: { x: 0.21, y: 0.25 },
    eye: 0.22,
    target: 'things/egg',
    end: 'things/hen',
  },
} satisfies Record<string, Animal>;

/** An animal with big eyes that look somewhere. */
const looking =
  ({ picture, size: share, eyes, eye }: Animal, sign: string): Thing =>
  (size) => {
    const { x, y } = directions[glanceOf(sign) ?? 'down'];
    const glance = { x, y: -y };
    const radius = size * eye;
    const whites = [-1, 1].map((side) => ({ x: side * eyes.x * size, y: eyes.y * size }));
    const pupils = whites.map((white) => ({
      circle: plus(white, times(glance, radius * 0.48)),
      radius: radius * 0.55,
      fill: colours.ink,
    }));
    const sight = drawing({}, ...eyeballs(whites, radius), ...pupils);
    const lean = times(glance, size * 0.05);
    return new Node('animal', {}, new Node('head', lean, fitted(picture, size * share), sight));
  };

/** A board full of animals, with what they hand on. */
function level({ grid, animal: kind, guided, hidden = [] }: (typeof boards)[string]): Node {
  const animal = animals[kind];
  const signs = [...new Set(grid.signs)].filter((sign) => sign !== 'E');
  const looks = signs.map((sign) => [sign, looking(animal, sign)]);
  const root = board(grid, {
    things: { ...Object.fromEntries(looks), E: lively(animal.end, 1.05) },
    tone: { E: 'gold', [grid.signs[startOf(grid)]]: 'sky' },
  });
  const pitch = pitchOf(grid);
  const target = fitted(animal.target, Math.max(50, pitch * 0.4), 'target');
  target.position = plus(placeOf(grid, startOf(grid), pitch), times(WAITING, pitch));
  root.append(target);
  if (guided) {
    // Below the eyes, too.
    const { draw } = moveOver(grid, wayOfEyes(grid).slice(0, guided));
    root.add(Guide, { way: draw.map((place) => plus(place, { x: 0, y: pitch * -0.3 })) });
    const place = plus(draw[0], { x: 0, y: 110 });
    root.add(Opening, { words: '跟着我们的眼睛走！', place });
  }
  return onBoard(Level_JOT_DogDrawLine, root, { target, hideNode: cloudOver(grid, hidden) });
}

export const prefabs = fromEach(
  boards,
  (entry): Prefab =>
    () =>
      level(entry),
);
