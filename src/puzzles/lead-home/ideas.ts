import { fromEach } from '../../kit/fromEach';
import type { Ideas } from '../../shell/solution';
import { layOut, linesOf, type Trip } from './trip';
import { trips } from './trips';

/** The corners of each line, as "column,row". */
type Ways = readonly string[];

/** The same on the other side, for boards with two alike halves. */
const mirrored = ({ ways }: Trip): Ways =>
  [...ways]
    .reverse()
    .map((way) => way.replace(/(\S+),/g, (_, column: string) => `${6 - Number(column)},`));

const all: Record<string, Trip> = Object.assign({}, ...trips.map(([, some]) => some));

const others: Record<string, Record<string, Ways>> = {
  Level_PIM_NewConenectLine1: { 'around the right side': ['5,6.3 6,5 6,3 5,1.7'] },
  Level_PIM_NewConenectLine2: {
    'the cat steps aside': ['5,6.6 6.2,4.5', ''],
    'both outside': ['0,4 0.4,0.2 4,0', '6,4 5.6,1.8 3,2'],
  },
  Level_PIM_NewConenectLine3: {
    'both straight over the bridge': ['3,5 3,3', '3,3 3,5'],
    'the rabbit waits': ['0,6 1,5 3,5 3,3', '3,3 3,5'],
  },
  Level_PIM_NewConenectLine4: {
    'a little bow for one': ['', '6,4', ''],
    'in turn from the right': ['0,6.3 0,2 1,0.8', '', '3,8.2 4.5,7.5 3,5'],
  },
  Level_PIM_NewConenectLine5: {
    'both straight through the gap': ['3,4 3,2', '3,4 3,2'],
    'the pig waits': ['0,6 0,5 3,4 3,2', '3,4 3,2'],
  },
  Level_PIM_NewConenectLine15: {
    'around the left side': mirrored(all.Level_PIM_NewConenectLine15),
    'between the men': ['', '3,7.6 0,7.6 0,3'],
  },
  Level_PIM_NewConenectLine16: { 'the fox first': mirrored(all.Level_PIM_NewConenectLine16) },
  Level_PIM_NewConenectLine17: {
    'around the right side': mirrored(all.Level_PIM_NewConenectLine17),
  },
  Level_JOT_NewConLine20: { 'the other way round': ['4,3', '2,5'], 'both left': ['2,3', '2,5'] },
  Level_JOT_NewConLine21: { 'around the left side': mirrored(all.Level_JOT_NewConLine21) },
  Level_JOT_NewConLine22: { 'the left one below': mirrored(all.Level_JOT_NewConLine22) },
  Level_PIM_NewConenectLine20: {
    'around the right hive': mirrored(all.Level_PIM_NewConenectLine20),
  },
  Level_PIM_NewConenectLine26: {
    'the dog inside': mirrored(all.Level_PIM_NewConenectLine26),
    'crossing late': ['0,1.5 0,5.6 2.5,6.2', '6,3 6,5.6 2.5,8'],
  },
  Level_PIM_NewConenectLine6: { 'one bow': ['', '6.2,3 6,2'], 'down and back': ['', '6,7 6,4'] },
  Level_PIM_NewConenectLine8: {
    'both to the bridge': ['3.5,5.5 5,5 5,3', '5,3'],
    'the king walks up and down': ['3.5,5.5 5,5 5,3', '6,8 4,8 6,8 6,6 5,5 5,3'],
  },
  Level_PIM_NewConenectLine11: {
    'below the left chick': ['', '0,2 0,6'],
    'above it': ['3,0.9', ''],
  },
  Level_PIM_NewConenectLine12: {
    'the other one by the back door': mirrored(all.Level_PIM_NewConenectLine12),
    'both by the front door': ['3,2.5 3,1.5', '3,2.5 3,1.5'],
  },
  Level_PIM_NewConenectLine14: {
    'both straight over the bridge': ['3,5 3,3', '3,5 3,3'],
    'the left one later': mirrored(all.Level_PIM_NewConenectLine14),
  },
  Level_PIM_NewConenectLine23: {
    'each his own side': ['1,6 1,3', '5,6 5,3'],
    'the big one last': ['1,6 1,3 3,4', '5,6 5,3 3,2'],
  },
  Level_PIM_NewConenectLine30: {
    'from bubble to bubble': ['1,6 5,4 1,2'],
    'doubled last': ['5,4 1,2 1,6 2,4'],
  },
  Level_PIM_NewConenectLine31: {
    'each his own side': ['1,6 1,3', '5,6 5,3'],
    'the upper one first': ['1,3 1,6 2.2,4.4 3,3', '5,6 5,3 4.3,3.7 3,6 4.2,5 6,2'],
  },
  Level_PIM_NewConenectLine21: { 'over the other hive': mirrored(all.Level_PIM_NewConenectLine21) },
  Level_PIM_NewConenectLine25: {
    'the cow first': ['3,4 1,4 1,2 3,2', ''],
    'the cow past the lamb': ['', '1,3 1,1 5,1 5,3'],
    'straight to the bush': ['4.5,5.2', ''],
  },
  Level_PIM_NewConenectLine27: {
    'a wide bow': ['0,2.5 0,3.8 1,4', '0.4,5.1 0,7.8 6.2,8.1 6.2,2'],
  },
  Level_PIM_NewConenectLine7: {
    'up and down': ['', '3,8 3,4.4 3.6,3', '5,8 5.6,8 5.6,2.4'],
  },
  Level_PIM_NewConenectLine9: {
    'both the short way': ['2,3 4,3 4,0 2,0', ''],
    'to and fro': ['2,3 4,3 4,0 2,0', '6,3 6,7'],
  },
  Level_PIM_NewConenectLine13: {
    'everybody one bridge further': ['1.5,7.6 5.6,7.6 6.1,5.6 5,4.8 5,3', '1,5.2 1,3', '3,5.2 3,3'],
  },
  Level_PIM_NewConenectLine22: { 'the right side first': ['5,4 1,6 1,2'] },
  Level_PIM_NewConenectLine24: { 'the other one first': ['5,3 3,4 4.2,2', '3,8 1,8.1 0,7 0,4'] },
  Level_PIM_NewConenectLine34: {
    'behind the mouse': [
      '0.2,6 1.1,4.5 1.1,1.1 4.9,1.1 5.1,4.5 6,5.4 6,7.2 5,7.8',
      '4.2,4.5 3.9,2.7 3.4,2.1 2.6,2.1 2.1,2.7',
      '0,1 0.9,0.1 5.1,0.1 6,1',
    ],
    'around the river at once': [
      '1,2 3,1.8 4,2.6',
      '5,2.5 4.2,1.1 1.8,1.1 1,2.5',
      '0,1 0.9,0.1 5.1,0.1 6,1',
    ],
  },
  Level_KAV_NewConenectLine7: { 'around the other side': ['4.6,4'] },
  Level_PIM_NewConenectLine32: { 'the other one first': mirrored(all.Level_PIM_NewConenectLine32) },
};

const tried = Object.entries(all).map(([name, trip]) => {
  const plays = { straight: [], ...others[name] };
  const draws = (ways: Ways) =>
    linesOf({ ...trip, ways }, layOut(trip)).map((draw) => ({ draw, in: 'GameArea' }));
  return [name, fromEach(plays, draws)] as const;
});

export const ideas: Ideas = Object.fromEntries(tried);
