// Speaks the phrases of all boards, or of the named ones: node make.js Level_75
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import { pinyin } from 'pinyin-pro';
import { runnerImport } from 'vite';
import { cast, readings, speeds } from './cast.js';
import { writeClip } from './clip.js';
import { RATE, speak } from './speak.js';
import { read } from './text.js';

const ROOT = fileURLToPath(new URL('../../', import.meta.url));
const FAMILY = `${ROOT}src/puzzles/phrases`;
const CLIPS = `${FAMILY}/clips.json`;
const SOUNDS = `${ROOT}assets/sounds/`;

const load = async (name) => (await runnerImport(`${FAMILY}/${name}.ts`)).module;
const { phrases } = await load('phrases');
const { grids, questions } = await load('grids');
const clips = JSON.parse(readFileSync(CLIPS, 'utf8'));

/** A clip has the name of its phrase in pinyin. */
const nameOf = (words) =>
  pinyin(words, { toneType: 'none', type: 'array', v: true, nonZh: 'consecutive' })
    .join('')
    .replaceAll(' ', '');

const ASKING = /(吗|没|干嘛|什么|哪里)$|是不是|还是|怎么/;

/** With its readings, and the tone in which it is said: `end` where it doesn't ask. */
const spoken = (words, end) => {
  const places = Object.keys(readings).sort((a, b) => b.length - a.length);
  const text = words.replace(new RegExp(places.join('|'), 'g'), (place) => readings[place]);
  return text + (ASKING.test(words) ? '？' : end);
};

const wanted = process.argv.slice(2);
for (const [board, voice] of Object.entries(cast)) {
  if (wanted.length > 0 && !wanted.includes(board)) continue;
  const isAsked = board === 'questions';
  const folder = grids[isAsked ? 'Level_81' : board].sounds;
  const begin = { questions: 'timu_', Level_81: 'daan_' }[board] ?? '';
  const names = [];
  for (const words of isAsked ? questions : phrases[board]) {
    const name = begin + nameOf(words);
    const { signs, readings: heard } = read(spoken(words, isAsked ? '…' : '！'));
    const file = `${SOUNDS}${folder}${name}.mp3`;
    mkdirSync(dirname(file), { recursive: true });
    writeClip(file, await speak(signs, voice, speeds[board]), RATE);
    console.log(folder + name, words, heard);
    names.push(name);
  }
  for (const old of clips[board]?.split(' ') ?? [])
    if (!names.includes(old)) rmSync(`${SOUNDS}${folder}${old}.mp3`, { force: true });
  clips[board] = names.join(' ');
}
writeFileSync(CLIPS, `${JSON.stringify(clips, null, 2)}\n`);
