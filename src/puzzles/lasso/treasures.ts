import { Guide } from '../../kit/guide';
import { ellipse } from '../../kit/strokes';
import { drawing, type Node, type Prefab, sprite, stage } from '../../stage';
import { treasure } from './corral';
import { beast, Explosive, Retort, Reveal, strolling, thing, wall } from './things';

const bar = (x: number, y: number) => thing('things/gold-bar', { x, y, size: 150 });
const gem = (x: number, y: number) => thing('things/gem', { x, y });
const ore = (x: number, y: number) => thing('things/ore', { x, y });
const rock = (x: number, y: number) => thing('things/rock', { x, y });
const nugget = (x: number, y: number) => thing('things/gold-nugget', { x, y });
const cake = (x: number, y: number) => thing('things/mooncake', { x, y });

/** The shadow on it is somebody who lives there. */
function fullMoon(x: number, y: number): Node {
  const look = { height: 105, y: -4 };
  const cover = sprite('figures/head-rabbit', { ...look, color: 0xe2a53c, opacity: 90 });
  const hidden = sprite('figures/head-rabbit', { ...look, active: false });
  return thing('goods/full-moon', { x, y, size: 220 })
    .append(cover, hidden)
    .add(Reveal, { cover, hidden })
    .add(Retort, { words: '我才是月兔，快来捞我！' });
}

const pond = (x: number, y: number): Node =>
  drawing(
    { name: 'pond', x, y, scaleY: 0.7 },
    { circle: { x: 0, y: -10 }, radius: 236, fill: 0x3c3184 },
    { circle: { x: 0, y: 0 }, radius: 232, fill: 0x4f7fd0 },
    { circle: { x: 0, y: -8 }, radius: 214, fill: 0x6598e4 },
  );

export const prefabs: Record<string, Prefab> = {
  /** In the open. */
  Level_JOT_DLSSZNew_1: () =>
    treasure({
      on: 'mine',
      who: 'worker',
      wanted: [bar(200, 620), bar(560, 600), bar(385, 840)],
    }).add(Guide, { way: ellipse({ x: 375, y: 660 }, 310, 310) }),

  /** Around a bomb. */
  Level_JOT_DLSSZNew_2: () =>
    treasure({
      on: 'mine',
      who: 'worker',
      wanted: [gem(140, 560), gem(230, 800), gem(520, 800), gem(610, 560)],
      others: [thing('things/bomb-red', { x: 375, y: 610, size: 130 }).add(Explosive)],
    }),

  /** In a chamber with one door. */
  Level_JOT_DLSSZNew_6: () =>
    treasure({
      on: 'mine',
      who: 'worker',
      wanted: [gem(210, 740), gem(375, 780), gem(540, 740)],
      around: [wall('stone', [225, 560], [60, 560], [60, 940], [690, 940], [690, 560], [525, 560])],
    }),

  /** Among plain rocks. */
  Level_JOT_DLSSZNew_7: () =>
    treasure({
      on: 'mine',
      who: 'worker',
      wanted: [ore(170, 860), ore(375, 860), ore(580, 690), ore(580, 520)],
      others: [rock(170, 690), rock(170, 520), rock(375, 690), rock(375, 520), rock(580, 860)],
    }),

  /** In two chambers. The wall between them goes on behind the title, where it isn't drawn. */
  Level_JOT_DLSSZNew_5: () => {
    const top = 1174 + stage.extraHeight / 2;
    const unseen = wall('stone', [375, 1500], [375, top]);
    unseen.opacity = 0;
    return treasure({
      on: 'mine',
      who: 'worker',
      wanted: [nugget(180, 830), nugget(570, 830), nugget(200, 600)],
      around: [wall('stone', [375, top], [375, 560]), unseen],
    });
  },

  /** A mouse comes and goes. */
  Level_JOT_DLSSZNew_8: () =>
    treasure({
      on: 'wood',
      who: 'rabbit',
      around: [sprite('things/hole', { x: 70, y: 352, width: 120 })],
      wanted: [cake(210, 580), cake(540, 580), cake(210, 850), cake(540, 850)],
      others: [
        strolling(beast('mouse', { x: 375, y: 715, size: 120 }), 300, [70, 400, 5], [375, 715, 2]),
      ],
    }),

  /** Not on the grass, but in the moon, which has fallen into the pond. */
  Level_JOT_DLSSZNew_9: () =>
    treasure({
      on: 'night',
      who: 'monkey',
      wanted: [fullMoon(375, 850)],
      around: [pond(375, 850)],
      others: [250, 500].map((x) =>
        beast('rabbit', { x, y: 560 }).add(Retort, { words: '我们不是月兔！' }),
      ),
    }),
};
