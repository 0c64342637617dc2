import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { glide, hearSettling } from '../../kit/carry';
import { cutMeat_yzj } from '../../kit/cut';
import { sayLoose } from '../../kit/hop';
import type { LevelInfo } from '../../shell/levels';
import { boxesOverlap, distance, type Node, type Point } from '../../stage';
import { ApartLevel } from './jot_cutPolygonAni';

/** A finger that begins farther from an animal's middle wants to cut. */
const NEAR = 30;

/** There are more animals than one cut makes pieces, but whoever floats on a raft needs no ground. */
export class Castaways extends ApartLevel<{ raft: Node }> {
  private held?: Node;
  private sailor?: Node;
  private readonly homes = new Map<Node, Point & { order: number }>(
    this.given.OrangNode.children.map((animal) => {
      const { x, y, order } = animal;
      return [animal, { x, y, order }];
    }),
  );

  override Init(info: LevelInfo): Promise<void> {
    const { OrangNode, raft } = this.given;
    const animals = () => (this.verdict ? [] : OrangNode.children);
    const isOver = (animal: Node) => boxesOverlap(animal.worldBox, raft.worldBox);
    // Before the knife, which leaves a finger on an animal alone.
    hearSettling<Node, 'raft'>(this.node, this, {
      things: animals,
      away: (animal, place) => distance(animal.worldPosition, this.node.toWorld(place)) - NEAR,
      nodeOf: (animal) => animal,
      lift: (animal) => this.pickUp(animal),
      goalOf: (animal) => (!this.sailor && isOver(animal) ? 'raft' : undefined),
      foretell: (_, goal) => {
        raft.scale = goal ? 1.12 : 1;
      },
      settle: (animal, goal, isTap) => {
        this.held = undefined;
        if (goal) return this.board(animal);
        if (this.sailor && isOver(animal)) this.say(this.sailor, '坐满啦，别挤！');
        else if (!isTap && !this.isLand(animal.worldPosition)) this.say(animal, '我不会游泳！');
        this.goHome(animal);
      },
    });
    sayLoose(this, animals);
    return super.Init(info);
  }

  protected override mayBegin(at: Point): boolean {
    return !this.held && super.mayBegin(at);
  }

  private pickUp(animal: Node): void {
    this.held = animal;
    if (animal === this.sailor) this.sailor = undefined;
    animal.need(cutMeat_yzj).enabled = false;
    animal.child('treat')?.destroy();
  }

  private async board(animal: Node): Promise<void> {
    const { OrangNode, raft } = this.given;
    this.sailor = animal;
    soundManager.playSound('luozi');
    const { x, y } = OrangNode.toLocal(raft.worldPosition);
    await glide(animal, { x, y: y + 0.4 * animal.height }).end();
    animal.need(Actor).mood = 'happy';
    this.reward(animal);
    this.say(animal, '还是水上清静！');
  }

  private async goHome(animal: Node): Promise<void> {
    await glide(animal, this.homes.get(animal) ?? animal.position).end();
    animal.need(cutMeat_yzj).enabled = true;
    this.share();
  }

  protected override async beforeEnd([fight]: readonly Node[][]): Promise<void> {
    if (fight && !this.sailor) this.say(fight[0], '太挤啦！谁去坐木筏？', 4);
  }
}
