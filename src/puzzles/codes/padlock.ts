import { button } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { Face, face } from '../../kit/face';
import { hop } from '../../kit/hop';
import { shake } from '../../kit/shake';
import { type Click, Component, drawing, Node, type NodeProps, type Shape } from '../../stage';
import { WHEEL, Wheel, wheel } from './Wheel';

const GAP = 14;
const SHACKLE = 92;

/** A lock with wheels and a face. */
export class Padlock extends Component<{ shackle: Node; wheels: readonly Node[]; face: Node }> {
  get code(): string {
    return this.wheels.map(({ digit }) => digit).join('');
  }

  private get wheels(): Wheel[] {
    return this.given.wheels.map((node) => node.need(Wheel));
  }

  private set look(look: 'happy' | 'sly') {
    this.given.face.need(Face).look = look;
  }

  open(): void {
    const { shackle } = this.given;
    soundManager.playSound('kaigai');
    this.look = 'happy';
    shackle
      .tween()
      .to(0.25, { y: shackle.y + 46 }, 'backOut')
      .to(0.2, { angle: 14 }, 'quadOut');
    hop(this.node, 2, 22);
  }

  refuse(): void {
    soundManager.playSound('knock');
    this.look = 'sly';
    shake(this.node);
  }
}

interface Props extends NodeProps {
  /** From the first to the last digit of each wheel. */
  wheels: number;
  first?: number;
  last?: number;
}

export function padlock({ wheels: count, first, last, ...place }: Props): Node {
  const pitch = WHEEL.width + GAP;
  const width = count * pitch + 50;
  const height = 250;
  const wheels = Array.from({ length: count }, (_, i) =>
    wheel(`wheel${i}`, { x: (i - (count - 1) / 2) * pitch, y: -34 }, first, last),
  );
  const bow = (color: number, thick: number): Shape => ({
    line: [
      { x: -SHACKLE, y: -60 },
      ...Array.from({ length: 13 }, (_, i) => {
        const turn = Math.PI * (1 - i / 12);
        return { x: SHACKLE * Math.cos(turn), y: 6 + SHACKLE * Math.sin(turn) };
      }),
      { x: SHACKLE, y: -60 },
    ],
    stroke: { color, width: thick },
  });
  const shackle = drawing({ y: height / 2 }, bow(0x8f80ad, 42), bow(0xcfc3e4, 26));
  const smile = face({ y: 84, size: 46, look: 'calm' });
  return new Node(
    'padlock',
    { ...place, width, height },
    shackle,
    drawing(
      {},
      block(0, -12, width, height, 0xc9761c, 50),
      block(0, 0, width, height, 0xffb63a, 50),
      block(0, 0, width - 24, height - 24, 0xffcb5e, 38),
    ),
    smile,
    ...wheels,
  ).add(Padlock, { shackle, wheels, face: smile });
}

/** Tries the code. */
export const openButton = (place: NodeProps, click: Click): Node =>
  button({
    name: 'open',
    colour: 'green',
    label: '开锁',
    size: 56,
    width: 300,
    height: 124,
    ...place,
    click,
  });
