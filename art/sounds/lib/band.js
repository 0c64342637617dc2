// Plays a piece of music: parts become notes, notes become sound, players are mixed by measured loudness.
import { decibels, highCut, loudness, lowCut, room, scale, warm } from './desk.js';
import { DRUMS, perform, RATE } from './instruments.js';
import { chordsByBeat, pattern, tune } from './notes.js';

const RING = 4; // seconds in which the last notes die away
const ROOM = 0.7; // how much of its echo is heard

/** All notes of a piece, by player: { player, at, beats, pitch, chord }, times in beats from the start. */
export function score(piece) {
  const beatsPerBar = piece.beatsPerBar ?? 4;
  const notes = [];
  let start = 0;
  for (const { chords, ...parts } of piece.sections) {
    const byBeat = chordsByBeat(chords, beatsPerBar);
    for (const [player, part] of Object.entries(parts)) {
      const { plays, drum, lowest = 60 } = piece.players[player] ?? missing(player);
      const written = part.includes('|')
        ? tune(part, beatsPerBar)
        : pattern(part, byBeat, {
            as: drum ? 'drum' : plays === 'bass' ? 'bass' : 'chords',
            lowest,
            beatsPerBar,
          });
      if (written.beats !== byBeat.length)
        throw new Error(
          `${player} plays ${written.beats} beats where the chords last ${byBeat.length}`,
        );
      for (const note of written.notes) {
        notes.push({
          ...note,
          player,
          at: start + note.at,
          pitch: drum ? DRUMS[drum] : note.pitch,
          chord: byBeat[Math.floor(note.at + 1e-9)],
        });
      }
    }
    start += byBeat.length;
  }
  return { notes, beats: start, beatsPerBar };
}

function missing(player) {
  throw new Error(`nobody in the band is called ${player}`);
}

/** The sound of a piece. What rings past the end of a loop sounds at its beginning, so it has no seam. */
export function play(piece) {
  const { notes, beats, beatsPerBar } = score(piece);
  const secondsPerBeat = 60 / piece.beatsPerMinute;
  const length = Math.round(beats * secondsPerBeat * RATE);
  const mix = new Float32Array(length);
  const echo = new Float32Array(length);

  for (const [name, player] of Object.entries(piece.players)) {
    const mine = notes.filter((note) => note.player === name);
    if (!mine.length) continue;
    const played = perform(
      player.plays,
      mine.map((note, i) => human(note, i, piece, player, beatsPerBar)),
      length + RING * RATE,
    );
    let sound = player.warm ? warm(played, player.warm) : played;
    sound = lowCut(player.lowCut ?? 60)(player.highCut ? highCut(player.highCut)(sound) : sound);
    sound = piece.once ? sound.slice(0, length) : fold(sound, length);
    sound = scale(sound, decibels(player.loudness - loudness(sound)));
    for (let i = 0; i < length; i++) {
      mix[i] += sound[i];
      echo[i] += sound[i] * (player.room ?? 0.25);
    }
  }

  const before = piece.once ? 0 : RING * RATE; // the room already rings from the end of the last round
  const run = new Float32Array(before + length);
  run.set(echo.subarray(length - before));
  run.set(echo, before);
  const echoes = room(run, piece.roomSeconds);
  return mix.map((x, i) => x + ROOM * echoes[before + i]);
}

function fold(sound, length) {
  const loop = sound.slice(0, length);
  for (let i = length; i < sound.length; i++) loop[i - length] += sound[i];
  return loop;
}

/** A note as a person would play it: weight on the strong beats, never twice quite the same. */
function human(
  note,
  index,
  { beatsPerMinute, swing = 0.5 },
  { strength = 80, late = 0, drum },
  beatsPerBar,
) {
  const chance = (salt) => (Math.sin((index + 1) * 12.9898 + salt) * 43758.5453) % 1; // -1 to 1, the same at every run
  const beat = Math.floor(note.at + 1e-9);
  const part = note.at - beat;
  const swung = part < 0.5 ? part * 2 * swing : swing + (part - 0.5) * 2 * (1 - swing);
  const inBar = beat % beatsPerBar;
  const weight = part > 0.01 ? -7 : inBar === 0 ? 7 : inBar * 2 === beatsPerBar ? 3 : 0;
  const rise = drum ? 0 : 0.5 * (note.pitch - 72); // a line that climbs grows
  return {
    start: Math.max(
      0,
      ((beat + swung) * 60) / beatsPerMinute +
        late +
        (note.string ?? 0) * 0.011 +
        0.004 * chance(1),
    ),
    seconds: ((note.beats * 60) / beatsPerMinute) * 0.97,
    pitch: note.pitch,
    strength: Math.min(120, strength + weight + (note.strong ? 14 : 0) + rise + 5 * chance(2)),
  };
}

/** Seconds that a piece lasts. */
export const lengthOf = (piece) => (score(piece).beats * 60) / piece.beatsPerMinute;
