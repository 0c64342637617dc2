import { PAGE } from '../shell/levels';
import { levelRoot, type Move, type Solution } from '../shell/solution';
import { Button, distance, type Point, stage } from '../stage';
import { clock } from '../stage/loop';
import { simplified } from '../stage/physics/pieces';
import { topTarget } from '../stage/touch';
import { toWorld } from './page';
import { written } from './written';

/** A finger that strays less than this, in design units, taps. */
const TAP = 12;
/** How far a written line may stray from the drawn one. */
const CARE = 3;
/** Shorter pauses are only the player's pace. */
const PAUSE = 0.3;

/** One finger from its start to its end, in the level's space. */
interface Finger {
  button?: string;
  points: Point[];
  /** The step in which it came. */
  began: number;
}

class Recorder {
  private moves: Solution = [];
  private readonly down = new Map<number, Finger>();
  /** Fingers that have left while others stay. */
  private lifted: Finger[] = [];
  private restsSince = 0;

  start(event: PointerEvent): void {
    const pause = secondsSince(this.restsSince);
    if (this.down.size === 0 && this.moves.length > 0 && pause >= PAUSE)
      this.moves.push({ wait: pause });
    const finger = { button: buttonAt(toWorld(event)), points: [], began: clock.steps };
    this.down.set(event.pointerId, finger);
    this.follow(event);
  }

  follow(event: PointerEvent): void {
    this.down.get(event.pointerId)?.points.push(levelRoot().toLocal(toWorld(event)));
  }

  end({ pointerId }: PointerEvent): void {
    const finger = this.down.get(pointerId);
    if (!finger) return;
    this.down.delete(pointerId);
    this.lifted.push(finger);
    if (this.down.size > 0) return;
    this.moves.push(moveOf(this.lifted));
    this.lifted = [];
    this.restsSince = clock.steps;
  }

  /** What was played since the last time. */
  take(): Solution {
    const { moves } = this;
    this.moves = [];
    return moves;
  }
}

const secondsSince = (step: number): number => Math.round((clock.steps - step) / 6) / 10;

function buttonAt(place: Point): string | undefined {
  const target = topTarget(place);
  return target?.get(Button) && target.name;
}

function moveOf(fingers: readonly Finger[]): Move {
  const [{ button, points, began }] = fingers;
  const lines = fingers.map((finger) => simplified(finger.points, CARE).map(rounded));
  const seconds = secondsSince(began);
  if (fingers.length > 1) return { fingers: lines, seconds };
  if (button) return { press: button };
  const isTap = points.every((point) => distance(point, points[0]) < TAP);
  return isTap ? { tap: lines[0][0] } : { draw: lines[0], seconds };
}

const rounded = ({ x, y }: Point): Point => ({ x: Math.round(x), y: Math.round(y) });

/** Writes down what is played, and prints it as a solution when the level has ended. */
export function startRecording(): void {
  const recorder = new Recorder();
  addEventListener('pointerdown', (event) => recorder.start(event), true);
  addEventListener('pointermove', (event) => recorder.follow(event), true);
  addEventListener('pointerup', (event) => recorder.end(event), true);

  const newLevel = new MutationObserver(() => recorder.take());
  newLevel.observe(document.documentElement, { attributeFilter: ['data-level'] });

  setInterval(() => {
    if (![PAGE.WINPAGE, PAGE.LOSEPAGE].some((page) => stage.overlay.child(page))) return;
    const solution = recorder.take();
    if (solution.length > 0) console.log(`[\n  ${solution.map(written).join(',\n  ')},\n]`);
  }, 200);
}
