import { allModes, GAME_MODE, type ModeKind, modes } from '../../framework/modes';
import { colours } from '../../framework/parts';
import type { PictureName } from '../../stage';

export interface Kind {
  name: string;
  /** On its tab. */
  short: string;
  sign: PictureName;
  field: PictureName;
  /** The kind's colour for texts, and pale below them; a shade between them for what is done. */
  dark: number;
  pale: number;
  shade: number;
}

/** The kinds of puzzle in the order of the hall. */
export const kinds: Readonly<Record<ModeKind, Kind>> = {
  lines: {
    name: '画线救援',
    short: '画线',
    sign: 'things/pencil',
    field: 'ui/field-blue',
    dark: 0x1f6fc4,
    pale: 0xcdeefd,
    shade: 0x8fd0f7,
  },
  animals: {
    name: '羊和狼',
    short: '羊狼',
    sign: 'figures/head-wolf',
    field: 'ui/field-green',
    dark: colours.deepGreen,
    pale: 0xd6f3bf,
    shade: 0xa3dd83,
  },
  characters: {
    name: '汉字乐园',
    short: '汉字',
    sign: 'things/scroll',
    field: 'ui/field-pink',
    dark: 0xb3325f,
    pale: 0xffdde6,
    shade: 0xffb0c5,
  },
  contraptions: {
    name: '机关妙手',
    short: '机关',
    sign: 'things/toolbox',
    field: 'ui/field-amber',
    dark: 0xc25a10,
    pale: 0xffedb5,
    shade: 0xffcf5e,
  },
  ideas: {
    name: '脑力冲刺',
    short: '脑力',
    sign: 'things/bulb',
    field: 'ui/field-violet',
    dark: 0x5536b8,
    pale: 0xe9ddfb,
    shade: 0xc9b2f5,
  },
};

export const kindOf = (mode: GAME_MODE): Kind => kinds[modes[mode].kind];

/** The modes that have a card there, in its order; the main one has the big button instead. */
export const modesOf = (kind: Kind): GAME_MODE[] =>
  allModes.filter((mode) => mode !== GAME_MODE.NORMAL && kindOf(mode) === kind);
