import { written } from '../../dev/written';
import type { Findings } from '.';
import type { Tally } from './trials';

/** What ../levels asks for: of 20 unsteady hands, and of 60 plays without any sense. */
const FORGIVEN = 18;
const LUCKY = 3;
/** Phones need several times as long. */
const BUSY = 0.25;
/** Moves that nobody would read. */
const LONG = 5;

const triesOf = ({ won, stuck, refused, open, lost }: Tally): number =>
  won + stuck + refused + open + Object.values(lost).reduce((sum, count) => sum + count, 0);

/** Where a level misses what a good one reaches. */
export function misses({ solution, ideas, nonsense, isAlive, faults }: Findings): string[] {
  const found: string[] = [];
  if (solution.won < FORGIVEN)
    found.push(`the solution wins only ${solution.won} of ${triesOf(solution)} times`);
  if (ideas.length > 0 && !ideas.some((idea) => idea.won > triesOf(idea) / 2))
    found.push('no first idea wins');
  if (nonsense.won > LUCKY) {
    const { won, wonBy } = nonsense;
    const example = wonBy.length > LONG ? '' : `, such as [${wonBy.map(written).join(', ')}]`;
    found.push(`nonsense wins ${won} of ${triesOf(nonsense)} times${example}`);
  }
  const all = [solution, ...ideas, nonsense];
  const load = Math.max(...all.map((tally) => tally.load));
  if (load > BUSY) found.push(`computing takes up to ${Math.round(100 * load)} % of the time`);
  const open = all.reduce((sum, tally) => sum + tally.open, 0);
  if (isAlive && open > 0) found.push(`never decided: ${open}`);
  return [...found, ...new Set(faults.map((fault) => `error: ${fault}`))];
}

function lineOf(tally: Tally, width: number): string {
  const causes = Object.entries(tally.lost).sort(([, a], [, b]) => b - a);
  const parts = [
    `won ${tally.won}`,
    tally.stuck > 0 && `stuck ${tally.stuck}`,
    tally.refused > 0 && `refused ${tally.refused}`,
    tally.open > 0 && `open ${tally.open}`,
    causes.length > 0 && `lost: ${causes.map(([cause, count]) => `${cause} ${count}`).join(', ')}`,
  ];
  return `     ${tally.play.padEnd(width)} ${parts.filter(Boolean).join(' · ')}`;
}

/** A level in a few lines; in one when it is good and `brief` is asked for. */
export function reported(findings: Findings, brief: boolean): string {
  const { level, family, name, title, solution, ideas, nonsense } = findings;
  const missing = misses(findings);
  const head = `${level} ${family}/${name === level ? '' : name} ${title}`;
  if (brief && missing.length === 0) return `${head} ✓`;
  const tallies = [solution, ...ideas, nonsense];
  const width = Math.max(...tallies.map(({ play }) => play.length)) + 2;
  return [
    head,
    ...tallies.map((tally) => lineOf(tally, width)),
    ...missing.map((miss) => `   ✗ ${miss}`),
  ].join('\n');
}
