// Measures the finished files, since a sound can be wrong in ways that are easily overheard: too loud beside
// the others, sharp, late, clipped, a loop that clicks, instruments that collide. Prints a line for each fault.
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { effects, LEVELS } from './effects.js';
import { lengthOf, score } from './lib/band.js';
import { effectLoudness, highCut, loudness, lowCut, peak } from './lib/desk.js';
import { readMp3 } from './lib/files.js';
import { RATE } from './lib/instruments.js';
import { MUSIC_LOUDNESS, pieces } from './pieces.js';

const OUT = fileURLToPath(new URL('../../assets/sounds/', import.meta.url));
const faults = [];
const all = process.argv.includes('--all');
const expect = (file, holds, message) => holds || faults.push(`${file}: ${message}`);
const power = (sound) => sound.reduce((sum, x) => sum + x * x, 0) / sound.length;
const db = (ratio) => 10 * Math.log10(ratio + 1e-12);
const steep = (kind, hz) => (sound) => kind(hz)(kind(hz)(kind(hz)(sound)));

/** How much of a sound lies between 2 and 5 kHz, where ears are touchiest, and above. */
function sharpness(sound) {
  const above = steep(lowCut, 2000)(sound);
  return {
    sharp: db(power(steep(highCut, 5000)(above)) / power(sound)),
    hiss: db(power(steep(lowCut, 5000)(sound)) / power(sound)),
  };
}

function common(file, sound) {
  expect(file, peak(sound) < 0.9, `peak ${peak(sound).toFixed(2)}`);
  const middle = sound.reduce((sum, x) => sum + x, 0) / sound.length;
  expect(file, Math.abs(middle) < 0.002, `off centre by ${middle.toFixed(4)}`);
}

for (const [bundle, sounds] of Object.entries(effects)) {
  for (const [name, { level }] of Object.entries(sounds)) {
    const file = `${bundle}/${name}`;
    const sound = readMp3(`${OUT}${file}.mp3`);
    const top = peak(sound);
    const start = sound.findIndex((x) => Math.abs(x) > top / 30) / RATE;
    const off = effectLoudness(sound) - LEVELS[level];
    const { sharp, hiss } = sharpness(sound);
    common(file, sound);
    expect(file, start < 0.005, `starts after ${(start * 1000).toFixed(1)} ms`);
    expect(file, Math.abs(off) < 1, `${off.toFixed(1)} dB off its level`);
    expect(file, sharp < -8, `${sharp.toFixed(1)} dB of it between 2 and 5 kHz`);
    expect(file, hiss < -14, `${hiss.toFixed(1)} dB of it above 5 kHz`);
    if (all)
      console.log(
        file.padEnd(32),
        `${(sound.length / RATE).toFixed(2)} s  peak ${db(top * top).toFixed(1)}  2-5 kHz ${sharp.toFixed(0)}  above ${hiss.toFixed(0)}`,
      );
  }
}

for (const [name, piece] of Object.entries(pieces)) {
  const file = `${piece.bundle}/${name}`;
  const sound = readMp3(`${OUT}${file}.mp3`);
  const { sharp, hiss } = sharpness(sound);
  common(file, sound);
  expect(file, sound.length === Math.round(lengthOf(piece) * RATE), `${sound.length} samples long`);
  expect(
    file,
    Math.abs(loudness(sound) - MUSIC_LOUDNESS) < 0.5,
    `loudness ${loudness(sound).toFixed(1)}`,
  );
  expect(file, sharp < -10, `${sharp.toFixed(1)} dB of it between 2 and 5 kHz`);
  if (!piece.once) seam(file, sound);
  harmony(file, piece);
  if (all)
    console.log(
      file.padEnd(32),
      `${lengthOf(piece).toFixed(2)} s  peak ${db(peak(sound) ** 2).toFixed(1)}  2-5 kHz ${sharp.toFixed(0)}  above ${hiss.toFixed(0)}`,
    );
}

/** A seam would show as a step between the last sample and the first, or as a change of loudness around it. */
function seam(file, sound) {
  const steps = sound.slice(1, RATE).map((x, i) => Math.abs(x - sound[i]));
  const step = Math.abs(sound[0] - sound.at(-1));
  expect(file, step <= peak(steps), `a step of ${step.toFixed(3)} at the seam`);
  const near = 0.05 * RATE;
  const change = db(power(sound.slice(0, near)) / power(sound.slice(-near)));
  if (all)
    console.log(
      file.padEnd(32),
      `seam: step ${step.toFixed(4)}, ${change.toFixed(1)} dB from the last 50 ms to the first`,
    );
}

/** Notes a semitone apart (or an octave more) on the beats that carry the bar. */
function harmony(file, piece) {
  const { notes, beats, beatsPerBar } = score(piece);
  const tones = notes.filter(({ player }) => !piece.players[player].drum);
  for (let at = 0; at < beats; at += beatsPerBar === 4 ? 2 : beatsPerBar) {
    const sounding = tones.filter((note) => note.at <= at && note.at + note.beats > at);
    for (const low of sounding) {
      for (const high of sounding) {
        if ([1, 13].includes(high.pitch - low.pitch))
          faults.push(
            `${file}: ${low.player} and ${high.player} rub in bar ${Math.floor(at / beatsPerBar) + 1}`,
          );
      }
    }
  }
}

const bytes = [
  ...Object.entries(effects).flatMap(([bundle, sounds]) =>
    Object.keys(sounds).map((name) => `${bundle}/${name}`),
  ),
  ...Object.entries(pieces).map(([name, { bundle }]) => `${bundle}/${name}`),
].reduce((sum, file) => sum + readFileSync(`${OUT}${file}.mp3`).length, 0);
console.log(
  faults.length ? faults.join('\n') : 'No faults found.',
  `\n${(bytes / 1e6).toFixed(1)} MB`,
);
process.exit(faults.length ? 1 : 0);
