import { beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../testing/steps';
import { Bundles, Button, type Click, Component, click, Node, ScrollView, stage } from '.';
import { onLog } from './log';
import { turnWheel } from './scroll';
import { hostStorage } from './storage';
import { reportPointers } from './touch';

const clicks: unknown[] = [];
class Menu extends Component {
  choose(item?: string): void {
    clicks.push([this.node.name, item]);
  }
}

const touch = (phase: 'down' | 'move' | 'up', x: number, y: number) =>
  reportPointers({ pointer: 1, phase, x: x + 375, y: y + stage.height / 2 });

beforeEach(async () => {
  clicks.length = 0;
  await stage.showScene(() => new Node('scene'));
});

describe('buttons in a scrolling list', () => {
  const list = () => {
    const button = new Node('item', { y: -100, width: 300, height: 100 }).add(Button, {
      click: click(Menu, 'choose', '7'),
    });
    const content = new Node('content', { width: 300, height: 900, anchorY: 1 }, button);
    const window = new Node('menu', { width: 300, height: 300 }, content)
      .add(Menu)
      .add(ScrollView, { content });
    return { window, content };
  };

  it('takes a tap for a tap and a drag for a scroll, within the list’s ends', async () => {
    const { window, content } = list();
    stage.canvas.append(window);
    touch('down', 0, 50);
    touch('move', 4, 55);
    touch('up', 4, 55);
    await steps(1);
    expect(clicks).toEqual([['menu', '7']]);

    for (let y = 50; y <= 150; y += 10) {
      touch(y === 50 ? 'down' : 'move', 0, y);
      await steps(1);
    }
    touch('up', 0, 150);
    await steps(1);
    expect(clicks).toHaveLength(1);
    expect(content.y).toBeGreaterThan(150 + 80);

    window.need(ScrollView).scrollTo(5000, 0.2);
    await steps(12);
    expect(window.need(ScrollView).scrolled).toBe(600);

    turnWheel({ x: 375, y: stage.height / 2 }, -250);
    turnWheel({ x: 10, y: 10 }, -250);
    expect(window.need(ScrollView).scrolled).toBe(350);
  });

  it('lets a copied button act on the copy', async () => {
    const copy = list().window.clone();
    copy.name = 'copy';
    stage.canvas.append(copy);
    await steps(1);
    copy.getBelow(Button)?.emitClick();
    expect(clicks).toEqual([['copy', '7']]);
  });
});

describe('a button', () => {
  const faults: unknown[] = [];
  onLog((level, words) => level === 'error' && faults.push(words));

  /** Switches everything off at the first tap, as a dialog does that closes. */
  class Box extends Component {
    choose(answer?: string): void {
      clicks.push(answer);
      for (const button of this.node.getAllBelow(Button)) button.enabled = false;
    }
    async fail(): Promise<void> {
      throw new Error('offline');
    }
  }
  const answer = (x: number, does: Click) =>
    new Node('answer', { x, width: 100, height: 100 }).add(Button, { click: does });

  it('that was switched off under the finger does nothing', async () => {
    const [yes, no] = [click(Box, 'choose', 'yes'), click(Box, 'choose', 'no')];
    stage.canvas.append(new Node('box', {}, answer(-100, yes), answer(100, no)).add(Box));
    for (const phase of ['down', 'up'] as const) {
      for (const pointer of [1, 2])
        reportPointers({ pointer, phase, x: pointer * 200 + 75, y: stage.height / 2 });
      await steps(1);
    }
    expect(clicks).toEqual(['yes']);
  });

  it('has it logged when what it does fails later', async () => {
    stage.canvas.append(new Node('box', {}, answer(0, click(Box, 'fail'))).add(Box));
    stage.canvas.getBelow(Button)?.emitClick();
    await steps(1);
    expect(faults).toEqual([['Box of box', new Error('offline')]]);
  });
});

declare module './bus' {
  interface Payloads {
    go: [];
  }
}

it('delivers events in order, once per owner, and not to those who are gone', () => {
  const told: string[] = [];
  const owner = new Node('owner').add(Menu);
  const hear = () => told.push('owner');
  stage.bus.on('go', hear, owner.need(Menu));
  stage.bus.on('go', hear, owner.need(Menu));
  stage.bus.once('go', () => {
    told.push('once');
    stage.bus.emit('go');
  });
  stage.bus.emit('go');
  expect(told).toEqual(['owner', 'once', 'owner']);
  owner.destroy();
  stage.bus.emit('go');
  expect(told).toHaveLength(3);
});

it('tries a failed bundle again, and asks once for many', async () => {
  const bundles = new Bundles();
  let asked = 0;
  bundles.offer({
    meadow: async () => {
      asked++;
      if (asked === 1) throw new Error('no network');
      return {};
    },
  });
  await expect(bundles.load('meadow')).rejects.toThrow('no network');
  const [first, second] = await Promise.all([bundles.load('meadow'), bundles.load('meadow')]);
  expect([first === second, bundles.get('meadow') === first, asked]).toEqual([true, true, 2]);
  await expect(bundles.load('toString')).rejects.toThrow('no bundle');
});

it('keeps texts in memory while the host’s store is full or forbidden', () => {
  const kept = new Map([['coins', '5']]);
  let full = true;
  const host = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, text: string) => {
      if (full) throw new Error('full');
      kept.set(key, text);
    },
    removeItem: () => {
      throw new Error('forbidden');
    },
  };
  const store = hostStorage(() => host);
  store.set('coins', '6');
  expect([store.get('coins'), kept.get('coins')]).toEqual(['6', '5']);
  full = false;
  store.set('coins', '7');
  store.remove('keys');
  expect([kept.get('coins'), store.get('coins'), store.get('keys')]).toEqual(['7', '7', null]);
  store.remove('coins');
  expect(store.get('coins')).toBe(null);
});
