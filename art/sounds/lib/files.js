// MP3 files, written and read by ffmpeg.
import { execFileSync } from 'node:child_process';
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { RATE } from './instruments.js';

const ffmpeg = (args, input) =>
  execFileSync('ffmpeg', ['-v', 'error', ...args], { input, maxBuffer: 2 ** 30 });
const raw = (channels) => ['-f', 'f32le', '-ar', String(RATE), '-ac', String(channels)];

/**
 * Writes one or two channels. The file notes how much silence the format adds at both ends, so that players can
 * drop it: an effect starts at once and a loop has no gap. ffmpeg can do that only in a real file, not in a pipe.
 */
export function writeMp3(file, channels, kilobits) {
  const samples = new Float32Array(channels[0].length * channels.length);
  for (const [c, channel] of channels.entries()) {
    for (let i = 0; i < channel.length; i++) samples[i * channels.length + c] = channel[i];
  }
  mkdirSync(dirname(file), { recursive: true });
  const format = '-c:a libmp3lame -compression_level 0 -b:a';
  const nothingElse = '-map_metadata -1 -fflags +bitexact -flags:a +bitexact -id3v2_version 0 -y';
  const output = [...format.split(' '), `${kilobits}k`, ...nothingElse.split(' '), file];
  ffmpeg([...raw(channels.length), '-i', '-', ...output], Buffer.from(samples.buffer));
}

export function readMp3(file, channels) {
  const bytes = ffmpeg(['-i', file, ...raw(channels), '-']);
  const samples = new Float32Array(
    bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length),
  );
  return Array.from({ length: channels }, (_, c) => samples.filter((_, i) => i % channels === c));
}
