import { colours } from '../../framework/parts';
import { actor } from '../../kit/actors';
import { Opening } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { drawing, Node, type Prefab, type Shape, sprite, text } from '../../stage';
import { level_danrenqi, level_dogAndPig } from './level_dogAndPig';
import { EMPTY } from './row';

const WIDTH = 704;

/** Folds, and a golden hem above them. */
function curtain(): Shape[] {
  const folds = Array.from(
    { length: 16 },
    (_, i): Shape => ({
      box: { x: (i / 16 - 0.5) * (WIDTH - 40), y: -30, width: (WIDTH - 40) / 16 + 1, height: 330 },
      fill: i % 2 ? 0xd6c6f5 : 0xe6dbfb,
    }),
  );
  const hem = Array.from(
    { length: 8 },
    (_, i): Shape => ({
      circle: { x: ((i + 0.5) / 8 - 0.5) * (WIDTH - 40), y: 300 },
      radius: 46,
      fill: i % 2 ? 0xffc84a : 0xffd97a,
    }),
  );
  const rail: Shape = {
    box: { x: -WIDTH / 2, y: 290, width: WIDTH, height: 44 },
    corner: 22,
    fill: 0xf0a63a,
  };
  return [...folds, ...hem, rail];
}

/** The first two places stay free in the end: only the others have a carpet. */
function stageOf(row: string, pitch: number): Node {
  const last = (row.length - 1) / 2;
  const step = (x: number, width: number, fill: number, lower = 0): Shape => ({
    box: { x, y: -62 - lower, width, height: 70 },
    corner: 18,
    fill,
  });
  const carpets = [...row].slice(2).map(
    (_, i): Shape => ({
      box: { x: (i + 2 - last) * pitch - pitch / 2 + 5, y: -30, width: pitch - 10, height: 34 },
      corner: 14,
      fill: i % 2 ? 0xff9fb8 : 0xffc1d0,
    }),
  );
  return drawing(
    {},
    ...curtain(),
    step(-WIDTH / 2, WIDTH, 0xa5633d, 14),
    step(-WIDTH / 2, WIDTH, 0xe0a569),
    ...carpets,
  );
}

function choir(row: string, Level: typeof level_dogAndPig): Node {
  const { bottom, middle } = freeRoom();
  const pitch = WIDTH / row.length;
  const animalIn = (sign: string) => actor(sign === 'P' ? 'pig' : 'dog', { height: 136, y: -22 });
  const animals = [...row].map((sign, i) => {
    if (sign === EMPTY) return undefined;
    const animal = animalIn(sign);
    animal.x = (i - (row.length - 1) / 2) * pitch;
    return animal;
  });
  const pads = [0, pitch].map(
    (x): Shape => ({
      box: { x: x - pitch / 2 + 4, y: -32, width: pitch - 8, height: 150 },
      corner: 22,
      fill: colours.white,
      alpha: 0.6,
    }),
  );
  const ghost = drawing({ name: 'ghost', active: false }, ...pads);
  const standing = animals.flatMap((animal) => animal ?? []);
  const GameArea = new Node(
    'GameArea',
    { width: 750, height: 420, y: middle + 60 },
    stageOf(row, pitch),
    ghost,
    ...standing,
  );
  const conductor = actor('man', { y: bottom + 24, height: 230 });
  conductor.add(Opening, { words: '每次搬相邻的两只！' });
  const counter = new Node(
    'counter',
    { y: GameArea.y - 130 },
    sprite('ui/pill', { width: 290, height: 68 }),
    text('', { name: 'maxCutLabel', size: 34, color: colours.ink, y: 3 }),
  );
  const given = { row, GameArea, animals, ghost, pitch, conductor };
  return new Node('choir', {}, counter, conductor, GameArea).add(Level, given);
}

export const rows = { level_dogAndPig: 'PPDDD__P', level_danrenqi: 'P__PPDDD' };

export const prefabs: Record<string, Prefab> = {
  level_dogAndPig: () => choir(rows.level_dogAndPig, level_dogAndPig),
  level_danrenqi: () => choir(rows.level_danrenqi, level_danrenqi),
};
