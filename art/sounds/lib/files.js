// MP3 files, written and read by ffmpeg.
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { RATE } from './instruments.js';

const ffmpeg = (args, input) =>
  execFileSync('ffmpeg', ['-v', 'error', ...args], { input, maxBuffer: 2 ** 30 });
const raw = ['-f', 'f32le', '-ar', String(RATE), '-ac', '1'];

/**
 * Mono: phones have one small speaker. The file notes how much silence the format adds at both ends, so that players can
 * drop it: an effect starts at once and a loop has no gap. ffmpeg can do that only in a real file, not in a pipe.
 */
export function writeMp3(file, sound, kilobits) {
  mkdirSync(dirname(file), { recursive: true });
  const format = '-c:a libmp3lame -compression_level 0 -b:a';
  const nothingElse = '-map_metadata -1 -fflags +bitexact -flags:a +bitexact -id3v2_version 0 -y';
  const output = [...format.split(' '), `${kilobits}k`, ...nothingElse.split(' '), file];
  ffmpeg([...raw, '-i', '-', ...output], Buffer.from(Float32Array.from(sound).buffer));
}

export function readMp3(file) {
  const bytes = ffmpeg(['-i', file, ...raw, '-']);
  return new Float32Array(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length));
}
