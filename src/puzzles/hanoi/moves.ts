export type Peg = 'A' | 'B' | 'C';

export interface DiscMove {
  /** 1 is the smallest. */
  disc: number;
  from: Peg;
  to: Peg;
}

/** The fewest moves that bring a tower of that many discs to another peg. */
export function hanno(discs: number, from: Peg = 'A', to: Peg = 'C', spare: Peg = 'B'): DiscMove[] {
  if (discs === 0) return [];
  return [
    ...hanno(discs - 1, from, spare, to),
    { disc: discs, from, to },
    ...hanno(discs - 1, spare, to, from),
  ];
}
