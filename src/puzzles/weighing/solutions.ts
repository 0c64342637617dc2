import type { Solution } from '../../shell/solution';
import { lotsOf } from './goods';
import { rows } from './offers';
import { Plan } from './plan';

const at = (x: number, y = 0) => ({ x, y });

/** How each order is met; most need one cut. */
const plans: Record<string, (goods: Plan) => Plan> = {
  level_cutMeat_1: (pizza) => pizza.cutOff(1 / 2),
  level_cutMeat_2: (baguette) => baguette.cutOff(1 / 3),
  level_cutMeat_3: (melon) => melon.cutOff(1 / 4),
  level_cutMeat_4: (ham) => ham.cutOff(3 / 4, -45),
  level_cutMeat_5: (berries) =>
    berries.cut(at(0, 170), at(0, -30)).take(at(-200, 60), at(200, 60), at(30, 50)),
  level_cutMeat_7: (bars) => bars.take(at(-50, 70), at(98, -70)),
  level_cutMeat_8: (villa) => villa.cutOff(1 / 2),
  level_cutMeat_9: (gem) => gem.cutOff(1 / 4),
  level_cutMeat_11: (cheese) => cheese.cutOff(0.6, 180),
  level_cutMeat_12: (cake) => cake.cutOff(1 / 3),
  level_cutMeat_13: (croissant) => croissant.cutOff(0.4, -45),
  level_cutMeat_14: (steak) => steak.cutOff(1 / 4, 225),
  level_cutMeat_15: (cake) => cake.cutOff(0.65),
  level_cutMeat_16: (fish) => fish.cutOff(2 / 3, 180),
  level_cutMeat_17: (bar) => bar.cutOff(70 / 240, 180),
  level_cutMeat_18: (note) => note.cutOff(0.3),
  level_cutMeat_19: (cake) => cake.cutOff(0.05, 45),
  level_cutMeat_20: (fruit) => fruit.cutOff(1 / 2, 90),
  level_cutMeat_21: (star) => star.cutOff(0.1, 90),
  level_cutMeat_22: (sausage) => sausage.cutOff(1 / 3, 90),
  level_cutMeat_23: (pear) => pear.cutOff(1 / 2, 90),
  level_cutMeat_24: (moon) => moon.cutOff(3 / 4),
  level_cutMeat_25: (pizza) => pizza.cutOff(1 / 4).cutOff(1 / 3, 180),
  level_cutMeat_26: (cake) => cake.cutOff(1 / 2),
  level_cutMeat_27: (heart) => heart.cutOff(520 / 1314),
  level_cutMeat_28: (melon) =>
    melon
      .cut(at(0, 205), at(0, -205))
      .cut(at(-205, 0), at(205, 0))
      .cut(at(-150, -150), at(150, 150))
      .take(at(50, 110)),
  level_cutMeat_29: (clock) =>
    clock.cut(at(0, 205), at(0, -205)).cut(at(175, 101), at(-175, -101)).take(at(60, 110)),
  level_cutMeat_30: (lobster) => lobster.cutOff(1 / 5, 90),
  level_cutMeat_31: (fruit) => fruit.cutOff(0.8),
  level_cutMeat_32: (bar) => bar.cutOff(235 / 240, 45),
  level_cutMeat_41: (cake) => cake.cutOff(1 / 3, 27),
};

export const solutions: Record<string, Solution> = Object.fromEntries(
  Object.entries(plans).map(([name, plan]) => [
    name,
    plan(new Plan(...lotsOf(rows[name].goods))).moves,
  ]),
);
