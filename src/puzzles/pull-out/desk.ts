import { GAME_EVENT } from '../../framework/events';
import { background, colours } from '../../framework/parts';
import { Impact, wooden } from '../../kit/bodies';
import { Guide, teachAgain } from '../../kit/guide';
import type { LevelInfo } from '../../shell/levels';
import { drawing, Node, type Point, type Shape, stage } from '../../stage';
import { Body, Collider } from '../../stage/physics';
import { bottle } from './bottle';
import { WEIGHT } from './drawing';
import { PullLevel } from './PullLevel';
import { HOME, Level_JOT_ChouJiChizi, RULER, ruler } from './ruler';

/** The middle of the desk's surface, seen from the screen's middle. */
const DESK: Point = { x: -90, y: -300 };

/** Degrees by which a bottle no longer stands. */
const TILTED = 10;

/** Hits the wood away from under a bottle. */
export class Level_JOT_ChouJiMu extends PullLevel<{ chizi: Node; ShuiPing: Node }> {
  protected override readonly glad = [this.given.ShuiPing];

  override Init(levelInfo: LevelInfo): Promise<void> {
    this.hearFingers(this.node);
    this.node.onTouch({ start: (touch) => this.point(touch.in(this.node)) }, this);
    return super.Init(levelInfo);
  }

  override start(): void {
    stage.bus.on(GAME_EVENT.DRAWLINE_WIN, () => this.Win(), this);
    stage.bus.on(GAME_EVENT.DRAWLINE_LOSE, () => this.Lose(this.given.ShuiPing), this);
  }

  /** Who swings without the ruler is shown where it is. */
  private point(place: Point): void {
    const { chizi } = this.given;
    if (this.hadEnd || chizi.holds(this.node.toWorld(place))) return;
    chizi.need(Level_JOT_ChouJiChizi).invite(true);
    teachAgain(this);
  }

  /** While the bottle stands upon wood, the next blow helps, and no new start. */
  override update(seconds: number): void {
    const wasStuck = this.isStuck;
    super.update(seconds);
    this.offersRetry = Math.abs(this.given.ShuiPing.angle) < TILTED;
    if (this.isStuck !== wasStuck)
      this.given.chizi.need(Level_JOT_ChouJiChizi).invite(this.isStuck && this.offersRetry);
  }
}

const wood = (place: Point, width: number, height: number): Node =>
  drawing(
    { name: 'mu', ...place, width, height },
    ...wooden({ x: -width / 2, y: -height / 2, width, height }),
  )
    .add(Body, { gravityScale: WEIGHT })
    .add(Collider, { density: 0.5, friction: 0.02 })
    .add(Impact, { sound: 'lineDrop', from: 110 });

/** Stands on four legs of which one sees two. */
function table(name: string, { x, y }: Point, width: number): Node {
  const height = 40;
  const leg = (left: number): Shape => ({
    box: { x: left, y: -700, width: 44, height: 700 },
    corner: 12,
    fill: colours.woodEdge,
  });
  return drawing(
    { name, x, y: y - height / 2, width, height },
    leg(26 - width / 2),
    leg(width / 2 - 70),
    ...wooden({ x: -width / 2, y: -height / 2, width, height }),
  )
    .add(Body, { type: 'static' })
    .add(Collider, { friction: 0.6 });
}

/** A bottle on a pile of wood, from below. */
function ruled(...pile: { width: number; height: number }[]): Node {
  let { y } = DESK;
  const blocks = pile.map(({ width, height }) => {
    y += height;
    return wood({ x: DESK.x, y: y - height / 2 }, width, height);
  });
  const things = { ShuiPing: bottle({ x: DESK.x, y }), chizi: ruler() };
  const stool = table('stool', { x: HOME.x, y: HOME.y - RULER.width / 2 }, 170);
  return new Node(
    'ruler',
    { width: 750, height: 2100 },
    background('meadow'),
    table('Desk', DESK, 240),
    stool,
    ...blocks,
    ...Object.values(things),
  ).add(Level_JOT_ChouJiMu, things);
}

/** What a hand shows to newcomers. */
const SWING = { way: [HOME, { x: -330, y: HOME.y }], seconds: 0.25 };

export const rulers = {
  /** One block, broad and low. */
  Level_JOT_ChouJiMu: () => ruled({ width: 190, height: 200 }).add(Guide, SWING),
  /** Two: the lower one first, else the upper one takes the bottle along. */
  Level_JOT_ChouJiMu2: () => ruled({ width: 200, height: 200 }, { width: 160, height: 190 }),
};
