import { colours, pressable } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, actor } from '../../kit/actors';
import { pasture } from '../../kit/pasture';
import { freeRoom } from '../../kit/room';
import { TurnLevel } from '../../kit/turns';
import type { Culprit } from '../../shell/levels';
import { changeToLevelMusic } from '../../shell/music';
import {
  cellPlace,
  click,
  drawing,
  Label,
  Node,
  type Point,
  type Prefab,
  type Shape,
  sprite,
  text,
} from '../../stage';
import { type Board, square, toggling } from './toggling';

const SIDE = 3;
const PITCH = 152;
const TAPS = 5;
const FLIP = 0.2;

export const road = toggling(square(SIDE), TAPS);

const placeOf = (i: number): Point =>
  cellPlace(i % SIDE, Math.floor(i / SIDE), { columns: SIDE, rows: SIDE, width: PITCH });

/**
 * A broken road of nine pieces; a tap flips one and those beside it. In front of each lane a chick
 * waits, the player in the middle; only together they go and play.
 */
class level_2 extends TurnLevel<
  Board,
  number,
  {
    blocks: readonly Node[];
    chicks: readonly Node[];
    lanqiu: Node;
    lankuang: Node;
    lastCountLabel: Node;
  }
> {
  readonly rules = road;
  protected override readonly foresees = false;

  override onLoad(): void {
    changeToLevelMusic('dating');
  }

  override onDestroy(): void {
    changeToLevelMusic();
  }

  rotateBlock(cell: string): void {
    this.take(Number(cell) - 1);
  }

  protected show(cell: number): Promise<void> | void {
    const { on, taps } = this.now;
    const { blocks, chicks, lastCountLabel } = this.given;
    soundManager.playSound(on[cell] ? 'luozi' : 'knock');
    lastCountLabel.need(Label).text = `剩余次数：${TAPS - taps}`;
    on.forEach((isWhole, i) => {
      blocks[i].stopTweens();
      blocks[i].tween().to(FLIP, { scaleX: isWhole ? 1 : 0 }, 'quadOut');
    });
    const verdict = this.rules.verdict(this.now);
    if (verdict === 'won') return this.goAndPlay();
    chicks.forEach((chick, lane) => {
      const isWhole = on.slice(lane * SIDE, (lane + 1) * SIDE).every((piece) => piece);
      chick.need(Actor).mood = isWhole ? 'happy' : verdict ? 'sad' : 'scared';
    });
    if (!verdict) return;
    return this.wait(FLIP + 0.15);
  }

  private async goAndPlay(): Promise<void> {
    const { chicks, lastCountLabel, lanqiu, lankuang } = this.given;
    await this.wait(FLIP + 0.05);
    const actors = chicks.map((chick) => chick.need(Actor));
    for (const chick of actors) chick.mood = 'happy';
    lastCountLabel.tween().to(0.5, { opacity: 0 });
    let isLeft = false;
    const walk = () => {
      isLeft = !isLeft;
      for (const chick of actors) chick.step(isLeft);
      soundManager.playSound('step');
    };
    this.every(0.24, walk);
    await Promise.all(chicks.map((chick) => chick.tween().to(2, { x: 262 }).end()));
    this.cancel(walk);
    for (const chick of actors) chick.hop(2);
    const { x, y } = lanqiu.position;
    await lanqiu
      .tween()
      .to(0.25, { y: y + 50 }, 'quadOut')
      .to(0.2, { y }, 'quadIn')
      .end();
    soundManager.playSound('luozi');
    const rim = { x: lankuang.x, y: lankuang.y - 20 };
    await lanqiu
      .tween()
      .together(
        (across) => across.to(0.6, { x: (x + rim.x) / 2 + 10 }).to(0.3, { x: rim.x }),
        (up) => up.to(0.6, { y: rim.y + 130 }, 'quadOut').to(0.3, { y: rim.y }, 'quadIn'),
      )
      .end();
    soundManager.playSound('fenshu');
    await lanqiu.tween().to(0.4, { y }, 'quadIn').end();
    lanqiu
      .tween()
      .to(0.15, { y: y + 40 }, 'quadOut')
      .to(0.15, { y }, 'quadIn');
  }

  /** What is still broken. */
  protected override culprits(): Culprit[] {
    const { blocks } = this.given;
    return blocks.flatMap(({ parent }, i) => (this.now.on[i] || !parent ? [] : [parent]));
  }
}

const ASPHALT = 0xb9aecb;
const HALF = PITCH / 2;

/** Earth with cracks, where the road is broken. */
function pit(): Node {
  const box = { x: -HALF + 4, y: -HALF + 4, width: PITCH - 8, height: PITCH - 8 };
  const cracks = [
    [-48, 30, -14, 12, -22, -20, 10, -44],
    [-14, 12, 22, 28, 46, 14],
  ].map((way): Shape => {
    const line = way.flatMap((x, i) => (i % 2 === 0 ? [{ x, y: way[i + 1] }] : []));
    return { line, stroke: { color: 0x8a5f45, width: 7 } };
  });
  return drawing({ name: 'pit' }, { box, corner: 22, fill: 0xb98a66 }, ...cracks);
}

/** A piece of the road; its middle lane is marked. */
function block(i: number): Node {
  const box = { x: -HALF, y: -HALF, width: PITCH, height: PITCH };
  const isMiddle = Math.floor(i / SIDE) === 1;
  const line = [
    { x: -34, y: 0 },
    { x: 34, y: 0 },
  ];
  const marks: Shape[] = isMiddle ? [{ line, stroke: { color: 0xffffff, width: 12 } }] : [];
  const piece = { box, corner: 10, fill: ASPHALT, stroke: { color: 0xc9c0d9, width: 5 } };
  return drawing({ name: `blockBlock${i + 1}`, scaleX: 0 }, piece, ...marks);
}

export const level: Prefab = () => {
  const blocks = Array.from({ length: SIDE * SIDE }, (_, i) => block(i));
  const buttons = blocks.map((piece, i) => {
    const area = { name: `blockBtn${i + 1}`, width: PITCH, height: PITCH, ...placeOf(i) };
    return pressable(
      { ...area, click: click(level_2, 'rotateBlock', String(i + 1)) },
      pit(),
      piece,
    );
  });
  const long = { x: -400, y: -1.5 * PITCH, width: 800, height: 3 * PITCH };
  const ends = drawing(
    { name: 'ends' },
    { box: { ...long, y: long.y - 14, height: long.height + 28 }, fill: 0xffffff },
    { box: long, fill: ASPHALT },
  );
  const chicks = Array.from({ length: SIDE }, (_, lane) =>
    actor('chick', {
      x: -298,
      y: placeOf(lane * SIDE).y - 70,
      height: 124,
      mood: 'scared',
      order: 5,
    }),
  );
  const lankuang = sprite('things/hoop', { x: 262, y: 328, height: 184 });
  const lanqiu = sprite('things/basketball', { x: 330, y: -44, height: 66, order: 6 });
  const lastCountLabel = text(`剩余次数：${TAPS}`, {
    name: 'lastCountLabel',
    y: -330,
    size: 50,
    color: colours.ink,
    outline: { color: 0xffffff, width: 10 },
  });
  const street = new Node(
    'blocks',
    { y: freeRoom().middle },
    ends,
    ...buttons,
    lankuang,
    ...chicks,
    lanqiu,
    lastCountLabel,
  );
  return new Node('road', {}, pasture(), street).add(level_2, {
    blocks,
    chicks,
    lanqiu,
    lankuang,
    lastCountLabel,
  });
};
