import type { Container } from './FillLevel';
import type { Thing } from './things';

const points = (...all: (readonly [x: number, y: number])[]) => all.map(([x, y]) => ({ x, y }));

/** A container, and what belongs into it: how often each thing. */
export interface Bottle {
  plan: Container;
  /** Whichever sticks out may say why. */
  things: readonly (Thing & { count: number; says?: string })[];
  /** An order in which everything fits, by the things' numbers. */
  order: string;
}

const marble: Thing = { picture: 'things/ball-blue', width: 42 };
const dice: Thing = { picture: 'things/dice', width: 74, height: 74 };
const pig: Thing = { picture: 'things/pig-round', width: 186, eats: 'things/apple' };
const apple: Thing = { picture: 'things/apple', width: 84 };
const chest: Thing = { picture: 'things/crate', width: 176, height: 116 };
const basketball: Thing = { picture: 'things/basketball', width: 150 };
const orange: Thing = { picture: 'things/orange', width: 92 };
const melon: Thing = { picture: 'things/watermelon', width: 190 };
const crate: Thing = { picture: 'things/crate', width: 118, height: 118 };
const book: Thing = { picture: 'things/book', width: 200, height: 54 };
const log: Thing = { picture: 'things/log', width: 250, height: 62 };

/** By the names of their levels. */
export const bottles: Record<string, Bottle> = {
  // It all fits only when the pig sits on the apples: then he eats them up.
  level_fullBottle: {
    plan: { wall: points([-112, 150], [-112, -215], [112, -215], [112, 150]), color: 0x5fb8f0 },
    things: [
      { ...pig, count: 1, says: '箱子挡着苹果，我够不着！' },
      { ...chest, count: 1, says: '苹果在小猪头上，他够不着！' },
      { ...apple, count: 4, says: '嘿嘿，小猪够不着我们！' },
    ],
    order: '222201',
  },
  // The ball is the cork: it stays above the neck, and nothing gets past it.
  level_fullBottle2: {
    plan: {
      wall: points(
        [-120, 225],
        [-74, 100],
        [-190, 10],
        [-190, -170],
        [190, -170],
        [190, 10],
        [74, 100],
        [120, 225],
      ),
      color: 0x7ad07a,
    },
    things: [
      { ...basketball, count: 1 },
      { ...orange, count: 4 },
      { ...dice, count: 3 },
    ],
    order: '11112220',
  },
  // The melon fills the tip, and small things find their way past it.
  level_fullBottle3: {
    plan: { wall: points([-210, 172], [0, -200], [210, 172]), color: 0xff9fb0 },
    things: [
      { ...melon, count: 1 },
      { ...orange, count: 2 },
      { ...marble, count: 5 },
    ],
    order: '01122222',
  },
  // Small things go where the melon leaves room.
  level_fullBottle4: {
    plan: {
      wall: points([-195, 132], [-140, -90], [-60, -190], [60, -190], [140, -90], [195, 132]),
      color: 0x5fd0c8,
    },
    things: [
      { ...melon, count: 1 },
      { ...book, count: 1 },
      { ...crate, count: 1 },
      { ...marble, count: 6 },
    ],
    order: '201333333',
  },
  // Only oranges fit into the well.
  level_fullBottle5: {
    plan: {
      wall: points(
        [-190, 200],
        [-190, -40],
        [-70, -40],
        [-70, -190],
        [70, -190],
        [70, -40],
        [190, -40],
        [190, 200],
      ),
      color: 0xb894ff,
    },
    things: [
      { ...crate, count: 1 },
      { ...book, count: 2 },
      { ...orange, count: 2 },
      { ...dice, count: 2 },
    ],
    order: '2201133',
  },
  // Who is long lies down first.
  level_fullBottle6: {
    plan: { wall: points([-150, 90], [-150, -160], [150, -160], [150, 90]), color: 0xffb25a },
    things: [
      { ...log, count: 2 },
      { ...orange, count: 2 },
      { ...marble, count: 4 },
    ],
    order: '00112222',
  },
};

/**
 * A few steps add or multiply balls until the heap reaches a line. Who first gathers and then takes
 * five times as many gets there with 40; 30 are too few and 50 too many.
 */
export const jar = {
  plan: { wall: points([-130, 180], [-130, -170], [130, -170], [130, 180]), color: 0x5fb8f0 },
  item: { picture: 'things/ball-orange', width: 42 } satisfies Thing,
  /** How high the heap must reach. */
  line: 130,
  buttons: ['+_3', '+_5', 'x_2', 'x_5'],
  order: ['+_3', '+_5', 'x_5'],
};
