import { Component, type Node, type Prefab, stage } from '../stage';
import { step } from '../stage/loop';
import { Body, type Contact, type ContactListener } from '../stage/physics';

/** Two things that met, and how many seconds after the beginning. */
export interface Meeting {
  own: Node;
  other: Node;
  at: number;
}

class Witness
  extends Component<{ tell: (own: Node, other: Node) => void }>
  implements ContactListener
{
  onContactBegin({ own, other }: Contact): void {
    this.given.tell(own.node, other.node);
  }
}

/**
 * Lets the bodies of a stage fall, without a page, a level or its rules, and tells what its dynamic ones
 * touched and when. That takes milliseconds: boards can be varied by chance until few ways win. Stops
 * when all lie still, or when `isDone` says so.
 */
export function letFall(
  build: Prefab,
  seconds: number,
  isDone: (met: readonly Meeting[]) => boolean = () => false,
): Meeting[] {
  const met: Meeting[] = [];
  let steps = 0;
  // Pages of a game that was played before would halt the scene.
  stage.overlay.destroyChildren();
  stage.showScene(() => {
    const scene = build();
    for (const body of scene.getAllBelow(Body))
      if (body.type === 'dynamic')
        body.node.add(Witness, {
          tell: (own, other) => met.push({ own, other, at: steps / 60 }),
        });
    return scene;
  });
  const bodies = stage.canvas.getAllBelow(Body).filter(({ type }) => type === 'dynamic');
  const rests = ({ velocity: { x, y }, angularVelocity }: Body) => !x && !y && !angularVelocity;
  while (steps < seconds * 60) {
    steps++;
    step();
    if (isDone(met) || (steps > 10 && bodies.every(rests))) break;
  }
  return met;
}
