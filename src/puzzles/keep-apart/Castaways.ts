import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { hearSettling } from '../../kit/carry';
import { cutMeat_yzj } from '../../kit/cut';
import { sayLoose, wriggle } from '../../kit/hop';
import type { LevelInfo } from '../../shell/levels';
import { boxesOverlap, distance, minus, type Node, type Point, plus } from '../../stage';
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

  /** Whoever pulls the raft doesn't mean to cut. */
  protected override mayBegin(at: Point): boolean {
    if (this.held || !super.mayBegin(at)) return false;
    const { raft } = this.given;
    if (!raft.holds(at)) return true;
    wriggle(raft);
    if (!this.sailor) this.say(raft, '我不走，我在等客人！');
    return false;
  }

  private pickUp(animal: Node): void {
    this.held = animal;
    if (animal === this.sailor) this.sailor = undefined;
    animal.need(cutMeat_yzj).enabled = false;
    animal.child('treat')?.destroy();
  }

  private board(animal: Node): void {
    const { OrangNode, raft } = this.given;
    this.sailor = animal;
    soundManager.playSound('luozi');
    const { x, y } = OrangNode.toLocal(raft.worldPosition);
    this.put(animal, { x, y: y + 0.4 * animal.height, order: 0 });
    animal.need(Actor).mood = 'happy';
    this.reward(animal);
    this.say(animal, '还是水上清静！');
  }

  private goHome(animal: Node): void {
    const home = this.homes.get(animal);
    if (home) this.put(animal, home);
    animal.need(cutMeat_yzj).enabled = true;
    this.share();
  }

  /** He himself is there at once, since a cut may follow; only his figure slides. */
  private put(animal: Node, place: Point & { order: number }): void {
    const { figure } = animal.need(Actor).given;
    const { x, y } = minus(animal.position, place);
    const feet = { x: 0, y: -animal.height / 2 };
    animal.stopTweens();
    Object.assign(animal, { ...place, scale: 1 });
    figure.position = plus(feet, { x, y });
    figure.tween().to(0.25, feet, 'quadOut');
  }

  protected override async beforeEnd([fight]: readonly Node[][]): Promise<void> {
    if (fight && !this.sailor) this.say(fight[0], '太挤啦！谁去坐木筏？', 4);
  }
}
