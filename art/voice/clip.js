// From a voice to a clip, by ffmpeg.
import { execFileSync } from 'node:child_process';

const LOUDNESS = -20; // in LUFS; louder ones would clip
const PEAK = 0.84;
const SILENCE = 0.01;

const ffmpeg = (args, input) =>
  execFileSync('ffmpeg', ['-v', 'error', ...args], { input, maxBuffer: 2 ** 28 });
const raw = (rate) => ['-f', 'f32le', '-ar', String(rate), '-ac', '1'];
const bytes = (sound) => Buffer.from(sound.buffer, sound.byteOffset, sound.byteLength);

/** A mono MP3 without the silence around the voice. */
export function writeClip(file, sound, rate) {
  const voice = trim(sound, rate);
  const peak = voice.reduce((top, x) => Math.max(top, Math.abs(x)), 0);
  // Half for headphones, half for a phone's speaker: it plays deep voices more softly.
  const heard = (loudness(voice, rate) + loudness(voice, rate, PHONE)) / 2;
  const gain = Math.min(10 ** ((LOUDNESS - heard) / 20), PEAK / peak);
  const mp3 = ['-c:a', 'libmp3lame', '-b:a', '64k', '-compression_level', '0'];
  const plain = [
    '-map_metadata',
    '-1',
    '-fflags',
    '+bitexact',
    '-flags:a',
    '+bitexact',
    '-id3v2_version',
    '0',
  ];
  ffmpeg(
    [...raw(rate), '-i', '-', ...mp3, ...plain, '-y', file],
    bytes(voice.map((x) => x * gain)),
  );
}

function trim(sound, rate) {
  const heard = (x) => Math.abs(x) > SILENCE;
  const from = Math.max(0, sound.findIndex(heard) - 0.03 * rate);
  return sound.slice(from, sound.findLastIndex(heard) + 0.08 * rate);
}

const EAR = ['treble=g=4:f=1682:t=q:w=0.7072', 'highpass=f=38:t=q:w=0.5'];
/** What a phone's small speaker leaves out. */
const PHONE = ['highpass=f=450', 'highpass=f=450'];

/** Loudness of the loudest 0.4 s, as ITU-R BS.1770 measures it. */
function loudness(sound, rate, speaker = []) {
  const filters = ['-af', [...EAR, ...speaker].join()];
  const out = ffmpeg([...raw(rate), '-i', '-', ...filters, ...raw(rate), '-'], bytes(sound));
  const heard = new Float32Array(out.buffer.slice(out.byteOffset, out.byteOffset + out.length));
  const size = Math.round(0.4 * rate);
  let most = 0;
  for (let from = 0; from === 0 || from + size <= heard.length; from += size / 4)
    most = Math.max(
      most,
      heard.subarray(from, from + size).reduce((sum, x) => sum + x * x, 0) / size,
    );
  return -0.691 + 10 * Math.log10(most);
}
