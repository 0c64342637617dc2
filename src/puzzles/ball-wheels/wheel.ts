import type { Rules } from '../../kit/turns';

/** What a ball comes by on its ring. Angles are degrees on the wheel, 0 at the bottom, to the right first. */
export type Feature = { at: number } & (
  | { change: string }
  /** A gap in the wall, through which a thin ball falls into the next ring. */
  | { gap: true }
  /** The end, won by whoever has so many points. */
  | { need: number }
);

export interface Wheel {
  score: number;
  /** From the middle outwards. */
  rings: readonly (readonly Feature[])[];
  /** It stands fast, and the ball goes where the phone is tilted. */
  tilts?: boolean;
}

export interface Ball {
  ring: number;
  at: number;
  score: number;
  /** Gates that are gone, as "ring:angle". */
  used: readonly string[];
  end?: 'won' | 'lost';
}

export type Way = 'right' | 'left';

/** Whoever has more points is too fat for any gap. */
export const FATTEST = 109;

const full = (angle: number): number => ((angle % 360) + 360) % 360;
export const nameOf = (ring: number, { at }: Feature): string => `${ring}:${full(at)}`;

/** What a gate with these words makes of a score. */
export function changed(score: number, change: string): number {
  const amount = Number(change.slice(1));
  const makes: Record<string, number> = {
    '+': score + amount,
    '-': score - amount,
    x: score * amount,
    '÷': score / amount,
  };
  return makes[change[0]];
}

/** What comes of a ball that gets to something. */
export function meet(ball: Ball, feature: Feature): Ball {
  const name = nameOf(ball.ring, feature);
  if ('need' in feature) return { ...ball, end: ball.score >= feature.need ? 'won' : 'lost' };
  if ('gap' in feature)
    return ball.score > FATTEST ? ball : { ...ball, ring: ball.ring + 1, at: feature.at };
  if (ball.used.includes(name)) return ball;
  return { ...ball, score: changed(ball.score, feature.change), used: [...ball.used, name] };
}

/** How far it is to each feature that way, the nearest first. */
export function ahead({ rings }: Wheel, { ring, at }: Ball, way: Way) {
  const sense = way === 'right' ? 1 : -1;
  return rings[ring]
    .map((feature) => ({ feature, far: full(sense * (feature.at - at)) || 360 }))
    .sort((a, b) => a.far - b.far);
}

/** To the next thing on the ring, and half the way to the one after that. */
export const rulesOf = (wheel: Wheel): Rules<Ball, Way> => ({
  start: { ring: 0, at: 0, score: wheel.score, used: [] },
  turns: () => ['right', 'left'],
  after(ball, way) {
    const [next, second] = ahead(wheel, ball, way);
    const met = meet(ball, next.feature);
    if (met.ring !== ball.ring) return met;
    const sense = way === 'right' ? 1 : -1;
    const far = (next.far + (second?.far ?? next.far + 360)) / 2;
    return { ...met, at: full(ball.at + sense * far) };
  },
  verdict: ({ end }) => end,
});

export const wheels = {
  // Both plus gates first: whoever falls out of the middle with one of them has too little for ever.
  Level_KAV_BallGo02: {
    score: 12,
    rings: [
      [
        { at: 75, change: '+30' },
        { at: 180, gap: true },
        { at: -75, change: '+10' },
      ],
      [
        { at: 100, change: 'x2' },
        { at: 0, gap: true },
        { at: -100, change: '-30' },
      ],
      [
        { at: 80, change: '÷2' },
        { at: 180, need: 100 },
      ],
    ],
  },
  // What gives most makes too fat. And nobody has enough left behind the last minus.
  Level_KAV_BallGo: {
    score: 10,
    rings: [
      [
        { at: 70, change: '+100' },
        { at: 180, gap: true },
        { at: -120, change: '-5' },
        { at: -60, change: '+25' },
      ],
      [
        { at: 138, change: 'x5' },
        { at: 92, change: 'x3' },
        { at: 46, change: '+35' },
        { at: 0, gap: true },
        { at: -60, change: '+20' },
        { at: -120, change: 'x2' },
      ],
      [
        { at: 60, change: '+30' },
        { at: 130, need: 100 },
        { at: -130, need: 100 },
        { at: -60, change: '-30' },
      ],
    ],
  },
  // Once doubled it still gets through; then it must lose the half, and win it back outside.
  'Level_KAV_BallGo - 001': {
    tilts: true,
    score: 50,
    rings: [
      [
        { at: 90, change: 'x2' },
        { at: 180, gap: true },
        { at: -90, change: 'x2' },
      ],
      [
        { at: 120, change: 'x0.5' },
        { at: 0, gap: true },
        { at: -120, change: 'x2' },
      ],
      [
        { at: 60, change: 'x0.5' },
        { at: 180, need: 100 },
        { at: -60, change: 'x2' },
      ],
    ],
  },
} satisfies Record<string, Wheel>;
