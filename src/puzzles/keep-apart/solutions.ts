import type { Move, Solution } from '../../shell/solution';

/** A straight stroke, over the ground and what stands there. */
export const cut = (...[x1, y1, x2, y2]: [number, number, number, number]): Move => ({
  draw: [
    { x: x1, y: y1 },
    { x: x2, y: y2 },
  ],
  in: 'dituNode',
});

export const solutions: Record<string, Solution> = {
  level_cutAni_4: [cut(-260, 135, 260, 135), cut(-260, -130, 260, -130)],
  level_cutAni_5: [cut(-322, 180, 330, -104)],
  level_cutAni_6: [cut(0, 360, 0, -400), cut(-322, -20, 330, -20)],
  level_cutAni_7: [cut(-300, 350, 330, -330), cut(300, 350, -330, -330)],
  level_cutAni_8: [cut(-115, 400, -115, -400), cut(115, 400, 115, -400)],
  level_cutAni_9: [
    cut(-322, 63, 330, 177),
    cut(-322, -172, 330, -58),
    cut(-160, 400, -25, -400),
    cut(25, 400, 160, -400),
  ],
  level_cutAni_10: [cut(-322, 78, 330, 78), cut(140, -400, -307, 375), cut(307, 375, -140, -400)],
  level_cutAni_1: [cut(-92, 400, 251, -400), cut(92, 400, -251, -400)],
  level_cutAni_2: [cut(-322, -75, 330, 145), cut(70, 200, 70, -400)],
  level_cutAni_3: [cut(-160, 400, -150, -400), cut(-33, 400, 153, -400), cut(322, 266, -330, 123)],
};
