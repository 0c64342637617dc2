// Written music to numbers: note names, tunes, chords and rhythm patterns.
// Pitches are MIDI numbers (60 is middle C); times are beats.

const STEPS = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** 'C4' is 60, 'F#5' is 78. */
export function noteNumber(name) {
  const [, letter, sharp, octave] =
    name.match(/^([A-G])(#?)(\d)$/) ?? fail(`no note is called ${name}`);
  return STEPS[letter] + (sharp ? 1 : 0) + 12 * (Number(octave) + 1);
}

/** Frequency of a note name; a number is a frequency already. */
export const hertz = (pitch) =>
  typeof pitch === 'number' ? pitch : 440 * 2 ** ((noteNumber(pitch) - 69) / 12);

function fail(message) {
  throw new Error(message);
}

/**
 * Reads a tune in ABC notation: C is middle C, c an octave higher, c' one more, C, one lower;
 * ^ raises by a semitone; a number multiplies the length of an eighth, / halves it; z rests;
 * a dot in front plays the note short. Every bar must be full, so that a slip can't shift the rest.
 */
export function tune(text, beatsPerBar = 4) {
  const notes = [];
  const bars = text.split('|').filter((bar) => bar.trim());
  bars.forEach((bar, index) => {
    const start = index * beatsPerBar;
    let at = start;
    for (const [, dot, sharp, letter, octave, times, half] of bar.matchAll(
      /(\.?)(\^?)([A-Ga-gz])([',]*)(\d*)(\/?)/g,
    )) {
      const beats = Number(times || 1) / (half ? 2 : 1) / 2;
      if (letter !== 'z') {
        const pitch =
          STEPS[letter.toUpperCase()] +
          (sharp ? 1 : 0) +
          (letter < 'a' ? 60 : 72) +
          12 * (octave.split("'").length - octave.split(',').length);
        notes.push({ at, beats: dot ? Math.min(beats, 0.3) : beats, pitch });
      }
      at += beats;
    }
    if (Math.abs(at - start - beatsPerBar) > 1e-9)
      fail(`bar ${index + 1} holds ${at - start} beats: ${bar}`);
  });
  return { notes, beats: bars.length * beatsPerBar };
}

/** Semitones above the root: all tones of a chord, and the three that a hand grips when the bass has the rest. */
const CHORDS = {
  '': { tones: [0, 4, 7] },
  m: { tones: [0, 3, 7] },
  sus4: { tones: [0, 5, 7] },
  7: { tones: [0, 4, 7, 10], grip: [0, 4, 10] },
  m7: { tones: [0, 3, 7, 10], grip: [3, 7, 10] },
  maj7: { tones: [0, 4, 7, 11], grip: [4, 7, 11] },
};

/** 'C/E': the root, the tones above it, and the lowest note. */
export function chord(symbol) {
  const [, letter, flat, kind, , low] =
    symbol.match(/^([A-G])(b?)(\w*)(\/([A-G]))?$/) ?? fail(`no chord is called ${symbol}`);
  const { tones, grip = tones } = CHORDS[kind] ?? fail(`no chord is called ${symbol}`);
  const root = STEPS[letter] - (flat ? 1 : 0);
  return { symbol, root, tones, grip, low: low ? STEPS[low] : root };
}

/** 'C | Am7 D7 | G': one chord for each beat of each bar. */
export function chordsByBeat(text, beatsPerBar = 4) {
  return text.split('|').flatMap((bar) => {
    const inBar = bar.trim().split(/\s+/).map(chord);
    return Array.from(
      { length: beatsPerBar },
      (_, beat) => inBar[Math.floor((beat * inBar.length) / beatsPerBar)],
    );
  });
}

/** The first note of a name (C is 0) from a pitch upwards. */
const from = (lowest, name) => lowest + ((((name - lowest) % 12) + 12) % 12);

/** Three notes for a chord, about an octave from `lowest` up, that lie closest to the last ones: hands are lazy. */
export function voicing({ root, grip }, lowest, last) {
  const tones = grip.map((step) => from(lowest, root + step)).sort((a, b) => a - b);
  const choices = [tones, [tones[1], tones[2], tones[0] + 12], [tones[2] - 12, tones[0], tones[1]]];
  const distance = (choice) =>
    choice.reduce((sum, pitch, i) => sum + Math.abs(pitch - (last ?? tones)[i]), 0);
  return choices.reduce((best, choice) => (distance(choice) < distance(best) ? choice : best));
}

/**
 * Turns a rhythm into notes, one sign for each equal part of a bar, again for every bar. - holds, . rests.
 * As chords: x is all three notes, 1 to 3 one of them from below, 4 the lowest an octave up, 0 the root below them all.
 * As bass: 1 the lowest note of the chord, 3 its third, 5 its fifth, 8 the octave. As drum: x.
 * A capital X has weight.
 */
export function pattern(signs, chords, { as, lowest, beatsPerBar = 4 }) {
  const slot = beatsPerBar / signs.length;
  const notes = [];
  let hand; // the chord as it was gripped last
  for (let bar = 0; bar < chords.length / beatsPerBar; bar++) {
    for (const [place, sign] of [...signs].entries()) {
      if (sign === '.' || sign === '-') continue;
      const at = bar * beatsPerBar + place * slot;
      const now = chords[Math.floor(at + 1e-9)];
      if (as === 'chords') hand = voicing(now, lowest, hand);
      const pitches = {
        drum: () => [0],
        bass: () => [bassNotes(now, lowest)[sign]],
        chords: () => (/x/i.test(sign) ? hand : [strings(now, hand)[sign]]),
      }[as]();
      const held = signs.slice(place + 1).match(/^-*/)[0].length;
      for (const [string, pitch] of pitches.entries()) {
        notes.push({ at, beats: slot * (1 + held), pitch, string, strong: sign === 'X' });
      }
    }
  }
  return { notes, beats: chords.length };
}

const strings = ({ root }, hand) => [from(hand[0] - 12, root), ...hand, hand[0] + 12];

function bassNotes({ root, tones, low }, lowest) {
  const ground = from(lowest, low);
  const fifth = from(lowest, root + tones[2]);
  return {
    1: ground,
    3: from(lowest, root + tones[1]),
    5: fifth === ground ? from(lowest, root) : fifth,
    8: ground + 12,
  };
}
