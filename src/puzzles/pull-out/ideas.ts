import type { Ideas } from '../../shell/solution';
import { pulls } from './solutions';

/** What people pull first, tower by tower. */
const first: Record<string, Record<string, string>> = {
  Level_PIM_Block1: {
    'the lower ones first': 'd< f> a< c>',
    'one leg after the other': 'a< d< c> f>',
    'all on the left': 'a< d< b<',
    'the leg below him': 'b> e> a<',
  },
  Level_PIM_Block2: {
    'the lower corners first': 'd< f> a< c>',
    'one side, then the other': 'a< d<',
    crosswise: 'a< f> c> d<',
    'from the middle': 'b< e<',
  },
  DragBlock_PIM_1: {
    'one by one from the left': 'a< b< c<',
    'one by one from the right': 'e> d> c>',
    'from both sides': 'a< e> d>',
    'the middle one': 'c< a< e>',
    'one shove': 'a>',
  },
  Level_PIM_Block5: {
    'the plank to the right': 'b>',
    'the left pillar': 'a<',
    'the right pillar': 'c>',
    'the left pillar inwards': 'a>',
  },
  Level_PIM_Block6: {
    'the leg beside the wolf': 'a>',
    'the leg inwards': 'a<',
    'the plank to the wolf': 'b>',
    'the plank away': 'b<',
  },
  DragBlock_PIM_4: {
    'the leg without a rope': 'd> c> b>',
    'those under the rope': 'a< b< c<',
    'the middle ones': 'b< c<',
  },
  DragBlock_PIM_7: {
    'the lower legs first': 'd< f> a< c>',
    'one side, then the other': 'a< d< c> f>',
    'the middle one': 'a< b<',
    'the leg that carries all': 'e<',
  },
  DragBlock_PIM_2: {
    'the left leg': 'a<',
    'the right leg': 'b>',
    'the left leg through to the right': 'a>',
    'only a little inwards': 'b<1 a<',
  },
  DragBlock_PIM_5: {
    'always to the left': 'a< b< c<',
    'to and fro': 'a> b< c>',
    'from below': 'e< d<',
    'the middle ones': 'b< d>',
  },
  DragBlock_PIM_6: {
    'one tower after the other': 'a< b< c< d> e>',
    'by turns': 'd> a< e> b< f>',
    'two and two': 'a< b< d> e> c<',
    'from below': 'c< f>',
  },
  DragBlock_PIM_8: {
    'the legs, then a weight': 'c< d> a>',
    "the dog's leg first": 'c< a> d>',
    'the leg below the weight first': 'd> c< a>',
  },
  DragBlock_PIM_9: {
    'the lower plank first': 'd<',
    'both planks': 'a> d<',
    'the legs': 'b< c>',
  },
  DragBlock_PIM_10: {
    'the sheep first': 'a> b>',
    'the plank to the left': 'b> a<',
    'only the lid': 'b>',
  },
  DragBlock_PIM_11: {
    'both weights at once': 'c>',
    'the upper weight': 'd>',
    'the wall first': 'e< c>',
    'the weights to the sheep': 'c<',
  },
  DragBlock_PIM_12: {
    'always to the left': 'a< b< c<',
    'one too many': 'a< b< d< c<',
    'from below': 'f<',
    'at the sheep': 'c>',
  },
  DragBlock_PIM_14: {
    'the leg beside the wolf': 'b>',
    'first the leg, then the weight': 'b> d<',
    'the weight to the sheep': 'd>',
    'the other leg': 'a<',
  },
  DragBlock_PIM_15: {
    'a hard push': 'a>',
    'a push up to the sheep': 'a>3',
    'a push up to the edge': 'a>4.5',
  },
  DragBlock_PIM_16: {
    'the left foot': 'a<',
    'the right foot to the left': 'b<',
    'the right foot': 'b>',
  },
  DragBlock_PIM_3: {
    'the middle chock': 'c<',
    'the outer chocks': 'a< b> d<',
    'the lower legs': 'd< f> a<',
  },
  DragBlock_JOT_25: {
    'two and two': 'a< c< b> d> e<',
    'three on one side': 'a< c< e< b> d>',
    'from below': 'g< h> e< f>',
  },
  DragBlock_JOT_26: {
    'two on one side': 'a< c<',
    crosswise: 'a< d> c< b>',
    'from below': 'g< h>',
    inwards: 'a> b<',
  },
  DragBlock_PIM_30: {
    'one side, then the other': 'a< c< b> d> e< g> h< j> k<',
    'from below': 'h< j> k< m> a< b> c< d> g>',
    'the upper legs': 'a< b> c< d> e< g> h< j> k<',
    'the pillar in the middle': 'f< i<',
  },
  DragBlock_JOT_17: {
    'the ball first': 'a<',
    'the lid first': 'c> a<',
    'only the lid': 'c>',
    'the pillar to the sheep': 'a>',
  },
  DragBlock_JOT_18: {
    'a timid push': 'a>1.6',
    'a push from above': 'a^1>3',
    'right through all of them': 'a>',
  },
  DragBlock_JOT_19: {
    'the weight to the sheep': 'a<',
    'the weight onto the sheep': 'a^2<4',
    'the weight onto the left end': 'a^2<6.5',
  },
  DragBlock_JOT_20: {
    'only the plank': 'a<',
    'the pillar to the sheep': 'b> a<',
    'the pillar afterwards': 'a< b<',
    'the plank inwards': 'a>',
  },
  DragBlock_JOT_22: {
    'the sheep by the rope first': 'c> a<',
    'the leg inwards': 'c< a<',
    'the plank inwards': 'a>',
  },
  DragBlock_JOT_23: {
    'the foot': 'b<',
    'the foot inwards': 'b>',
    'the plank to the right': 'a>',
    'the plank to the wolf': 'a<',
  },
  DragBlock_JOT_24: {
    'the sheep first': 'b> a>',
    'a hard push': 'a> b<',
    'the plank to the right': 'a>2.5 b>',
  },
  DragBlock_JOT_27: {
    'the pillar out': 'a<',
    'the pillar to the tree': 'a>',
    'the foot of the tree to the wolf': 'b>',
    'the foot of the tree to the left': 'b<',
  },
  DragBlock_JOT_28: {
    'dropped from high above': 'a^6<1.8',
    'laid onto the end': 'a^2.5<1.8',
    'pushed below': 'a<',
  },
  DragBlock_JOT_29: {
    'where he is to fall': 'c>',
    'a tug at either side': 'c>0.5 a<',
    'the middle one': 'b<',
    'one after the other': 'a< b<',
  },
  DragBlock_PIM_31: {
    'from left to right': 'a< c> b>',
    'the middle one last': 'a< b> c<',
    'the middle one first': 'c< a< b>',
  },
};

const entriesOf = <T, U>(record: Record<string, T>, change: (name: string, value: T) => U) =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, change(name, value)]));

export const ideas: Ideas = entriesOf(first, (name, plans) =>
  entriesOf(plans, (_, plan) => pulls(name, plan)),
);
