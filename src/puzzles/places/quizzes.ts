import type { PictureName } from '../../stage';

/** A place, and what its name sounds like when it is taken word by word. */
interface Place {
  name: string;
  picture: PictureName;
  reading: string;
}

interface Quiz {
  /** From A to D. */
  places: readonly Place[];
  right: number;
}

const place = (name: string, picture: PictureName, reading: string): Place => ({
  name,
  picture,
  reading,
});

export const quizzes: readonly Quiz[] = [
  {
    places: [
      place('怀柔', 'places/soft-hug', '怀里软软的'),
      place('长沙', 'places/long-sand', '长长的沙滩'),
      place('怀化', 'places/melting-hug', '在怀里化了'),
      place('奉化', 'places/melting-offer', '捧在手里化了'),
    ],
    right: 2,
  },
  {
    places: [
      place('义马', 'places/one-horse', '一匹马'),
      place('乌海', 'places/sea-of-crows', '乌鸦飞满海'),
      place('三亚', 'places/three-ducks', '三只鸭'),
      place('义乌', 'places/one-crow', '一只乌鸦'),
    ],
    right: 3,
  },
];

export const letters = ['A', 'B', 'C', 'D'] as const;
