import { AccelerometerMgr } from '../../framework/hosts/motion';
import { invite } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { wriggle } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { type Gesture, LevelBase, TOUCH_TYPE } from '../../shell/levels';
import { boxesOverlap, type Node, type Playing, plus, type Reading } from '../../stage';

/** Where a drawer's front hangs. */
const CLOSED = 50;
const OPEN = 15;
/** Where things come to rest that fall out while the phone stands on its head. */
const FALLEN = 150;
/** Seconds from ring to ring. */
const AGAIN = 3.5;

/** A girl has lost her phone. It is no use looking for it: somebody must call it. */
export class Level_REM_10 extends LevelBase<{
  /** The girl. */
  MenNode: Node;
  PhoneNode: Node;
  Telephone: Node;
  /** The handset. */
  PhoneRates: Node;
  Pocket: Node;
  MusicNode: Node;
  /** Each with what falls out of it. */
  drawers: readonly { drawer: Node; things: readonly Node[] }[];
}> {
  private readonly emptied = new Set<Node>();
  private isCalling = false;
  private ring: Playing | null = null;
  protected override readonly glad = [this.given.MenNode];

  override onLoad(): void {
    const { MenNode, PhoneRates, Telephone, drawers } = this.given;
    Telephone.onTouch({ start: () => this.askForHandset() }, this);
    this.RegisterTouchMove(PhoneRates, this.TelephoneMoveFun, () => this.TelephoneEndFun());
    for (const { things } of drawers)
      for (const thing of things) this.RegisterTouchMove(thing, this.TelephoneMoveFun);
    MenNode.onTouch({ start: () => this.wonder() }, this);
    AccelerometerMgr.StartAccelerometer(this, (reading) => this.OtherIsDrop(reading));
  }

  override onDestroy(): void {
    this.ring?.stop();
  }

  private wonder(): void {
    if (this.hadEnd || (this.isCalling && !this.ring)) return;
    this.say(this.ring ? '咦，哪里在响？' : '刚刚还在的呀……');
  }

  /** The right idea, but nobody calls without a handset at the ear. */
  private askForHandset(): void {
    if (this.isCalling) return;
    wriggle(this.given.PhoneRates);
    this.say('快把听筒给我！');
  }

  private say(words: string): void {
    remark(this.given.MenNode, words);
  }

  private readonly TelephoneMoveFun: Gesture = (kind, _offset, delta, node) => {
    if (kind === TOUCH_TYPE.DOUBLE_ZOOM || this.hadEnd) return;
    node.position = plus(node.position, delta);
  };

  DrawerAni(which: string): void {
    const { drawer } = this.given.drawers[Number(which)];
    const front = drawer.find('chouti');
    if (!front || this.hadEnd) return;
    const opens = front.y === CLOSED;
    front.stopTweens();
    front.tween().to(0.5, { y: opens ? OPEN : CLOSED }, 'quadOut');
    soundManager.playSound('glide');
    if (opens) this.say(this.emptied.has(drawer) ? '空了！' : '太深了，看不见里面！');
  }

  OtherIsDrop(reading: Reading): void {
    if (!AccelerometerMgr.isOnItsHead(reading)) return;
    for (const { drawer, things } of this.given.drawers) {
      const front = drawer.find('chouti');
      if (!front || front.y > 40 || this.emptied.has(drawer)) continue;
      this.emptied.add(drawer);
      for (const thing of things) {
        thing.active = true;
        thing
          .tween()
          .to(1, { y: FALLEN }, 'expoIn')
          .call(() => soundManager.playSound('lineDrop'));
      }
      this.after(1.1, () => this.say('这些都不是手机！'));
    }
  }

  TelephoneEndFun(): void {
    const { MenNode, PhoneRates } = this.given;
    if (boxesOverlap(PhoneRates.worldBox, MenNode.worldBox)) this.TelePhoneAni();
    else this.askForHandset();
  }

  /** She calls herself. */
  async TelePhoneAni(): Promise<void> {
    const { MenNode, PhoneRates, Telephone } = this.given;
    this.isCalling = true;
    this.OffTouchMove(PhoneRates);
    PhoneRates.tween().to(0.2, { opacity: 0 });
    this.show(MenNode, 'Men_Event');
    await Telephone.tween().to(0.6, { opacity: 0 }).end();
    this.say('给自己打个电话！');
    await this.wait(1);
    this.MusicAni();
    await this.wait(1);
    this.PocketAni();
  }

  private show(who: Node, look: string): void {
    for (const child of who.children) child.active = child.name === look;
  }

  MusicAni(): void {
    const { MusicNode } = this.given;
    Object.assign(MusicNode, { active: true, scale: 0 });
    MusicNode.tween()
      .to(0.6, { scaleX: 1, scaleY: 1 }, 'backOut')
      .wait(0.3)
      .set({ scaleX: 0, scaleY: 0 })
      .forever();
  }

  async PocketAni(): Promise<void> {
    const { PhoneNode, Pocket } = this.given;
    this.call();
    await Pocket.tween().to(0.5, { opacity: 50 }).end();
    invite(PhoneNode);
    this.say('在口袋里！快拿给我！');
    PhoneNode.onTouch({ start: () => this.PhoneClick() }, this);
  }

  /** The player's own phone buzzes, too. */
  private call(): void {
    if (this.hadEnd) return;
    this.ring = soundManager.playSound('lingsheng');
    soundManager.playVibrate();
    this.after(AGAIN, () => this.call());
  }

  PhoneClick(): void {
    const { MenNode, MusicNode, PhoneNode } = this.given;
    this.OffTouchMove(PhoneNode);
    invite(PhoneNode, false);
    this.ring?.stop();
    MusicNode.active = false;
    this.show(MenNode, 'Men_Glad');
    PhoneNode.moveTo(this.node, { keepPlace: true });
    PhoneNode.tween().by(0.3, { x: 96, y: 64, scaleX: 0.3, scaleY: 0.3 }, 'backOut');
    this.Win();
  }
}
