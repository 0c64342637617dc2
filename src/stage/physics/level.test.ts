/*
 * Plays a drawing puzzle from the first pointer event until everything has fallen. The stroke is
 * collected point by point while gravity is off; the lift turns it into a body and switches
 * gravity on. The box remembers a hard hit, and that is what the tests read at the end.
 */
import { expect, it } from 'vitest';
import { steps } from '../../testing/steps';
import { Component, length, Node, type Point, stage } from '..';
import { reportPointers } from '../touch';
import { Body, Collider, type Contact, type ContactListener } from '.';

/** Breaks when something hits it fast. */
class Fragile extends Component implements ContactListener {
  broken = false;
  onContactBegin({ otherVelocity }: Contact): void {
    // Once true it stays true, so a gentle contact later can't undo a hard hit.
    this.broken ||= length(otherVelocity) > 50;
  }
}

/** The stage hangs still until a line is drawn; then everything falls, the line too. */
class DrawnShelter extends Component {
  private stroke: Point[] = [];

  override onLoad(): void {
    for (const body of this.node.getAllBelow(Body)) body.gravityScale = 0;
    this.node.onTouch(
      {
        start: (touch) => this.stroke.push(touch.in(this.node)),
        move: (touch) => this.stroke.push(...touch.pathIn(this.node)),
        lift: () => this.release(),
      },
      this,
    );
  }
  private release(): void {
    const shape = { line: this.stroke };
    const line = new Node('line').add(Body).add(Collider, { shape, density: 70, friction: 1 });
    this.node.append(line);
    // The line has to be appended before this loop for its body to be reached too.
    for (const body of this.node.getAllBelow(Body)) body.gravityScale = 1;
  }
}

const rock = (x: number, y: number, radius: number) =>
  new Node('rock', { x, y }).add(Body).add(Collider, { shape: { circle: radius } });

const level = () =>
  new Node(
    'level',
    { x: -375, y: -667, width: 750, height: 1334, anchorX: 0, anchorY: 0 },
    new Node('ground', { x: 375, y: 150, width: 900, height: 300 })
      .add(Body, { type: 'static' })
      .add(Collider),
    new Node('box', { x: 375, y: 350, width: 80, height: 100 })
      .add(Body)
      .add(Collider)
      .add(Fragile),
    rock(200, 800, 60),
    rock(380, 700, 40),
    rock(570, 720, 45),
  ).add(DrawnShelter);

async function play(stroke: Point[]): Promise<Node> {
  await stage.showScene(() => new Node('scene', {}, level()));
  // A stroke needs two points or more: the lift is reported at the last of the others.
  const [first, ...others] = stroke;
  reportPointers({ pointer: 1, phase: 'down', ...first });
  for (const p of others) {
    reportPointers({ pointer: 1, phase: 'move', ...p });
    await steps(1);
  }
  reportPointers({ pointer: 1, phase: 'up', ...others[others.length - 1] });
  await steps(200);
  return stage.canvas.children[0];
}

const arch = (shift: number): Point[] =>
  Array.from({ length: 40 }, (_, i) => {
    const turn = (i / 39) * Math.PI;
    // The feet start at y 310, just above the ground's top at 150 + 300 / 2 = 300. The crown near
    // 590 stays below the lowest rock's underside at 700 - 40 = 660.
    return { x: 375 + shift - 180 * Math.cos(turn), y: 310 + 280 * Math.sin(turn) };
  });

it('a drawn arch shelters the box from falling rocks, also when drawn a little beside', async () => {
  for (const shift of [-8, 8]) {
    const played = await play(arch(shift));
    expect(played.getBelow(Fragile)?.broken).toBe(false);
    // It stands where it was drawn, on its two feet.
    const { x, y, angle } = played.child('line') ?? played;
    // The line's node begins unturned at (0, 0), so these values are its drift. Without a line,
    // the level's x of -375 fails the check.
    expect(Math.max(Math.abs(x), Math.abs(y), Math.abs(angle))).toBeLessThan(4);
  }
});

it('a line that shelters nothing lets the box break', async () => {
  // This ends far left of the box, which spans x 335 to 415, so the middle rock drops 260 px onto
  // it.
  const played = await play([
    { x: 20, y: 400 },
    { x: 90, y: 400 },
  ]);
  expect(played.getBelow(Fragile)?.broken).toBe(true);
});
