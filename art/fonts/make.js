// Cuts the fonts that the game commits. `tools/pack` cuts them further, to the characters in use.
import fs from 'node:fs';
import { createRequire } from 'node:module';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';

// Add characters here that a level needs and the Chinese standard set lacks.
const MORE = '²½–↔∋−≅▼♪♥✓✗π㇀㇉㇏乚亅𠃊𠃍冑叴吀呮咟垚壵壸夬妺姫帀弔戲玌玍珅癿結釆';
const ASCII = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));
const GOROUND = 'chiron-goround-tc/800ExtraBold/ChironGoRoundTC_800ExtraBold.ttf';
const THIN = 'chiron-goround-tc/400Regular/ChironGoRoundTC_400Regular.ttf';
const KUAILE = 'zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf';

/** Characters that are told apart by details which heavy strokes hide. */
const TWINS =
  '王玉又叉干千免兔二三一天夫住往贝见辛幸末未耒闰闺睛晴侯候待侍子孑孓舂春弛驰戍戌茵菌已己巳垚壵坏环洒酒姬姫' +
  '杆枉秆采釆人入凉谅士土赢羸嬴币帀汆氽茶荼妹妺冑胄';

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

await cut(GOROUND, 'text', all);
await cut(THIN, 'thin', TWINS);
await cut(KUAILE, 'title', all);
await cut(KUAILE, 'signs', '，。、；：'); // the text font sets them in the middle of a wide square

async function cut(source, name, characters) {
  const font = createRequire(import.meta.url).resolve(`@expo-google-fonts/${source}`);
  const options = { targetFormat: 'woff2', noLayoutClosure: true };
  const file = fileURLToPath(new URL(`../../assets/fonts/${name}.woff2`, import.meta.url));
  fs.writeFileSync(file, await subsetFont(fs.readFileSync(font), characters, options));
}
