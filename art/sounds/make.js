// Makes all sound files and the list of them. `node make.js cuo dating` writes only those two again.
import { writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { effects, LEVELS } from './effects.js';
import { lengthOf, play } from './lib/band.js';
import { decibels, effectLoudness, loudness, peak, scale, suggestBass } from './lib/desk.js';
import { writeMp3 } from './lib/files.js';
import { RATE } from './lib/instruments.js';
import { render } from './lib/voices.js';
import { MUSIC_LOUDNESS, pieces } from './pieces.js';

const OUT = fileURLToPath(new URL('../../assets/sounds/', import.meta.url));
const LOUDEST = decibels(-2); // leaves room for what MP3 adds
const KILOBITS = 64; // less would be heard as noise
const only = process.argv.slice(2);
const rows = [];

function write(bundle, name, use, seconds, make) {
  rows.push(`| ${name} | ${bundle} | ${use} | ${seconds.toFixed(2)} s |`);
  if (only.length && !only.includes(name)) return;
  writeMp3(`${OUT}${bundle}/${name}.mp3`, make(), KILOBITS);
}

/** Cuts the silence before the first and after the last thing to be heard. */
function trim(sound) {
  const top = peak(sound);
  const first = sound.findIndex((x) => Math.abs(x) > top * decibels(-30));
  const last = sound.findLastIndex((x) => Math.abs(x) > top * decibels(-50));
  const cut = sound.slice(Math.max(0, first - 40), last);
  const fade = Math.min(cut.length / 4, 0.03 * RATE);
  return cut.map((x, i) => x * Math.min(1, (cut.length - i) / fade, (i + 1) / 20));
}

for (const [bundle, sounds] of Object.entries(effects)) {
  for (const [name, effect] of Object.entries(sounds)) {
    const sound = trim(suggestBass(render(effect)));
    const gain = Math.min(
      decibels(LEVELS[effect.level] - effectLoudness(sound)),
      LOUDEST / peak(sound),
    );
    write(bundle, name, effect.use, sound.length / RATE, () => scale(sound, gain));
  }
}
for (const [name, piece] of Object.entries(pieces)) {
  write(piece.bundle, name, piece.use, lengthOf(piece), () => {
    const sound = play(piece);
    return scale(sound, decibels(MUSIC_LOUDNESS - loudness(sound)));
  });
}

writeFileSync(
  `${OUT}README.md`,
  `# Sounds

Made by \`art/sounds\`, and so is this list: change it there. A sound lies in the folder of the bundle that plays it,
in \`gameBundle\` when several do. All are mono. Music loops without a seam, from 0 to the length below;
only the quiz's is played once.

What the phrase boards say lies in \`swjzMode\`, too, each clip under its phrase in pinyin. \`art/voice\` speaks it.

| name | bundle | what for | length |
| --- | --- | --- | --- |
${rows.join('\n')}

The sampled instruments are those of the soundfont FluidR3Mono, under the MIT licence: copyright 2000 to 2002 and 2008 Frank Wen,
2014 to 2016 Michael Cowgill; temple blocks 2002 Ethan Winer; drumline percussion 2016 Michael Schorsch.
`,
);
process.exit(0); // the synthesiser would keep the program waiting
