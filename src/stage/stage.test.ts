/*
 * Plays small scenes on the shared stage and checks what happens to components, tweens, copies and
 * touches. Components and touch listeners write words into one list, so comparing that list checks
 * the order of calls as well as the calls themselves. A test moves time on by awaiting `steps`, a
 * sixtieth of a second per step; touches are reported first and seen in the step that follows.
 * Before a test comes a new scene with empty lists, after it a check that no error was logged.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { steps } from '../testing/steps';
import { Component, Node, stage } from '.';
import { onLog } from './log';
import { taking } from './loop';
import { reportPointers } from './touch';

const told: string[] = [];
/**
 * Holds the words of logged errors. A test that provokes one has to empty this itself, or the
 * check after the test fails.
 */
const faults: unknown[] = [];
onLog((level, words) => level === 'error' && faults.push(words));

/**
 * Reports the calls of its life cycle under the name it was given, in the order in which the stage
 * makes them.
 */
class Teller extends Component<{ name: string }> {
  tell(what: string): void {
    told.push(`${this.given.name} ${what}`);
  }
  override onLoad(): void {
    this.tell('load');
  }
  override onEnable(): void {
    this.tell('enable');
  }
  override start(): void {
    this.tell('start');
  }
  override update(): void {
    this.tell('update');
  }
  override onDisable(): void {
    this.tell('disable');
  }
  override onDestroy(): void {
    this.tell('destroy');
  }
}

/**
 * Gives back the node, not the component; tests get at that with `need(Teller)`.
 */
const teller = (name: string, ...children: Node[]) =>
  new Node(name, { width: 100, height: 100 }, ...children).add(Teller, { name });

beforeEach(async () => {
  await stage.showScene(() => new Node('scene'));
  // Has to come after the change of scene: tellers of the scene before are destroyed on the way
  // and still report.
  told.length = 0;
  faults.length = 0;
});
afterEach(() => expect(faults).toEqual([]));

describe('life cycle', () => {
  // `append` itself loads and enables, before a step has passed; `start` waits for the first step.
  it('loads a whole tree before enabling any of it, and starts it before the first update', async () => {
    stage.canvas.append(teller('parent', teller('child')));
    expect(told).toEqual(['parent load', 'child load', 'parent enable', 'child enable']);
    told.length = 0;
    await steps(1);
    expect(told).toEqual(['parent start', 'child start', 'parent update', 'child update']);
  });

  // Three steps pass off the stage and must not count. After the entry the tween needs its full
  // two steps, and the timer of 0 seconds runs in the first, between start and update.
  it('lets what was begun before the entry take effect on entry', async () => {
    const node = teller('level');
    const component = node.need(Teller);
    node.tween().to(2 / 60, { x: 10 });
    component.after(0, () => told.push('timer'));
    await steps(3);
    expect([node.x, told]).toEqual([0, []]);
    stage.canvas.append(node);
    await steps(1);
    expect(told).toEqual(['level load', 'level enable', 'level start', 'timer', 'level update']);
    await steps(1);
    expect(node.x).toBe(10);
  });

  // The timer needs two steps of being active. One passes before the node is hidden, the five
  // hidden ones don't count, and the first after its return completes the time.
  it('makes a hidden node wait and pauses its timers', async () => {
    const node = teller('late');
    node.active = false;
    stage.canvas.append(node);
    node.need(Teller).after(2 / 60, () => told.push('timer'));
    await steps(5);
    expect(told).toEqual([]);
    node.active = true;
    await steps(1);
    node.active = false;
    await steps(5);
    expect(told).toEqual(['late load', 'late enable', 'late start', 'late update', 'late disable']);
    node.active = true;
    await steps(1);
    // Skips the five entries checked above. Coming back enables again but neither loads nor starts
    // a second time.
    expect(told.slice(5)).toEqual(['late enable', 'timer', 'late update']);
  });

  // Timer and tween would both be due in the second step, but the node is destroyed in the first;
  // the other steps give them the chance to call wrongly.
  it('destroys at the end of the step, with timers and tweens that never call again', async () => {
    const node = teller('gone');
    stage.canvas.append(node);
    const component = node.need(Teller);
    component.after(0, () => {
      node.destroy();
      // Until the step ends the node still hangs in the tree, though it already counts as invalid.
      expect(stage.canvas.children).toContain(node);
      expect(node.isValid).toBe(false);
    });
    component.after(2 / 60, () => told.push('timer'));
    node
      .tween()
      .wait(2 / 60)
      .call(() => told.push('tween'));
    await steps(4);
    expect(stage.canvas.children).toEqual([]);
    // These being the last two entries also proves that neither the timer nor the tween spoke
    // afterwards.
    expect(told.slice(-2)).toEqual(['gone disable', 'gone destroy']);
  });

  it('names a component that throws and goes on', async () => {
    class Broken extends Component {
      override update(): void {
        throw new Error('no');
      }
    }
    // The broken node stands first, so the update of the good one shows that the step went on
    // after the throw.
    stage.canvas.append(new Node('bad').add(Broken), teller('good'));
    await steps(1);
    expect(faults).toEqual([['Broken of bad', new Error('no')]]);
    expect(told).toContain('good update');
    faults.length = 0;
  });
});

// The change of scene is asked for in the same step in which physics throws, and must happen all
// the same.
it('lets the player leave a scene whose physics fails', async () => {
  const { physics } = taking;
  taking.physics = () => {
    throw new Error('no');
  };
  stage.canvas.add(Teller, { name: 'scene' });
  const next = new Node('next');
  stage.canvas.need(Teller).after(0, () => stage.showScene(() => next));
  await steps(1);
  // `splice(0)` reads the faults and empties them at once, which the check after the test needs.
  expect([stage.canvas, faults.splice(0)]).toEqual([next, [['physics', new Error('no')]]]);
  taking.physics = physics;
});

describe('time', () => {
  // A wait that begins when another ends must not lose a step in between, or the ends would be 1,
  // 3 and so on.
  it('ends three awaited waits of one step at steps 1, 2 and 3', async () => {
    const node = teller('clock');
    stage.canvas.append(node);
    const ends: number[] = [];
    let made = 0;
    const waitThrice = async () => {
      for (let i = 0; i < 3; i++) {
        await node.need(Teller).wait(1 / 60);
        ends.push(made);
      }
    };
    // Not awaited, since its waits only end through the steps made below. `made` is shared, so it
    // tells during which step a wait ended.
    waitThrice();
    for (made = 1; made <= 4; made++) await steps(1);
    expect(ends).toEqual([1, 2, 3]);
  });

  // 0.02 seconds is 1.2 steps. Sixty steps are one second and hold 50 intervals; if what is left
  // over were dropped, it would run only every second step, 30 times.
  it('runs a short interval as often as its time has passed', async () => {
    const node = teller('gear');
    stage.canvas.append(node);
    let runs = 0;
    node.need(Teller).every(0.02, () => runs++);
    await steps(60);
    expect(runs).toBe(50);
  });

  // 0.1 seconds are 6 steps, three rounds 18: after 17 the call must not have come, after one more
  // it must.
  it('chains, repeats and stops tweens, and ends exactly on the goal', async () => {
    const node = teller('mover');
    stage.canvas.append(node);
    node
      .tween()
      .by(0.1, { x: 0.1 }, 'backOut')
      .repeat(3)
      .call(() => told.push('there'));
    await steps(17);
    expect(told).not.toContain('there');
    await steps(1);
    expect(node.x).toBeCloseTo(0.3, 12);
    expect(told).toContain('there');
    // The first part stops all tweens of the node from within one of them. Neither its own next
    // call nor the part beside it may go on.
    node.tween().together(
      (part) => part.call(() => node.stopTweens()).call(() => told.push('after the stop')),
      (part) => part.to(1, { y: 5 }),
    );
    await steps(2);
    expect([node.y, told.includes('after the stop')]).toEqual([0, false]);
  });
});

describe('copies', () => {
  // `seen` is the component's own state, not a given value, so a copy begins with 0 again.
  class Follower extends Component<{ leader: Node; teller: Teller; way: { x: number }[] }> {
    seen = 0;
  }

  // One follower points to a teller inside the group, the other to one outside. In the copy the
  // first must point to the copied teller, the second still to the same one.
  it('builds components anew from today’s values and points inside the copy', () => {
    const leader = teller('leader');
    const outside = teller('outside').need(Teller);
    const way = [{ x: 1 }];
    const given = { leader, teller: leader.need(Teller), way };
    const original = new Node('group', {}, leader)
      .add(Follower, given)
      .add(Follower, { ...given, teller: outside });
    original.need(Follower).seen = 7;
    leader.need(Teller).given.name = 'today';
    leader.x = 30;
    const copy = original.clone();
    const [inner, outer] = copy.getAll(Follower);
    expect(inner.given.leader).toBe(copy.children[0]);
    expect(inner.given.teller).toBe(copy.children[0].need(Teller));
    expect(inner.given.teller.given.name).toBe('today');
    expect(outer.given.teller).toBe(outside);
    expect([inner.seen, copy.children[0].x]).toEqual([0, 30]);
    // Plain lists and objects among the given values are copied too: a change in the copy leaves
    // the original at 1.
    inner.given.way[0].x = 2;
    expect(way[0].x).toBe(1);
  });
});

describe('touches', () => {
  // Takes places counted from the middle of the screen, as the nodes here are placed, and gives
  // them as reports want them: `at(0, 0)` has x 375.
  const at = (x: number, y: number) => ({ x: x + 375, y: y + stage.height / 2 });
  const listen = (node: Node) =>
    node.onTouch({
      start: () => told.push(`${node.name} start`),
      // Written as way/points: `150/2` is a move of 150 whose path has two points.
      move: (touch) => told.push(`${node.name} move ${touch.movedIn(node).x}/${touch.path.length}`),
      end: () => told.push(`${node.name} end`),
      cancel: () => told.push(`${node.name} cancel`),
    });
  const box = (name: string, props = {}, ...children: Node[]) => {
    const node = new Node(name, { width: 100, height: 100, ...props }, ...children);
    listen(node);
    return node;
  };

  // The moves to 20 and 150 arrive as one of 150. `below` lies under the finger too but hears
  // nothing. At 150 the finger is outside `top`, which reaches to 50, and inside `parent`, which
  // reaches to 200.
  it('gives one move a step to the topmost node under the start, then to its parents', async () => {
    stage.canvas.append(box('below'), box('parent', { width: 400 }, box('top', { order: 1 })));
    reportPointers(
      { pointer: 5, phase: 'down', ...at(0, 0) },
      { pointer: 5, phase: 'move', ...at(20, 0) },
      { pointer: 5, phase: 'move', ...at(150, 0) },
    );
    await steps(1);
    reportPointers({ pointer: 5, phase: 'up', ...at(150, 0) });
    await steps(1);
    expect(told).toEqual([
      'top start',
      'parent start',
      'top move 150/2',
      'parent move 150/2',
      // Lifted outside the one and inside the other.
      'top cancel',
      'parent end',
    ]);
  });

  // Both moves are taken in before either is told, so the first call already sees the second
  // finger at 150.
  it('numbers fingers from 0 and keeps all of them up to date', async () => {
    const node = box('pad', { width: 600 });
    const seen: unknown[] = [];
    node.onTouch({
      move: (touch) => seen.push([touch.id, touch.all.map((other) => other.in(node).x)]),
      fingers: 2,
    });
    stage.canvas.append(node);
    reportPointers(
      { pointer: 71, phase: 'down', ...at(-100, 0) },
      { pointer: 72, phase: 'down', ...at(100, 0) },
      { pointer: 71, phase: 'move', ...at(-150, 0) },
      { pointer: 72, phase: 'move', ...at(150, 0) },
    );
    await steps(1);
    expect(seen).toEqual([
      [0, [-150, 150]],
      [1, [-150, 150]],
    ]);
  });

  describe('of several fingers', () => {
    const pointer = (pointer: number, phase: 'down' | 'move' | 'up' | 'lost', x: number) =>
      reportPointers({ pointer, phase, ...at(x, 0) });
    /** Each list is what fingers do in one step. */
    const play = async (...moments: Parameters<typeof pointer>[][]) => {
      for (const moment of moments) {
        for (const report of moment) pointer(...report);
        await steps(1);
      }
      return told.splice(0);
    };

    // The board takes over from the resting thumb at 300, and the third finger's brush leaves no
    // trace. Lifting at 60 after 40 still gives a last move of 20. Once the board is free, the
    // thumb's move to 340 starts the edge anew.
    it('one plays: whichever moves, and a thumb that rests elsewhere is not meant', async () => {
      stage.canvas.append(box('edge', { x: 300 }), box('board', { width: 400 }));
      expect(await play([[1, 'down', 300]], [[2, 'down', 0]])).toEqual([
        'edge start',
        'edge cancel',
        'board start',
      ]);
      // It brushes the board while the other draws, and later moves by itself.
      expect(
        await play(
          [[2, 'move', 40]],
          [[3, 'down', 100]],
          [[3, 'move', 150]],
          [[3, 'up', 150]],
          [[2, 'up', 60]],
          [[1, 'move', 340]],
        ),
      ).toEqual([
        'board move 40/1',
        'board move 20/1',
        'board end',
        'edge start',
        'edge move 40/1',
      ]);
    });

    // The second finger has taken the board without moving. When the first goes on, it gets the
    // board back with its whole way from 0 to 30 in one move.
    it('the first goes on after a brush that came before it had moved', async () => {
      stage.canvas.append(box('board', { width: 700 }));
      await play([[1, 'down', 0]], [[2, 'down', 300]]);
      expect(await play([[1, 'move', 10]], [[1, 'move', 30]], [[2, 'up', 300]])).toEqual([
        'board cancel',
        'board start',
        'board move 30/2',
      ]);
    });

    it('one is done before the next begins, also within a step', async () => {
      stage.canvas.append(box('left', { x: -200 }), box('right', { x: 200 }));
      await play([[1, 'down', -200]], [[1, 'move', -180]], [[2, 'down', 200]]);
      // The second finger's move is reported first, yet the left box gets its last move and end
      // before the right one starts.
      expect(
        await play([
          [2, 'move', 230],
          [1, 'up', -170],
        ]),
      ).toEqual(['left move 10/1', 'left end', 'right start', 'right move 30/1']);
      await play([[2, 'up', 230]]);
      // Two whole taps of one pointer within a step must both arrive, in order.
      expect(
        await play([
          [1, 'down', -200],
          [1, 'up', -200],
          [1, 'down', 200],
          [1, 'up', 200],
        ]),
      ).toEqual(['left start', 'left end', 'right start', 'right end']);
    });

    // 365 is 10 units from the edge of a screen that reaches to 375. A tap there counts for the
    // button, which has `keep`, but not for the board.
    it('a hand that only touches the very edge holds the phone', async () => {
      stage.canvas.append(box('board', { width: 750 }), box('button', { x: 360 }));
      stage.canvas.child('button')?.onTouch({ keep: true });
      expect(await play([[1, 'down', 365]], [[1, 'up', 365]])).toEqual([
        'button start',
        'button end',
      ]);
      expect(await play([[1, 'down', -365]], [[1, 'up', -365]])).toEqual([]);
      // A stroke may begin there.
      expect(await play([[1, 'down', -365]], [[1, 'move', -340]], [[1, 'move', -300]])).toEqual([
        'board start',
        'board move 65/2',
      ]);
    });

    // Four fingers, one per step, give four starts and no cancel: the pinch asks for two, and
    // `keep` lets the button answer further ones.
    it('those that a node wants play together, and buttons answer all', async () => {
      const pinch = box('pinch', { x: -200 });
      pinch.onTouch({ fingers: 2 });
      const button = box('button', { x: 200 });
      button.onTouch({ keep: true });
      stage.canvas.append(pinch, button);
      expect(
        await play(
          [[1, 'down', -200]],
          [[2, 'down', -180]],
          [[3, 'down', 200]],
          [[4, 'down', 210]],
        ),
      ).toEqual(['pinch start', 'pinch start', 'button start', 'button start']);
    });

    // A lost finger calls `cancel` and `lose`, but not `lift`.
    it('what is taken away was never there, where a node wants to know', async () => {
      const node = box('board');
      node.onTouch({ lift: () => told.push('lifted'), lose: () => told.push('lost') });
      stage.canvas.append(node);
      expect(await play([[1, 'down', 0]], [[1, 'lost', 0]])).toEqual([
        'board start',
        'board cancel',
        'lost',
      ]);
    });
  });

  // The panel is on top, but scaled to 0 it has no area that could be hit.
  it('passes what is about to pop up', async () => {
    stage.canvas.append(box('below'), new Node('panel', { scale: 0 }, box('close')));
    reportPointers({ pointer: 1, phase: 'down', ...at(10, 0) });
    await steps(1);
    expect(told).toEqual(['below start']);
  });

  // The meadow also covers the place at 200 and lies above `behind`, but only its own sheep is
  // heard; the other touch goes through to `behind`.
  it('tells who listens aside what others are touched for, and gives him nothing else', async () => {
    const meadow = new Node('meadow', { width: 600, height: 600 }, box('sheep'));
    meadow.onTouch({ aside: true, watch: true, start: () => told.push('heard') });
    stage.canvas.append(box('behind', { x: 200 }), meadow);
    reportPointers(
      { pointer: 1, phase: 'down', ...at(0, 0) },
      { pointer: 1, phase: 'up', ...at(0, 0) },
      { pointer: 1, phase: 'down', ...at(200, 0) },
    );
    await steps(2);
    expect(told).toEqual(['sheep start', 'heard', 'sheep end', 'behind start']);
  });

  // At 190 the finger is still on `far`, which spans 150 to 250, so its cancel comes from the
  // parent's claim and not from leaving it.
  it('hides what is clipped and lets a parent claim a touch', async () => {
    const child = box('far', { x: 200 });
    const parent = box('window', { clip: true, width: 600 }, child);
    stage.canvas.append(parent);
    parent.onTouch({ move: (touch) => touch.claim(parent) });
    reportPointers({ pointer: 1, phase: 'down', ...at(200, 0) });
    await steps(1);
    reportPointers({ pointer: 1, phase: 'move', ...at(190, 0) });
    await steps(1);
    reportPointers({ pointer: 1, phase: 'up', ...at(190, 0) });
    await steps(1);
    expect(told.slice(2)).toEqual([
      'far move -10/1',
      'window move -10/1',
      'far cancel',
      'window end',
    ]);
    told.length = 0;
    // The window now ends at 50. The child at 200 is clipped away and can't be touched, though it
    // hasn't moved.
    parent.width = 100;
    reportPointers({ pointer: 1, phase: 'down', ...at(200, 0) });
    await steps(1);
    expect(told).toEqual([]);
  });
});
