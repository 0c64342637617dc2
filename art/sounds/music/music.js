// A quiz against the clock: one minute, which fills up and ends on time. Played once.
export const music = {
  bundle: 'swjzMode',
  use: 'one minute for the timed quiz, played once as an effect',
  once: true,
  beatsPerMinute: 96,
  players: {
    clock: {
      plays: 'drums',
      drum: 'blockLow',
      loudness: -35,
      strength: 66,
      room: 0.3,
      highCut: 4500,
    },
    clockHigh: {
      plays: 'drums',
      drum: 'blockHigh',
      loudness: -38,
      strength: 60,
      room: 0.3,
      highCut: 4500,
    },
    plucks: {
      plays: 'pizzicato',
      loudness: -24,
      lowest: 57,
      strength: 75,
      room: 0.3,
      highCut: 6000,
    },
    marimba: { plays: 'marimba', loudness: -24, strength: 76, room: 0.3 },
    clarinet: {
      plays: 'clarinet',
      loudness: -24,
      strength: 72,
      room: 0.35,
      late: -0.025,
      highCut: 1800,
    },
    strings: {
      plays: 'strings',
      loudness: -29,
      lowest: 60,
      strength: 66,
      room: 0.4,
      late: -0.08,
      highCut: 3500,
    },
    bass: { plays: 'bass', warm: 5, loudness: -25, lowest: 43, strength: 82, room: 0.05 },
    shaker: {
      plays: 'drums',
      drum: 'maracas',
      loudness: -39,
      strength: 60,
      room: 0.1,
      lowCut: 1500,
      highCut: 8000,
    },
  },
  sections: [
    {
      chords: 'Am | Am | F | G | Am | Am | F | G',
      clock: 'x...x...',
      clockHigh: '..x...x.',
      plucks: '1.2.3.2.',
      marimba:
        'z8 | z4 .e .a z2 | z8 | z4 .d .g z2 | z8 | z4 .e .a z2 | z4 .f .a z2 | .g .g z .b z4 |',
    },
    {
      chords: 'C | G/B | Am | F | C | G/B | Dm | G7',
      clock: 'x...x...',
      clockHigh: '..x...x.',
      plucks: '1.2.3.2.',
      clarinet: `
        G2 .E .G c2 z2 | B2 .G .D G2 z2 | A2 .E .G c2 BA | A4 z4 |
        G2 .E .G c2 z2 | d2 .B .G D2 z2 | F2 .A .F D2 EF | G4 z4 |`,
      bass: '1...5...',
      shaker: 'x.x.x.x.',
    },
    {
      // the last third: everything moves up
      chords: 'Am | Em | F | G | Am | D7 | G7 | C',
      clock: 'x.x.x.x.',
      plucks: '12321232',
      marimba: `
        .A .c .e .c A2 z2 | .G .B .e .B G2 z2 | .A .c .f .c A2 z2 | .B .d .g .d B2 z2 |
        .c .e .a .e c2 z2 | .d .^f .a .^f d2 z2 | .d .g .b .d' g2 .g .b | c'2 z2 c2 z2 |`,
      strings: 'A8 | B8 | c8 | d8 | e8 | ^f8 | g8 | e4 z4 |',
      bass: '1.1.5.1.',
      shaker: 'xxxxxxxx',
    },
  ],
};
