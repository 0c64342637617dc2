// While a puzzle is played: quiet and unhurried. Phrases are short and followed by silence, nothing asks to be
// hummed, and six scenes pass before anything returns, so that it can run for an hour.
export const youxizhong = {
  bundle: 'gameBundle',
  use: 'music while a puzzle is played',
  beatsPerMinute: 80,
  roomSeconds: 1.7,
  players: {
    guitar: {
      plays: 'guitar',
      loudness: -25,
      lowest: 59,
      strength: 62,
      room: 0.3,
      highCut: 5000,
    },
    harp: { plays: 'harp', loudness: -26, lowest: 60, strength: 62, room: 0.4 },
    kalimba: { plays: 'kalimba', loudness: -25, strength: 64, room: 0.5, highCut: 6000 },
    vibraphone: { plays: 'vibraphone', loudness: -28, strength: 60, room: 0.45 },
    clarinet: {
      plays: 'clarinet',
      loudness: -27,
      strength: 60,
      room: 0.5,
      late: -0.03,
      highCut: 1800,
    },
    flute: {
      plays: 'flute',
      loudness: -29.5,
      strength: 58,
      room: 0.6,
      late: -0.05,
      highCut: 4500,
    },
    strings: {
      plays: 'strings',
      loudness: -33,
      lowest: 60,
      strength: 58,
      room: 0.5,
      late: -0.1,
      highCut: 3000,
    },
    plucks: {
      plays: 'pizzicato',
      loudness: -26,
      lowest: 60,
      strength: 62,
      room: 0.45,
      highCut: 5000,
    },
    bass: { plays: 'bass', warm: 5, loudness: -27, lowest: 43, strength: 70, room: 0.1 },
    brush: {
      plays: 'drums',
      drum: 'cabasa',
      loudness: -43,
      strength: 50,
      room: 0.2,
      lowCut: 1500,
      highCut: 7000,
    },
    clock: {
      plays: 'drums',
      drum: 'blockLow',
      loudness: -39,
      strength: 52,
      room: 0.5,
      highCut: 4000,
    },
  },
  sections: [
    {
      // a guitar, and now and then a few notes above it
      chords: 'Cmaj7 | Fmaj7 | Cmaj7 | Fmaj7 | Am7 | Em7 | Fmaj7 | Gsus4 G',
      guitar: '023-1-3-',
      bass: '1-----5-',
      kalimba: 'z4 e2 g2 | a6 z2 | z4 g2 e2 | c6 z2 | z4 c2 e2 | g4 d4 | c6 z2 | z8 |',
    },
    {
      // a slow walk
      chords: 'Am7 | Em7 | Fmaj7 | C | Dm7 | Em7 | Fmaj7 | G',
      guitar: '0-2-3-2-',
      bass: '1---5---',
      vibraphone: `
        z2 e2 a2 g2 | e6 z2 | z2 c2 a2 g2 | e6 z2 |
        z2 d2 f2 a2 | g6 z2 | z2 a2 e2 c2 | d6 z2 |`,
      brush: '..x...x.',
    },
    {
      // water: no tune at first, then a low clarinet
      chords: 'Dm7 | G7 | Cmaj7 | Am7 | Dm7 | G7 | Em7 | Am7',
      harp: '01234...',
      strings: 'x-------',
      bass: '1-------',
      clarinet: 'z8 | z8 | z8 | z8 | A4 F4 | G6 z2 | B4 G4 | A6 z2 |',
    },
    {
      // the view from a hill: the one place with a note from outside the key
      chords: 'Fmaj7 | Em7 | Dm7 | Cmaj7 | Bb | Fmaj7 | Gsus4 | G',
      guitar: '0-1-3-2-',
      strings: 'x-------',
      bass: '1-----1-',
      flute: 'a6 g2 | g6 z2 | f6 e2 | e6 z2 | d6 c2 | c6 z2 | c4 d4 | B6 z2 |',
      brush: '..x...x.',
    },
    {
      // thinking: a clock, and a thought that comes back
      chords: 'Am7 | Fmaj7 | C/E | G | Am7 | Fmaj7 | Dm7 | Gsus4',
      plucks: '0.3.2.3.',
      clock: 'x...x...',
      bass: '1---....',
      kalimba: "z8 | z4 c'2 a2 | z8 | z4 b2 g2 | z8 | z4 c'2 a2 | z8 | z4 d'2 c'2 |",
    },
    {
      // the answer, and home
      chords: 'C | Em7 | Fmaj7 | G | Am7 | Fmaj7 | Dm7 G7 | C',
      guitar: '023-1-3-',
      harp: '....3-4-',
      strings: 'x---x---',
      bass: '1---5---',
      vibraphone: "e4 g4 | b6 z2 | a4 c'4 | b6 z2 | c'4 a4 | a4 e4 | f4 d4 | c6 z2 |",
      brush: '..x...x.',
    },
  ],
};
