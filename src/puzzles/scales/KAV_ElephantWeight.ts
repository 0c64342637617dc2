import { uiModule } from '../../framework/boxes';
import { button, colours, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearCarrying, raise } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  boxesOverlap,
  clamp,
  click,
  distance,
  distanceToBox,
  Node,
  type Point,
  type Prefab,
  plus,
} from '../../stage';
import { DEPTH, ELEPHANT, riverside, type Scene, STONES } from './riverside';

/** How near something must be dropped to the boat or to the pan, as large as the scene is shown. */
const BOAT = 200;
const PAN = 80 * 1.5;
/** Three lie side by side; whoever comes later lies upon them. */
const STEP = 62;
const SUNK = -200;

interface Thing {
  node: Node;
  weight: number;
}

/** The elephant fits on no scale. But a boat sinks as deep under stones that weigh as much. */
export class KAV_ElephantWeight extends LevelBase<Scene> {
  private readonly things: readonly Thing[] = [
    { node: this.given.elephant, weight: ELEPHANT },
    ...this.given.stones.map((node, i) => ({ node, weight: STONES[i] })),
  ];
  private boatPut: Thing[] = [];
  private weightPut: Thing[] = [];
  private held?: Thing;
  private isCalled = false;
  private hasLanded = false;

  override Init(info: LevelInfo): Promise<void> {
    const { field, hull } = this.given;
    let from: Point = { x: 0, y: 0 };
    hull.onTouch({ start: () => this.callBoat() }, this);
    hearCarrying<Thing>(field, this, {
      things: () => (this.verdict ? [] : this.things),
      away: ({ node }, place) => distanceToBox(field.toWorld(place), node.worldBox),
      lift: (thing) => {
        this.held = thing;
        thing.node.moveTo(field, { keepPlace: true });
        from = thing.node.position;
        soundManager.playSound('lift');
        raise(thing.node, true);
      },
      move: ({ node }, _, way) => {
        node.position = plus(from, way);
      },
      drop: (thing) => this.drop(thing, from),
    });
    return super.Init(info);
  }

  get isFree(): boolean {
    return !this.verdict && !this.held;
  }

  private async callBoat(): Promise<void> {
    if (this.isCalled) return;
    this.isCalled = true;
    soundManager.playSound('glide');
    await this.given.hull.tween().to(0.5, { x: 0 }, 'quadOut').end();
    this.hasLanded = true;
  }

  private get elephant(): Thing {
    return this.things[0];
  }

  private drop(thing: Thing, from: Point): void {
    const { Boat, hull, field, shore, weightPoint } = this.given;
    this.held = undefined;
    const { worldPosition } = thing.node;
    const isNearBoat =
      distance(worldPosition, Boat.worldPosition) < BOAT ||
      (!this.hasLanded && boxesOverlap(thing.node.worldBox, hull.worldBoxWithChildren));
    if (isNearBoat && !this.hasLanded) {
      glide(thing.node, from);
      this.callBoat();
      return;
    }
    this.boatPut = this.boatPut.filter((other) => other !== thing);
    this.weightPut = this.weightPut.filter((other) => other !== thing);
    // Nothing stays in the air or on the water.
    const { x, y } = thing.node;
    const ground = { x, y: clamp(y, shore.bottom, shore.top) };
    if (isNearBoat) this.board(thing);
    else if (distance(field.toWorld(ground), weightPoint.worldPosition) < PAN) {
      if (thing === this.elephant) this.refuseScale();
      else this.weightPut.push(thing);
    } else {
      glide(thing.node, ground);
      soundManager.playSound('luozi');
    }
    this.ChangeWeightShow();
    this.ChangeBoatFloat();
  }

  private board(thing: Thing): void {
    this.boatPut.push(thing);
    soundManager.playSound(thing === this.elephant ? 'rockDrop' : 'luozi');
    const stones = this.boatPut.filter((other) => other !== this.elephant);
    const { hull } = this.given;
    for (const one of this.boatPut) {
      one.node.moveTo(hull, { keepPlace: true });
      const place = one === this.elephant ? { x: -10, y: 70 } : heapPlace(stones.indexOf(one), 52);
      glide(one.node, place).set({ order: -1 });
    }
    if (thing === this.elephant) this.ShowLine();
  }

  /** How deep the elephant sinks the boat stays to be seen. */
  private ShowLine(): void {
    this.given.line.tween().to(0.5, { opacity: 255 });
  }

  private ChangeWeightShow(): void {
    const { weightPoint, field, scale } = this.given;
    for (const [i, { node }] of this.weightPut.entries()) {
      const at = field.toLocal(weightPoint.worldPosition);
      glide(node, plus(at, heapPlace(i, 26))).set({ order: 5 + i });
    }
    const sum = this.weightPut.reduce((all, { weight }) => all + weight, 0);
    write(scale, 'WeightLabel', 100 * sum);
  }

  // ---- The boat

  private ChangeBoatFloat(): void {
    const { hull, line } = this.given;
    const load = this.boatPut.reduce((all, { weight }) => all + weight, 0);
    const y = (ELEPHANT - load) * DEPTH;
    hull.stopTweens('float');
    line.color = 0xffffff;
    if (y < 0) {
      this.sink();
      return;
    }
    const isEven = y === 0 && this.boatPut.length > 0;
    hull
      .tween()
      .tagged('float')
      .to(1, { y }, 'backOut')
      .call(() => {
        // The line lies on the water again: that is as much as before.
        if (!isEven) return;
        line.color = colours.green;
        soundManager.playSound('ding');
      });
  }

  private async sink(): Promise<void> {
    const { hull } = this.given;
    this.conclude('lost');
    soundManager.playSound('splash');
    hull.tween().to(3, { angle: 14 });
    await hull.tween().to(3, { y: SUNK }, 'quadIn').end();
    this.Lose(hull);
  }

  // ---- The scale, which is no place for elephants

  private async refuseScale(): Promise<void> {
    const { elephant, scale, Boat, weightPoint, field } = this.given;
    this.conclude('lost');
    const pan = field.toLocal(weightPoint.worldPosition);
    elephant.stopTweens();
    elephant.order = 20;
    await elephant
      .tween()
      .to(0.15, { ...plus(pan, { x: 0, y: 58 }), scaleX: 1, scaleY: 1 })
      .end();
    for (let i = 0; i < 2; i++) {
      await elephant.tween().by(0.15, { y: 30 }, 'quadOut').by(0.15, { y: -30 }, 'quadIn').end();
      soundManager.playSound('rockDrop');
      soundManager.playVibrate();
      await scale.tween().by(0.1, { y: 10 }).by(0.1, { y: -10 }).end();
      await this.wait(0.2);
    }
    soundManager.playSound('trumpet');
    this.throwScale(scale, Boat);
    elephant.tween().by(1, { x: -300 });
    await elephant.tween().by(0.5, { y: 100, angle: 20 }, 'quadOut').end();
    // Behind the waves.
    elephant.moveTo(Boat, { keepPlace: true });
    elephant.tween().to(1, { angle: 90 });
    await elephant.tween().to(1, { y: -10 }, 'quadIn').end();
    soundManager.playSound('splash');
    this.Lose(elephant);
  }

  private async throwScale(scale: Node, Boat: Node): Promise<void> {
    await scale.tween().by(0.5, { y: 80, angle: 90 }, 'quadOut').end();
    uiModule.showMessageBox('大象拒不配合，称被弄坏了');
    scale.moveTo(Boat, { keepPlace: true });
    scale.order = 1;
    scale.tween().by(0.5, { x: -300 });
    scale.tween().to(0.8, { y: -130 }, 'quadIn');
  }

  OnBtnConfirm(): void {
    if (!this.isFree) return;
    const { elephant, line, scale } = this.given;
    const sum = this.weightPut.reduce((all, { weight }) => all + weight, 0);
    if (sum === ELEPHANT && line.opacity === 255) {
      hop(elephant, 3, 30);
      this.Win();
      return;
    }
    uiModule.showMessageBox('大象体重不对哦');
    this.Lose(scale);
  }
}

const heapPlace = (i: number, y: number): Point => ({
  x: ((i % 3) - 1) * STEP,
  y: y + Math.floor(i / 3) * 46,
});

export const river: Prefab = () => {
  const { bottom } = freeRoom();
  const { scenery, scene } = riverside();
  const submit = button({
    name: 'btnSubmit',
    colour: 'orange',
    label: '提交',
    y: bottom + 58,
    width: 260,
    height: 108,
    click: click(KAV_ElephantWeight, 'OnBtnConfirm'),
  });
  return new Node('river', {}, ...scenery, submit).add(KAV_ElephantWeight, scene);
};
