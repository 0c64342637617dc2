/*
 * Shows two pictures built from one list of things, the lower with some of them exchanged, and
 * lets the player tap the differences. Each difference has an index shared by its marks and
 * buttons in both scenes, so a tap in either picture counts for both. The level is won when as
 * many are found as the target says. The target starts as the number in the title and becomes the
 * real count when that number is dragged off, so finding and dragging may happen in either order.
 */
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
  type Prefab,
  plus,
  sprite,
  text,
} from '../../stage';

const NUMERALS = '零一二三四五六七八九十';
/**
 * Covers 0 to 10; any higher count gets the fallback sign.
 */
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
  /**
   * What has to be found at the moment. With 5 shown and 3 real, the three finds can't reach it
   * until the number is pulled off.
   */
  private targetCnt = this.given.showCnt;
  /**
   * Sum of all moves of the shown number, kept from one drag to the next.
   */
  private deltaSum: Point = { x: 0, y: 0 };
  private readonly found = new Set<number>();

  override Init(info: LevelInfo): Promise<void> {
    const { caption, lbRealCnt, lbShowCnt, ndVoidTouch, realCnt, showCnt } = this.given;
    onTitleCard(this.node).append(caption);
    lbShowCnt.text = getChineseNumber(showCnt);
    lbRealCnt.text = getChineseNumber(realCnt);
    ndVoidTouch.onTouch({ start: (touch) => this.voidTouch(touch.in(this.node)) }, this);
    const { node } = lbShowCnt;
    // When both counts agree there is nothing to uncover, and the number stays fixed.
    if (showCnt !== realCnt)
      this.RegisterTouchMove(node, (kind, _, delta) => {
        if (kind === TOUCH_TYPE.SINGLE) this.showCntMove(delta);
      });
    return super.Init(info);
  }

  private async voidTouch(place: Point): Promise<void> {
    // Taps after the end leave no more crosses.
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
    // Measures how far the number is from its start, not the way it went: 30 across and 40 up make
    // 50 and free it, while 30 out and 30 back make 0.
    if (length(this.deltaSum) < PULL) return;
    // Set before the fading, so a difference found meanwhile is already measured against the real
    // count. The touch is taken off at once too, or further moves would run all this again.
    this.targetCnt = realCnt;
    this.OffTouchMove(node);
    soundManager.playSound('freed');
    await node.tween().to(0.2, { opacity: 0 }).end();
    lbRealCnt.node.active = true;
    // Made active but transparent, so that it fades in instead of jumping into view.
    lbRealCnt.node.opacity = 0;
    await lbRealCnt.node.tween().to(0.2, { opacity: 255 }).end();
    // All real differences may have been found before the number came off, and then no further tap
    // would end the level.
    this.checkWin();
  }

  async OnBtn(data: string): Promise<void> {
    const { ndBottom, ndTop } = this.given;
    const i = Number(data);
    soundManager.playSound('ding');
    // Both marks blink for the same time, so waiting for the lower one is enough.
    this.blink(ndTop[i]);
    await this.blink(ndBottom[i]);
    // A difference tapped again blinks once more but isn't counted twice.
    if (this.found.has(i)) return;
    this.found.add(i);
    if (this.found.size < this.targetCnt) return;
    await this.wait(1);
    this.checkWin();
  }

  private blink(mark: Node): Promise<void> {
    mark.stopTweens();
    const tween = mark.tween();
    // Five steps of 0.15 seconds, 0.75 in all. The last is 255, so the mark stays visible from
    // then on.
    for (const opacity of [255, 0, 255, 0, 255]) tween.to(0.15, { opacity });
    return tween.end();
  }

  private checkWin(): void {
    if (this.found.size >= this.targetCnt) this.Win();
  }
}

/**
 * A thing with `below` is a difference; one without looks the same in both pictures. Places are
 * measured from the middle of the scene, and later things are drawn over earlier ones, as the
 * apple over the tree.
 */
interface Thing extends Point {
  picture: PictureName;
  height: number;
  /** What stands there in the lower picture. */
  below?: PictureName;
}

interface Picture {
  sky: number;
  ground: number;
  things: readonly Thing[];
  /** So many differences are asked for; without it as many as there are. */
  showCnt?: number;
}

/**
 * Three things have a counterpart but five are asked for, so the number has to be pulled off.
 */
const garden: Picture = {
  sky: 0xcdeeff,
  ground: 0xa9df78,
  things: [
    { picture: 'things/sun', below: 'things/moon', x: -240, y: 100, height: 90 },
    { picture: 'things/cloud', x: 60, y: 116, height: 70 },
    { picture: 'things/tree', x: 230, y: 20, height: 210 },
    { picture: 'things/apple', below: 'things/orange', x: 246, y: 50, height: 46 },
    { picture: 'things/house', x: -60, y: 0, height: 170 },
    { picture: 'figures/sheep', x: -220, y: -80, height: 130 },
    { picture: 'things/duck', below: 'things/hen', x: 84, y: -100, height: 84 },
  ],
  showCnt: 5,
};

/**
 * Five differences and no number of its own: the title is true and can't be pulled.
 */
const beach: Picture = {
  sky: 0xbfe9ff,
  ground: 0xf8dfa6,
  things: [
    { picture: 'things/sun', x: -250, y: 110, height: 90 },
    { picture: 'things/kite', below: 'things/balloon', x: -20, y: 104, height: 96 },
    { picture: 'things/ship', below: 'things/island', x: 226, y: 44, height: 100 },
    { picture: 'things/umbrella', x: -120, y: -20, height: 150 },
    { picture: 'things/crab', below: 'things/shrimp', x: -250, y: -100, height: 80 },
    { picture: 'things/football', below: 'things/basketball', x: 20, y: -110, height: 70 },
    { picture: 'things/bucket', below: 'things/coconut', x: 226, y: -100, height: 84 },
  ],
};

/**
 * Six differences against eight asked for.
 */
const kitchen: Picture = {
  sky: 0xfbe7c9,
  ground: 0xd9a36a,
  things: [
    { picture: 'things/clock-face', below: 'things/dartboard', x: -240, y: 96, height: 100 },
    { picture: 'things/picture', x: 0, y: 100, height: 110 },
    { picture: 'things/bulb', below: 'things/bulb-off', x: 240, y: 96, height: 100 },
    { picture: 'things/candle', below: 'things/candle-unlit', x: -250, y: -70, height: 120 },
    { picture: 'things/cake', below: 'things/pizza', x: -110, y: -80, height: 110 },
    { picture: 'things/teacup', below: 'things/kettle', x: 24, y: -90, height: 84 },
    { picture: 'things/bread', x: 140, y: -96, height: 70 },
    { picture: 'things/apple-green', below: 'things/pear', x: 250, y: -90, height: 80 },
  ],
  showCnt: 8,
};

/**
 * Ten differences, the highest count that has a numeral.
 */
const forest: Picture = {
  sky: 0xb9b4f2,
  ground: 0x86c79a,
  things: [
    { picture: 'things/moon', below: 'things/star', x: -266, y: 110, height: 80 },
    { picture: 'things/cloud', below: 'things/kite', x: -134, y: 96, height: 76 },
    { picture: 'things/owl', below: 'things/crow', x: 0, y: 110, height: 90 },
    { picture: 'things/rocket', below: 'things/balloon', x: 134, y: 96, height: 90 },
    { picture: 'things/tree-fir', below: 'things/tree', x: 266, y: 96, height: 130 },
    { picture: 'things/grass', x: -200, y: -10, height: 40 },
    { picture: 'things/flower', x: 70, y: -10, height: 50 },
    { picture: 'things/hedgehog', below: 'things/squirrel', x: -266, y: -100, height: 84 },
    { picture: 'things/pumpkin', below: 'things/mushroom', x: -134, y: -86, height: 84 },
    { picture: 'things/frog', below: 'things/turtle', x: 0, y: -110, height: 80 },
    { picture: 'things/candle', below: 'things/flashlight', x: 134, y: -90, height: 90 },
    { picture: 'things/hive', below: 'things/tree-stump', x: 266, y: -104, height: 76 },
  ],
};

const WIDTH = 660;
const HEIGHT = 370;

/**
 * Draws one of the two pictures. The marks are returned apart from the node because the level
 * needs them by index.
 */
function scene({ sky, ground, things }: Picture, isBelow: boolean, y: number) {
  const paper = drawing(
    {},
    block(0, 0, WIDTH + 20, HEIGHT + 20, 0xb9743f, 34),
    block(0, 0, WIDTH, HEIGHT, sky, 26),
    block(0, -HEIGHT * 0.275, WIDTH, HEIGHT * 0.45, ground, 26),
  );
  // Things without a counterpart fall back to their usual picture in the lower scene.
  const shown = things.map(({ picture, below, x, y: up, height }) =>
    sprite((isBelow && below) || picture, { x, y: up, height }),
  );
  const circle = { circle: { x: 0, y: 0 }, radius: 54 };
  // Filtered by the data and not by what is shown, so both scenes get the same marks in the same
  // order; the index of a difference relies on that. They start transparent, and the wider white
  // ring gives the orange one a rim.
  const marks = things
    .filter(({ below }) => below)
    .map(({ x, y: up }) =>
      drawing(
        { x, y: up, opacity: 0 },
        { ...circle, stroke: { color: colours.white, width: 16 } },
        { ...circle, stroke: { color: colours.orange, width: 9 } },
      ),
    );
  // A square of 110 covers the whole ring of radius 54 and takes the tap even while the mark is
  // transparent.
  const spots = marks.map(({ position }, i) =>
    new Node(`spot${i}`, { ...position, width: 110, height: 110 }).add(Button, {
      click: click(Level_DU_ZhaoCha, 'OnBtn', String(i)),
    }),
  );
  return { node: new Node('scene', { y }, paper, ...shown, ...marks, ...spots), marks };
}

function level(picture: Picture): Node {
  const { middle, height } = freeRoom();
  // Half the distance between the scenes. A room 800 high gives 200; from 920 on it stays at 230.
  const away = Math.min(230, height / 4);
  const scenes = [scene(picture, false, middle + away), scene(picture, true, middle - away)];
  const realCount = scenes[0].marks.length;
  const words = (said: string, x: number) => text(said, { size: 44, color: colours.ink, x });
  // The text is empty until Init writes the numeral, so the size is set here by hand.
  const number = (name: string, color: number) => {
    const node = text('', { name, size: 60, color });
    return Object.assign(node, { width: 100, height: 100 });
  };
  const [showCnt, realCnt] = [number('shown', 0xd4560f), number('real', colours.ink)];
  // Both numbers stand at the same place; the real one stays hidden until the shown one has faded.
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
      showCnt: picture.showCnt ?? realCount,
      realCnt: realCount,
    },
  );
}

/**
 * Functions, so the free room is measured when a level is built and not when the module loads.
 */
export const differences: Record<string, Prefab> = {
  Level_DU_ZhaoCha01: () => level(garden),
  Level_DU_ZhaoCha02: () => level(beach),
  Level_DU_ZhaoCha03: () => level(kitchen),
  Level_DU_ZhaoCha04: () => level(forest),
};
