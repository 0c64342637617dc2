import { uiModule } from '../../framework/boxes';
import { background, button, colours, invite, popIn, write } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { Guide } from '../../kit/guide';
import { Haste, hurrySign } from '../../kit/hurry';
import { remark } from '../../kit/remark';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import {
  boxesOverlap,
  click,
  distanceToBox,
  drawing,
  Node,
  type Point,
  type Prefab,
  stage,
  text,
} from '../../stage';
import { HourGlass, hourGlass } from './HourGlass';
import { KnownTime } from './known';

const WANTED = 9;
const GLASSES = [7, 4] as const;

/** Nine minutes, measured with a glass for seven and one for four. */
export class KAV_Hourglss extends LevelBase<{
  field: Node;
  glasses: Node[];
  /** How long each of them runs. */
  tags: Node[];
  /** The timing area, and where glasses stand on it. */
  bg: Node;
  slots: Point[];
  flips: Node[];
  start: Node;
  label: Node;
  /** Follows the count when it is a little more than that. */
  more: Node;
  /** Whoever taps gets to the end of the next glass sooner. */
  hurry: Node;
}> {
  private readonly homes = this.given.glasses.map(({ position }) => position);
  private readonly inSlot: (number | undefined)[] = [undefined, undefined];
  private readonly time = new KnownTime();
  /** Glasses can still be placed. */
  private CanCtr = true;
  private held = false;

  override Init(info: LevelInfo): Promise<void> {
    const { field, glasses } = this.given;
    hearSettling<number, string>(field, this, {
      things: () => (this.CanCtr ? glasses.keys() : []),
      away: (i, place) => distanceToBox(place, glasses[i].box),
      nodeOf: (i) => glasses[i],
      lift: () => {
        this.held = true;
      },
      goalOf: (i) => (boxesOverlap(glasses[i].worldBox, this.given.bg.worldBox) ? 'bg' : undefined),
      foretell: (_, goal) => {
        this.given.bg.color = goal ? 0xfff3c4 : 0xffffff;
      },
      settle: (i, goal) => this.settle(i, goal !== undefined),
    });
    field.onTouch({ start: () => this.haste.tap() }, this);
    for (const [i, glass] of glasses.entries())
      glass.need(HourGlass).onEmpty = () => this.AddTimeCout(i);
    return super.Init(info);
  }

  private get haste(): Haste {
    return this.given.hurry.need(Haste);
  }

  private settle(i: number, isPlaced: boolean): void {
    const { glasses, slots, start } = this.given;
    this.held = false;
    const before = this.inSlot.indexOf(i);
    if (isPlaced && before < 0) this.inSlot[this.inSlot.indexOf(undefined)] = i;
    if (!isPlaced && before >= 0) this.inSlot[before] = undefined;
    const slot = slots[this.inSlot.indexOf(i)];
    const at = slot && { x: slot.x, y: slot.y + glasses[i].height / 2 };
    glide(glasses[i], at ?? this.homes[i]);
    soundManager.playSound('luozi');
    invite(start, !this.inSlot.includes(undefined));
  }

  OnBtnStartTime(): void {
    const { flips, start, glasses } = this.given;
    if (!this.CanCtr || this.held) return;
    const placed = this.inSlot.filter((i) => i !== undefined);
    if (placed.length === 0) {
      uiModule.showMessageBox('请将沙漏放在计时区域');
      return;
    }
    this.CanCtr = false;
    invite(start, false);
    start.active = false;
    for (const i of placed) {
      flips[i].x = this.given.slots[this.inSlot.indexOf(i)].x;
      flips[i].active = true;
      popIn(flips[i]);
      this.turn(i);
    }
    for (const [i, glass] of glasses.entries()) if (!placed.includes(i)) glass.opacity = 120;
  }

  RotateNotChange(glass: string): void {
    if (!this.hadEnd) this.turn(Number(glass));
  }

  private turn(i: number): void {
    const glass = this.given.glasses[i].need(HourGlass);
    if (!glass.canTurn) return;
    this.haste.setOff();
    const minutes = this.time.turn(GLASSES[i], glass.isTrickling);
    glass.turn(minutes);
    if (minutes !== undefined) return;
    remark(glass.node, '沙子刚漏完就翻，\n才算得准！', {}, 3);
  }

  /** A glass has run out: for a moment everybody knows what time it is. */
  private AddTimeCout(i: number): void {
    if (this.hadEnd) return;
    this.haste.arrive();
    const { label, flips, glasses } = this.given;
    if (!this.time.end(GLASSES[i])) {
      write(label, 'time', '计时：?分钟');
      uiModule.showMessageBox('无法精确计时了');
      this.Lose(glasses[i]);
      return;
    }
    const { count } = this.time;
    write(label, 'time', `计时：${count}分钟`);
    if (count === WANTED) this.Win();
    else if (count > WANTED) this.Lose(label);
    else {
      for (const flip of flips) invite(flip);
      if (glasses.some((glass) => glass.need(HourGlass).isTrickling)) this.haste.setOff();
    }
  }

  /** As soon as nobody can say any more what time it is, a plus follows the count. */
  private showMoment(): void {
    const { flips, more } = this.given;
    if (more.active !== this.time.isNow) return;
    more.active = !this.time.isNow;
    if (more.active) for (const flip of flips) invite(flip, false);
  }

  /** When all sand has lain still for a while, or a glass was turned too late, nobody can know the time any more. */
  override update(seconds: number): void {
    const { factor } = this.haste;
    this.time.pass(this.CanCtr ? 0 : factor * seconds);
    this.showMoment();
    for (const [i, { x, y, height }] of this.given.glasses.entries())
      this.given.tags[i].position = { x, y: y + height / 2 + 30 };
    const glasses = this.given.glasses.map((glass) => glass.need(HourGlass));
    for (const glass of glasses) glass.haste = factor;
    const isStill = !glasses.some(({ isTrickling, isTurning }) => isTrickling || isTurning);
    if (this.CanCtr || this.hadEnd) return;
    this.isStuck = !this.time.canReach(WANTED) || (isStill && !this.time.isNow);
  }
}

/** Above each glass stands how long it runs. */
const tag = (minutes: number): Node => {
  const box = { x: -62, y: -24, width: 124, height: 48 };
  return drawing(
    { name: 'biaoqian', order: 1 },
    { box, corner: 24, fill: 0xfffdf7, stroke: { color: colours.lavender, width: 4 } },
  ).append(text(`${minutes}分钟`, { size: 32, color: colours.ink }));
};

export const hourglasses: Prefab = () => {
  const { top, bottom, growth } = freeRoom();
  const size = Math.min(1.3, growth);
  const area = { width: 620, height: 300 * size };
  const bg = drawing(
    { name: 'timingArea', y: bottom + 150 * size + area.height / 2, ...area },
    ...areaShapes(area),
  );
  const floor = bg.y - area.height / 2 + 26;
  const slots = [-150, 150].map((x) => ({ x, y: floor }));
  const shelf = bg.y + area.height / 2 + 70 * size;
  const glasses = GLASSES.map((minutes, i) => {
    const tall = (minutes === 7 ? 248 : 200) * size;
    const place = { x: i === 0 ? -150 : 150, y: shelf + tall / 2 };
    return hourGlass(minutes, { ...place, height: tall });
  });
  const tags = GLASSES.map(tag);
  const flips = GLASSES.map((_, i) =>
    button({
      name: `BtnRotate${i}`,
      colour: 'violet',
      label: '翻转',
      active: false,
      x: slots[i].x,
      y: bottom + 70 * size,
      width: 220,
      height: 112,
      click: click(KAV_Hourglss, 'RotateNotChange', String(i)),
    }),
  );
  const start = button({
    name: 'btnStart',
    colour: 'orange',
    label: '开始计时',
    y: bottom + 70 * size,
    width: 320,
    height: 112,
    click: click(KAV_Hourglss, 'OnBtnStartTime'),
  });
  const digits = { size: 42, color: 0xfff27a };
  const more = text('+', { ...digits, x: 138, active: false });
  const label = drawing(
    { name: 'TimeLabel', y: top - 50, width: 360, height: 72 },
    { box: { x: -180, y: -36, width: 360, height: 72 }, corner: 36, fill: colours.deepViolet },
  ).append(text('计时：0分钟', { name: 'time', ...digits }), more);
  const field = new Node('field', { width: 750, height: stage.height }, bg, ...glasses, ...tags);
  const sign = hurrySign({ y: shelf + 90 * size });
  const hurry = new Node('haste', {}, sign).add(Haste, { sign });
  const given = { field, glasses, tags, bg, slots, flips, start, label, more, hurry };
  return new Node('hourglasses', {}, background('wood'), label, field, start, ...flips, hurry)
    .add(KAV_Hourglss, given)
    .add(Guide, { way: [glasses[0].position, { x: slots[0].x, y: bg.y }] });
};

const areaShapes = ({ width, height }: { width: number; height: number }) => {
  const box = { x: -width / 2, y: -height / 2, width, height };
  return [
    { box, corner: 44, fill: 0xfffdf7, alpha: 0.75 },
    { box, corner: 44, stroke: { color: colours.lavender, width: 6 } },
    {
      line: [26, width - 26].map((x) => ({ x: x - width / 2, y: 20 - height / 2 })),
      stroke: { color: 0xe3a868, width: 14 },
    },
  ];
};
