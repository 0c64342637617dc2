/*
 * Holds named strokes for bee levels, keyed first by prefab and then by the name of the idea. The
 * level tests look one up as ideas[prefab][name] and play it, so renaming a key breaks a case that
 * asks for it. An idea need not win: 'post' for Level_JOT_gazi is played there and has to lose.
 * The coordinates are those of the boards, with y growing upwards, so strokes must move along when
 * the ground or the animals of their board do.
 */
import { arch, ring, shelters, stroke } from '../../kit/strokes';
import type { Ideas } from '../../shell/solution';

/**
 * Where shelters are spread in after strokes written by hand, a shelter of the same name would
 * replace the stroke. The numbers are fitted to the boards. In Level_JOT_DrawLineMF3 the banks end
 * at x 140 and 610, with their tops at 480: 'short lid' runs from 110 to 640 at 495, so it
 * overlaps both by 30, while 'lid in the trench', from 155 to 600 at 450, fits between them. In
 * Level_JOT_DrawLineMF18 the slope is at y 315 where x is 405, so the door starts at 320, just
 * clear of the earth, inside which the pen draws nothing.
 */
export const ideas: Ideas = {
  Level_JOT_DrawLineMF1: shelters({ x: 330, y: 240 }),
  Level_JOT_DrawLineMF2: shelters({ x: 375, y: 300 }),
  Level_JOT_DrawLineMF3: {
    'short lid': stroke([110, 495], [640, 495]),
    'lid in the trench': stroke([155, 450], [600, 450]),
    'high lid': stroke([80, 600], [670, 600]),
    'bow over the trench': stroke([80, 490], [375, 590], [670, 490]),
    'dome in the trench': stroke([245, 210], [270, 430], [480, 430], [505, 210]),
  },
  Level_JOT_DrawLineMF4: shelters({ x: 450, y: 240 }, 200),
  Level_JOT_DrawLineMF5: shelters({ x: 330, y: 240 }, 200),
  Level_JOT_DrawLineMF6: shelters({ x: 375, y: 430 }),
  Level_JOT_DrawLineMF7: {
    'door in the mouth': stroke([380, 250], [380, 490]),
    'long door': stroke([320, 250], [320, 570]),
    'slanting door': stroke([200, 250], [335, 680]),
    'around the chick': stroke([430, 250], [440, 450], [630, 450], [645, 250]),
    'curl on the roof': stroke([280, 250], [290, 670], [550, 680]),
  },
  Level_JOT_DrawLineMF8: shelters({ x: 420, y: 240 }, 200),
  Level_JOT_DrawLineMF9: {
    'level dome': stroke([200, 450], [210, 650], [450, 650], [460, 440]),
    ...shelters({ x: 330, y: 395 }),
  },
  Level_JOT_DrawLineMF10: {
    'high lid': stroke([40, 700], [710, 700]),
    'lid in the valley': stroke([160, 440], [590, 440]),
    ...shelters({ x: 375, y: 230 }, 125),
  },
  Level_JOT_DrawLineMF11: shelters({ x: 375, y: 393 }),
  Level_JOT_gazi: {
    post: stroke([400, 250], [400, 480]),
    'high wall': stroke([450, 250], [450, 800]),
    'long floor': stroke([150, 250], [600, 250]),
    hook: stroke([420, 250], [420, 500], [700, 500]),
    ...shelters({ x: 610, y: 240 }, 110),
  },
  Level_JOT_gazi2: {
    'short lid': stroke([210, 445], [590, 445]),
    'high lid': stroke([150, 560], [650, 560]),
    bow: stroke([190, 440], [400, 520], [610, 440]),
    wall: stroke([190, 445], [190, 800]),
    'dome in the pit': arch({ x: 400, y: 235 }, 110, 180),
  },
  Level_JOT_gazi3: {
    post: stroke([480, 250], [480, 480]),
    door: stroke([450, 250], [450, 720]),
    ...shelters({ x: 640, y: 240 }, 100),
  },
  Level_JOT_DrawLineMF12: shelters({ x: 520, y: 270 }),
  Level_JOT_DrawLineMF13: {
    'hat on the pole': stroke([480, 400], [480, 760], [640, 760], [640, 400]),
    'ring on the pole': ring({ x: 560, y: 680 }, 115),
    'box over the hive': stroke([90, 250], [90, 430], [310, 430], [310, 250]),
    'tent over the hive': stroke([70, 250], [200, 450], [330, 250]),
    'lid on the hive': stroke([80, 380], [320, 380]),
  },
  Level_JOT_DrawLineMF14: shelters({ x: 210, y: 240 }, 180),
  Level_JOT_DrawLineMF15: {
    'wide box': stroke([80, 250], [90, 560], [640, 560], [650, 250]),
    ...shelters({ x: 330, y: 280 }),
  },
  Level_JOT_DrawLineMF16: shelters({ x: 375, y: 240 }, 200),
  Level_JOT_DrawLineMF17: {
    'short lid': stroke([30, 495], [465, 495]),
    'lid in the pit': stroke([80, 440], [410, 440]),
    ...shelters({ x: 600, y: 480 }, 125),
  },
  Level_JOT_DrawLineMF18: {
    door: stroke([405, 320], [405, 700]),
    'roof and door': stroke([90, 600], [120, 720], [400, 720], [400, 330]),
    ...shelters({ x: 200, y: 470 }),
  },
  Level_JOT_DrawLineMF19: {
    bowl: arch({ x: 375, y: 470 }, 130, -110),
    bridge: stroke([60, 345], [690, 345]),
    ...shelters({ x: 375, y: 480 }),
  },
  Level_JOT_DrawLineMF20: {
    'wide box': stroke([100, 250], [100, 500], [650, 500], [650, 250]),
    m: stroke([100, 250], [110, 450], [375, 450], [640, 450], [650, 250]),
    roof: stroke([80, 470], [670, 470]),
    ...shelters({ x: 215, y: 240 }, 110),
  },
  Level_JOT_DrawLineMF21: {
    aside: stroke([100, 800], [250, 800]),
    'short door': stroke([445, 250], [445, 460]),
    'door with a handle': stroke([440, 250], [440, 670], [560, 670]),
    'around him': stroke([530, 250], [535, 450], [670, 450]),
    'behind the step': stroke([535, 250], [535, 560]),
    tent: arch({ x: 600, y: 245 }, 70, 200),
  },
};
