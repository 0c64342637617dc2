import { ellipse } from '../../kit/strokes';
import type { Ideas, Move, Solution } from '../../shell/solution';
import type { Point } from '../../stage';

type Place = [x: number, y: number];

const line = (...places: Place[]): Move => ({ draw: places.map(([x, y]) => ({ x, y })) });
const pull = (from: Place, to: Place): Move => ({ ...line(from, to), seconds: 0.8 });

/** Stones and shots that people try first. */
function shots({ x, y }: Point): Record<string, Solution> {
  const scrap = line([x - 30, y], [x + 30, y + 10], [x - 20, y + 30], [x + 20, y - 20]);
  const box = line(
    [x - 50, y - 50],
    [x - 50, y + 50],
    [x + 50, y + 50],
    [x + 50, y - 50],
    [x - 50, y - 50],
  );
  const pebble = line([x - 18, y], [x, y + 18], [x + 18, y], [x, y - 18], [x - 16, y - 4]);
  const wait = { wait: 0.4 };
  return {
    'a pebble, straight': [pebble, wait, pull([x, y], [x - 130, y])],
    'a pebble, half pulled': [pebble, wait, pull([x, y], [x - 80, y])],
    'a box, half pulled': [box, wait, pull([x, y], [x - 80, y])],
    'a box, down and up': [box, wait, pull([x, y], [x - 120, y - 50])],
    'a box, straight': [box, wait, pull([x, y], [x - 130, y])],
    'a box, a little up': [box, wait, pull([x, y], [x - 130, y - 20])],
    'a box, high up': [box, wait, pull([x, y], [x - 100, y - 100])],
    'a scribble, straight': [scrap, wait, pull([x, y], [x - 130, y])],
    'a scribble, hardly pulled': [scrap, wait, pull([x, y], [x - 50, y])],
    'a dash, straight': [line([x, y - 60], [x, y + 60]), wait, pull([x, y], [x - 130, y])],
  };
}

const hold = (seconds: number): Move[] => [
  { wait: 0.3 },
  { ...line([375, 320], [375, 340]), seconds },
];

export const ideas: Ideas = {
  Level_JOT_BallSheep_1: shots({ x: 200, y: 570 }),
  Level_JOT_BallSheep_2: shots({ x: 170, y: 630 }),
  Level_JOT_BallSheep_3: shots({ x: 170, y: 570 }),
  Level_JOT_Ball_1: {
    'a bowl, left alone': [line([290, 650], [300, 560], [450, 560], [460, 650])],
    'a bowl, held': [line([290, 650], [300, 560], [450, 560], [460, 650]), ...hold(9)],
    'a V': [line([280, 690], [375, 540], [470, 690]), ...hold(9)],
    'a flat line, held': [line([200, 600], [550, 600]), ...hold(9)],
    'a bow': [line([250, 560], [375, 640], [500, 560]), ...hold(9)],
    'a shallow dish': [line([200, 640], [260, 590], [490, 590], [550, 640]), ...hold(9)],
  },
  Level_JOT_Ball_2: {
    'a dish, left alone': [line([70, 700], [100, 640], [650, 640], [680, 700])],
    'a long dish': [line([60, 780], [90, 710], [660, 710], [690, 780]), ...hold(9)],
    'a flat line': [line([60, 740], [690, 740]), ...hold(9)],
    'a W': [line([70, 790], [170, 600], [375, 790], [580, 600], [680, 790]), ...hold(9)],
    'one bowl': [line([90, 760], [110, 640], [230, 640], [250, 760]), ...hold(9)],
  },
  Level_JOT_Ball_3: {
    'a huge dish': [line([60, 720], [75, 620], [675, 620], [690, 720]), ...hold(9)],
    'a bowl that stays': [line([250, 680], [260, 500], [490, 500], [500, 680]), ...hold(9)],
    'the widest dish, carried there in time': [
      line([200, 720], [215, 600], [535, 600], [550, 720]),
      { wait: 1.5 },
      { ...line([375, 320], [255, 340]), seconds: 0.8 },
      { wait: 2 },
      { ...line([255, 320], [495, 360]), seconds: 1.6 },
    ],
  },
  Level_JOT_Ball2_1: {
    'a bar, quick': [
      line([120, 700], [120, 450]),
      { wait: 0.2 },
      { ...line([120, 320], [500, 320]), seconds: 0.4 },
    ],
    'a bar, slow': [
      line([120, 700], [120, 450]),
      { wait: 0.2 },
      { ...line([120, 320], [500, 320]), seconds: 2 },
    ],
    'a fist': [
      line([90, 530], [90, 600], [160, 600], [160, 530], [90, 530]),
      { wait: 0.2 },
      { ...line([120, 320], [500, 320]), seconds: 0.6 },
    ],
    'a hook below': [
      line([60, 650], [60, 470], [200, 470]),
      { wait: 0.2 },
      { ...line([120, 320], [500, 340]), seconds: 0.8 },
    ],
  },
  Level_JOT_Ball2_2: {
    'a bar that hits to the right': [
      line([230, 760], [230, 520]),
      { wait: 0.2 },
      { ...line([230, 320], [560, 320]), seconds: 0.5 },
    ],
    'a box around it': [
      line([280, 550], [280, 740], [470, 740], [470, 550], [290, 550]),
      { wait: 0.2 },
      { ...line([375, 640], [610, 410], [375, 600], [80, 410], [220, 410], [80, 410]), seconds: 4 },
    ],
    'a hood': [
      line([260, 540], [270, 760], [480, 760], [490, 540]),
      { wait: 0.2 },
      { ...line([375, 640], [600, 400], [375, 500], [130, 400]), seconds: 3 },
    ],
    'a ring that sets it on their heads': [
      { draw: ellipse({ x: 375, y: 640 }, 85) },
      { wait: 0.3 },
      {
        ...line(
          [375, 720],
          [225, 640],
          [225, 520],
          [225, 640],
          [130, 640],
          [130, 520],
          [130, 660],
          [375, 700],
          [525, 640],
          [525, 520],
          [525, 640],
          [620, 640],
          [620, 520],
        ),
        seconds: 6,
      },
    ],
  },
};
