// After an advert: a small carousel to come back to. A waltz.
const tune = `
  E4 G2 | B4 G2 | A3 B c2 | G4 z2 | F3 G A2 | D3 E F2 | E2 D2 C2 | D4 z2 |`;
const tuneToTheEnd = `
  E4 G2 | B4 G2 | A3 B c2 | d4 A2 | G3 A GE | F3 E DB, | C4 z2 | z6 |`;

export const BGM1 = {
  bundle: 'gameBundle',
  use: 'music after an advert',
  beatsPerMinute: 120,
  beatsPerBar: 3,
  players: {
    clarinet: {
      plays: 'clarinet',
      loudness: -23,
      strength: 72,
      room: 0.35,
      late: -0.025,
      highCut: 1800,
    },
    celesta: { plays: 'celesta', loudness: -26, strength: 66, room: 0.4, highCut: 6000 },
    flute: {
      plays: 'flute',
      loudness: -24,
      strength: 72,
      room: 0.4,
      late: -0.04,
      highCut: 5500,
    },
    marimba: { plays: 'marimba', loudness: -27, lowest: 67, room: 0.3 },
    accordion: {
      plays: 'accordion',
      loudness: -32,
      lowest: 60,
      strength: 62,
      room: 0.25,
      highCut: 3500,
    },
    ukulele: {
      plays: 'guitar',
      loudness: -28,
      lowest: 62,
      strength: 68,
      room: 0.2,
      highCut: 5500,
    },
    bass: { plays: 'bass', warm: 5, loudness: -25, lowest: 43, strength: 82, room: 0.05 },
    shaker: {
      plays: 'drums',
      drum: 'maracas',
      loudness: -41,
      strength: 58,
      room: 0.1,
      lowCut: 1500,
      highCut: 8000,
    },
    triangle: {
      plays: 'drums',
      drum: 'triangle',
      loudness: -46,
      strength: 50,
      room: 0.3,
      highCut: 8000,
    },
  },
  sections: [
    {
      chords: 'C | Em | F | C/E | Dm | G7 | C | G7',
      clarinet: tune,
      ukulele: '..x.x.',
      bass: '1-....',
    },
    {
      chords: 'C | Em | F | D7 | C/G | G7 | C | C',
      clarinet: tuneToTheEnd,
      celesta: "z6 | z4 .d'2 | z6 | z6 | z6 | z6 | z2 .e2 .g2 | .c'2 .g2 .e2 |",
      ukulele: '..x.x.',
      accordion: 'x-----',
      bass: '1-..5.',
      shaker: 'x.x.x.',
    },
    {
      // the carousel turns the other way
      chords: 'Am | Em | F | C | Dm | Am | D7 | G7',
      flute: `
        c'3 b a2 | g3 e g2 | a3 g f2 | e4 z2 | f3 g a2 | c'3 b a2 | a3 ^f d2 | g4 z2 |`,
      marimba: '1.2.3.',
      accordion: 'x-----',
      bass: '1-....',
      triangle: 'x.....',
    },
    {
      chords: 'C | Em | F | D7 | C/G | G7 | C | G7',
      clarinet: tuneToTheEnd,
      flute: "e4 g2 | b4 g2 | a3 b c'2 | d'4 a2 | g3 a ge | f3 e dB | c4 z2 | z6 |",
      celesta: 'z6 | z6 | z6 | z6 | z6 | z6 | z2 .e2 .g2 | .b2 .g2 .d2 |',
      ukulele: '..x.xx',
      accordion: 'x-----',
      bass: '1-..5.',
      shaker: 'x.xxx.',
      triangle: 'x.....',
    },
  ],
};
