import type { Ideas, Move } from '../../shell/solution';
import { PLATE } from './plate';

const stroke = (...[x1, y1, x2, y2]: [number, number, number, number]): Move => ({
  draw: [
    { x: x1, y: y1 },
    { x: x2, y: y2 },
  ],
  in: 'goods',
});
const carry = (x: number, y: number): Move => ({ draw: [{ x, y }, PLATE], in: 'goods' });

const down = stroke(0, 205, 0, -205);
const across = stroke(-215, 0, 215, 0);

export const ideas: Ideas = {
  level_cutMeat_30: {
    'cuts through the claws': [stroke(-220, 60, 220, 60), carry(-150, 130), carry(150, 130)],
    'cuts the arms, claw by claw': [
      stroke(-75, 60, -110, -40),
      carry(-150, 100),
      stroke(75, 60, 110, -40),
      carry(150, 100),
    ],
  },
  level_cutMeat_22: {
    'cuts at the bend': [stroke(130, 165, 130, 45), carry(-100, 110)],
    'cuts the last stretch': [stroke(-120, -52, -120, -165), carry(100, -110)],
  },
  level_cutMeat_23: {
    'cuts down the middle': [down, carry(90, -60)],
    'cuts where it is widest': [stroke(-200, -50, 200, -50), carry(0, 60)],
  },
  level_cutMeat_25: {
    'cuts beside the cat': [
      stroke(75, 205, 75, -205),
      carry(125, 0),
      stroke(-75, 205, -75, -205),
      carry(-125, 0),
    ],
    'above and below': [
      stroke(-205, 72, 205, 72),
      carry(0, 125),
      stroke(-205, -72, 205, -72),
      carry(0, -125),
    ],
  },
  level_cutMeat_18: { 'cuts a third': [stroke(75, 205, 75, -205), carry(150, 0)] },
  level_cutMeat_15: { 'cuts behind the third row': [stroke(45, 190, 45, -190), carry(-100, 50)] },
  level_cutMeat_13: {
    'cuts both tips': [stroke(170, 170, -170, -170), carry(150, 70), carry(-70, -150)],
  },
  level_cutMeat_1: {
    'cuts across': [across, carry(0, 90)],
    'cuts aslant': [stroke(-150, 150, 150, -150), carry(90, 90)],
    'cuts twice, takes two': [down, across, carry(-80, 80), carry(-80, -80)],
  },
  level_cutMeat_2: { 'cuts at the third notch': [stroke(85, 140, 85, -140), carry(170, 0)] },
  level_cutMeat_3: { 'halves the half': [down, across, carry(80, 80)] },
  level_cutMeat_4: { 'sells all but the bone': [stroke(40, 150, -150, -40), carry(40, -40)] },
  level_cutMeat_5: {
    'cuts one across': [stroke(-70, 75, 70, 75), carry(-200, 70), carry(200, 70), carry(0, 40)],
  },
  level_cutMeat_7: {
    'four and three': [carry(-50, 70), carry(98, -70)],
    'all but the three': [carry(-50, 70), carry(-146, -70), carry(195, 70)],
    'all of them': [carry(-50, 70), carry(-146, -70), carry(195, 70), carry(98, -70)],
  },
  level_cutMeat_8: { 'keeps the roof': [stroke(-235, -14, 235, -14), carry(60, 70)] },
  level_cutMeat_9: { 'halves the half': [down, stroke(-250, 55, 250, 55), carry(90, 110)] },
  level_cutMeat_12: {
    'cuts pieces like a pie': [
      down,
      stroke(-180, 104, 180, -104),
      stroke(-180, -104, 180, 104),
      carry(60, 110),
      carry(130, 0),
    ],
  },
  level_cutMeat_26: {
    'a block and a half': [
      stroke(-280, 28, 55, 28),
      stroke(-122, -195, -122, 14),
      carry(-120, 90),
      carry(-185, -85),
    ],
  },
  level_cutMeat_28: { 'cuts off a piece': [stroke(111, 205, 111, -205), carry(145, 0)] },
  level_cutMeat_29: { 'cuts off a piece': [stroke(95, 205, 95, -205), carry(130, 0)] },
};
