import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { ropeShapes } from '../../kit/line';
import { looks, meadow, readRiver } from '../../kit/meadow';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { DragBase, Follow } from '../../shell/components';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  boxHolds,
  Drawing,
  distanceToBox,
  drawing,
  Node,
  type Point,
  type Prefab,
  sprite,
} from '../../stage';

const SAIL = 1.5;
/** How much deeper the boat lies with each load. */
const DRAUGHT = 15;
/** The far bank's half of the river: nobody throws anything as far as that. */
const TOO_FAR = 90;
const SHORE = 66;
/** So near the log the rope gets hold of it. */
const REACH = 45;

const isInRiver = ({ y }: Node): boolean => Math.abs(y + SHORE) <= 170;

/** The river covers the lower part of what floats, with foam along it. */
function waterline({ width, height }: Node): Node {
  const [, , river] = looks.meadow.water;
  const half = width / 2 + 8;
  const steps = 16;
  const line = Array.from({ length: steps + 1 }, (_, i) => ({
    x: half * ((2 * i) / steps - 1),
    y: -height * 0.22 + (i % 2) * 6,
  }));
  const low = { y: -height / 2 - 4 };
  return drawing(
    { name: 'waterline' },
    { polygon: [{ x: -half, ...low }, ...line, { x: half, ...low }], fill: river },
    { line, stroke: { color: colours.white, width: 6 } },
  );
}

/** The boat bears one load. The man must go in it, and the log still gets across. */
class Level_PIM_Boat extends LevelBase<{
  field: Node;
  boat: Node;
  man: Node;
  wood: Node;
  rollRope: Node;
  rope: Node;
}> {
  private readonly origins = new Map<Node, Point>();
  private readonly aboard = new Set<Node>();
  private isAfloat = false;
  private hasRope = false;
  private isStretched = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { boat, man, wood, rollRope, rope } = this.given;
    // Nobody can push it over the river.
    boat.onTouch({ start: () => this.askForStart() }, this);
    const places = new Map([
      [man, () => this.board(man)],
      [wood, () => this.board(wood) || this.float()],
      [rollRope, () => this.handOver() || this.board(rollRope) || this.say('绳子给我！')],
    ]);
    for (const [thing, put] of places) {
      this.origins.set(thing, thing.position);
      const hold = (isHeld: boolean) => {
        thing.order = isHeld ? 1 : 0;
      };
      const lift = () => {
        hold(false);
        this.release(thing, put);
      };
      thing.onTouch({ start: () => hold(true), lift, lose: () => hold(false) }, this);
    }
    rope.onTouch(
      {
        move: (touch) => this.stretch(touch.in(this.given.field)),
        lift: (touch) => this.tie(touch.in(this.given.field)),
      },
      this,
    );
    return page;
  }

  private release(thing: Node, put: () => boolean): void {
    if (this.verdict) return;
    if (thing.y > TOO_FAR) thing.position = this.origins.get(thing) ?? thing.position;
    else {
      // Under the page's buttons no finger would find it.
      thing.y = Math.max(thing.y, freeRoom().bottom);
      put();
    }
  }

  /** From now on it answers no finger. */
  private fix(thing: Node): void {
    thing.get(DragBase)?.CanMove(false);
    this.OffTouchMove(thing);
  }

  private board(thing: Node): boolean {
    const { boat, man } = this.given;
    // He stands in it as long as his feet are below its edge.
    const height = boat.height + (thing === man ? 60 : 0);
    if (!boxHolds({ ...boat.box, height }, thing.position)) return false;
    this.fix(thing);
    this.aboard.add(thing);
    thing.position = { x: boat.x, y: boat.y + 14 };
    thing.need(Follow).Target = boat;
    soundManager.playSound('pitfall');
    boat.tween().by(0.3, { y: -DRAUGHT }, 'backOut');
    if (this.aboard.size > 1) this.Lose(boat);
    else if (thing !== this.given.man) {
      this.isStuck = true;
      this.say('那我坐哪儿？');
    }
    return true;
  }

  private float(): boolean {
    const { wood } = this.given;
    if (this.isAfloat || !isInRiver(wood)) return false;
    this.isAfloat = true;
    this.fix(wood);
    soundManager.playSound('splash');
    wood.append(waterline(wood));
    wood.tween().by(0.9, { y: 6 }, 'sineInOut').by(0.9, { y: -6 }, 'sineInOut').forever();
    return true;
  }

  /** The man takes the coil, and it becomes a rope that can be thrown. */
  private handOver(): boolean {
    const { man, rollRope, rope } = this.given;
    if (this.hasRope || !man.holds(rollRope.worldPosition)) return false;
    this.hasRope = true;
    this.fix(rollRope);
    rollRope.tween().to(0.3, { opacity: 0 });
    rope.active = true;
    return true;
  }

  private askForStart(): void {
    if (this.verdict) return;
    if (!this.aboard.has(this.given.man)) this.say('我还没上船呢！');
    else this.say(this.hasRope ? '用绳圈套住木头！' : '绳子给我！');
  }

  private say(words: string): true {
    remark(this.given.man, words);
    return true;
  }

  private stretch(to: Point): void {
    if (this.verdict) return;
    this.isStretched = true;
    // The loose end is what a finger takes.
    this.given.rope.position = to;
  }

  private drawRope(): void {
    const { man, rope } = this.given;
    const from = { x: man.x - rope.x, y: man.y + 50 - rope.y };
    rope
      .need(Drawing)
      .clear()
      .draw(...ropeShapes([from, { x: 0, y: 0 }], { gap: 12 }), {
        circle: { x: 0, y: 0 },
        radius: 20,
        fill: 0xe0a36c,
        stroke: { color: 0xa5633a, width: 8 },
      });
  }

  private tie(at: Point): void {
    this.isStretched = false;
    const { wood, boat, man } = this.given;
    if (this.verdict || distanceToBox(at, wood.box) > REACH) return;
    if (!this.isAfloat) this.say('先把木头推下水！');
    else if (!this.aboard.has(man)) this.say('等我上船！');
    if (!this.isAfloat || !this.aboard.has(man)) return;
    this.conclude('won');
    wood.stopTweens();
    soundManager.playSound('glide');
    wood.need(Follow).Target = boat;
    man.getBelow(Actor)?.hop(1);
    boat
      .tween()
      .wait(0.3)
      .to(SAIL, { y: 120 }, 'sineInOut')
      .call(() => this.Win());
  }

  override lateUpdate(): void {
    const { rope, wood, man } = this.given;
    if (!this.hasRope) return;
    if (this.won) {
      rope.position = wood.position;
      if (!isInRiver(wood)) wood.child('waterline')?.destroy();
    } else if (!this.isStretched) rope.position = { x: man.x + 70, y: man.y + 70 };
    this.drawRope();
  }
}

export const towing: Prefab = () => {
  const field = Object.assign(meadow(readRiver(4, 5, 3), looks.meadow), { y: 14 });
  const boat = sprite('things/boat', { name: 'boat', x: 110, y: -110, width: 270 });
  const follower = (node: Node) => node.add(DragBase).add(Follow, { old: false });
  const somebody = actor('man', { y: -60, height: 130 });
  const man = follower(new Node('man', { x: 230, y: -300, width: 120, height: 140 }, somebody));
  const wood = follower(sprite('things/log', { name: 'wood', x: -190, y: -290, width: 190 }));
  const rollRope = follower(
    sprite('things/lasso', { name: 'rollRope', x: 40, y: -330, width: 120 }),
  );
  const rope = drawing({ name: 'rope', width: 110, height: 110, active: false, order: 2 });
  field.append(boat, wood, rollRope, man, rope);
  return new Node('boats', {}, field).add(Level_PIM_Boat, {
    field,
    boat,
    man,
    wood,
    rollRope,
    rope,
  });
};
