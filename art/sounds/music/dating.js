// The hall: a sunny stroll with a tune to whistle. Its bass walks down under the tune and up again.
const tuneOnce = `
  e2 ge c2 zG | d2 fd B2 zG | c c2 e a2 ge | f4 z2 ef |
  g2 ec' g2 ze | f2 da f2 ze | d f2 a g2 fd | c4 z4 |`;
const tuneAgain = `
  e2 ge c2 zG | d2 fd B2 zG | c c2 e a2 ge | f4 z2 ef |
  g2 ec' g2 zc' | a2 fc' a2 zc' | b b2 g d'2 bg | c'4 z4 |`;

export const dating = {
  bundle: 'gameBundle',
  use: 'music of the hall',
  beatsPerMinute: 112,
  swing: 0.57,
  players: {
    whistle: {
      plays: 'ocarina',
      loudness: -23,
      room: 0.35,
      late: -0.012,
      highCut: 6000,
    },
    marimba: { plays: 'marimba', loudness: -25, room: 0.25 },
    flute: { plays: 'flute', loudness: -24, room: 0.4, late: -0.04, highCut: 6000 },
    kalimba: { plays: 'kalimba', loudness: -25, room: 0.3, highCut: 7000 },
    bassoon: { plays: 'bassoon', loudness: -25, room: 0.25, late: -0.03 },
    strings: { plays: 'strings', loudness: -31, room: 0.4, late: -0.09, highCut: 4000 },
    plucks: { plays: 'pizzicato', loudness: -29, lowest: 67, room: 0.3, highCut: 6000 },
    ukulele: {
      plays: 'guitar',
      loudness: -28,
      lowest: 64,
      strength: 70,
      room: 0.15,
      highCut: 5500,
    },
    bass: { plays: 'bass', warm: 5, loudness: -25, lowest: 43, strength: 85, room: 0.05 },
    shaker: {
      plays: 'drums',
      drum: 'maracas',
      loudness: -38,
      strength: 62,
      room: 0.1,
      lowCut: 1500,
      highCut: 8000,
    },
    snap: {
      plays: 'drums',
      drum: 'stick',
      loudness: -36,
      strength: 60,
      room: 0.4,
      highCut: 6000,
    },
    drum: {
      plays: 'brushes',
      drum: 'kick',
      loudness: -33,
      strength: 70,
      room: 0.05,
      highCut: 1500,
    },
  },
  sections: [
    {
      // the tune, with nothing but a strummed ukulele below
      chords: 'C | G/B | Am | F | C/E | Dm | G7 | C',
      whistle: tuneOnce,
      marimba: "z8 | z8 | z8 | z4 .c .f .a z | z8 | z8 | z8 | z4 .e .g .c' .e' |",
      ukulele: '..X..xX.',
      bass: '1-..5-..',
      shaker: 'x.x.x.x.',
    },
    {
      // again, and higher at the end; marimba joins, feet begin to tap
      chords: 'C | G/B | Am | F | C/E | F | G7 | C',
      whistle: tuneAgain,
      marimba: `
        c2 ec G2 z2 | B2 dB G2 z2 | A A2 c e2 cA | c4 z .f .a .c' |
        e2 cg e2 z2 | f2 ca f2 z2 | g g2 d g2 gd | e4 .g .c' .e' z |`,
      ukulele: 'x.Xx.xXx',
      bass: '1-.15-.5',
      shaker: 'xxXxxxXx',
      snap: '..x...x.',
      drum: 'x...x...',
    },
    {
      // looking up at the clouds: long notes over the strings
      chords: 'F | G | Em | Am | Dm | G7 | C | G/B',
      flute: `
        a4 c'3 a | b3 a g4 | g4 b3 g | a3 g e4 |
        f3 g a2 f2 | g3 a b2 g2 | c'2 z c' e'3 d' | d'4 z4 |`,
      strings: 'A8 | B8 | G8 | A8 | A8 | B8 | c8 | B8 |',
      plucks: '.1.2.3.2',
      ukulele: 'x-..x-.x',
      bass: '1--.1-5.',
      shaker: 'x.x.x.x.',
      drum: 'x.......',
    },
    {
      // a small voice asks, a big one answers
      chords: 'Am | Em | F | C | Dm | Am | D7 | G7',
      kalimba: `
        .e' z .c' z a2 z2 | z8 | .c' z .a z f2 z2 | z8 |
        .d' z .a z f2 z2 | z8 | .a .a z .a d'2 z2 | g2 b2 d'2 z2 |`,
      bassoon: `
        z8 | E, G, B,2 .G, .E, z2 | z8 | C, E, G,2 .E, .C, z2 |
        z8 | A,, C, E,2 .C, .A,, z2 | z8 | z4 .D, .B,, .G,, z |`,
      ukulele: '..x...x.',
      bass: '1...1...',
      snap: '..x...xx',
      shaker: 'x.x.x.xx',
    },
    {
      // everybody, and back to the beginning
      chords: 'C | G/B | Am | F | C/E | F | G7 | C',
      whistle: tuneAgain,
      kalimba: `
        c'2 e'c' g2 z2 | b2 d'b g2 z2 | a a2 c' e'2 c'a | a4 z .f .a .c' |
        c'2 ge' c'2 z2 | c'2 af' c'2 z2 | d' d'2 b g'2 d'b | e'4 .c' .g .e z |`,
      strings: 'G8 | G4 F4 | E8 | F8 | G8 | A8 | B8 | c6 z2 |',
      plucks: '..3...3.',
      ukulele: 'x.Xx.xXx',
      bass: '1-.15-.5',
      shaker: 'xxXxxxXx',
      snap: '..x...x.',
      drum: 'x...x..x',
    },
  ],
};
