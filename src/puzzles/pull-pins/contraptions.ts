import { Guide } from '../../kit/guide';
import { task } from '../../shell/levels/task';
import { Node } from '../../stage';
import { bomb } from './boobNode';
import { cart } from './carNode';
import { fish } from './fish';
import { pin } from './fishChaTouch';
import { type fishNode, rider, swimmer } from './fishNode';
import { cupboard, exit, post, ramp, tower, water } from './house';
import { TAG } from './tags';
import {
  aim,
  booster,
  buffer,
  cat,
  catcher,
  cheese,
  crate,
  flight,
  leapingCat,
  springboard,
  trap,
} from './things';

const EAT = '帮助小老鼠吃到奶酪';
const FLEE = '帮助小老鼠逃跑';

/** A tower in which a mouse rides on a cart. */
function ride(car: Node, forces: Partial<fishNode['given']>, ...things: Node[]): Node {
  const Cheese = things.find(({ name }) => name === 'cheese');
  const hero = rider('mouse', { targetNode: car, Cheese, ...forces });
  return new Node('contraption', {}, task(Cheese ? EAT : FLEE), ...things, hero, car).add(fish, {
    hero,
  });
}

/** This time the cat rides. One pin must stay: it carries the fish, above the dog. */
function catRide(): Node {
  const car = cart({ x: 248, y: 272 });
  const Cheese = cheese({ x: -140, y: -292 }, 'things/fish');
  const hero = rider('cat', { targetNode: car, Cheese });
  return new Node(
    'contraption',
    {},
    task('帮助小猫吃到鱼'),
    tower(-190, 330),
    ramp([330, 290], [-40, 200]),
    ramp([-190, 90], [190, 0]),
    ramp([330, -255], [60, -288]),
    cupboard({ left: 47, right: 330, top: -318 }),
    pin({ name: 'gate', x: 195, y: 264, angle: 90, length: 160 }),
    pin({ name: 'floor', x: -48, y: 185, angle: 180, length: 200 }),
    pin({ name: 'shelf', x: 52, y: -301, angle: 180, length: 300 }),
    catcher('dog', { x: -75, y: -470 }),
    Cheese,
    hero,
    car,
  ).add(fish, { hero, wish: 'things/fish' });
}

/** Some pins are in the way, one is a floor. */
const gatesAndFloors = () =>
  ride(
    cart({ x: -248, y: 272 }),
    { isLeft: false },
    tower(-330, 190),
    ramp([-330, 290], [40, 200]),
    ramp([190, 30], [-190, -60]),
    ramp([-330, -190], [40, -280]),
    cupboard({ left: -330, right: 40, top: -345 }),
    pin({ name: 'gate', x: -195, y: 264, angle: 90, length: 160 }),
    pin({ name: 'floor', x: 48, y: 185, length: 200 }),
    pin({ name: 'gate2', x: -60, y: -248, angle: 90, length: 130 }),
    pin({ name: 'shelf', x: 48, y: -290, length: 200 }),
    cheese({ x: 120, y: -281 }),
    cat({ x: 115, y: -470 }),
  ).add(Guide, {
    way: [
      { x: -195, y: 424 },
      { x: -195, y: 590 },
    ],
  });

/** A crate closes the pit in which a trap waits, as long as the pit has a floor. */
const crateInPit = () =>
  ride(
    cart({ x: 248, y: 272 }),
    {},
    tower(-190, 330),
    ramp([330, 290], [-40, 200]),
    ramp([-190, 90], [190, 0]),
    ramp([330, -255], [60, -288]),
    cupboard({ left: 47, right: 330, top: -318 }),
    post({ x: -83, y: -470, height: 160 }),
    trap({ x: -12, y: -391 }),
    pin({ name: 'gate', x: 195, y: 264, angle: 90, length: 160 }),
    pin({ name: 'floor', x: -48, y: 185, angle: 180, length: 200 }),
    pin({ name: 'hook', x: 52, y: -170, angle: 180, length: 300 }),
    pin({ name: 'shelf', x: -72, y: -301, angle: 180, length: 176 }),
    pin({ name: 'base', x: 44, y: -400, angle: 180, length: 292 }),
    crate({ x: -12, y: -161, size: 92 }),
    cheese({ x: -140, y: -292 }),
  );

const overTheCat = { x: 62000, y: 72000 };
/** The cart stops, and the mouse flies on over the cat. */
const leap = () =>
  ride(
    cart({ x: 108, y: 272 }),
    { force1: overTheCat, isLeft: false },
    tower(-330, 190),
    flight({ x: -147, y: 30 }, overTheCat, 0.75),
    ramp([190, 290], [-190, 200]),
    ramp([-330, 0], [-90, -60]),
    cupboard({ left: -330, right: -72, top: -105 }),
    aim({ x: -200, y: 20 }),
    pin({ name: 'gate', x: 55, y: 258, angle: 90, length: 160 }),
    pin({ name: 'gate2', x: -215, y: -25, angle: 90, length: 150 }),
    buffer({ x: -82, y: -55 }),
    pin({ name: 'bar', x: 20, y: -90, angle: 90, length: 230 }),
    pin({ name: 'shelf', x: 70, y: -110, length: 178 }),
    cheese({ x: 130, y: -101 }),
    leapingCat({ x: 60, y: -470, height: 220, reach: 120 }),
  );

const toTheDoor = { x: 74500, y: 99400 };
/** A springboard throws first the bomb, then the mouse, to where a cat bars the way out. */
const bombFirst = () =>
  ride(
    cart({ x: 268, y: 288 }),
    { force1: toTheDoor, isLeft: false },
    tower(-190, 330),
    flight({ x: -146, y: -151 }, toTheDoor, 0.75),
    ramp([330, 300], [-60, 215]),
    post({ x: -45, y: -470, height: 240 }),
    cupboard({ left: 110, right: 330, top: -150 }),
    exit({ x: 290, y: -150 }),
    pin({ name: 'gate2', x: 215, y: 276, angle: 90, length: 150 }),
    pin({ name: 'gate', x: 105, y: 252, angle: 90, length: 170 }),
    pin({ name: 'floor', x: -68, y: 200, angle: 180, length: 180 }),
    pin({ name: 'shelf', x: -62, y: -330, angle: 180, length: 186 }),
    aim({ x: -125, y: 60 }),
    springboard({ x: -134, y: -321 }),
    cat({ x: 200, y: -150 }),
    cat({ x: -120, y: -470, height: 110 }),
    bomb({ x: 147, y: 262, force1: { x: 92000, y: 123000 } }),
  );

const overTheTrap = { x: 78000, y: 58000 };
/** With a run-up the cart flies over the cat, from a standstill it doesn't. */
const runUp = () =>
  ride(
    cart({ x: -257, y: 279, force1: { x: 140000, y: 120000 }, force2: { x: 50000, y: 50000 } }),
    { force1: overTheTrap, isLeft: false },
    tower(-330, 190),
    flight({ x: -147, y: -259 }, overTheTrap, 0.55),
    ramp([-330, 300], [-90, 225]),
    booster({ x: -85, y: 215, angle: -17 }),
    post({ x: -72, y: 90, height: 110 }),
    post({ x: 60, y: 90, height: 100 }),
    ramp([-72, 90], [60, 90]),
    cat({ x: -5, y: 90, height: 100 }),
    pin({ name: 'chazi1', x: -205, y: 264, angle: 90, length: 170 }),
    pin({ name: 'chazi2', x: -115, y: 238, angle: 90, length: 190 }),
    pin({ name: 'floor', x: 62, y: 200, length: 186 }),
    ramp([190, -70], [-190, -150]),
    ramp([-330, -300], [-90, -345]),
    cupboard({ left: -330, right: -72, top: -385 }),
    buffer({ x: -82, y: -340 }),
    aim({ x: -260, y: -200 }),
    trap({ x: -5, y: -470 }),
    pin({ name: 'shelf', x: 58, y: -365, length: 190 }),
    cheese({ x: 130, y: -356 }),
  );

/** A slanting pin leads the fish into the water; without it he falls before the cat. */
function intoTheWater(): Node {
  const hero = swimmer({ x: 110, y: 240 });
  return new Node(
    'contraption',
    {},
    task('让鱼回到水里'),
    tower(-330, 190),
    post({ x: 10, y: 200, height: 225 }),
    post({ x: 0, y: -470, height: 200 }),
    water({ left: -330, right: -13, top: -290 }),
    cat({ x: 105, y: -470, height: 150 }),
    pin({ name: 'floor', x: 28, y: 215, length: 220 }),
    pin({ name: 'slide', x: -60, y: -50, angle: 25, length: 330 }),
    pin({ name: 'lid', x: -320, y: -250, length: 560, tag: TAG.trap }),
    hero,
  ).add(fish, { hero });
}

export const contraptions = {
  level_cat_1: gatesAndFloors,
  level_cat_2: crateInPit,
  level_cat_3: leap,
  level_cat_4: bombFirst,
  level_cat_5: runUp,
  level_cat_6: catRide,
  level_fish_1: intoTheWater,
};
