import type { Findings, Tally } from '.';

/** What ../levels asks for: of 20 unsteady hands, and of 60 plays without any sense. */
const FORGIVEN = 18;
const LUCKY = 3;

const triesOf = ({ won, stuck, open, lost }: Tally): number =>
  won + stuck + open + Object.values(lost).reduce((sum, count) => sum + count, 0);

/** Where a level misses what a good one reaches. */
export function misses({ tallies, moves, faults }: Findings): string[] {
  const [solution, ...others] = tallies;
  const ideas = others.slice(0, -1);
  const nonsense = others[others.length - 1];
  const open = tallies.reduce((sum, tally) => sum + tally.open, 0);
  const found: string[] = [];
  if (solution.won < FORGIVEN)
    found.push(
      `the solution fails ${triesOf(solution) - solution.won} of ${triesOf(solution)} unsteady hands`,
    );
  if (ideas.length > 0 && !ideas.some((idea) => idea.won > triesOf(idea) / 2))
    found.push('no first idea wins');
  if (nonsense.won > LUCKY)
    found.push(`nonsense wins ${nonsense.won} of ${triesOf(nonsense)} times`);
  if (moves && open > 0) found.push(`${open} tries were never decided`);
  return [...found, ...faults.map((fault) => `error: ${fault}`)];
}

function lineOf(tally: Tally): string {
  const causes = Object.entries(tally.lost).sort(([, a], [, b]) => b - a);
  const parts = [
    `won ${tally.won}`,
    tally.stuck > 0 && `stuck ${tally.stuck}`,
    tally.open > 0 && `open ${tally.open}`,
    causes.length > 0 && `lost: ${causes.map(([cause, count]) => `${cause} ${count}`).join(', ')}`,
  ];
  return `     ${tally.play.padEnd(24)} ${parts.filter(Boolean).join(' · ')}`;
}

/** A level in a few lines. */
export function written(findings: Findings): string {
  const { level, name, title, tallies } = findings;
  return [
    `${level} ${name} ${title}`,
    ...tallies.map(lineOf),
    ...misses(findings).map((miss) => `   ✗ ${miss}`),
  ].join('\n');
}
