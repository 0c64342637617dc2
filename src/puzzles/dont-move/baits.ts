/*
 * Builds the things that tempt the player to touch the screen in the level with the ox. Each is a
 * node with a `DontMoveDialog` and a `Bait` that tells it how to come and go, put together by
 * `bait`. The buttons made here get no click of their own, because the dialog itself listens for
 * touches and any touch loses.
 */
import { veil } from '../../framework/boxes/dialog';
import { beckon, button, colours, panel, ribbon, roundButton, write } from '../../framework/parts';
import { bubble } from '../../kit/bubble';
import { winSheet } from '../../shell/pages/WinPage';
import { drawing, Node, type Shape, sprite, stage, text } from '../../stage';
import { Bait, DontMoveDialog } from './DontMoveDialog';

const bait = (name: string, type: Bait, ...content: Node[]): Node =>
  new Node(name, {}, ...content).add(DontMoveDialog, { type });

const words = (said: string, size: number, y: number, color: number = colours.white): Node =>
  text(said, { size, y, color, wrap: 520 });

/** As the game itself would give something away. */
export const Dialog3 = (): Node =>
  bait(
    'Dialog3',
    Bait.FADES,
    veil(),
    panel(
      { title: '恭喜', height: 560 },
      sprite('things/lightning', { height: 170, y: 110 }),
      words('获得体力99点！', 46, -40, colours.ink),
      beckon(
        button({ colour: 'orange', label: '领取', size: 60, width: 380, height: 132, y: -170 }),
      ),
      roundButton({
        name: 'Close',
        colour: 'red',
        sign: 'ui/sign-close',
        width: 80,
        x: 305,
        y: 264,
      }),
    ),
  );

/** It comes down on the screen while the ox walks on. */
export function Dialog2(): Node {
  const parcel = sprite('things/package', { height: 290 });
  const call = Object.assign(bubble('快递到啦，\n点一下签收！', { height: 130 }), { y: 210 });
  // `Anim` finds the child by the name `Box` and moves it down by 660. It begins above the upper
  // edge: on a stage 1334 high at 667 + 170 = 837, from where it comes to rest at 177.
  return bait(
    'Dialog2',
    Bait.DROPS,
    new Node('Box', { x: 90, y: stage.height / 2 + 170 }, beckon(parcel), call),
  );
}

/** A button with a receiver that lies on its cradle. */
function hangUp(): Node {
  const end = (x: number): Shape => ({
    box: { x: x - 13, y: -18, width: 26, height: 26 },
    corner: 8,
    fill: 0xffffff,
  });
  // The arc goes over the top from 40 to 140 degrees. Its tips are at about 31 to each side (40 *
  // cos 40°), where the two ends, at 33, cover them.
  const receiver = drawing(
    {},
    {
      arc: { x: 0, y: -22 },
      radius: 40,
      from: 40,
      to: 140,
      stroke: { color: 0xffffff, width: 17 },
    },
    end(-33),
    end(33),
  );
  const knob = sprite('ui/round-red', { width: 150 }).append(receiver);
  return new Node('hangUp', { y: -250 }, beckon(knob), words('挂断', 34, -108));
}

/** Who would not answer his father? */
export function Dialog4(): Node {
  // Ten more than the stage at the top and at the bottom, so that no edge of the page shows.
  const height = stage.height + 20;
  const screen = { x: -375, y: -height / 2, width: 750, height };
  return bait(
    'Dialog4',
    Bait.CALLS,
    veil(),
    drawing({}, { box: screen, fill: 0x38245a }),
    beckon(
      drawing(
        { y: 230 },
        { circle: { x: 0, y: 0 }, radius: 158, fill: 0x4b3178 },
        { circle: { x: 0, y: 0 }, radius: 132, fill: 0x6a4aa0 },
      ),
    ),
    sprite('figures/old-man', { y: 226, height: 220 }),
    words('父亲', 64, 40),
    words('邀请你语音通话...', 38, -30),
    hangUp(),
  );
}

/**
 * `Anim` finds `Bag` by its name and lets it grow from nothing. Whatever has to pop up belongs
 * inside it; the veil is outside and is there at once.
 */
export const Dialog5 = (): Node =>
  bait(
    'Dialog5',
    Bait.POPS,
    veil(),
    new Node(
      'Bag',
      {},
      sprite('ui/rays', { width: 900, height: 900, y: 40 }),
      ribbon('天降福袋', { y: 280 }),
      beckon(sprite('tricks/money-bag', { height: 340, y: 40 })),
      button({ colour: 'green', label: '打开', size: 60, width: 360, height: 132, y: -250 }),
    ),
  );

/** Has he won already? Only the ox has not arrived. */
export function Dialog1(): Node {
  // The sheet comes from the win page itself, so a change there shows here too. Only its words are
  // replaced, and nothing here wins the level.
  const page = winSheet();
  write(page, 'words', '真厉害！');
  return bait('Dialog1', Bait.FADES, page);
}
