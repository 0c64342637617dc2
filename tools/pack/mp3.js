// The length of an MP3 file, counted by its frames, since players need it to the sample: MPEG 1, layer III only.
const KILOBITS = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
const RATES = [44100, 48000, 32000];
const SAMPLES_PER_FRAME = 1152;

export function secondsOf(bytes) {
  let at = afterId3(bytes);
  let samples = 0;
  let rate = RATES[0];
  while (at + 4 <= bytes.length && bytes.readUInt16BE(at) >= 0xfffa) {
    const kilobits = KILOBITS[bytes[at + 2] >> 4];
    rate = RATES[(bytes[at + 2] >> 2) & 3];
    const hasSpareByte = (bytes[at + 2] >> 1) & 1;
    const length = Math.floor((144000 * kilobits) / rate) + hasSpareByte;
    const silence = samples === 0 ? encoderSilence(bytes.subarray(at, at + length)) : undefined;
    samples += silence === undefined ? SAMPLES_PER_FRAME : -silence;
    at += length;
  }
  return samples / rate;
}

function afterId3(bytes) {
  if (bytes.toString('latin1', 0, 3) !== 'ID3') return 0;
  const [a, b, c, d] = bytes.subarray(6, 10);
  return 10 + (((a * 128 + b) * 128 + c) * 128 + d);
}

/** The first frame holds no sound if it says how much silence the encoder added before and behind. */
function encoderSilence(frame) {
  const tag = Math.max(frame.indexOf('Info'), frame.indexOf('Xing'));
  if (tag < 0) return undefined;
  const field = frame.readUIntBE(tag + 141, 3);
  return (field >> 12) + (field & 0xfff);
}
