import type { Picture } from './rules';

/** R red, O orange, G green, B blue, C cyan, P purple. Where no brush leads to the picture, one tempts. */
export const pictures = {
  Level_KAV_ChangeColor: {
    wanted: 'GGPG GOPO CCCC GRRR',
    rows: 'GOCR',
    columns: 'GOPR',
  },
  Level_KAV_ChangeColor1: {
    wanted: 'GCGG OOOO RCCC PCPP',
    rows: 'GOCP',
    columns: 'RCGP',
  },
  // Whoever paints the outer columns or the rows in the middle must begin anew.
  Level_KAV_ChangeColor2: {
    wanted: 'BRBB .RO. .RO. GRGG',
    rows: 'BORG',
    columns: 'GROB',
  },
  Level_KAV_ChangeColor3: {
    wanted: 'GBGG GBRO BBBB GBRR',
    rows: 'GOBR',
    columns: 'GBRO',
  },
} satisfies Record<string, Picture>;
