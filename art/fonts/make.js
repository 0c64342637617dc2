// Makes the fonts that the game commits. `tools/pack` cuts them further, to the characters in use.
import fs from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import { Blob, Face, Font, shape, Buffer as Text } from 'harfbuzzjs';
import subsetFont from 'subset-font';
import { roundStrokes } from './strokes.js';
import { FontFile } from './truetype.js';

// Add characters here that a level needs and the Chinese standard set lacks.
const MORE = '²½–↔∋−≅▼♪♥✓✗π㇀㇉㇏乚亅𠃊𠃍冑叴吀呮咟垚壵壸夬妺姫帀弔戲玌玍珅癿結釆';
const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));

/** Characters that are told apart by details which heavy strokes hide. */
const TWINS =
  '王玉又叉干千免兔二三一天夫住往贝见辛幸末未耒闰闺睛晴侯候待侍子孑孓舂春弛驰戍戌茵菌已己巳垚壵坏环洒酒姬姫' +
  '杆枉秆采釆人入凉谅士土赢羸嬴币帀汆氽茶荼妹妺冑胄';

/** These come from Noto Sans SC, rounded; letters, digits and all other signs from Chiron GoRound TC. */
const CHINESE = /[\p{Script=Han}！？，。、；：]/u;

/** In a whole square these would leave a hole behind them. */
const NARROW = { signs: '，。、；：', width: 920 };

/** By their numbers in the font format. The licence reserves the names of its sources. */
const NAMES = {
  0: "(c) 2014-2021 Adobe, with Reserved Font Name 'Source'; (c) 2025 The Chiron GoRound TC Project Authors. SIL OFL 1.1",
  1: 'Noggin Round',
  2: 'Regular',
  4: 'Noggin Round',
  6: 'NogginRound-Regular',
};

/** Characters of the standard set GB2312, by its first and last row: there are 94 in a row. */
function standard(first, last) {
  const bytes = [];
  for (let row = first; row <= last; row++)
    for (let cell = 1; cell <= 94; cell++) bytes.push(0xa0 + row, 0xa0 + cell);
  return new TextDecoder('gb18030').decode(new Uint8Array(bytes));
}

const signs = standard(1, 3);
const pinyin = standard(8, 8).slice(0, 32);
const chinese = standard(16, 87);
const all = ASCII + signs + pinyin + chinese + MORE;

const kuaiLe = source('zcool-kuaile', 'ZCOOLKuaiLe', '400Regular');
await write('text', await roundFont(all, '800ExtraBold', { convex: 70, concave: 10 }));
await write('thin', await roundFont(TWINS, '400Regular', { convex: 45, concave: 6 }));
await write('title', await cut(kuaiLe, all));

function source(name, file, weight) {
  const font = `@expo-google-fonts/${name}/${weight}/${file}_${weight}.ttf`;
  return fs.readFileSync(createRequire(import.meta.url).resolve(font));
}

function write(name, font) {
  const file = fileURLToPath(new URL(`../../assets/fonts/${name}.woff2`, import.meta.url));
  fs.writeFileSync(file, font);
}

function cut(font, characters, options) {
  return subsetFont(font, characters, { targetFormat: 'woff2', noLayoutClosure: true, ...options });
}

/** But for the narrow signs, the widths of all characters are those of Chiron GoRound TC. */
async function roundFont(characters, weight, radii) {
  const frame = await cut(source('chiron-goround-tc', 'ChironGoRoundTC', weight), characters, {
    targetFormat: 'truetype',
    keepFeatures: ['kern'],
    dropTables: ['BASE', 'GDEF', 'GSUB', 'STAT', 'vhea', 'vmtx'],
  });
  const font = new FontFile(frame);
  font.setNames(NAMES);
  const places = reader(frame);
  const heavy = reader(source('noto-sans-sc', 'NotoSansSC', weight));
  const light = reader(source('noto-sans-sc', 'NotoSansSC', '400Regular'));
  for (const character of new Set(characters)) {
    if (!CHINESE.test(character) || !heavy.has(character)) continue;
    const outline = roundStrokes(heavy.drawing(character), light.drawing(character), radii);
    const width = NARROW.signs.includes(character) && NARROW.width;
    font.setOutline(places.glyph(character), outline, width);
  }
  return cut(font.toBuffer(), characters);
}

function reader(file) {
  const font = new Font(new Face(new Blob(file)));
  const glyph = (character) => {
    const text = new Text();
    text.addText(character);
    text.guessSegmentProperties();
    text.setLanguage('zh-hans');
    shape(font, text);
    return text.getGlyphInfos()[0].codepoint;
  };
  return {
    glyph,
    has: (character) => glyph(character) > 0,
    drawing: (character) => font.glyphToPath(glyph(character)),
  };
}
