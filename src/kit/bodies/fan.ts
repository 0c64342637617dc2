import { GAME_EVENT } from '../../framework/events';
import { soundManager } from '../../framework/soundManager';
import {
  Component,
  drawing,
  Node,
  type NodeProps,
  Overlap,
  type OverlapListener,
  type Point,
  type Shape,
  sprite,
  stage,
  times,
} from '../../stage';
import { Body, physics } from '../../stage/physics';
import { facing } from './facing';

/** Px above its foot, so that the ground on which it stands doesn't count. */
const MOUTH = 15;

/** Blows everybody in its zone to the side to which it looks, all alike whatever they weigh. */
export class fanCollider
  extends Component<{
    /** Px/s². */
    force?: number;
    /** Steps between two pushes. */
    time?: number;
    feng_1: Node;
    feng_2: Node;
  }>
  implements OverlapListener
{
  private readonly howl = () => soundManager.playSound('wind');
  private blown: Body[] = [];
  private isBlow = false;
  private sincePush = 5;
  private aniTimer = 1;

  override onLoad(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_RUN, this.blow, this);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, this.stop, this);
  }
  private blow(): void {
    this.isBlow = true;
    this.every(1.9, this.howl, { first: stage.random() });
  }
  private stop(): void {
    this.isBlow = false;
    this.cancel(this.howl);
    this.given.feng_1.active = false;
    this.given.feng_2.active = false;
  }

  onOverlapEnter({ node }: Overlap): void {
    const body = node.get(Body);
    if (body) this.blown.push(body);
  }
  onOverlapExit({ node }: Overlap): void {
    const index = this.blown.findIndex((body) => body.node === node);
    if (index >= 0) this.blown.splice(index, 1);
  }

  override update(seconds: number): void {
    if (!this.isBlow) return;
    const { force = 1000, time = 1 } = this.given;
    if (this.sincePush >= time) {
      this.sincePush = 0;
      const wind = times(facing(this.node), force);
      for (const body of this.blown)
        if (!this.isSheltered(body)) body.applyForce(times(wind, body.mass));
    }
    this.sincePush++;
    this.showWind(seconds);
  }

  /** Something solid stands between the two. */
  private isSheltered({ node, worldCenter }: Body): boolean {
    const mouth = this.node.toWorld({ x: this.node.toLocal(worldCenter).x, y: MOUTH });
    return physics
      .castRay(mouth, worldCenter)
      .some(({ collider }) => !collider.sensor && collider.node !== node);
  }

  private showWind(seconds: number): void {
    const { feng_1, feng_2 } = this.given;
    this.aniTimer += 2 * seconds;
    if (this.aniTimer < 0.5) return;
    this.aniTimer = 0;
    feng_2.active = !feng_2.active;
    feng_1.active = !feng_2.active;
  }
}

/** Wavy streaks that fill a zone. */
function gusts(width: number, reach: number, shift: number): Shape[] {
  const shapes: Shape[] = [];
  for (let x = -width / 2 + 26; x <= width / 2 - 20; x += 44)
    for (let y = 60 + ((x + width + shift * 2) % 3) * 30 + shift; y < reach - 50; y += 130) {
      const line: Point[] = Array.from({ length: 9 }, (_, i) => ({
        x: x + 6 * Math.sin((i / 8) * Math.PI * 2),
        y: y + i * 8,
      }));
      shapes.push({ line, stroke: { color: 0xffffff, width: 7 }, alpha: 0.75 });
    }
  return shapes;
}

/** A fan that blows upwards unless it is turned; x and y are the middle of its foot. */
export function fan({
  width = 130,
  reach = 400,
  force,
  time,
  ...props
}: NodeProps & { width?: number; reach?: number; force?: number; time?: number }): Node {
  const feng_1 = drawing({ name: 'feng_1' }, ...gusts(width, reach, 0));
  const feng_2 = drawing({ name: 'feng_2', active: false }, ...gusts(width, reach, 50));
  const picture = sprite('things/fan', { height: 100, y: 44, angle: -(props.angle ?? 0) });
  const shape = { box: { width, height: reach }, at: { x: 0, y: reach / 2 } };
  return new Node('fan', props, feng_1, feng_2, picture)
    .add(Overlap, { shape })
    .add(fanCollider, { force, time, feng_1, feng_2 });
}
