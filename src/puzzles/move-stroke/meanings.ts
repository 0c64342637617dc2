import { soundManager } from '../../framework/soundManager';
import { hop } from '../../kit/hop';
import { cheer, dye, show } from '../../kit/meanings';
import { remark } from '../../kit/remark';
import { shake } from '../../kit/shake';
import { type Node, turned } from '../../stage';
import type { Character } from './characters';

const acts: Partial<Record<Character, (character: Node) => void>> = {
  // The word for the sun begins with it.
  太(character) {
    const sun = show(character, 'things/sun', { x: 215, y: 215, height: 190 });
    sun.tween().by(1, { angle: -40 }).forever();
    dye(character, 0xffb91f);
  },
  厌(character) {
    soundManager.playSound('sulk');
    character
      .tween()
      .to(0.12, { angle: 9 })
      .to(0.12, { angle: -9 })
      .repeat(3)
      .to(0.2, { angle: 12 });
  },
  庄(character) {
    [-215, 0, 215].forEach((x, i) => {
      character
        .tween()
        .wait(0.15 * i)
        .call(() => show(character, 'things/house', { x, y: -275, height: 150 }));
    });
  },
  汗(character) {
    for (const [i, x] of [-130, 60, 190].entries()) {
      const drop = show(character, 'things/drop', { x, y: 200 - 50 * i, height: 84 });
      drop
        .tween()
        .wait(0.2 + 0.15 * i)
        .by(0.9, { y: -260 }, 'quadIn')
        .to(0.1, { opacity: 0 });
    }
  },
  // Each of the twelve animals of the years has its character: this is the sheep's, 午 the horse's.
  未(character) {
    soundManager.playSound('bleat');
    cheer(character, 'sheep');
  },
  // Somebody comes last.
  末(character) {
    const snail = show(character, 'things/snail', { x: 270, y: -270, height: 110 });
    snail.tween().by(4, { x: -150 });
  },
  大: (character) => void character.tween().to(0.9, { scaleX: 1.3, scaleY: 1.3 }, 'elasticOut'),
  // It has been eaten already.
  已(character) {
    show(character, 'things/fish-bones', { x: 225, y: 170, height: 80 });
    remark(character, '已经吃光啦！', { x: 195, y: 290 });
  },
  // The snake's.
  巳: (character) =>
    void character
      .tween()
      .to(0.25, { x: -26, angle: 5 }, 'sineInOut')
      .to(0.25, { x: 26, angle: -5 }, 'sineInOut')
      .forever(),
  平(character) {
    soundManager.playSound('lineDrop');
    character
      .tween()
      .to(0.2, { scaleX: 1.12, scaleY: 0.35 }, 'quadIn')
      .wait(0.4)
      .to(0.5, { scaleX: 1, scaleY: 1 }, 'elasticOut');
  },
  同(character) {
    for (const x of [-235, 235])
      hop(show(character, 'things/hatching-chick', { x, y: -255, height: 140 }), 6, 30);
  },
  // A frog lives in a well, and takes the sky for as large as its opening.
  井(character) {
    const frog = show(character, 'things/frog', { x: -40, y: -20, height: 130 });
    frog
      .tween()
      .wait(0.2)
      .to(0.35, { x: 100, y: 260 }, 'quadOut')
      .to(0.35, { x: 230, y: -230 }, 'quadIn')
      .call(() => soundManager.playSound('splash'));
  },
  九(character) {
    for (let i = 0; i < 9; i++) {
      const place = turned({ x: 0, y: 295 }, -40 * i);
      character
        .tween()
        .wait(0.08 * i)
        .call(() => show(character, 'things/star', { ...place, height: 84 }));
    }
  },
  旧(character) {
    soundManager.playSound('creak');
    dye(character, 0xb3a48f);
    show(character, 'things/smoke', { x: 200, y: 190, height: 130 })
      .tween()
      .to(1.2, { opacity: 0 });
    character.tween().to(0.5, { angle: -7 }, 'bounceOut');
  },
  // It is free, and flies away.
  由(character) {
    const bird = show(character, 'things/parrot', { x: 190, y: 190, height: 130 });
    soundManager.playSound('flap');
    bird.tween().wait(0.3).by(1.1, { x: 260, y: 330 }, 'quadIn');
  },
  // It wears armour.
  甲(character) {
    soundManager.playSound('plate');
    show(character, 'things/shield', { x: 205, y: -190, height: 170 });
    hop(character);
  },
  右: (character) => void character.tween().to(0.35, { x: 70 }, 'backOut'),
  木(character) {
    dye(character, 0x6fae3a);
    const ends = [
      { x: -10, y: 270 },
      { x: 180, y: 110 },
      { x: -185, y: 90 },
      { x: 235, y: -120 },
      { x: -230, y: -130 },
    ];
    ends.forEach((place, i) => {
      character
        .tween()
        .wait(0.1 * i)
        .call(() => show(character, 'things/leaf', { ...place, height: 96 }));
    });
  },
  // It takes a picture of itself.
  自(character) {
    const camera = show(character, 'things/camera', { x: 220, y: -190, height: 150 });
    camera
      .tween()
      .wait(0.5)
      .call(() => {
        soundManager.playSound('ding');
        show(character, 'things/sparkles', { x: 220, y: -90, height: 110 });
        hop(character);
      });
  },
  失(character) {
    character.tween().wait(0.2).to(0.5, { opacity: 0 }).wait(0.2).to(0.3, { opacity: 255 });
  },
  夫: (character) => void cheer(character, 'man'),
  午(character) {
    const horse = show(character, 'things/horse', { x: 215, y: -220, height: 170 });
    hop(horse, 5, 26);
  },
  目(character) {
    const eye = show(character, 'things/eye', { x: 225, y: 200, height: 120 });
    eye.tween().wait(0.4).to(0.08, { scaleY: 0.1 }).to(0.1, { scaleY: 1 }).repeat(2);
  },
  且: (character) => void remark(character, '且慢！', { x: 215, y: 290 }),
  坯(character) {
    soundManager.playSound('lineDrop');
    show(character, 'things/brick-wall', { x: 215, y: 215, height: 150 });
    shake(character);
  },
};

/** A finished character does what it means. */
export const actOut = (answer: Character, character: Node): void => acts[answer]?.(character);
