import { background, colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo, onTitleCard, TOUCH_TYPE, task } from '../../shell/levels';
import {
  Button,
  click,
  drawing,
  Label,
  length,
  Node,
  type PictureName,
  type Point,
  plus,
  sprite,
  text,
} from '../../stage';

const NUMERALS = '零一二三四五六七八九十';
const getChineseNumber = (count: number): string => NUMERALS[count] ?? '鬼';

/** So far the number is pulled before it comes off. */
const PULL = 50;

/** The picture has fewer differences than the title asks for, until its number is pulled off. */
export class Level_DU_ZhaoCha extends LevelBase<{
  ndVoidTouch: Node;
  /** The marks of each difference in both pictures. */
  ndTop: readonly Node[];
  ndBottom: readonly Node[];
  /** The words of the title, and in it the number that is shown, and the real one. */
  caption: Node;
  lbShowCnt: Label;
  lbRealCnt: Label;
  showCnt: number;
  realCnt: number;
}> {
  private targetCnt = this.given.showCnt;
  private deltaSum: Point = { x: 0, y: 0 };
  private readonly found = new Set<number>();

  override Init(info: LevelInfo): Promise<void> {
    const { caption, lbRealCnt, lbShowCnt, ndVoidTouch, realCnt, showCnt } = this.given;
    onTitleCard(this.node).append(caption);
    lbShowCnt.text = getChineseNumber(showCnt);
    lbRealCnt.text = getChineseNumber(realCnt);
    ndVoidTouch.onTouch({ start: (touch) => this.voidTouch(touch.in(this.node)) }, this);
    const { node } = lbShowCnt;
    if (showCnt !== realCnt)
      this.RegisterTouchMove(node, (kind, _, delta) => {
        if (kind === TOUCH_TYPE.SINGLE) this.showCntMove(delta);
      });
    return super.Init(info);
  }

  private async voidTouch(place: Point): Promise<void> {
    if (this.hadEnd) return;
    const cross = await this.ShowObj('Xz_Cw', (node) => {
      node.position = place;
    });
    await this.wait(0.5);
    cross?.destroy();
  }

  private async showCntMove(delta: Point): Promise<void> {
    const { lbRealCnt, lbShowCnt, realCnt } = this.given;
    const { node } = lbShowCnt;
    node.position = plus(node, delta);
    this.deltaSum = plus(this.deltaSum, delta);
    if (length(this.deltaSum) < PULL) return;
    this.targetCnt = realCnt;
    this.OffTouchMove(node);
    soundManager.playSound('freed');
    await node.tween().to(0.2, { opacity: 0 }).end();
    lbRealCnt.node.active = true;
    lbRealCnt.node.opacity = 0;
    await lbRealCnt.node.tween().to(0.2, { opacity: 255 }).end();
    this.checkWin();
  }

  async OnBtn(data: string): Promise<void> {
    const { ndBottom, ndTop } = this.given;
    const i = Number(data);
    soundManager.playSound('ding');
    this.blink(ndTop[i]);
    await this.blink(ndBottom[i]);
    if (this.found.has(i)) return;
    this.found.add(i);
    if (this.found.size < this.targetCnt) return;
    await this.wait(1);
    this.checkWin();
  }

  private blink(mark: Node): Promise<void> {
    mark.stopTweens();
    const tween = mark.tween();
    for (const opacity of [255, 0, 255, 0, 255]) tween.to(0.15, { opacity });
    return tween.end();
  }

  private checkWin(): void {
    if (this.found.size >= this.targetCnt) this.Win();
  }
}

interface Thing extends Point {
  picture: PictureName;
  height: number;
  /** What stands there in the lower picture. */
  below?: PictureName;
}

const things: readonly Thing[] = [
  { picture: 'things/sun', below: 'things/moon', x: -240, y: 100, height: 90 },
  { picture: 'things/cloud', x: 60, y: 116, height: 70 },
  { picture: 'things/tree', x: 230, y: 20, height: 210 },
  { picture: 'things/apple', below: 'things/orange', x: 246, y: 50, height: 46 },
  { picture: 'things/house', x: -60, y: 0, height: 170 },
  { picture: 'figures/sheep', x: -220, y: -80, height: 130 },
  { picture: 'things/duck', below: 'things/hen', x: 84, y: -100, height: 84 },
];

const WIDTH = 660;
const HEIGHT = 370;

function scene(isBelow: boolean, y: number): { node: Node; marks: Node[] } {
  const paper = drawing(
    {},
    block(0, 0, WIDTH + 20, HEIGHT + 20, 0xb9743f, 34),
    block(0, 0, WIDTH, HEIGHT, 0xcdeeff, 26),
    block(0, -HEIGHT * 0.275, WIDTH, HEIGHT * 0.45, 0xa9df78, 26),
  );
  const shown = things.map(({ picture, below, x, y: up, height }) =>
    sprite((isBelow && below) || picture, { x, y: up, height }),
  );
  const circle = { circle: { x: 0, y: 0 }, radius: 54 };
  const marks = things
    .filter(({ below }) => below)
    .map(({ x, y: up }) =>
      drawing(
        { x, y: up, opacity: 0 },
        { ...circle, stroke: { color: colours.white, width: 16 } },
        { ...circle, stroke: { color: colours.orange, width: 9 } },
      ),
    );
  const spots = marks.map(({ position }, i) =>
    new Node(`spot${i}`, { ...position, width: 110, height: 110 }).add(Button, {
      click: click(Level_DU_ZhaoCha, 'OnBtn', String(i)),
    }),
  );
  return { node: new Node('scene', { y }, paper, ...shown, ...marks, ...spots), marks };
}

export function differences(): Node {
  const { middle, height } = freeRoom();
  const away = Math.min(230, height / 4);
  const scenes = [scene(false, middle + away), scene(true, middle - away)];
  const words = (said: string, x: number) => text(said, { size: 44, color: colours.ink, x });
  const number = (name: string, color: number) => {
    const node = text('', { name, size: 60, color });
    return Object.assign(node, { width: 100, height: 100 });
  };
  const [showCnt, realCnt] = [number('shown', 0xd4560f), number('real', colours.ink)];
  realCnt.active = false;
  const caption = new Node(
    'caption',
    {},
    words('请找出', -120),
    words('处不同', 120),
    realCnt,
    showCnt,
  );
  const ndVoidTouch = new Node(
    'void',
    { y: middle, width: 750, height },
    ...scenes.map(({ node }) => node),
  );
  return new Node('differences', {}, background('wood'), task(), ndVoidTouch, caption).add(
    Level_DU_ZhaoCha,
    {
      ndVoidTouch,
      ndTop: scenes[0].marks,
      ndBottom: scenes[1].marks,
      caption,
      lbShowCnt: showCnt.need(Label),
      lbRealCnt: realCnt.need(Label),
      showCnt: 5,
      realCnt: 3,
    },
  );
}
