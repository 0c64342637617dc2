import { uiModule } from '../../framework/boxes';
import { colours, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { badge } from '../../kit/badge';
import { freeRoom } from '../../kit/room';
import type { Culprit } from '../../shell/levels';
import { type Node, type PictureName, type Prefab, sprite, text } from '../../stage';
import { PourLevel } from './PourLevel';
import { CARS, fuelling, type Grade, type Petrol, tanks } from './petrol';
import type { Pour } from './pour';
import { shelf } from './shelf';
import { table } from './table';
import { Vessel } from './Vessel';
import { vessel } from './vessels';
import type { Liquid } from './water';

const liquids: Record<Grade, Liquid> = {
  92: { body: 0xffc02e, light: 0xffe9a3 },
  95: { body: 0x4fc98a, light: 0xc9f5dc },
  mixed: { body: 0xa9714f, light: 0xdcb59a },
};

const nameOf = (grade: Grade | null): string => (grade === 'mixed' ? '混合' : `${grade ?? ''}`);

/** Two kinds of petrol, and three cars that want all of it. */
export class level_5 extends PourLevel<Petrol> {
  protected readonly glasses = tanks;
  readonly rules = fuelling;
  protected override readonly full = '桶中油满了';
  protected override readonly empty = '桶中没油，倒不了油';

  override onLoad(): void {
    for (const i of tanks.keys()) this.dye(i);
  }

  /** Whatever is in it has a colour, and its name stands on the glass. */
  private dye(i: number): void {
    const node = this.given.vessels[i];
    const grade = this.now.wrong === i ? 'mixed' : this.now.grades[i];
    if (grade) node.need(Vessel).liquid = liquids[grade];
    write(node, 'grade', this.now.water[i] > 0 ? nameOf(grade) : '');
  }

  protected override async show(pour: Pour, before: Petrol): Promise<void> {
    const { from, to } = pour;
    const { now } = this;
    const source = this.given.vessels[from].need(Vessel);
    if (before.water[to] === 0) this.given.vessels[to].need(Vessel).liquid = source.liquid;
    await super.show(pour, before);
    this.dye(from);
    this.dye(to);
    if (now.wrong !== undefined) {
      uiModule.showMessageBox('装错汽油了');
      await this.wait(0.5);
    } else if (now.spilled === undefined && to >= CARS && now.water[to] === tanks[to].capacity)
      await this.driveOff(this.given.vessels[to]);
  }

  private async driveOff(car: Node): Promise<void> {
    soundManager.playSound('honk');
    await car
      .tween()
      .to(0.12, { x: car.x + 16 }, 'quadOut')
      .by(0.5, { x: -1000 }, 'quadIn')
      .end();
  }

  protected override culprits(): Culprit[] {
    const { wrong } = this.now;
    return wrong === undefined ? super.culprits() : [this.given.vessels[wrong]];
  }
}

const cars: readonly PictureName[] = ['things/car', 'things/truck', 'things/tractor'];

export const petrolStation: Prefab = () => {
  const { bottom, growth } = freeRoom();
  const size = Math.min(1.2, growth);
  const ground = { drums: bottom + 110, cars: bottom + 110 + 420 * size };
  const places = [-262, -82, 82, 215, -232, 0, 232];
  const vessels = tanks.map(({ grade, ...tank }, i) => {
    const isCar = i >= CARS;
    const area = tank.capacity * 560 * size * size;
    // Cans are as wide as they are high.
    const width = isCar ? 134 * size : Math.min(146 * size, Math.sqrt(area));
    const tall = area / width;
    const foot = isCar ? ground.cars + 118 : ground.drums + 12;
    const wordsOf = (amount: number) =>
      isCar ? `需要:${tank.capacity - amount}L` : `剩余:${amount}L`;
    const node = vessel(tank, {
      width,
      height: tall,
      row: 10,
      corner: 20,
      x: places[i],
      y: foot + tall / 2,
      name: isCar && !grade ? '任意 ' : '',
      words: { of: wordsOf, size: 26 },
    });
    const outline = { color: 0x2f6b4a, width: 6 };
    const label = text('', { name: 'grade', size: 28, color: colours.white, outline });
    label.y = tall / 2 - 26;
    // In a small can there is no room for them.
    if (tall < 110 && !isCar) {
      label.y = tall / 2 + 72;
      Object.assign(node.find('count') ?? {}, { y: tall / 2 + 36 });
    }
    node.append(label);
    if (isCar) {
      const car = sprite(cars[i - CARS], { width: 156, y: -tall / 2 - 62, order: -1 });
      node.append(car);
      // What it needs can be told by its colour and by its number.
      if (typeof grade === 'number') {
        const needs = { x: -width / 2 - 4, y: -tall / 2 - 38, order: 1 };
        node.append(Object.assign(badge(grade, liquids[grade].body, colours.ink), needs));
      }
    }
    return node;
  });
  const { node, scene } = table(vessels, [shelf(ground.drums), shelf(ground.cars, 790)], 'sky');
  return node.add(level_5, scene);
};
