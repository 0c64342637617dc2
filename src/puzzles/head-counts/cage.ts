import { background, button } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { task } from '../../shell/levels';
import { click, drawing, Node, type Point, placeInGrid, type Shape, sprite } from '../../stage';
import { counter } from './Counter';
import { CountLevel } from './CountLevel';

const RABBITS = 8;
const HENS = 12;
const FEET = 4 * RABBITS + 2 * HENS;

/** Under the cloth of a cage stand boots, all alike. */
export class Level_DU_JiTuTongLong extends CountLevel<{ cloth: Node; heads: Node }> {
  protected override readonly glad = this.given.heads.children;

  protected get isRight(): boolean {
    const [rabbits, hens] = this.counts;
    return rabbits === RABBITS && hens === HENS;
  }

  protected async judge(): Promise<Point | undefined> {
    const { cloth, heads, left } = this.given;
    const [rabbits, hens] = this.counts;
    soundManager.playSound('swing');
    await cloth.tween().to(0.5, { scaleY: LIFTED }, 'backOut').end();
    if (this.won) {
      for (const head of heads.children) hop(head, 3, 16);
      await this.wait(0.6);
      return undefined;
    }
    const place = { x: 0, y: left.y + 120 };
    remark(this.node, `${rabbits + hens}只动物，${4 * rabbits + 2 * hens}只脚？`, place, 4);
    await this.wait(0.8);
    return place;
  }
}

const WIDTH = 676;
/** What is left of the cloth when it is lifted. */
const LIFTED = 0.1;

function folds(height: number): Shape[] {
  const count = 7;
  const fold = WIDTH / count;
  const y = 12 - height;
  return Array.from({ length: count }, (_, i): Shape[] => {
    const x = i * fold - WIDTH / 2;
    const fill = i % 2 ? 0x7f5cec : 0x9a7bf4;
    return [
      { circle: { x: x + fold / 2, y }, radius: fold / 2, fill },
      { box: { x, y, width: fold, height: -y }, fill },
    ];
  }).flat();
}

/** Rabbits and hens, in rows of five. */
const CROWD = 'RHHRHHRHHRHRHRHHHRRH';

function crowd(height: number): Node {
  const size = Math.min(118, height / 4 - 6);
  const heads = [...CROWD].map((kind) =>
    sprite(kind === 'R' ? 'figures/head-rabbit' : 'things/hen', { height: size }),
  );
  placeInGrid(heads, 5, 128, height / 4);
  return new Node('heads', {}, ...heads);
}

export function cage(): Node {
  const { bottom, top } = freeRoom();
  const floor = bottom + 262;
  const height = top - 52 - floor;
  const boots = Array.from({ length: FEET }, () => sprite('tricks/boot', { height: 56 }));
  placeInGrid(boots, 14, 46, 62);
  const drape = height - 262;
  const room = drape * (1 - LIFTED) - 20;
  const heads = Object.assign(crowd(room), { y: floor + 270 + room / 2 });
  const cloth = drawing({ name: 'cloth', y: floor + height + 6 }, ...folds(drape));
  const middle = floor + height / 2;
  const left = counter('left', 'figures/head-rabbit', { x: -172, y: bottom + 190 });
  const right = counter('right', 'things/hen', { x: 172, y: bottom + 190 });
  return new Node(
    'cage',
    {},
    background('meadow'),
    task('笼子里有鸡兔共20只，56只脚。有多少只鸡和兔？'),
    drawing(
      {},
      block(0, middle - 10, WIDTH + 16, height + 16, 0xa3623f, 40),
      block(0, middle, WIDTH + 16, height + 16, 0xd98f5a, 40),
      block(0, middle, WIDTH - 16, height - 16, 0xffe9c4, 28),
    ),
    new Node('boots', { y: floor + 134 }, ...boots),
    heads,
    cloth,
    left,
    right,
    button({
      name: 'confirm',
      colour: 'green',
      label: '确定',
      size: 56,
      y: bottom + 64,
      width: 300,
      height: 120,
      click: click(Level_DU_JiTuTongLong, 'OnBtn'),
    }),
  ).add(Level_DU_JiTuTongLong, { left, right, cloth, heads });
}
