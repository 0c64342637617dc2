import { beforeEach, expect, it } from 'vitest';
import { button } from '../../framework/parts';
import { Component, click, Node, stage } from '../../stage';
import { reportPointers } from '../../stage/touch';
import { steps } from '../../testing/steps';
import { comButton, holdable } from './hold';

class Counter extends Component {
  count = 0;
  most = Infinity;
  add(): void {
    this.count++;
    if (this.count === this.most) plus.need(comButton).interactable = false;
  }
}

const finger = (phase: 'down' | 'up', x = 0) =>
  reportPointers({ pointer: 1, phase, x: x + 375, y: stage.height / 2 });

let plus: Node;
let counter: Counter;

beforeEach(async () => {
  plus = holdable(
    button({ name: 'plus', colour: 'green', label: '+', click: click(Counter, 'add') }),
  );
  const scene = new Node('scene', {}, plus).add(Counter);
  counter = scene.need(Counter);
  await stage.showScene(() => scene);
  await steps(1);
});

it.each([
  ['a tap', 0.2, 0, 1],
  ['a tap that slides off', 0.2, 300, 0],
  ['a second', 0.95, 0, 5],
  ['a second, released elsewhere', 0.95, 300, 4],
])('clicks as often as %s asks for', async (_, seconds, x, clicks) => {
  finger('down');
  await steps(seconds * 60);
  finger('up', x);
  await steps(60);
  expect(counter.count).toBe(clicks);
  // The next press waits as long as the first one.
  finger('down');
  await steps(34);
  expect(counter.count).toBe(clicks);
});

it('stops for good when a click or somebody else switches it off', async () => {
  counter.most = 3;
  finger('down');
  await steps(120);
  plus.need(comButton).interactable = true;
  await steps(120);
  expect(counter.count).toBe(3);
  finger('up');
  finger('down');
  await steps(40);
  plus.active = false;
  plus.active = true;
  await steps(120);
  expect(counter.count).toBe(4);
});
