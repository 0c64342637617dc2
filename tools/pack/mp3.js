// The length of an MP3 file, counted by its frames, since players need it to the sample: layer III only.

/** By the first bits of a frame: MPEG 1 for music and effects, MPEG 2 for voices. */
const VERSIONS = {
  65530: {
    kilobits: [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
    rates: [44100, 48000, 32000],
    samplesPerFrame: 1152,
  },
  65522: {
    kilobits: [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160],
    rates: [22050, 24000, 16000],
    samplesPerFrame: 576,
  },
};

const versionAt = (bytes, at) =>
  at + 4 <= bytes.length ? VERSIONS[bytes.readUInt16BE(at) & 0xfffe] : undefined;

export function secondsOf(bytes) {
  let at = afterId3(bytes);
  const version = versionAt(bytes, at);
  if (!version) throw new Error('not an MP3 file of a known kind');
  const { kilobits, rates, samplesPerFrame } = version;
  const rate = rates[(bytes[at + 2] >> 2) & 3];
  let samples = 0;
  while (versionAt(bytes, at)) {
    const hasSpareByte = (bytes[at + 2] >> 1) & 1;
    const bits = samplesPerFrame * 125 * kilobits[bytes[at + 2] >> 4];
    const length = Math.floor(bits / rate) + hasSpareByte;
    const silence = samples === 0 ? encoderSilence(bytes.subarray(at, at + length)) : undefined;
    samples += silence === undefined ? samplesPerFrame : -silence;
    at += length;
  }
  return samples / rate;
}

/** Only voices have half the usual rate. */
export const isSpoken = (bytes) => versionAt(bytes, afterId3(bytes)) === VERSIONS[65522];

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
