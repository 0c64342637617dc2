// From pinyin and Latin words to the signs that the model learned with.

const INITIALS = {
  b: 'p',
  p: 'pʰ',
  m: 'm',
  f: 'f',
  d: 't',
  t: 'tʰ',
  n: 'n',
  l: 'l',
  g: 'k',
  k: 'kʰ',
  h: 'x',
  j: 'ʨ',
  q: 'ʨʰ',
  x: 'ɕ',
  zh: 'ꭧ',
  ch: 'ꭧʰ',
  sh: 'ʂ',
  r: 'ɻ',
  z: 'ʦ',
  c: 'ʦʰ',
  s: 's',
};

/** The tone goes where the bar is. */
const FINALS = {
  a: 'a|',
  ai: 'ai|',
  an: 'a|n',
  ang: 'a|ŋ',
  ao: 'au|',
  e: 'ɤ|',
  ei: 'ei|',
  en: 'ə|n',
  eng: 'ə|ŋ',
  o: 'wo|',
  ong: 'ʊ|ŋ',
  ou: 'ou|',
  i: 'i|',
  ia: 'ja|',
  ian: 'jɛ|n',
  iang: 'ja|ŋ',
  iao: 'jau|',
  ie: 'je|',
  in: 'i|n',
  ing: 'i|ŋ',
  iong: 'jʊ|ŋ',
  iu: 'jou|',
  u: 'u|',
  ua: 'wa|',
  uai: 'wai|',
  uan: 'wa|n',
  uang: 'wa|ŋ',
  ui: 'wei|',
  un: 'wə|n',
  uo: 'wo|',
  ü: 'y|',
  üan: 'ɥɛ|n',
  üe: 'ɥe|',
  ün: 'y|n',
};

const WITHOUT_INITIAL = {
  o: 'ɔ|',
  er: 'ɚ|',
  ê: 'ɛ|',
  n: 'n|',
  ng: 'ŋ|',
  yo: 'jɔ|',
  yi: 'i|',
  ya: 'ja|',
  yan: 'jɛ|n',
  yang: 'ja|ŋ',
  yao: 'jau|',
  ye: 'je|',
  yin: 'i|n',
  ying: 'i|ŋ',
  yong: 'jʊ|ŋ',
  you: 'jou|',
  yu: 'y|',
  yuan: 'ɥɛ|n',
  yue: 'ɥe|',
  yun: 'y|n',
  wu: 'u|',
  wa: 'wa|',
  wai: 'wai|',
  wan: 'wa|n',
  wang: 'wa|ŋ',
  wei: 'wei|',
  wen: 'wə|n',
  weng: 'wə|ŋ',
  wo: 'wo|',
};

const TONES = ['', '→', '↗', '↓', '↘'];

/** `hao3`; 0 is the light tone. */
export function syllable(reading) {
  const [, name, tone] = reading.match(/^([a-zêü]+)([0-4])$/) ?? [];
  const [, initial, final] = name?.match(/^([zcs]h|[^aeiouêü])?(.+)$/) ?? [];
  let sounds = WITHOUT_INITIAL[name];
  if (!sounds && /^([zcs]h?|r)$/.test(initial) && final === 'i') sounds = `${INITIALS[initial]}ɨ|`;
  else if (!sounds)
    sounds =
      (initial ? INITIALS[initial] : '') +
      FINALS[/^[jqx]$/.test(initial) ? final.replace(/^u/, 'ü') : final];
  if (!sounds || /undefined/.test(sounds)) throw new Error(`There is no syllable "${reading}"`);
  return sounds.replace('|', TONES[tone]);
}

/** Latin letters and words as they sound in Chinese speech. */
export const LATIN = {
  A: 'ei1',
  B: 'bi4',
  C: 'xi1',
  D: 'di4',
  E: 'yi4',
  F: 'ai2 fu0',
  G: 'ji4',
  H: 'ei2 chi0',
  I: 'ai4',
  J: 'zhei4',
  K: 'kei4',
  L: 'ai2 lou0',
  M: 'ai2 mu0',
  N: 'en1',
  O: 'ou1',
  P: 'pi4',
  Q: 'kiu4',
  R: 'a4',
  S: 'ai2 si0',
  T: 'ti4',
  U: 'you4',
  V: 'wei1',
  W: 'da2 bu0 liu0',
  X: 'ai2 ke0 si0',
  Y: 'wai4',
  Z: 'zei4',
  baby: 'bei1 bi0',
  bye: 'bai1',
  call: 'kou1',
  god: 'ga1 de0',
  hello: 'ha1 lou2',
  hi: 'hai1',
  high: 'hai1',
  hold: 'hou1 de0',
  my: 'mai1',
  no: 'nou4',
  oh: 'ou1',
  out: 'ao4 te0',
  party: 'pa1 ti4',
  show: 'xiu4',
  sorry: 'sou1 rui0',
  yes: 'ye4 si0',
};
