import { Actor, actor } from '../../kit/actors';
import { placeOf } from '../../kit/board';
import { hush, remark } from '../../kit/remark';
import { Component, type Node } from '../../stage';
import { type Maze, visitOf } from './maze';
import { zzsMen } from './zzsMen';

const RUN = 0.4;
/** Then everybody has seen it. */
const VISITS = 3;

interface Visitor {
  maze: Maze;
  doors: Readonly<Record<number, Node>>;
  pitch: number;
  sleeper: Node;
}

/** Shows what doors do while the chick sleeps: she looks in at one, and it slams behind her. */
export class Mouse extends Component<Visitor> {
  private readonly visit = visitOf(this.given.maze);

  override async start(): Promise<void> {
    const { node } = this;
    const { sleeper } = this.given;
    await node.tween().wait(1).to(0.2, { opacity: 255 }).wait(0.8).end();
    for (let i = 0; i < VISITS; i++) {
      await this.lookIn();
      sleeper.need(Actor).hop(1);
      if (i === 0) remark(node, '嘘！小鸡还在睡！', {}, 2.5);
      await this.wait(4);
    }
  }

  private async lookIn(): Promise<void> {
    const { doors } = this.given;
    const { outside, inside, side, other } = this.visit;
    const door = doors[inside].need(zzsMen);
    door.changeDoorType(other);
    await this.run(inside);
    await this.wait(0.9);
    door.fallShut(side);
    await this.run(outside);
    this.node.need(Actor).mood = 'scared';
    await this.wait(0.3);
    this.node.need(Actor).mood = 'calm';
  }

  private run(cell: number): Promise<void> {
    const { maze, pitch } = this.given;
    this.node.need(Actor).hop(2);
    return this.node
      .tween()
      .to(RUN, placeOf(maze.grid, cell, pitch))
      .end();
  }

  /** The chick is up: she is gone, and the doors are as they were. */
  flee(): void {
    if (!this.enabled) return;
    this.enabled = false;
    const { maze, doors } = this.given;
    const { inside } = this.visit;
    doors[inside].need(zzsMen).show(maze.barred[inside]);
    hush(this.node);
    this.node.stopTweens();
    this.node
      .tween()
      .to(0.2, { opacity: 0 })
      .call(() => this.node.destroy());
  }
}

export function mouse(visitor: Visitor): Node {
  const { maze, pitch } = visitor;
  const node = actor('mouse', { height: pitch * 0.6 });
  const place = placeOf(maze.grid, visitOf(maze).outside, pitch);
  return Object.assign(node, { name: 'mouse', order: 2, opacity: 0, ...place }).add(Mouse, visitor);
}
