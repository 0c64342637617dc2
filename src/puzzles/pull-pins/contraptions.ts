import { task } from '../../shell/levels/task';
import { Node } from '../../stage';
import { cart } from './carNode';
import { fish } from './fish';
import { pin } from './fishChaTouch';
import { mouse } from './fishNode';
import { cat, cheese, ramp, tower } from './parts';

const WISH = '帮助小老鼠吃到奶酪';

/** A tower in which a mouse rides on a cart. */
function ride(car: Node, Cheese: Node, ...things: Node[]): Node {
  const hero = mouse({ targetNode: car, Cheese });
  return new Node('contraption', {}, task(WISH), tower(), ...things, Cheese, hero, car).add(fish, {
    hero,
  });
}

/** Some pins are in the way, one is a floor. */
const gatesAndFloors = () =>
  ride(
    cart({ x: -275, y: 278 }),
    cheese({ x: 120, y: -268 }),
    ramp([-330, 290], [40, 200]),
    ramp([190, 30], [-190, -60]),
    ramp([-330, -190], [40, -280]),
    pin({ name: 'gate', x: -195, y: 264, angle: 90, length: 160 }),
    pin({ name: 'floor', x: 48, y: 185, length: 200 }),
    pin({ name: 'floor2', x: 48, y: -290, length: 200 }),
    cat({ x: 115, y: -470 }),
  );

export const contraptions = {
  level_cat_1: gatesAndFloors,
};
