import { popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor, type Who } from '../../kit/actors';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { Component, Label, type Node, sprite } from '../../stage';
import { ConnectMoveItem, isPicture } from './ConnectMoveItem';
import type { Look } from './trip';

/** The number of those who have come turns green when they are enough. */
const REACHED = 0x7dff6a;

/** Px beside somebody where there is room for a guest. */
const BESIDE = 64;

/** What becomes of a guest: he stands beside a friend, in a place, or is gone inside. */
const hosts: Partial<Record<Look, 'friend' | 'place' | 'inside'>> = {
  'things/hen': 'friend',
  'things/stone-block': 'place',
  parking: 'place',
  'things/house': 'inside',
};

/** Nobody is glad when they come. */
const hunters: Who[] = ['wolf', 'fox', 'huntsman', 'policeman'];

function isHunter(guest: Node): boolean {
  const who = guest.getBelow(Actor)?.given.who;
  return who !== undefined && hunters.includes(who);
}

/** Where somebody wants to go. */
export class Goal extends Component<{
  look: Look;
  /** One after another comes: they have to go inside. */
  isOpen: boolean;
}> {
  /** The so many-th has come. */
  welcome(guest: Node, count: number): void {
    const { node } = this;
    const { look, isOpen } = this.given;
    const kind = isPicture(look) || look === 'parking' ? hosts[look] : 'friend';
    guest.need(ConnectMoveItem).cheer();
    if (kind === 'place' && count === 1) this.keep(guest);
    else if (kind === 'place' && isOpen) guest.destroy();
    else if (isOpen || kind === 'inside') this.takeIn(guest);
    else if (kind === 'friend') this.meet(guest);
    else this.give(guest);
    const isEnough = node.get(JOT_ContEndItem)?.count(count);
    const victim = node.get(JOT_NConLineAniMF);
    if (victim) victim.sting();
    else if (isEnough) node.need(ConnectMoveItem).fall();
  }

  /** Whoever was to come has met somebody else. */
  mock(words?: string): void {
    if (words) this.node.need(ConnectMoveItem).say(words);
  }

  /** Too few have come to impress him; who was stung has nothing to laugh about. */
  laugh(): void {
    const { node } = this;
    if (!node.get(JOT_NConLineAniMF)) node.need(ConnectMoveItem).cheer();
    node.get(JOT_ContEndItem)?.fallShort();
  }

  /** He stays for good, and hides those who come after him. */
  private keep(guest: Node): void {
    guest.order = this.node.order + (this.given.isOpen ? 40 : 1);
    if (this.given.isOpen) guest.need(ConnectMoveItem).park();
  }

  private meet(guest: Node): void {
    const { node } = this;
    const hideout = node.get(Hideout);
    if (isHunter(guest) && !hideout) node.need(ConnectMoveItem).fright();
    else node.need(ConnectMoveItem).cheer();
    hideout?.open();
    const side = guest.x < node.x || (guest.x === node.x && node.x > 0) ? -1 : 1;
    guest.tween().to(0.15, { x: node.x + side * BESIDE }, 'quadOut');
  }

  /** He holds up what he came for. */
  private give(guest: Node): void {
    const { node } = this;
    soundManager.playSound('PlayerEat');
    node.order = guest.order + 1;
    node.tween().to(0.25, { y: node.y + 104, scaleX: 0.6, scaleY: 0.6 }, 'backOut');
  }

  private takeIn(guest: Node): void {
    soundManager.playSound('luozi');
    if (isHunter(guest)) this.node.need(ConnectMoveItem).fright();
    hop(this.node);
    guest
      .tween()
      .to(0.2, { scaleX: 0, scaleY: 0 })
      .call(() => guest.destroy());
  }
}

/** Shows how many have come, and how many are wanted. */
export class JOT_ContEndItem extends Component<{ counttext: Node; countMax: number }> {
  /** Whether just now they have become enough. */
  count(count: number): boolean {
    const { counttext, countMax } = this.given;
    showNumber(counttext.need(Label), `${Math.min(count, countMax)}/${countMax}`);
    const isEnough = count === countMax;
    if (isEnough) {
      soundManager.playSound('ding');
      counttext.color = REACHED;
    }
    return isEnough;
  }

  /** Nobody else will come. */
  fallShort(): void {
    popIn(this.given.counttext, 0.4);
  }
}

/** Is stung by the first one, and cries. */
export class JOT_NConLineAniMF extends Component {
  private isStung = false;

  sting(): void {
    const host = this.node.getBelow(Actor);
    if (!host || this.isStung) return;
    this.isStung = true;
    soundManager.playSound('sting');
    host.mood = 'scared';
    host.hop(2);
    this.after(0.6, () => {
      host.mood = 'sad';
    });
  }
}

/** Px by which somebody ducks. */
const DUCKED = 34;

/** Plays hide-and-seek behind a bush, and is glad to be found. */
export class Hideout extends Component {
  private readonly bush = sprite('things/bush', { height: 92, y: 4 });

  override onLoad(): void {
    this.node.append(this.bush);
    this.node.need(ConnectMoveItem).given.picture.y -= DUCKED;
  }

  open(): void {
    const { bush, node } = this;
    soundManager.playSound('giggle');
    bush.tween().by(0.3, { y: -70, scaleX: -0.4, scaleY: -0.4 }, 'quadOut');
    remark(node, '被你找到啦！\n换我来找！', {}, 3.5);
  }
}

/** Is taken by the first who passes. */
export class Bubble extends Component {
  pop(): void {
    const { node } = this;
    soundManager.playSound('ding');
    popIn(node, 0.15);
    node
      .tween()
      .wait(0.15)
      .to(0.25, { scaleX: 1.5, scaleY: 1.5, opacity: 0 })
      .call(() => node.destroy());
  }
}
