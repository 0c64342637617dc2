import { background, colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { freeRoom } from '../../kit/room';
import { LevelBase, task } from '../../shell/levels';
import {
  Component,
  click,
  Drawing,
  drawing,
  Node,
  type Point,
  sprite,
  Tween,
  turned,
} from '../../stage';
import { answers, answersTop } from './answers';

const RADIUS = 190;
const FOOTBALL = '2';

/** An outline that closes. */
class Outline extends Component {
  share = 0;

  close(): Promise<void> {
    return new Tween<Outline>(this, this.node).to(0.5, { share: 1 }).end();
  }

  override update(): void {
    if (this.share === 0) return;
    const to = 90;
    const arc = { arc: { x: 0, y: 0 }, radius: RADIUS + 16, from: to - 360 * this.share, to };
    this.node
      .need(Drawing)
      .clear()
      .draw({ ...arc, stroke: { color: colours.orange, width: 14 } });
  }
}

/** Whoever joins the dots in his mind sees a ball. */
export class Level_KAV_LinePoint extends LevelBase<{ First: Node; Second: Node }> {
  async OnBtnSelect(answer: string): Promise<void> {
    if (this.verdict) return;
    const { First, Second } = this.given;
    if (answer !== FOOTBALL) {
      this.Lose({ x: First.x, y: First.y });
      return;
    }
    this.conclude('won');
    soundManager.playSound('fenshu');
    await First.need(Outline).close();
    await Second.tween().to(0.8, { scaleX: 0, scaleY: 0 }, 'quadIn').end();
    this.Win({ x: 0, y: First.y - RADIUS - 100 });
  }
}

/** The corners of the ball's patches. */
function corners(): Point[] {
  const ring = (radius: number, shift = 0) =>
    [0, 72, 144, 216, 288].map((angle) => turned({ x: 0, y: radius }, angle + shift));
  return [...ring(62), ...ring(118), ...ring(172, 13), ...ring(172, -13), ...ring(150, 36)];
}

export function dots(): Node {
  const { top } = freeRoom();
  const y = (top + answersTop()) / 2;
  const sheet = drawing(
    { y },
    { circle: { x: 0, y: 0 }, radius: RADIUS + 6, fill: 0xfffdf6 },
    ...corners().map((circle) => ({ circle, radius: 12, fill: colours.ink })),
  );
  const outline = drawing({ y }).add(Outline);
  return new Node(
    'dots',
    {},
    background('wood'),
    task('把这些点连起来，是什么球？'),
    sprite('things/football', { y, height: 2 * RADIUS }),
    sheet,
    outline,
    answers(['A.乒乓球', 'B.排球', 'C.足球', 'D.篮球'], (answer) =>
      click(Level_KAV_LinePoint, 'OnBtnSelect', answer),
    ),
  ).add(Level_KAV_LinePoint, { First: outline, Second: sheet });
}
