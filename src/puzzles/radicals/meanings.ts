/*
 * Plays a small scene on a finished character: actOut looks the answer up in acts and hands the
 * character's node to the function found there, while an answer without an entry does nothing. An
 * act starts its tweens and sounds and returns at once, so the caller isn't told when it ends, and
 * some acts loop forever. Hush, sparks and moustache serve one act each.
 */
import { colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { bring, cheer, dye, show } from '../../kit/meanings';
import { shake } from '../../kit/shake';
import { Component, drawing, type Node, sprite, text, turned } from '../../stage';

/** Hushes the music until the level has gone. */
class Hush extends Component {
  private before = 1;

  override onLoad(): void {
    // Must be read before the volume is set to 0, or onDestroy would put back silence.
    this.before = soundManager.Volume;
    soundManager.Volume = 0;
  }

  override onDestroy(): void {
    soundManager.Volume = this.before;
  }
}

function sparks(character: Node): void {
  for (let i = 0; i < 14; i++) {
    // The sparks fan out from -100 to 95 degrees in steps of 15, between 230 and 294 px far. They
    // start at y -120, so the same 120 is taken from the goal to keep the fan centred on that
    // point. The last one waits 1.04 s and is gone half a second later.
    const way = turned({ x: 0, y: 230 + 16 * (i % 5) }, -100 + 15 * i);
    const spark = sprite('ui/spark', { color: i % 2 ? 0xffd02a : 0xff8a1f, scale: 1.5, y: -120 });
    character.append(spark);
    spark
      .tween()
      .wait(0.08 * i)
      .to(0.35, { x: way.x, y: way.y - 120, angle: 120 }, 'quadOut')
      .to(0.15, { opacity: 0 })
      .call(() => spark.destroy());
  }
}

/**
 * One half is drawn twice, mirrored by side. The 4 px added to x keep the halves' inner ends 8 px
 * apart, but with strokes 46 wide they still run together.
 */
const moustache = (): Node =>
  drawing(
    { y: -30, scale: 1.25 },
    ...[-1, 1].map((side) => ({
      line: [0, 20, 45, 75, 100, 118, 122].map((x, i) => ({
        x: side * (x + 4),
        y: [0, -14, -22, -18, -2, 18, 36][i],
      })),
      stroke: { color: 0x7a4a2c, width: 46 },
    })),
  );

/** What each character does as soon as it is put together. */
const acts: Readonly<Record<string, (character: Node) => void>> = {
  国(character) {
    const flag = show(character, 'things/flag', { x: 190, y: 200 });
    flag.tween().wait(0.3).to(0.3, { angle: 9 }).to(0.3, { angle: -5 }).forever();
    hop(character, 2, 24);
  },
  击(character) {
    const fist = show(character, 'things/fist', { x: 60 });
    const blow = fist.tween().wait(0.3).to(0.1, { x: 260 }, 'quadIn');
    // The blow lands after 0.3 + 0.1 s; sound and shaking wait for that moment, and only then does
    // the fist draw back.
    blow.call(() => {
      soundManager.playSound('Attack');
      shake(character);
    });
    blow.to(0.25, { x: 80 });
  },
  简(character) {
    character
      .tween()
      .to(0.25, { scaleX: 1.1, scaleY: 1.1 })
      .to(0.5, { scaleX: 0.35, scaleY: 0.35 }, 'backOut');
  },
  词(character) {
    const bubble = show(character, 'things/speech', { x: 190, y: 230 });
    bubble.append(text('哈喽!', { size: 52, color: colours.violet, y: 12 }));
    character
      .tween()
      .to(0.1, { scaleY: 0.92 })
      .to(0.1, { scaleY: 1.04 })
      .to(0.1, { scaleY: 1 })
      .repeat(4);
  },
  黄: (character) => dye(character, 0xffb91f),
  胡(character) {
    const hairs = bring(character, moustache());
    hairs.tween().wait(0.3).to(0.15, { angle: 7 }).to(0.15, { angle: -7 }).repeat(4);
  },
  横(character) {
    // It topples onto its side, then bounces up by 6 degrees once and lies still.
    const lies = character.tween().to(0.45, { angle: -90 }, 'quadIn');
    lies
      .call(() => soundManager.playSound('lineDrop'))
      .to(0.1, { angle: -84 })
      .to(0.1, { angle: -90 });
  },
  帼: (character) => void cheer(character, 'girl'),
  忠(character) {
    soundManager.playSound('dogjiao');
    cheer(character, 'dog');
  },
  华(character) {
    const flowers = ['things/flower', 'things/rose', 'things/sunflower'] as const;
    // Nine flowers at 40 degrees make a full ring. Each has a tween of its own, so the waits count
    // from the same start and the last flower opens after 0.64 s.
    for (let i = 0; i < 9; i++) {
      const place = turned({ x: 0, y: 250 }, 40 * i);
      character
        .tween()
        .wait(0.08 * i)
        .call(() => show(character, flowers[i % 3], { ...place, height: 110 }));
    }
  },
  砺(character) {
    sparks(character);
    character.tween().to(0.12, { x: 34 }).to(0.12, { x: -34 }).repeat(6);
  },
  寂(character) {
    // Added to the character itself, so the volume comes back when that node is destroyed.
    character.add(Hush);
    character.tween().to(0.8, { opacity: 70 });
  },
  怯(character) {
    // Two tweens on different properties: the trembling goes on while the character shrinks.
    character.tween().to(0.04, { x: 7 }).to(0.04, { x: -7 }).forever();
    character.tween().to(1, { scaleX: 0.7, scaleY: 0.7 }, 'quadOut');
  },
  丞: (character) =>
    void character
      .tween()
      .to(0.3, { angle: -24 }, 'sineInOut')
      .wait(0.2)
      .to(0.3, { angle: 0 })
      .repeat(2),
  孽(character) {
    soundManager.playSound('zap');
    show(character, 'things/lightning', { y: 190, height: 260 });
    dye(character, 0x8c2f6b, 0);
    shake(character);
  },
  龟(character) {
    // Steps are relative, so each round starts where the last one ended: 100 px further left, with
    // the tilt back where it was.
    const pace = character.tween().by(0.3, { x: -50, angle: 5 }, 'sineInOut');
    pace.by(0.3, { x: -50, angle: -5 }, 'sineInOut').forever();
  },
  蔑(character) {
    soundManager.playSound('sulk');
    // Going to -1 the width passes through zero, so it seems to turn round and ends mirrored.
    character.tween().to(0.35, { scaleX: -1, angle: 10 }, 'sineInOut');
  },
  旖(character) {
    character
      .tween()
      .to(0.4, { angle: 7 }, 'sineInOut')
      .to(0.4, { angle: -7 }, 'sineInOut')
      .forever();
  },
};

/** A finished character does what it means. */
export const actOut = (answer: string, character: Node): void => acts[answer]?.(character);
