// Every sound effect of the game: what it is for, how loud it may be, and what it is made of.
//
// Nearly all notes are C D E G A, which fit each chord of the music, so an effect never sounds wrong over it.
// Sounds that belong together share an instrument: marimba and celesta for what went well, a small
// wondering voice for what didn't, bubbles for what appears, wood for what is touched.
import { hertz } from './lib/notes.js';

// ---- A few voices that many effects share -------------------------------------------------------------

/** A fingertip on soft wood. */
const tap = (note, more) => [
  { pitch: [1.9 * hertz(note), hertz(note)], glide: 0.012, attack: 0.001, fade: 0.013, ...more },
  {
    wave: 'noise',
    pitch: 2 * hertz(note),
    attack: 0.001,
    fade: 0.004,
    ...more,
    decibels: (more?.decibels ?? 0) - 16,
  },
];

/** A bubble comes up. */
const bubble = (from, to, more) => ({
  pitch: [from, to],
  glide: 0.06,
  attack: 0.005,
  hold: 0.02,
  fade: 0.016,
  ...more,
});

/** Something soft and heavy lands. */
const thud = (note, more) => [
  {
    wave: 'round',
    pitch: [2.2 * hertz(note), hertz(note)],
    glide: 0.05,
    attack: 0.002,
    fade: 0.045,
    ...more,
  },
  {
    wave: 'noise',
    pitch: 520,
    width: 1.4,
    attack: 0.002,
    fade: 0.018,
    ...more,
    decibels: (more?.decibels ?? 0) - 9,
  },
];

/** Air moves past: from one pitch to another. */
const whoosh = (from, to, seconds, more) => ({
  wave: 'noise',
  pitch: [from, to],
  width: 0.7,
  glide: seconds,
  attack: 0.55 * seconds,
  fade: 0.16 * seconds,
  ...more,
});

/** Teeth in something crisp. */
const crunch = (at, more) =>
  [0, 0.022, 0.041].map((later, i) => ({
    at: at + later,
    wave: 'noise',
    pitch: [2100 - 350 * i, 1100],
    width: 0.9,
    glide: 0.03,
    attack: 0.001,
    fade: 0.009,
    ...more,
    decibels: (more?.decibels ?? 0) + 4 - 3 * i,
  }));

/** Syllables of a voice that speaks no language: [start, length, vowels, note, note ...]. */
const speak = (syllables, more) =>
  syllables.map(([at, seconds, mouth, ...pitch]) => ({
    at,
    wave: 'reed',
    mouth,
    pitch,
    attack: 0.02,
    hold: seconds - 0.02,
    fade: 0.03,
    glide: seconds,
    ...more,
  }));

/** Many small sounds, scattered evenly but never regularly; `make` gets the time and a number from 0 to 1. */
const scatter = (count, seconds, make) =>
  Array.from({ length: count }, (_, i) => {
    const chance = (i * 0.618034 + 0.37) % 1;
    return make(((i + chance * 0.9) / count) * seconds, chance);
  });

const applause = (seconds) =>
  scatter(Math.round(seconds * 34), seconds, (at, chance) => ({
    at,
    wave: 'noise',
    pitch: 850 + 900 * chance,
    width: 0.8,
    attack: 0.001,
    fade: 0.011 + 0.008 * chance,
    decibels: -8 * chance - 14 * Math.abs(at / seconds - 0.4),
  }));

const gurgle = (count, seconds, from, more) =>
  scatter(count, seconds, (at, chance) =>
    bubble(from * (0.7 + 0.5 * chance), from * (1.3 + chance), {
      at,
      glide: 0.07,
      hold: 0.03,
      ...more,
    }),
  );

// ---- How loud ------------------------------------------------------------------------------------------

/** Loudness of the loudest 0.4 s, in LUFS. The music has -28. */
export const LEVELS = {
  touch: -32, // heard a thousand times: felt rather than heard
  small: -27, // answers to what the player does, often several a second
  full: -20, // something has happened
};

// ---- The effects, by bundle ----------------------------------------------------------------------------

const gameBundle = {
  honk: {
    use: 'a car asks for room',
    level: 'small',
    voices: [0, 0.17].map((at) => ({
      at,
      wave: 'reed',
      mouth: 'o',
      pitch: ['E4', 'E4'],
      size: 0.9,
      attack: 0.01,
      hold: 0.08,
      fade: 0.03,
    })),
  },
  trumpet: {
    use: 'an elephant is not amused',
    level: 'full',
    voices: [
      ...speak([[0, 0.12, 'a', 'G4', 'C5']], { size: 1.3 }),
      ...speak([[0.16, 0.5, 'ae', 'E5', 'A5', 'G5']], { size: 1.1, wobble: [26, 0.4] }),
    ],
  },
  moo: {
    use: 'a cow turns something down',
    level: 'small',
    voices: speak([[0, 0.6, 'uo', 'C3', 'E3', 'A2']], { size: 1.4 }),
  },
  crack: {
    use: 'an eggshell breaks',
    level: 'small',
    voices: [tap('A5', { decibels: -3 }), ...crunch(0.03, { decibels: -2 }), ...crunch(0.13)],
  },
  squeak: {
    use: 'a rusty wheel is turned',
    level: 'touch',
    echo: 0.05,
    voices: [
      {
        wave: 'round',
        pitch: ['A5', 'D6', 'C6'],
        glide: 0.1,
        attack: 0.02,
        hold: 0.07,
        fade: 0.03,
      },
      tap('D4', { decibels: -4 }),
    ],
  },
  giggle: {
    use: 'a thing that is teased, or teases',
    level: 'small',
    voices: speak(
      [0, 0.11, 0.22, 0.33].map((at, i) => [at, 0.07, 'i', ['G5', 'A5', 'G5', 'E5'][i]]),
      { size: 0.6 },
    ),
  },
  rattle: {
    use: 'something small knocks about in a doll',
    level: 'small',
    voices: [
      { plays: 'celesta', notes: 'E6 A6 E6', every: 0.07, hold: 0.05, decibels: -4 },
      ...[0, 0.07, 0.14].map((at) => tap('C5', { at, decibels: -5 })),
    ],
  },
  anNiu: { use: 'every button', level: 'touch', echo: 0, voices: [tap('E5')] },
  tanchuang: {
    use: 'a page or dialog pops up',
    level: 'small',
    voices: [
      bubble('G4', 'G5', { glide: 0.11, hold: 0.06, fade: 0.03 }),
      { at: 0.1, plays: 'kalimba', notes: 'C6', decibels: 2 },
    ],
  },
  huaquan: {
    use: 'tick mark: right',
    level: 'full',
    echo: 0.2,
    voices: [
      { plays: 'marimba', notes: 'G5 C6 E6', every: 0.08 },
      { plays: 'celesta', notes: 'G5 C6 E6', every: 0.08, decibels: -4 },
      { at: 0.16, plays: 'vibraphone', notes: 'C5+G5', decibels: -1 },
    ],
  },
  cuo: {
    use: 'cross mark: wrong ("uh-oh")',
    level: 'full',
    voices: [
      { plays: 'marimba', notes: 'G4 - E4', every: 0.1, hold: 0.1, decibels: 3 },
      { plays: 'bassoon', notes: 'G3 - E3', every: 0.1, hold: 0.13, decibels: 3 },
      speak(
        [
          [0, 0.1, 'a', 'A4', 'G4'],
          [0.2, 0.2, 'ou', 'E4', 'D4'],
        ],
        { size: 0.8, decibels: -7 },
      ),
    ],
  },
  guzhang: {
    use: 'win page: applause',
    level: 'full',
    echo: 0.25,
    voices: [
      { plays: 'harp', notes: 'C5 D5 E5 G5 A5', every: 0.05, decibels: -4 },
      { at: 0.27, plays: 'marimba', notes: 'C6 - G5 C6 - E6', every: 0.12 },
      { at: 0.27, plays: 'celesta', notes: 'C6 - G5 C6 - E6', every: 0.12, decibels: -5 },
      {
        at: 0.27,
        plays: 'horn',
        notes: 'E4+G4 - - - - G4+C5',
        every: 0.12,
        hold: 0.5,
        decibels: -6,
      },
      applause(2.6).map((clap) => ({ ...clap, at: clap.at + 0.25, decibels: clap.decibels - 4 })),
    ],
  },
  dogjiao: {
    use: 'a dog barks, startled',
    level: 'full',
    voices: [0, 0.21].map((at) => [
      {
        at,
        wave: 'reed',
        mouth: 'uao',
        pitch: [330, 560, 320],
        size: 0.7,
        attack: 0.012,
        hold: 0.05,
        fade: 0.03,
      },
      {
        at,
        wave: 'noise',
        pitch: [900, 1500, 800],
        attack: 0.01,
        hold: 0.03,
        fade: 0.02,
        decibels: -14,
      },
    ]),
  },
  ding: {
    use: 'something is done, or earned',
    level: 'full',
    echo: 0.2,
    voices: [
      { plays: 'celesta', notes: 'G5+C6' },
      { plays: 'vibraphone', notes: 'C6', decibels: 4 },
      tap('C6', { decibels: -6 }),
    ],
  },
  error: {
    use: 'wrong character, wrong order',
    level: 'small',
    voices: [
      { plays: 'marimba', notes: 'E4 C4', every: 0.11, hold: 0.06 },
      thud('E4', { decibels: -10 }),
      thud('C4', { at: 0.11, decibels: -10 }),
    ],
  },
  False: {
    use: 'fell for a decoy',
    level: 'full',
    voices: speak(
      [
        [0, 0.2, 'ua', 'G4'],
        [0.27, 0.2, 'ua', 'F#4'],
        [0.54, 0.2, 'ua', 'F4'],
        [0.81, 0.55, 'uau', 'E4', 'E4', 'D4'],
      ],
      { wobble: [6, 0.25] },
    ),
  },
  fenshu: {
    use: 'a ball runs through a gate, the score changes',
    level: 'small',
    voices: [bubble('C5', 'C6'), { at: 0.05, plays: 'kalimba', notes: 'G5 C6', every: 0.06 }],
  },
  shache: {
    use: 'a car brakes',
    level: 'small',
    soft: 3500,
    voices: [
      {
        wave: 'round',
        pitch: [1150, 980, 760],
        wobble: [23, 0.35],
        attack: 0.03,
        hold: 0.28,
        fade: 0.05,
      },
      {
        wave: 'noise',
        pitch: [900, 450],
        width: 0.9,
        attack: 0.02,
        hold: 0.25,
        fade: 0.07,
        decibels: -8,
      },
      thud('C4', { at: 0.42 }),
    ],
  },
  luozi: {
    use: 'a stone is set on the board',
    level: 'small',
    echo: 0.06,
    voices: [
      { pitch: 1180, attack: 0.001, fade: 0.012 },
      { wave: 'round', pitch: [520, 440], attack: 0.001, fade: 0.022 },
      { wave: 'noise', pitch: 2300, attack: 0.001, fade: 0.003, decibels: -6 },
    ],
  },
  lift: {
    use: 'a match, or a piece of a character, is lifted',
    level: 'touch',
    echo: 0,
    voices: [bubble('E5', 'A5', { glide: 0.04, fade: 0.02 })],
  },
  step: {
    use: 'somebody takes a step',
    level: 'touch',
    echo: 0,
    voices: [tap('G4'), tap('E4', { at: 0.13, decibels: -3 })],
  },
  Attack: {
    use: 'snapped up',
    level: 'full',
    voices: [
      whoosh(600, 1500, 0.12),
      crunch(0.11, { decibels: -3 }),
      thud('C4', { at: 0.11, decibels: -2 }),
      crunch(0.24, { decibels: -6 }),
      speak([[0.24, 0.12, 'am', 'C4', 'A3']]),
    ],
  },
  brush: {
    use: 'a brush begins to write',
    level: 'touch',
    echo: 0,
    voices: [
      { wave: 'noise', pitch: [1700, 950], width: 1.1, glide: 0.16, attack: 0.03, fade: 0.05 },
      { wave: 'noise', pitch: 420, width: 1.2, attack: 0.004, fade: 0.02, decibels: -6 },
    ],
  },
  newCharacter: {
    use: 'what the brush has written makes a character',
    level: 'small',
    voices: [bubble('G4', 'C5'), { at: 0.04, plays: 'kalimba', notes: 'E5 G5', every: 0.07 }],
  },
  rub: {
    use: 'an eraser rubs to and fro',
    level: 'touch',
    echo: 0,
    voices: [whoosh(900, 1300, 0.09), whoosh(1200, 800, 0.09, { at: 0.11, decibels: -2 })],
  },
  swap: {
    use: 'two trade places through a portal',
    level: 'small',
    voices: [
      whoosh(500, 1700, 0.22),
      bubble('C5', 'A5', { at: 0.05, glide: 0.16, hold: 0.12 }),
      bubble('A4', 'C6', { at: 0.2, glide: 0.14, hold: 0.06, decibels: -4 }),
    ],
  },
  rockDrop: {
    use: 'something heavy lands',
    level: 'small',
    voices: [
      thud('G3'),
      tap('G4', { at: 0.01 }),
      tap('D5', { at: 0.12, decibels: -9 }),
      tap('A4', { at: 0.19, decibels: -13 }),
    ],
  },
  lineDrop: {
    use: 'a drawn line lands, or something else of wood',
    level: 'small',
    voices: [tap('D4'), tap('A4', { at: 0.03, decibels: -5 }), thud('D3', { decibels: -8 })],
  },
  penDry: {
    use: 'the pen is empty: the line grows no longer',
    level: 'small',
    voices: [
      bubble('E5', 'G4', { glide: 0.09, hold: 0.05 }),
      bubble('C5', 'E4', { at: 0.12, glide: 0.09, hold: 0.05, decibels: -3 }),
    ],
  },
  swing: {
    use: 'something heavy swings by on its rope',
    level: 'touch',
    soft: 2200,
    voices: [whoosh(260, 620, 0.3), whoosh(620, 240, 0.35, { at: 0.26, decibels: -3 })],
  },
  creak: {
    use: 'a seesaw tips, a barrier opens',
    level: 'small',
    soft: 2600,
    voices: [
      {
        wave: 'reed',
        pitch: ['A3', 'E4', 'D4', 'G4'],
        flutter: [27, 0.8],
        glide: 0.4,
        attack: 0.04,
        hold: 0.3,
        fade: 0.05,
        decibels: -4,
      },
      tap('D4', { at: 0.4 }),
    ],
  },
  flap: {
    use: 'a trap turns over',
    level: 'small',
    voices: [
      tap('G3'),
      {
        wave: 'noise',
        pitch: [420, 900],
        width: 0.7,
        flutter: [19, 0.7],
        attack: 0.05,
        hold: 0.5,
        fade: 0.06,
        decibels: -7,
      },
      tap('C4', { at: 0.62 }),
      thud('G3', { at: 0.62, decibels: -5 }),
    ],
  },
  saw: {
    // again and again while it turns
    use: 'a saw turns for a second',
    level: 'touch',
    soft: 2400,
    voices: [
      {
        wave: 'reed',
        pitch: ['D3', 'E3', 'D3'],
        flutter: [31, 0.5],
        glide: 1,
        attack: 0.15,
        hold: 0.8,
        fade: 0.12,
      },
      {
        wave: 'noise',
        pitch: [900, 1100, 900],
        width: 0.5,
        flutter: [31, 0.9],
        glide: 1,
        attack: 0.15,
        hold: 0.8,
        fade: 0.12,
        decibels: -6,
      },
    ],
  },
  wind: {
    // again and again while it blows
    use: 'a gust of wind, for a second and a half',
    level: 'touch',
    soft: 1800,
    voices: [
      {
        wave: 'noise',
        pitch: [330, 560, 420, 300],
        width: 0.9,
        glide: 1.5,
        attack: 0.4,
        hold: 0.9,
        fade: 0.25,
      },
      {
        wave: 'noise',
        pitch: [800, 1200, 700],
        width: 0.3,
        glide: 1.5,
        attack: 0.6,
        hold: 0.7,
        fade: 0.2,
        decibels: -10,
      },
    ],
  },
  hammer: {
    use: 'a stake is driven in',
    level: 'small',
    echo: 0.1,
    voices: [
      tap('D4', { decibels: -2 }),
      thud('C3', { at: 0.01 }),
      tap('E4', { at: 0.15, decibels: -2 }),
      thud('D3', { at: 0.16 }),
    ],
  },
  buzz: {
    // again and again while bees fly
    use: 'a swarm of bees, for a second',
    level: 'touch',
    soft: 1900,
    voices: [
      { wave: 'reed', pitch: ['A3', 'C4', 'A3'], wobble: [9, 0.8], flutter: [43, 0.6] },
      { wave: 'reed', pitch: ['D4', 'A3', 'C4'], wobble: [7, 1], flutter: [37, 0.6], decibels: -3 },
    ].map((voice) => ({ glide: 1, attack: 0.2, hold: 0.7, fade: 0.16, ...voice })),
  },
  sting: {
    use: 'a bee stings somebody: ouch',
    level: 'small',
    voices: [
      bubble('A5', 'E6', { glide: 0.03 }),
      {
        wave: 'reed',
        mouth: 'au',
        pitch: [520, 760, 480],
        glide: 0.3,
        size: 0.7,
        at: 0.05,
        attack: 0.02,
        hold: 0.22,
        fade: 0.05,
      },
    ],
  },
  boing: {
    use: 'a spring lets go',
    level: 'small',
    voices: [
      { pitch: ['C4', 'C5'], wobble: [17, 1.6], glide: 0.3, attack: 0.004, hold: 0.16, fade: 0.12 },
      thud('G3', { decibels: -6 }),
    ].flat(),
  },
  boom: {
    use: 'a bomb goes off',
    level: 'small',
    voices: [
      thud('C3'),
      thud('G2', { at: 0.04, fade: 0.16 }),
      {
        wave: 'noise',
        pitch: [900, 160],
        width: 1.2,
        glide: 0.4,
        attack: 0.004,
        hold: 0.08,
        fade: 0.2,
        decibels: -3,
      },
    ],
  },
  zap: {
    use: 'a bee flies against the electric board',
    level: 'small',
    soft: 2600,
    voices: [
      {
        wave: 'reed',
        pitch: ['A4', 'E5', 'A4'],
        flutter: [61, 0.9],
        glide: 0.2,
        attack: 0.004,
        hold: 0.16,
        fade: 0.04,
      },
    ],
  },
  sizzle: {
    use: 'something touches lava',
    level: 'small',
    soft: 2800,
    voices: [
      {
        wave: 'noise',
        pitch: [1500, 2300, 1700],
        width: 0.8,
        flutter: [23, 0.5],
        glide: 0.6,
        attack: 0.01,
        hold: 0.35,
        fade: 0.2,
      },
      bubble('D4', 'A4', { at: 0.06, decibels: -4 }),
    ],
  },
  erupt: {
    use: 'a volcano spits',
    level: 'small',
    voices: [
      thud('D3', { fade: 0.12 }),
      bubble('G3', 'G4', { at: 0.05 }),
      bubble('C4', 'C5', { at: 0.13, decibels: -3 }),
      bubble('E4', 'E5', { at: 0.2, decibels: -6 }),
    ],
  },
  bleat: {
    use: 'a sheep is glad',
    level: 'small',
    voices: [
      {
        wave: 'reed',
        mouth: 'ea',
        pitch: [420, 470, 400],
        wobble: [11, 0.9],
        glide: 0.45,
        size: 0.75,
        attack: 0.03,
        hold: 0.36,
        fade: 0.04,
      },
    ],
  },
  sulk: {
    use: 'a wolf finds no way and sulks',
    level: 'small',
    voices: [
      {
        wave: 'reed',
        mouth: 'uou',
        pitch: [190, 230, 130],
        wobble: [14, 0.5],
        glide: 0.4,
        size: 1.1,
        attack: 0.03,
        hold: 0.34,
        fade: 0.05,
      },
    ],
  },
  pitfall: {
    use: 'somebody falls into a pit',
    level: 'full',
    voices: [
      { pitch: ['E6', 'C6', 'E4'], glide: 0.5, attack: 0.02, hold: 0.42, fade: 0.02 },
      { at: 0.52, wave: 'noise', pitch: [700, 400], width: 1.2, attack: 0.004, fade: 0.05 },
      thud('C4', { at: 0.52 }),
    ],
  },
  splash: {
    use: 'somebody falls into the water',
    level: 'full',
    voices: [
      ...thud('E4', { decibels: -4 }),
      { wave: 'noise', pitch: [900, 1900], width: 1.5, glide: 0.1, attack: 0.02, fade: 0.11 },
      ...['G5', 'C6', 'A5'].map((note, i) =>
        bubble(note, hertz(note) * 1.5, { at: 0.24 + i * 0.09, decibels: -8 - 3 * i }),
      ),
    ],
  },
  slice: {
    use: 'a knife goes through something soft, down to the board',
    level: 'small',
    voices: [
      whoosh(1500, 2600, 0.07, { decibels: -4 }),
      crunch(0.05, { decibels: -9 }),
      thud('A3', { at: 0.09, decibels: -3 }),
      tap('E5', { at: 0.09, decibels: -9 }),
    ],
  },
  plate: {
    use: 'something soft and heavy lands on a scale',
    level: 'small',
    voices: [thud('G3'), { at: 0.02, plays: 'marimba', notes: 'C4', hold: 0.1, decibels: -6 }],
  },
  glide: {
    use: 'a wooden block slides into the next cell',
    level: 'touch',
    soft: 2200,
    echo: 0,
    voices: [
      {
        wave: 'noise',
        pitch: [340, 460],
        width: 0.9,
        flutter: [34, 0.6],
        attack: 0.02,
        fade: 0.035,
      },
    ],
  },
  knock: {
    use: 'a wooden block runs against wood',
    level: 'small',
    echo: 0.05,
    voices: [thud('G3'), tap('D5', { decibels: -2 }), tap('A4', { at: 0.008, decibels: -6 })],
  },
  freed: {
    use: 'the red block shoots out of the exit',
    level: 'full',
    voices: [
      whoosh(500, 1700, 0.26, { decibels: -2 }),
      { at: 0.1, plays: 'marimba', notes: 'G4 C5 E5 G5', every: 0.07 },
    ],
  },
  // a customer's voice, without words
  guestYes: {
    use: 'a customer gets exactly what he wanted',
    level: 'small',
    voices: speak([
      [0, 0.09, 'e', 'E4', 'G4'],
      [0.13, 0.22, 'ia', 'C5', 'E5', 'C5'],
    ]),
  },
  guestMore: {
    use: 'a customer gets too much',
    level: 'small',
    voices: speak([
      [0, 0.1, 'o', 'G4'],
      [0.14, 0.24, 'ou', 'G4', 'E4', 'C4'],
    ]),
  },
  guestLess: {
    use: 'a customer gets too little',
    level: 'small',
    voices: speak([[0, 0.3, 'e', 'D4', 'C4', 'E4']]),
  },
  lingsheng: {
    use: 'the lost phone rings',
    level: 'full',
    voices: [0, 1.2].map((at) => [
      { at, plays: 'marimba', notes: 'G5 E5 G5 C6 - A5 - G5', every: 0.11, hold: 0.1 },
      {
        at,
        plays: 'celesta',
        notes: 'G5 E5 G5 C6 - A5 - G5',
        every: 0.11,
        hold: 0.1,
        decibels: -9,
      },
    ]),
  },
  zhuangche: {
    use: 'two cars bump',
    level: 'full',
    voices: [
      thud('G3'),
      { at: 0.01, wave: 'noise', pitch: [1300, 600], width: 1.2, fade: 0.05, decibels: -5 },
      {
        at: 0.08,
        wave: 'round',
        pitch: ['C4', 'G4'],
        wobble: [13, 1.6],
        attack: 0.01,
        hold: 0.1,
        fade: 0.1,
        decibels: -5,
      },
      [0.16, 0.29, 0.38, 0.45, 0.5].map((at, i) =>
        tap(['E5', 'C5', 'D5', 'A4', 'C5'][i], { at, decibels: -7 - 2 * i }),
      ),
    ],
  },
  kaigai: {
    use: 'a lid comes off, something glitters',
    level: 'full',
    echo: 0.2,
    voices: [
      bubble(260, 900, { glide: 0.05 }),
      thud('C5', { decibels: -6 }),
      { at: 0.12, plays: 'harp', notes: 'C5 D5 E5 G5 A5 C6 E6', every: 0.045 },
      { at: 0.42, plays: 'celesta', notes: 'G5+C6', decibels: -6 },
    ],
  },
  lagong: {
    // asked for again with every move of the finger
    use: 'a bow is drawn',
    level: 'touch',
    echo: 0,
    voices: scatter(8, 0.16, (at, chance) => ({
      at,
      wave: 'round',
      pitch: 330 + 900 * at + 60 * chance,
      attack: 0.002,
      fade: 0.008,
    })),
  },
  shejian: {
    use: 'an arrow flies and hits',
    level: 'full',
    voices: [
      { wave: 'round', pitch: ['E4', 'C4'], wobble: [31, 0.5], attack: 0.001, fade: 0.07 },
      whoosh(1400, 700, 0.22, { decibels: -4 }),
      thud('E4', { at: 0.24 }),
      tap('G4', { at: 0.24 }),
    ],
  },
  PlayerEat: {
    use: 'a fish of the school eats',
    level: 'small',
    voices: [
      { pitch: [620, 300, 820], glide: 0.11, attack: 0.006, hold: 0.08, fade: 0.014 },
      crunch(0.015, { decibels: -10 }),
      bubble(600, 1000, { at: 0.13, decibels: -6 }),
    ],
  },
  merge: {
    use: 'three fish become one',
    level: 'small',
    voices: [
      bubble('E4', 'G4'),
      bubble('G4', 'C5', { at: 0.07 }),
      bubble('C5', 'E5', { at: 0.14 }),
      thud('C4', { at: 0.14, decibels: -6 }),
    ],
  },
  hunted: {
    use: 'a larger fish comes after the school',
    level: 'small',
    soft: 2400,
    voices: [0, 0.13, 0.26].flatMap((at, i) => [
      { wave: 'round', pitch: i % 2 ? 'C4' : 'A3', at, attack: 0.006, hold: 0.05, fade: 0.03 },
      ...thud('A3', { at, decibels: -7 }),
    ]),
  },
  EnemyEat: {
    use: 'a fish of the school is eaten',
    level: 'small',
    voices: [
      { pitch: [520, 220, 300], glide: 0.16, attack: 0.006, hold: 0.12, fade: 0.02 },
      [0.17, 0.25, 0.35].map((at, i) =>
        bubble(520 - 90 * i, 700 - 130 * i, { at, decibels: -3 - 3 * i }),
      ),
    ],
  },
};

const appleSnakeMode = {
  Pop: {
    use: 'a piece of the wolf appears (several at once)',
    level: 'touch',
    echo: 0,
    voices: [bubble('A4', 'A5')],
  },
  Warn: {
    use: 'no way there',
    level: 'small',
    echo: 0.05,
    voices: speak(
      [
        [0, 0.05, 'u', 'E4'],
        [0.09, 0.06, 'u', 'D4'],
      ],
      { attack: 0.008, fade: 0.016 },
    ),
  },
  eat: {
    use: 'the wolf eats and grows',
    level: 'small',
    voices: [
      crunch(0),
      crunch(0.11),
      {
        at: 0.2,
        pitch: [420, 260, 640],
        glide: 0.11,
        attack: 0.006,
        hold: 0.08,
        fade: 0.016,
        decibels: 2,
      },
    ],
  },
  SnakeMove1: {
    use: 'a step',
    level: 'touch',
    echo: 0,
    voices: [
      { pitch: [300, 390], glide: 0.05, attack: 0.01, hold: 0.02, fade: 0.014 },
      whoosh(700, 1300, 0.07, { decibels: -4 }),
    ],
  },
  jump: {
    use: 'a hop on the spot',
    level: 'small',
    voices: [
      {
        wave: 'round',
        pitch: ['E4', 'E5', 'A4'],
        glide: 0.2,
        attack: 0.01,
        hold: 0.12,
        fade: 0.025,
      },
    ],
  },
  dropGround: {
    use: 'the wolf lands',
    level: 'small',
    voices: [thud('A3'), thud('C4', { at: 0.07, decibels: -9 })],
  },
  dropFail: {
    use: 'the wolf falls out of the picture',
    level: 'full',
    voices: [
      {
        pitch: ['E6', 'C6', 'E5', 'E4'],
        wobble: [7, 0.35],
        glide: 1.5,
        attack: 0.03,
        hold: 1.42,
        fade: 0.02,
      },
      { at: 1.62, wave: 'noise', pitch: [700, 400], width: 1.2, attack: 0.004, fade: 0.05 },
      thud('C4', { at: 1.62 }),
    ],
  },
  EnterDoor: {
    use: 'through the door: won',
    level: 'full',
    echo: 0.2,
    voices: [
      whoosh(500, 1300, 0.4, { decibels: -12 }),
      { plays: 'harp', notes: 'G4 C5 E5 G5 C6', every: 0.06 },
      { at: 0.3, plays: 'marimba', notes: 'C5+E5+G5', decibels: -2 },
    ],
  },
  pullRock: {
    use: 'a rock is pushed',
    level: 'small',
    soft: 3000,
    voices: [
      {
        wave: 'noise',
        pitch: [380, 520],
        width: 0.8,
        flutter: [34, 0.85],
        attack: 0.02,
        hold: 0.17,
        fade: 0.03,
      },
      {
        wave: 'noise',
        pitch: 1100,
        width: 0.6,
        flutter: [47, 0.9],
        attack: 0.02,
        hold: 0.15,
        fade: 0.03,
        decibels: -8,
      },
    ],
  },
  Scare: {
    use: 'noticed: "!"',
    level: 'full',
    voices: [
      { plays: 'pizzicato', notes: 'A4+E5', hold: 0.1 },
      {
        at: 0.05,
        plays: 'marimba',
        notes: 'D5 A5 D5 A5 D5 A5',
        every: 0.045,
        hold: 0.04,
        decibels: -3,
      },
    ],
  },
};

const catchSheepMode = {
  catch: {
    use: 'the wolf snaps up a sheep',
    level: 'small',
    echo: 0.05,
    voices: [
      speak([[0, 0.09, 'iam', 'C4', 'E4', 'A3']], { size: 0.85 }),
      crunch(0.03, { decibels: -8 }),
    ],
  },
};

const newConenectLine = {
  appleEat: {
    use: 'a bite of an apple',
    level: 'small',
    echo: 0.05,
    voices: [
      crunch(0),
      crunch(0.09, { decibels: -5 }),
      bubble(420, 620, { at: 0.1, decibels: -4 }),
    ],
  },
};

const cjttMode = {
  mgMove: {
    use: 'the sheep slides',
    level: 'small',
    echo: 0.05,
    voices: [
      whoosh(500, 1300, 0.2, { decibels: -3 }),
      { pitch: ['G4', 'D5'], glide: 0.16, attack: 0.06, hold: 0.05, fade: 0.03, decibels: -2 },
    ],
  },
};

const fantasticMode = {
  tanhaung: {
    use: 'the shuttlecock is kicked',
    level: 'small',
    voices: [
      tap('C5'),
      {
        wave: 'round',
        pitch: ['C5', 'G5'],
        wobble: [19, 0.5],
        glide: 0.12,
        attack: 0.004,
        hold: 0.04,
        fade: 0.04,
      },
    ],
  },
};

const connectMode = {
  // the guests at the scale talk without words
  goushuichi: {
    use: 'guests: who is to get full on that?',
    level: 'full',
    voices: speak([
      [0, 0.13, 'ou', 'D4', 'C4'],
      [0.19, 0.1, 'ua', 'E4'],
      [0.34, 0.16, 'ei', 'G4', 'E4'],
      [0.62, 0.11, 'ua', 'D4'],
      [0.78, 0.34, 'ua', 'C4', 'E4', 'A4'],
    ]),
  },
  fristCheng: {
    use: 'a spoonful lands on the scale',
    level: 'small',
    voices: [
      thud('C4'),
      bubble(500, 260),
      { at: 0.09, plays: 'celesta', notes: 'E5', hold: 0.1, decibels: -8 },
    ],
  },
  yzjwin: {
    use: 'guests: exactly right!',
    level: 'full',
    echo: 0.2,
    voices: [
      { plays: 'marimba', notes: 'C5 E5 G5 C6 - A5 C6 - E6', every: 0.12 },
      { plays: 'celesta', notes: 'C5 E5 G5 C6 - A5 C6 - E6', every: 0.12, decibels: -7 },
      { plays: 'pizzicato', notes: 'C4 - E4+G4 - - F4+A4 - - C4+G4', every: 0.12, decibels: -3 },
      speak(
        [
          [1.2, 0.1, 'ia', 'E4', 'G4'],
          [1.4, 0.35, 'ia', 'E4', 'C5', 'A4'],
        ],
        { size: 0.75, decibels: -5 },
      ),
      applause(1.3).map((clap) => ({ ...clap, at: clap.at + 1, decibels: clap.decibels - 6 })),
    ],
  },
  chibuqi: {
    use: "guests: we can't afford that",
    level: 'full',
    voices: speak(
      [
        [0, 0.16, 'e', 'G4', 'E4'],
        [0.3, 0.3, 'ua', 'E4', 'D4'],
        [0.72, 0.6, 'uau', 'D4', 'C4', 'A3'],
      ],
      { wobble: [5, 0.2] },
    ),
  },
  yzjNazou: {
    use: 'guests: take it away',
    level: 'full',
    voices: [
      speak([
        [0, 0.12, 'ua', 'C4'],
        [0.17, 0.1, 'o', 'D4'],
        [0.32, 0.12, 'ua', 'C4'],
        [0.5, 0.3, 'eo', 'E4', 'G3'],
      ]),
      whoosh(500, 1300, 0.45, { at: 0.85, decibels: -9 }),
    ],
  },
};

const normalMode = {
  snore: {
    use: 'somebody has fallen asleep at last',
    level: 'small',
    voices: [
      speak([[0, 0.5, 'o', 'C4', 'E4']], { size: 1, flutter: [26, 0.5] }),
      whoosh(900, 500, 0.6, { at: 0.62, decibels: -6 }),
    ],
  },
  second: {
    use: 'a stopwatch counts another second',
    level: 'touch',
    echo: 0.05,
    voices: [tap('A5'), tap('E5', { at: 0.07, decibels: -7 })],
  },
  gulp: {
    use: 'swallowed in one go; a beak full of water',
    level: 'small',
    voices: [
      bubble('E4', 'A3', { glide: 0.09, hold: 0.05 }),
      thud('C4', { at: 0.08, decibels: -4 }),
      bubble('G4', 'D5', { at: 0.2, glide: 0.07 }),
    ],
  },
  plop: {
    use: 'a stone falls into the water in a bottle',
    level: 'small',
    voices: [tap('D5', { decibels: -6 }), bubble('C4', 'G4', { at: 0.02, glide: 0.1, hold: 0.05 })],
  },
  caw: {
    use: 'a crow complains',
    level: 'small',
    voices: speak(
      [
        [0, 0.17, 'ea', 'D5', 'A4'],
        [0.24, 0.24, 'ea', 'C5', 'F4'],
      ],
      { size: 0.6, wobble: [38, 0.5] },
    ),
  },
  whinny: {
    use: 'a pony is glad to stand again',
    level: 'small',
    voices: speak([[0, 0.75, 'iea', 'A5', 'E5', 'A4']], { size: 0.8, wobble: [13, 1.6] }),
  },
  check: {
    use: 'the ladle is shaken',
    level: 'small',
    echo: 0.06,
    voices: [0, 0.05, 0.11, 0.16, 0.22].map((at, i) =>
      tap(['A5', 'E5', 'G5', 'D5', 'E5'][i], { at, fade: 0.02, decibels: -1.5 * i }),
    ),
  },
  pao: {
    use: 'a party popper',
    level: 'small',
    echo: 0.2,
    voices: [
      thud('C4'),
      { wave: 'noise', pitch: [1600, 700], width: 1.3, attack: 0.001, fade: 0.035 },
      { at: 0.08, plays: 'celesta', notes: 'E6 C6 G5 A5 C6 E5', every: 0.055, decibels: -9 },
    ],
  },
  naozhong: {
    // rings again every half second while the hand stands right
    use: 'the alarm clock rings',
    level: 'small',
    soft: 6000,
    voices: [
      { plays: 'celesta', notes: 'E6 C6 E6 C6 E6 C6 E6', every: 0.055, hold: 0.05, ring: 0.05 },
      scatter(7, 0.385, (at) => tap('C6', { at, decibels: -12 })),
    ],
  },
  shipin: {
    use: 'a video call rings',
    level: 'full',
    voices: [0, 0.8, 1.6].map((at) => [
      { at, plays: 'vibraphone', notes: 'C5 E5 G5 D6', every: 0.11, hold: 0.15 },
      bubble('G4', 'C5', { at }),
      bubble('C5', 'G5', { at: at + 0.22 }),
    ]),
  },
  sound_cq: {
    use: "half the time is gone: the chick's belly rumbles",
    level: 'full',
    voices: [
      gurgle(9, 0.75, 230),
      {
        wave: 'reed',
        mouth: 'uou',
        pitch: [150, 210, 130],
        flutter: [17, 0.7],
        attack: 0.08,
        hold: 0.5,
        fade: 0.07,
        decibels: -3,
      },
      { at: 0.8, plays: 'pizzicato', notes: 'E5 E5 G5', every: 0.1, hold: 0.06, decibels: -4 },
    ],
  },
  sound_open: {
    use: 'a spring door swings',
    level: 'small',
    voices: [
      {
        wave: 'round',
        pitch: ['E4', 'A4', 'G4'],
        wobble: [15, 1.3],
        attack: 0.01,
        hold: 0.12,
        fade: 0.07,
      },
      tap('G4'),
      tap('D4', { at: 0.3, decibels: -4 }),
    ],
  },
  sound_walk: {
    use: 'the chick takes a step',
    level: 'touch',
    echo: 0,
    voices: [tap('A5'), tap('G5', { at: 0.12, decibels: -3 })],
  },
  sound_shuang: {
    use: 'the chick is relieved',
    level: 'full',
    voices: [
      {
        wave: 'reed',
        mouth: 'aao',
        size: 0.72,
        pitch: ['E4', 'C5', 'G4', 'E4'],
        wobble: [5.5, 0.3],
        attack: 0.07,
        hold: 0.7,
        fade: 0.12,
      },
      { wave: 'noise', pitch: [1500, 800], attack: 0.3, hold: 0.4, fade: 0.15, decibels: -20 },
    ],
  },
  sound_mt: {
    use: 'the toilet flushes',
    level: 'small',
    soft: 5000,
    voices: [
      {
        wave: 'noise',
        pitch: [700, 1300, 900, 450],
        width: 1.3,
        flutter: [8, 0.35],
        attack: 0.1,
        hold: 1,
        fade: 0.16,
      },
      gurgle(12, 1.7, 300, { decibels: 2 }),
      bubble(240, 480, { at: 1.75, decibels: 4 }),
    ],
  },
  sound_pi: {
    use: 'too late',
    level: 'full',
    soft: 2500,
    voices: [
      {
        wave: 'reed',
        mouth: 'oao',
        pitch: [150, 118, 135, 92],
        flutter: [21, 0.55],
        attack: 0.015,
        hold: 0.42,
        fade: 0.05,
      },
      {
        at: 0.56,
        wave: 'reed',
        mouth: 'o',
        pitch: [120, 170],
        attack: 0.01,
        hold: 0.05,
        fade: 0.03,
        decibels: -3,
      },
    ],
  },
};

const magciCharMode = {
  wordkey: { use: 'a letter key', level: 'touch', echo: 0, voices: [tap('G5')] },
  delete: {
    use: 'the delete key',
    level: 'touch',
    echo: 0,
    voices: [tap('D5'), tap('A4', { at: 0.05, decibels: -2 })],
  },
  confim: {
    use: 'the start key',
    level: 'small',
    voices: [tap('C5'), { plays: 'kalimba', notes: 'C5 G5', every: 0.08, hold: 0.1 }],
  },
  check: {
    use: 'a letter touches a target',
    level: 'small',
    echo: 0.2,
    voices: [
      bubble('G5', 'C6'),
      { plays: 'kalimba', notes: 'G5+C6' },
      { at: 0.06, plays: 'celesta', notes: 'E6', decibels: -8 },
    ],
  },
};

const fddsMode = {
  throwKnife: {
    use: 'an arm swings, a knife whirrs off',
    level: 'touch',
    echo: 0.03,
    voices: [
      whoosh(400, 1900, 0.16),
      {
        at: 0.1,
        wave: 'round',
        pitch: ['A5', 'D5'],
        glide: 0.3,
        wobble: [19, 0.8],
        attack: 0.03,
        hold: 0.16,
        fade: 0.1,
        decibels: -9,
      },
    ],
  },
  knifeInWood: {
    use: 'the knife sticks in wood and trembles',
    level: 'small',
    echo: 0.04,
    voices: [
      thud('C4'),
      tap('G4', { decibels: -3 }),
      {
        at: 0.03,
        wave: 'round',
        pitch: 'G3',
        wobble: [22, 0.7],
        hold: 0.08,
        fade: 0.12,
        decibels: -5,
      },
    ],
  },
  flyKnife: {
    use: 'the knife hits',
    level: 'small',
    voices: [
      whoosh(900, 1700, 0.07, { decibels: -3 }),
      thud('D4', { at: 0.06 }),
      tap('A4', { at: 0.06 }),
      { at: 0.1, wave: 'noise', pitch: [600, 350], attack: 0.03, fade: 0.05, decibels: -6 },
    ],
  },
  cutApple: {
    use: 'the knife halves the apple',
    level: 'full',
    voices: [
      whoosh(1100, 2000, 0.08, { decibels: -3 }),
      crunch(0.06, { decibels: -3 }),
      crunch(0.12, { decibels: -4 }),
      { at: 0.14, plays: 'kalimba', notes: 'C6 E6', every: 0.08, decibels: -2 },
    ],
  },
  tandao: {
    use: 'the knife bounces off',
    level: 'small',
    voices: [
      { pitch: 'E6', attack: 0.001, fade: 0.035, decibels: -4 },
      {
        wave: 'round',
        pitch: ['G4', 'D5'],
        wobble: [24, 0.8],
        glide: 0.1,
        attack: 0.003,
        hold: 0.03,
        fade: 0.04,
      },
    ],
  },
};

/** A line that grows cell by cell sings: up the notes and down again. */
const lineNotes = Object.fromEntries(
  ['C5', 'D5', 'E5', 'G5', 'A5', 'C6'].map((note, i) => [
    `line${i + 1}`,
    {
      use: `a line enters the next cell: ${note}`,
      level: 'touch',
      echo: 0.05,
      voices: [{ plays: 'kalimba', notes: note, hold: 0.06, ring: 0.25 }],
    },
  ]),
);

/** Water runs into a glass: the fuller it is, the higher it sounds. */
const fillNotes = Object.fromEntries(
  ['C4', 'E4', 'G4', 'A4', 'C5', 'E5', 'G5', 'A5'].map((note, i) => [
    `fill${i + 1}`,
    {
      use: `water runs into a glass that is filled to ${i + 1} eighths`,
      level: 'touch',
      voices: [
        ...gurgle(3, 0.13, hertz(note), { decibels: -3 }),
        whoosh(2.6 * hertz(note), 3.2 * hertz(note), 0.15, { decibels: -9 }),
      ],
    },
  ]),
);

/** Word boards: each has its own instrument and note, for the cell that joins and for the phrase that was none. */
const wordBoard = (plays, note, lower) => ({
  slide: {
    use: 'a cell joins the phrase',
    level: 'small',
    echo: 0.05,
    voices: [{ plays, notes: note, hold: 0.08, ring: 0.3 }],
  },
  selceterror: {
    use: 'not a phrase',
    level: 'small',
    voices: [
      { plays, notes: `${lower} - ${lower}`, every: 0.06, hold: 0.05, ring: 0.5 },
      speak([[0.12, 0.14, 'ou', 'E4', 'D4']], { size: 0.8, decibels: -6 }),
    ],
  },
});

const swjzMode = {
  'HotWord/slide': wordBoard('kalimba', 'G5', 'G4').slide,
  ...wordBoard('marimba', 'C6', 'C5'),
  ...inFolders({
    level75: wordBoard('kalimba', 'C6', 'C5'),
    level76: wordBoard('marimba', 'A5', 'A4'),
    level77: wordBoard('pizzicato', 'G5', 'G4'),
    level79: wordBoard('vibraphone', 'E5', 'E4'),
    level81: wordBoard('harp', 'C5', 'C4'),
    level82: wordBoard('dulcimer', 'G5', 'G4'),
    level83: wordBoard('guitar', 'E5', 'E4'),
    level86: wordBoard('koto', 'D5', 'D4'),
    level87: wordBoard('celesta', 'A5', 'A4'),
    level89: wordBoard('xylophone', 'E5', 'E4'),
  }),
  kav1: {
    use: 'a phrase is found; a picture lands in its place',
    level: 'small',
    voices: [
      { plays: 'celesta', notes: 'E5 A5', every: 0.07 },
      { plays: 'marimba', notes: 'E5 A5', every: 0.07 },
    ],
  },
  clickWord: {
    use: 'a character tile is tapped',
    level: 'touch',
    echo: 0.05,
    voices: [tap('C5'), { plays: 'kalimba', notes: 'E5', hold: 0.05, ring: 0.2, decibels: -4 }],
  },
  win: {
    use: 'sentence or quiz solved; sounds together with the tick mark',
    level: 'small',
    echo: 0.2,
    voices: [
      { plays: 'harp', notes: 'C4 G4 C5 E5 G5', every: 0.07 },
      { at: 0.3, plays: 'strings', notes: 'C4+G4+E5', hold: 0.5, decibels: -6 },
    ],
  },
  lose: {
    use: 'sentence or quiz failed; sounds together with the cross mark',
    level: 'small',
    voices: [
      { plays: 'bassoon', notes: 'G3 E3 C3', every: 0.2, hold: 0.17 },
      { plays: 'pizzicato', notes: 'G4 E4 C4', every: 0.2, hold: 0.1 },
    ],
  },
  sizhi: {
    use: 'a question card is torn off',
    level: 'small',
    soft: 5000,
    voices: [
      {
        wave: 'noise',
        pitch: [1000, 1500, 2300],
        width: 0.9,
        flutter: [52, 0.8],
        attack: 0.02,
        hold: 0.24,
        fade: 0.03,
      },
      tap('D5', { at: 0.3, decibels: -8 }),
    ],
  },
};

const pushBoxMode = {
  push: {
    use: 'a box slides over the floor',
    level: 'small',
    soft: 2400,
    echo: 0.05,
    voices: [
      {
        wave: 'noise',
        pitch: [300, 430],
        width: 0.8,
        flutter: [28, 0.8],
        attack: 0.03,
        hold: 0.16,
        fade: 0.05,
      },
      tap('C4', { at: 0.22, decibels: -6 }),
    ],
  },
  stuck: {
    use: 'the box or the wall does not give way',
    level: 'small',
    echo: 0.05,
    voices: [
      thud('C3'),
      tap('E4', { at: 0.01, decibels: -4 }),
      tap('D4', { at: 0.1, decibels: -8 }),
    ],
  },
};

const matchEquation = {
  strike: {
    use: 'a match is drawn along its box and catches fire',
    level: 'small',
    soft: 4200,
    voices: [
      {
        wave: 'noise',
        pitch: [1800, 3400],
        width: 0.7,
        flutter: [62, 0.7],
        glide: 0.2,
        attack: 0.02,
        hold: 0.17,
        fade: 0.02,
        decibels: -4,
      },
      {
        at: 0.2,
        wave: 'noise',
        pitch: [900, 2200, 700],
        width: 1.1,
        glide: 0.4,
        attack: 0.03,
        hold: 0.06,
        fade: 0.14,
      },
    ],
  },
  flare: {
    use: 'the next match catches fire (several a second)',
    level: 'touch',
    echo: 0,
    voices: [whoosh(500, 1300, 0.09), tap('G5', { decibels: -9 })],
  },
  fizzle: {
    use: 'the fire goes out: the equation is wrong',
    level: 'small',
    soft: 3000,
    voices: [
      {
        wave: 'noise',
        pitch: [2600, 900],
        width: 0.8,
        flutter: [19, 0.5],
        glide: 0.6,
        attack: 0.01,
        hold: 0.25,
        fade: 0.22,
      },
      { at: 0.1, pitch: ['E4', 'C4'], glide: 0.3, attack: 0.03, hold: 0.2, fade: 0.08 },
    ],
  },
};

const CoreBallMode = {
  throw: {
    use: 'a needle flies off',
    level: 'touch',
    echo: 0,
    voices: [whoosh(900, 2100, 0.1)],
  },
  stick: {
    use: 'a needle sticks in the cushion',
    level: 'small',
    echo: 0.03,
    voices: [thud('D4'), tap('A5', { decibels: -6 })],
  },
  squeeze: {
    use: 'a needle squeezes in beside another one',
    level: 'small',
    echo: 0.05,
    voices: [
      thud('D4', { decibels: -4 }),
      {
        pitch: [900, 1250, 980],
        glide: 0.1,
        wobble: [34, 0.4],
        attack: 0.004,
        hold: 0.06,
        fade: 0.03,
      },
    ],
  },
  clash: {
    use: 'a needle hits another one',
    level: 'small',
    voices: [
      { plays: 'celesta', notes: 'D5+A5', hold: 0.12 },
      tap('A5', { decibels: -2 }),
      tap('E5', { at: 0.07, decibels: -5 }),
      tap('D5', { at: 0.16, decibels: -9 }),
    ],
  },
  burst: {
    use: 'the cushion bursts open',
    level: 'full',
    voices: [
      thud('C3'),
      whoosh(400, 1800, 0.3, { decibels: -4 }),
      { at: 0.05, plays: 'harp', notes: 'C5 E5 G5 C6 E6', every: 0.05 },
    ],
  },
};

const dragBlock = {
  startled: {
    use: 'a sheep loses its footing',
    level: 'small',
    voices: [
      {
        wave: 'reed',
        mouth: 'ea',
        pitch: [480, 690, 450],
        wobble: [15, 1.2],
        glide: 0.4,
        size: 0.7,
        attack: 0.01,
        hold: 0.34,
        fade: 0.05,
      },
    ],
  },
  falls: {
    use: 'somebody small falls off a tower',
    level: 'small',
    voices: [
      {
        pitch: ['D6', 'A5', 'D5'],
        glide: 0.5,
        wobble: [12, 0.4],
        attack: 0.02,
        hold: 0.4,
        fade: 0.05,
      },
    ],
  },
  tick: {
    use: 'one more second in which the tower must hold',
    level: 'small',
    echo: 0.12,
    voices: [thud('G3', { decibels: -4 }), tap('C5'), tap('G5', { at: 0.012, decibels: -8 })],
  },
  phew: {
    use: 'the tower holds: who stands on it breathes out',
    level: 'small',
    voices: [
      whoosh(1500, 700, 0.3, { decibels: -4 }),
      { at: 0.06, pitch: ['A4', 'E4'], glide: 0.2, attack: 0.04, hold: 0.14, fade: 0.06 },
    ],
  },
};

function inFolders(folders) {
  return Object.fromEntries(
    Object.entries(folders).flatMap(([folder, sounds]) =>
      Object.entries(sounds).map(([name, sound]) => [`${folder}/${name}`, sound]),
    ),
  );
}

export const effects = {
  gameBundle: { ...gameBundle, ...lineNotes, ...fillNotes },
  normalMode,
  connectMode,
  newConenectLine,
  catchSheepMode,
  cjttMode,
  fantasticMode,
  magciCharMode,
  swjzMode,
  appleSnakeMode,
  pushBoxMode,
  fddsMode,
  matchEquation,
  CoreBallMode,
  dragBlock,
};
