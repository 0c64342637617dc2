// A village fair for keeping a shuttlecock in the air: five notes, flute and drums.
const fair = `
  g2 .g .a ge d2 | e2 .e .g ed c2 | d2 .d .e g2 a2 | g6 z2 |
  a2 .a .c' ag e2 | g2 .g .a ge d2 | e2 g2 d2 ed | c6 z2 |`;

export const dahuajiao = {
  bundle: 'gameBundle',
  use: 'music of the kick-ups level',
  beatsPerMinute: 126,
  players: {
    flute: {
      plays: 'recorder',
      loudness: -23,
      strength: 80,
      room: 0.3,
      late: -0.015,
      highCut: 6000,
    },
    pipe: {
      plays: 'panFlute',
      loudness: -24,
      strength: 76,
      room: 0.4,
      late: -0.03,
      highCut: 4000,
    },
    shawm: { plays: 'shawm', loudness: -31, strength: 62, room: 0.4, highCut: 2800 },
    dulcimer: {
      plays: 'dulcimer',
      loudness: -27,
      lowest: 67,
      strength: 72,
      room: 0.25,
      highCut: 6000,
    },
    koto: {
      plays: 'koto',
      loudness: -27,
      lowest: 60,
      strength: 72,
      room: 0.25,
      highCut: 6000,
    },
    bass: { plays: 'bass', warm: 5, loudness: -25, lowest: 43, strength: 85, room: 0.05 },
    drum: {
      plays: 'drums',
      drum: 'conga',
      loudness: -30,
      strength: 78,
      room: 0.25,
      highCut: 3000,
    },
    smallDrum: {
      plays: 'drums',
      drum: 'bongo',
      loudness: -34,
      strength: 70,
      room: 0.25,
      highCut: 4000,
    },
    block: {
      plays: 'drums',
      drum: 'blockHigh',
      loudness: -38,
      strength: 66,
      room: 0.3,
      highCut: 4500,
    },
    bells: {
      plays: 'drums',
      drum: 'tambourine',
      loudness: -40,
      strength: 60,
      room: 0.2,
      highCut: 8000,
    },
  },
  sections: [
    {
      chords: 'C | Am | G | C/G | F | C | C G | C',
      flute: fair,
      dulcimer: '1.312.31',
      bass: '1...5...',
      drum: 'X..x..x.',
      block: 'x.x.x.xx',
    },
    {
      // an old man's pipe; the drums hold back
      chords: 'Am | C/E | G | G | Am | Em | G | C',
      pipe: `
        c'4 a2 ga | g4 e2 de | d2 ga g2 ed | d6 z2 |
        c'4 a2 c'a | g4 e2 ge | d2 ea g2 ed | c6 z2 |`,
      koto: '1-3.2.3.',
      bass: '1---5---',
      smallDrum: 'x..x..x.',
    },
    {
      // the whole village
      chords: 'C | Am | G | C/G | F | C | C G | C',
      flute: fair,
      shawm: fair.replaceAll("c'", 'c').replace(/[a-g]/g, (note) => note.toUpperCase()),
      dulcimer: '12313231',
      koto: '..x...x.',
      bass: '1-.15-.5',
      drum: 'X..x..xx',
      smallDrum: '..x.x.x.',
      block: 'x.xxx.xx',
      bells: '..x...x.',
    },
  ],
};
