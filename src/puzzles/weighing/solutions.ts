import type { Move, Solution } from '../../shell/solution';
import { turned } from '../../stage';
import { lotsOf } from './goods';
import { sugarHeart } from './heart';
import { rows } from './offers';
import { Plan } from './plan';
import { PLATE } from './plate';

const at = (x: number, y = 0) => ({ x, y });

/** How each order is met; most need one cut. */
const plans: Record<string, (goods: Plan) => Plan> = {
  level_cutMeat_1: (pizza) => pizza.cutOff(1 / 2),
  level_cutMeat_2: (baguette) => baguette.cutOff(1 / 3),
  level_cutMeat_3: (melon) => melon.cutOff(1 / 4),
  level_cutMeat_4: (ham) => ham.cutOff(3 / 4, -45),
  level_cutMeat_5: (berries) =>
    berries.cut(at(0, 170), at(0, -30)).take(at(-200, 60), at(200, 60), at(30, 50)),
  level_cutMeat_8: (villa) => villa.cutOff(1 / 2),
  level_cutMeat_9: (gem) => gem.cutOff(1 / 4),
  level_cutMeat_11: (cheese) => cheese.cutOff(1 / 6, 101.5),
  level_cutMeat_12: (cake) => cake.cutOff(1 / 3),
  level_cutMeat_13: (croissant) =>
    croissant
      .cut(at(93, 200), at(93, -20))
      .cut(at(-195, -96), at(60, -96))
      .take(at(140, 60), at(-30, -140)),
  level_cutMeat_14: (steak) => steak.cutOff(1 / 4, 225),
  level_cutMeat_15: (cake) => cake.cutOff(0.6),
  level_cutMeat_16: (fish) => fish.cutOff(0.84, 180),
  level_cutMeat_17: (bar) =>
    bar
      .cut(at(75, 200), at(75, -200))
      .cut(at(275, 78), at(60, 78))
      .cut(at(160, 205), at(160, 90))
      .take(at(170, 0), at(210, 130)),
  level_cutMeat_18: (note) => note.cutOff(0.3),
  level_cutMeat_19: (painting) => painting.cutOff(0.05, 45),
  level_cutMeat_20: (fruit) => fruit.cutOff(1 / 2, 90),
  level_cutMeat_21: (star) => star.cutOff(0.085, 90),
  level_cutMeat_22: (sausage) => sausage.cut(at(125, 165), at(125, 45)).take(at(-60, 110)),
  level_cutMeat_23: (pear) => pear.cutOff(1 / 2, 90),
  level_cutMeat_24: (moon) => moon.cutOff(3 / 4),
  level_cutMeat_25: (pizza) => pizza.cutOff(1 / 4).cutOff(1 / 3, 180),
  level_cutMeat_26: (cake) => cake.cutOff(1 / 2),
  level_cutMeat_27: (heart) =>
    heart.cut(at(24, 190), at(24, -190)).cut(at(-230, 64), at(24, 64)).take(at(-80, 0)),
  level_cutMeat_28: (bread) =>
    bread
      .cut(at(0, 205), at(0, -205))
      .cut(at(-205, 0), at(205, 0))
      .cut(at(-150, -150), at(150, 150))
      .take(at(50, 110)),
  level_cutMeat_29: (clock) =>
    clock.cut(at(0, 205), at(0, -205)).cut(at(175, 101), at(-175, -101)).take(at(60, 110)),
  level_cutMeat_30: (lobster) =>
    lobster
      .cut(at(-215, 40), at(-85, 40))
      .cut(at(215, 40), at(85, 40))
      .take(at(-140, 90), at(140, 90)),
  level_cutMeat_31: (vegetables) =>
    vegetables.take(at(-165, 75), at(-70, -85), at(50, 80), at(165, -75)),
  level_cutMeat_32: (bar) => bar.take(at(0)),
  level_cutMeat_41: (cake) => cake.cutOff(1 / 3, 27),
};

const stroke = (...[x1, y1, x2, y2]: [number, number, number, number]): Move => ({
  draw: [at(x1, y1), at(x2, y2)],
  in: 'goods',
});
const carry = (x: number, y: number): Move => ({ draw: [at(x, y), PLATE], in: 'goods' });
const loop = (corners: number, radii: readonly number[]): Move => ({
  draw: Array.from({ length: corners + 1 }, (_, i) =>
    turned(at(0, radii[i % radii.length]), (360 * i) / corners),
  ),
  in: 'goods',
});

const cutInHalf = stroke(0, 195, 0, -195);

/** Where something comes to light, or is no plain cut. */
const others: Record<string, Solution> = {
  level_cutMeat_6: [stroke(58, 200, 58, -200), carry(115, 45)],
  level_cutMeat_7: [
    carry(-50, 70),
    carry(98, -70),
    { wait: 4 },
    carry(195, 70),
    carry(-146, -70),
    carry(-50, 70),
  ],
  level_cutMeat_10: [stroke(40, 190, -190, -40), carry(-120, 120)],
  level_cutMeat_33: [cutInHalf, carry(-165, -60), carry(165, -60)],
  level_cutMeat_35: [
    cutInHalf,
    carry(-165, -60),
    carry(165, -60),
    stroke(45, 175, 45, -60),
    carry(72, 60),
  ],
  level_cutMeat_34: [cutInHalf, cutInHalf, cutInHalf, carry(0, 0)],
  level_cutMeat_36: [cutInHalf, carry(-110, 20)],
  level_cutMeat_39_1: [cutInHalf, carry(-90, -90), carry(0, 0)],
  level_cutMeat_37: [
    ...Array.from({ length: 4 }, () => stroke(-165, 100, -165, -140)),
    carry(-215, -20),
    carry(165, -60),
  ],
  level_cutMeat_38: [cutInHalf, carry(-172, 104), carry(-150, 12), carry(194, 58)],
  level_cutMeat_42: [stroke(-130, 160, -130, -160), carry(-170, -70), carry(-185, 0)],
  level_cutMeat_40: [
    ...Array.from({ length: 3 }, () => stroke(-160, 0, 160, 0)),
    { wait: 1 },
    stroke(-180, 170, -180, -40),
    carry(-210, 65),
    carry(-60, -65),
    carry(60, 65),
  ],
  level_JOT_ggl: [carry(-208, 80), carry(-104, 80), carry(0, 80)],
  level_JOT_ggl1: [
    {
      draw: [-100, -65, -30, 5, 40, 75, 105].flatMap((y, i) =>
        [-175, 175].map((x) => at(i % 2 ? -x : x, y)),
      ),
      in: 'foil',
    },
  ],
  level_DrawMeat_1: [{ draw: sugarHeart(), in: 'goods' }, carry(0, 0)],
  level_DrawMeat_2: [loop(36, [101]), carry(0, 0)],
  level_DrawMeat_3: [loop(10, [133, 60]), carry(0, 0)],
};

export const solutions: Record<string, Solution> = { ...others };

// Planning takes a while, and a tip needs only one of them.
for (const [name, plan] of Object.entries(plans)) {
  const get = () => plan(new Plan(...lotsOf(rows[name].goods))).moves;
  Object.defineProperty(solutions, name, { get, enumerable: true });
}
