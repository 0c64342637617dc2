import { arch, stroke } from '../../kit/strokes';
import type { Ideas, Solution } from '../../shell/solution';
import type { Point } from '../../stage';

/** A box without a floor, as most people draw shelters: up, across and down. */
const hut = ({ x, y }: Point, halfWidth: number, height: number): Solution =>
  stroke(
    [x - halfWidth, y],
    [x - halfWidth, y + height],
    [x + halfWidth, y + height],
    [x + halfWidth, y],
  );

/** A tent. */
const tent = ({ x, y }: Point, halfWidth: number, height: number): Solution =>
  stroke([x - halfWidth, y], [x, y + height], [x + halfWidth, y]);

/** What protects somebody who stands there, more or less well. */
function shelters(feet: Point, widest = 170): Record<string, Solution> {
  const { x, y } = feet;
  const floor = { x, y: y + 6 };
  return {
    'low arch': arch(floor, 100, 190),
    'wide arch': arch(floor, widest, 260),
    hut: hut(floor, 95, 200),
    'high hut': hut(floor, 110, 270),
    tent: tent(floor, widest - 20, 270),
    roof: stroke([x - 130, y + 200], [x + 130, y + 200]),
    'roof in the air': stroke([x - 130, y + 240], [x + 130, y + 240]),
    ring: [
      {
        draw: Array.from({ length: 31 }, (_, i) => ({
          x: x - 115 * Math.sin((i / 30) * 2 * Math.PI),
          y: y + 118 - 112 * Math.cos((i / 30) * 2 * Math.PI),
        })),
      },
    ],
  };
}

export const ideas: Ideas = {
  POTK_DU_1: {
    'short bridge': stroke([200, 445], [550, 445]),
    'high bridge': stroke([150, 525], [600, 525]),
    'arched bridge': arch({ x: 375, y: 440 }, 210, 60),
    'sagging bridge': stroke([160, 450], [375, 425], [590, 450]),
    'lid on the spikes': stroke([240, 250], [510, 250]),
  },
  POTK_DU_3: {
    bridge: stroke([330, 365], [620, 365]),
    'high bridge': stroke([320, 420], [620, 420]),
    'arched bridge': arch({ x: 475, y: 350 }, 150, 110),
    'line high above the button': stroke([40, 1000], [180, 1000]),
    'short line on the button': stroke([85, 870], [135, 870]),
    'hook on the button': stroke([110, 850], [110, 960]),
  },
  POTK_DU_12: {
    'weight in the basket': stroke([580, 700], [636, 700], [580, 720], [636, 740]),
    'long line above the basket': stroke([500, 720], [700, 720]),
    'post in the basket': stroke([608, 640], [608, 800]),
    'line on the beam': stroke([570, 570], [646, 570]),
    'wall before the ball': stroke([250, 340], [250, 500]),
  },
  POTK_DU_4: {
    'short track': stroke([150, 610], [560, 610]),
    'track down hill': stroke([100, 640], [640, 600]),
    'rod to the button': stroke([200, 630], [690, 630]),
    bridge: stroke([360, 355], [620, 355]),
  },
  POTK_DU_9: {
    'lid above the sheep': stroke([170, 480], [580, 480]),
    'lid on the fans': stroke([180, 400], [570, 400]),
    'cover over the first fan': stroke([170, 420], [350, 420]),
    tunnel: stroke([150, 315], [150, 500], [600, 500], [600, 315]),
    'shield below the spikes': stroke([140, 600], [610, 600]),
  },
  POTK_DU_11: {
    'line on the left end': stroke([230, 460], [320, 480]),
    'line on the right end': stroke([440, 480], [540, 500]),
    'bridge over all': stroke([170, 380], [600, 480]),
    'post below the right end': stroke([520, 190], [520, 430]),
    'post below the left end': stroke([250, 190], [250, 350]),
  },
  POTK_DU_7: {
    'lower roof': stroke([45, 520], [725, 520]),
    'short roof': stroke([60, 530], [700, 530]),
    tunnel: stroke([40, 320], [40, 500], [600, 500], [600, 320]),
    'wall before the ball': stroke([330, 320], [330, 700]),
    'net round the ball': stroke([560, 480], [560, 680], [740, 680], [740, 480]),
  },
  POTK_DU_8: {
    'wall on the slope': stroke([180, 380], [200, 600]),
    'wall behind the sheep': stroke([240, 320], [240, 520]),
    'lid over the sheep': arch({ x: 330, y: 320 }, 110, 190),
    'stop at the slope': stroke([130, 440], [260, 440], [260, 320]),
    'wedge at the boulder': stroke([160, 400], [160, 560], [250, 320]),
  },
  POTK_DU_2: {
    bridge: stroke([230, 380], [570, 380]),
    roof: stroke([40, 620], [330, 620]),
    'roof and bridge': stroke([45, 600], [330, 600], [330, 380], [560, 380]),
    'bridge with a wall and a roof': stroke([560, 375], [30, 375], [30, 640], [320, 640]),
    tunnel: stroke([30, 370], [30, 600], [560, 600], [560, 375], [270, 375]),
  },
  POTK_DU_10: {
    'flat vault': arch({ x: 370, y: 320 }, 215, 105),
    'high vault': arch({ x: 370, y: 320 }, 225, 190),
    bridge: stroke([150, 400], [600, 400]),
    table: stroke([160, 320], [190, 410], [550, 410], [580, 320]),
    'roof below the spikes': stroke([170, 600], [570, 600]),
  },
  POTK_DU_5: {
    'straight bridge': stroke([160, 395], [590, 495]),
    'bent bridge': stroke([150, 395], [400, 520], [600, 500]),
    'high arch': stroke([130, 395], [300, 580], [430, 620], [590, 500]),
    hump: stroke([150, 390], [330, 500], [480, 560], [590, 495]),
  },
  POTK_DU_6: {
    'line on the ledges': stroke([110, 495], [640, 495]),
    'high bridge': stroke([110, 640], [640, 640]),
    'slack line': stroke([100, 530], [375, 470], [650, 530]),
    'wide lid': stroke([40, 560], [710, 560]),
    'short lid': stroke([135, 500], [615, 500]),
  },
  DrawLine_PIM_1: shelters({ x: 375, y: 240 }),
  DrawLine_PIM_2: shelters({ x: 375, y: 240 }),
  DrawLine_PIM_3: {
    ...shelters({ x: 240, y: 289 }),
    'slanted post': stroke([575, 215], [535, 312]),
    'table under the right end': stroke([500, 215], [500, 296], [570, 305], [570, 215]),
    'roof below the spikes': stroke([130, 600], [350, 600]),
    'roof over the right end': arch({ x: 540, y: 215 }, 90, 250),
    'post under the left end': stroke([200, 215], [200, 270]),
  },
  DrawLine_PIM_4: {
    ...shelters({ x: 600, y: 240 }),
    'wall before him': stroke([510, 245], [510, 560]),
    'prop under the last stone': stroke([530, 245], [460, 560]),
  },
  DrawLine_PIM_5: shelters({ x: 490, y: 320 }),
  DrawLine_PIM_6: {
    'lid on the hole': stroke([190, 450], [560, 450]),
    'high lid': stroke([160, 530], [590, 530]),
    'vault over the hole': arch({ x: 375, y: 430 }, 170, 120),
    'plug above him': stroke([265, 400], [485, 400]),
    'arch in the hole': arch({ x: 375, y: 216 }, 100, 190),
  },
  DrawLine_PIM_7: shelters({ x: 375, y: 240 }),
  DrawLine_PIM_8: {
    ...shelters({ x: 375, y: 330 }),
    'cap around the pillar': stroke([285, 200], [285, 520], [465, 520], [465, 200]),
  },
  DrawLine_PIM_9: {
    ...shelters({ x: 390, y: 210 }),
    'roof from the slope': stroke([190, 290], [300, 470], [470, 470], [620, 215]),
  },
  Level_PIM_DrawLine2: shelters({ x: 375, y: 240 }),
  Level_PIM_DrawLine3: {
    ...shelters({ x: 150, y: 240 }, 115),
    'wall before him': stroke([280, 245], [280, 520]),
    'buffer at the ramp': stroke([390, 440], [390, 640]),
  },
};
