// Sounds for effects, drawn as data: each voice says when it starts, how its pitch moves and how it dies away.
import { decibels, highCut, lowCut, peak, room, scale } from './desk.js';
import { perform, RATE } from './instruments.js';
import { hertz, noteNumber } from './notes.js';

/**
 * One voice. Times in seconds, pitches as note names or hertz.
 * @typedef {object} Voice
 * @property {number} [at] when it starts
 * @property {string|number|Array} pitch a list is a glide through all its pitches; for noise, the middle of its band
 * @property {'pure'|'round'|'reed'|'noise'} [wave]
 * @property {number} [attack] time until it is at its loudest
 * @property {number} [hold] time at full strength
 * @property {number} [fade] time in which it then drops to a third, again and again
 * @property {number} [glide] time for the glide, else attack, hold and two fades
 * @property {number} [decibels]
 * @property {number} [width] of noise: 1 is about an octave, 0.2 nearly a tone
 * @property {[number, number]} [wobble] of the pitch: times a second, semitones
 * @property {[number, number]} [flutter] of the strength: times a second, depth from 0 to 1
 * @property {string} [mouth] vowels that it speaks, one after the other: 'ua' says "wa"
 * @property {number} [size] of the mouth: a puppy has 0.7
 */

const WAVES = {
  pure: (turn) => Math.sin(turn),
  round: (turn) => Math.sin(turn) + 0.3 * Math.sin(2 * turn) + 0.12 * Math.sin(3 * turn),
  // a soft buzz: endless overtones, each 0.64 times as strong as the last, summed in closed form
  reed: (turn) => (0.64 * Math.sin(turn)) / (1 - 1.28 * Math.cos(turn) + 0.64 ** 2),
};

/** The two strongest tones of a mouth for each vowel, in hertz. */
const VOWELS = {
  a: [800, 1250],
  e: [480, 1900],
  i: [300, 2200],
  o: [480, 850],
  u: [320, 700],
  m: [250, 1000],
};

function sing(voice, seed) {
  const { pitch, attack = 0.003, hold = 0, fade = 0.05, flutter, mouth } = voice;
  const { wobble = mouth && [5.7, 0.15] } = voice; // no throat holds a note quite still
  const seconds = attack + hold + 7 * fade; // by then it is 60 dB down
  const { glide = attack + hold + 2 * fade } = voice;
  const pitches = [pitch].flat().map(hertz);
  const source =
    voice.wave === 'noise' ? makeAir(seed, voice.width) : makeTone(WAVES[voice.wave ?? 'pure']);
  const speak = mouth && makeMouth(mouth, voice.size);
  const out = new Float32Array(Math.round(seconds * RATE));
  for (let i = 0; i < out.length; i++) {
    const t = i / RATE;
    const bend = wobble ? 2 ** ((wobble[1] * Math.sin(2 * Math.PI * wobble[0] * t)) / 12) : 1;
    let x = source(along(pitches, t / glide) * bend);
    if (speak) x = speak(x, t / glide);
    if (flutter) x *= 1 - flutter[1] * (0.5 - 0.5 * Math.cos(2 * Math.PI * flutter[0] * t));
    const rise = t < attack ? 0.5 - 0.5 * Math.cos((Math.PI * t) / attack) : 1;
    out[i] = x * rise * Math.exp(-Math.max(0, t - attack - hold) / fade);
  }
  return mouth ? scale(out, 1 / peak(out)) : out; // a vowel is not to be louder because a note happens to suit it
}

/** Value at a place from 0 to 1 on the way through a list. It moves in equal ratios, as pitches are heard. */
function along(list, place) {
  if (list.length === 1) return list[0];
  const x = Math.min(1, place) * (list.length - 1);
  const i = Math.min(list.length - 2, Math.floor(x));
  return list[i] * (list[i + 1] / list[i]) ** (x - i);
}

function makeTone(wave) {
  let turn = 0;
  return (hz) => {
    turn += (2 * Math.PI * hz) / RATE;
    return wave(turn);
  };
}

/** Noise around a pitch. Its numbers only look random: they are the same at every run, and so are the files. */
function makeAir(seed, width = 1) {
  const bands = [makeBand(width), makeBand(width)]; // twice: air, not hiss
  let state = seed;
  return (hz) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    const x = bands.reduce((noise, band) => band(noise, hz), state / 2 ** 31 - 1);
    return (x * 180) / Math.sqrt(width * hz); // a narrow band lets little through: made up for
  };
}

function makeMouth(vowels, size = 1) {
  const tones = [0, 1].map((tone) => [...vowels].map((vowel) => VOWELS[vowel][tone] / size));
  const bands = [makeBand(0.22), makeBand(0.16)];
  return (x, place) =>
    bands[0](x, along(tones[0], place)) + 0.6 * bands[1](x, along(tones[1], place));
}

/** A band-pass filter whose middle may move while it works. */
function makeBand(width) {
  let low = 0;
  let band = 0;
  return (x, hz) => {
    const g = Math.tan((Math.PI * Math.min(hz, 16000)) / RATE);
    const high = (x - (width + g) * band - low) / (1 + g * (g + width));
    const now = band + g * high;
    low += 2 * g * now;
    band = now + g * high;
    return width * now;
  };
}

/**
 * Notes of an instrument that also plays the music: { plays: 'marimba', notes: 'E5 G5 - C6+E6', every: 0.07 }.
 * A + joins notes that sound together, - waits.
 */
function playNotes({ plays, notes, every = 0.08, hold = 0.3, ring = 1.2, strength = 80 }) {
  const beats = notes.split(' ');
  const events = beats.flatMap((names, i) =>
    names === '-'
      ? []
      : names
          .split('+')
          .map((name) => ({ start: i * every, seconds: hold, pitch: noteNumber(name), strength })),
  );
  const sound = perform(plays, events, Math.round((beats.length * every + hold + ring) * RATE));
  const end = 0.1 * RATE; // faded, not cut off
  return sound.map((x, i) => 6 * x * Math.min(1, (sound.length - i) / end)); // 6: as loud as a voice of ours
}

/** Mixes the voices of an effect. `echo` is how much of the room is heard, `soft` the highest pitch that stays. */
export function render({ voices, echo = 0.12, soft = 6000 }) {
  const parts = voices.flat(Infinity).map((voice, i) => ({
    from: Math.round((voice.at ?? 0) * RATE),
    sound: scale(
      voice.plays ? playNotes(voice) : sing(voice, 77 + 1000 * i),
      decibels(voice.decibels ?? 0),
    ),
  }));
  const length = Math.max(...parts.map(({ from, sound }) => from + sound.length));
  const mix = new Float32Array(length + (echo ? 0.5 * RATE : 0));
  for (const { from, sound } of parts) {
    for (let i = 0; i < sound.length; i++) mix[from + i] += sound[i];
  }
  const heard = lowCut(90)(highCut(soft)(mix)); // a phone can't play what lies below, it would only cost loudness
  if (!echo) return heard;
  const echoes = room(heard, 0.6);
  return heard.map((x, i) => x + echo * echoes[i]);
}
