import type { Background } from '../../framework/parts';

/** A tower from which a sheep must fall on the wolf. */
export interface HuntTower {
  /** See `readTower`. */
  drawing: string;
  level: 'LevelBlock2' | 'LevelBlock3' | 'LevelBlockGoLong';
  place?: Background;
  /** Sheep bounce off the wolf. */
  isBouncy?: boolean;
  /** Held blocks don't turn. */
  isSteady?: boolean;
  /** How many sheep he wants; one by itself. */
  needkillYang?: number;
  /** The win page waits until all have landed. */
  isDelay?: boolean;
}

export const huntTowers: Record<string, HuntTower> = {
  Level_PIM_Block5: {
    level: 'LevelBlock2',
    drawing: `
      ..YY..
      ..YY..
      .bbbb.
      aa..cc
      aaWWcc
      aaWWcc
    `,
  },
  Level_PIM_Block6: {
    level: 'LevelBlock2',
    drawing: `
      .Y.....
      .Y.....
      bbbb...
      #..a...
      #..a...
      ####..W
      ####..W
    `,
  },
};
