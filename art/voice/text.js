// From text to the signs that the model speaks.
import { pinyin } from 'pinyin-pro';
import { LATIN, syllable } from './signs.js';

const words = new Intl.Segmenter('zh', { granularity: 'word' });
const MARKS = {
  '，': ',',
  '、': ',',
  '。': '.',
  '！': '!',
  '？': '?',
  '：': ':',
  '；': ';',
  '…': '…',
  ',': ',',
  '.': '.',
  '!': '!',
  '?': '?',
};

/**
 * Reads Chinese with Latin words in it. Brackets replace a usual reading: `行[hang2]`, `wifi[wai1 fai1]`.
 * 一 and 不 change their tones here; pairs of third tones are left to the voices, which learned to bend them.
 * @returns {{ signs: string, readings: string }}
 */
export function read(text) {
  const given = new Map();
  let plain = '';
  for (const [part, reading] of text.matchAll(/\[(.+?)\]|[^[]/gs)) {
    if (reading) given.set(plain.length, reading);
    else plain += part;
  }
  const usual = pinyin(plain, { type: 'array', toneType: 'num' });

  let signs = '';
  let readings = '';
  for (const { segment, index } of words.segment(plain)) {
    if (MARKS[segment]) {
      signs += MARKS[segment];
      readings += MARKS[segment];
    } else if (segment.trim()) {
      const chinese = /\p{Script=Han}/u.test(segment);
      const reading = chinese
        ? [...segment]
            .map(
              (_, i) => given.get(index + i + 1) ?? (segment === '了' ? 'le0' : usual[index + i]),
            )
            .join(' ')
        : (given.get(index + segment.length) ?? latin(segment));
      signs += ` ${reading.split(' ').map(syllable).join('')}`;
      readings += ` ${reading}`;
    }
  }
  return { signs: signs.trim(), readings: readings.trim() };
}

/** Capitals are spelled. */
function latin(word) {
  if (LATIN[word]) return LATIN[word];
  if (/^[A-Z]+$/.test(word)) return [...word].map((letter) => LATIN[letter]).join(' ');
  throw new Error(
    `Write "${word}" as it is spoken, or its pinyin behind it, as in wifi[wai1 fai1]`,
  );
}
