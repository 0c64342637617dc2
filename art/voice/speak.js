// From signs to a voice.
import { readFileSync } from 'node:fs';
import { InferenceSession, Tensor } from 'onnxruntime-node';

export const RATE = 24000;
const STYLE = 256; // numbers for each length of a text

const part = (name) => readFileSync(new URL(`model/${name}`, import.meta.url));
const SIGNS = JSON.parse(part('signs.json'));
const model = await InferenceSession.create(part('model.onnx'));

export async function speak(signs, voice, speed = 1) {
  const known = [...signs].map((sign) => SIGNS[sign]);
  const styles = new Float32Array(new Uint8Array(part(`voices/${voice}.bin`)).buffer);
  const { audio } = await model.run({
    tokens: new Tensor('int64', [0, ...known, 0].map(BigInt), [1, known.length + 2]),
    style: new Tensor('float32', styles.slice((known.length - 1) * STYLE, known.length * STYLE), [
      1,
      STYLE,
    ]),
    speed: new Tensor('float32', [speed], [1]),
  });
  return audio.data;
}
