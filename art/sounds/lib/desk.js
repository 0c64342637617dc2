// The mixing desk: loudness as ears judge it, a filter against sharpness, and one small room for all sounds.
import { RATE } from './instruments.js';

/** Second-order filter (Robert Bristow-Johnson's formulas), as a function that makes a filtered copy. */
function filter(kind, hz, { q = Math.SQRT1_2, gain = 0 } = {}) {
  const w = (2 * Math.PI * hz) / RATE;
  const cos = Math.cos(w);
  const alpha = Math.sin(w) / (2 * q);
  const a = 10 ** (gain / 40);
  const root = 2 * Math.sqrt(a) * alpha;
  const [b0, b1, b2, a0, a1, a2] = {
    low: [(1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    high: [(1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha],
    highShelf: [
      a * (a + 1 + (a - 1) * cos + root),
      -2 * a * (a - 1 + (a + 1) * cos),
      a * (a + 1 + (a - 1) * cos - root),
      a + 1 - (a - 1) * cos + root,
      2 * (a - 1 - (a + 1) * cos),
      a + 1 - (a - 1) * cos - root,
    ],
  }[kind];
  return (sound) => {
    const out = new Float32Array(sound.length);
    let [x1, x2, y1, y2] = [0, 0, 0, 0];
    for (let i = 0; i < sound.length; i++) {
      const x = sound[i];
      const y = (b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2) / a0;
      [x1, x2, y1, y2] = [x, x1, y, y1];
      out[i] = y;
    }
    return out;
  };
}

export const lowCut = (hz) => filter('high', hz);
export const highCut = (hz) => filter('low', hz);

// Ears hear less of the lowest notes and more of the high ones: the two filters of ITU-R BS.1770.
const ear = [filter('highShelf', 1682, { q: 0.7072, gain: 4 }), filter('high', 38, { q: 0.5003 })];

/** Mean power of each stretch of `seconds`, a quarter of that apart. */
function stretches(sound, seconds) {
  const heard = ear.reduce((x, f) => f(x), sound);
  const size = Math.round(seconds * RATE);
  const step = Math.round(size / 4);
  const powers = [];
  for (let from = 0; from === 0 || from + size <= heard.length; from += step) {
    let sum = 0;
    for (let i = from; i < Math.min(from + size, heard.length); i++) sum += heard[i] ** 2;
    powers.push(sum / size);
  }
  return powers;
}

const toLoudness = (power) => -0.691 + 10 * Math.log10(power + 1e-12);
const mean = (numbers) => numbers.reduce((sum, n) => sum + n, 0) / Math.max(1, numbers.length);

/** Loudness of a whole piece, in LUFS; pauses don't count. */
export function loudness(sound) {
  const sounding = stretches(sound, 0.4).filter((power) => toLoudness(power) > -70);
  const gate = toLoudness(mean(sounding)) - 10;
  return toLoudness(mean(sounding.filter((power) => toLoudness(power) > gate)));
}

/** Loudness of the loudest 0.4 s. A shorter sound counts as what it is, with silence after it. */
const loudestMoment = (sound) => toLoudness(Math.max(...stretches(sound, 0.4)));

/** What a phone's small speaker leaves of a sound. */
const onPhone = (sound) => lowCut(450)(lowCut(450)(sound));

/** How loud an effect is: half of it for headphones, half for a phone's speaker. */
export const effectLoudness = (sound) => (loudestMoment(sound) + loudestMoment(onPhone(sound))) / 2;

export const scale = (sound, factor) => sound.map((x) => x * factor);
export const decibels = (amount) => 10 ** (amount / 20);
export const peak = (sound) => sound.reduce((top, x) => Math.max(top, Math.abs(x)), 0);

/** Bends the wave as an old amplifier does. The overtones let a phone's small speaker suggest a bass that it can't play. */
export function warm(sound, amount) {
  const top = peak(sound);
  return sound.map((x) => Math.tanh((amount * x) / top + 0.4) - Math.tanh(0.4));
}

/** Decibels that a phone may leave out of an effect. */
const MOST_LOST = 6;

/** Adds overtones to an effect that a phone's speaker could hardly play. */
export function suggestBass(sound) {
  const power = (x) => decibels(loudestMoment(x)) ** 2;
  const missing = power(sound) * decibels(-MOST_LOST) ** 2 - power(onPhone(sound));
  if (missing <= 0) return sound;
  // Cut forwards and backwards, so that they are in step with the sound.
  const cut = (x) => lowCut(450)(x).reverse();
  const overtones = cut(cut(warm(sound, 2)));
  const amount = Math.sqrt(missing / power(onPhone(overtones)));
  return sound.map((x, i) => x + amount * overtones[i]);
}

/**
 * The echo of a sound: eight delays that feed each other, duller at each turn.
 * A small wooden room: it dies away (by 60 dB) within `seconds`.
 */
export function room(sound, seconds = 0.9) {
  const delays = [1153, 1327, 1559, 1801, 2053, 2293, 2557, 2843]; // primes, so that no pitch rings
  const lines = delays.map((length) => ({
    memory: new Float32Array(length),
    at: 0,
    dull: 0,
    keep: 10 ** ((-3 * length) / (seconds * RATE)),
  }));
  const spread = [0.61, 0.43, 0.29].reduce((x, size) => diffuse(x, Math.round(size * 571)), sound);
  const out = new Float32Array(sound.length);
  for (let i = 0; i < sound.length; i++) {
    let sum = 0;
    for (const line of lines) {
      line.out = line.memory[line.at];
      sum += line.out;
    }
    lines.forEach((line, n) => {
      const back = (line.out - sum / 4) * line.keep; // a Householder mirror: all lines mix, no energy is added
      line.dull += 0.55 * (back - line.dull);
      line.memory[line.at] = spread[i] + line.dull;
      line.at = (line.at + 1) % line.memory.length;
      out[i] += n % 4 < 2 ? line.out : -line.out;
    });
  }
  return scale(out, 0.25);
}

/** Smears a click into a short cloud without colouring it. */
function diffuse(sound, length, amount = 0.6) {
  const memory = new Float32Array(length);
  return sound.map((x, i) => {
    const delayed = memory[i % length];
    const stored = x + amount * delayed;
    memory[i % length] = stored;
    return delayed - amount * stored;
  });
}
