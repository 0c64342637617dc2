import { fetchSolution } from '../../bundles';
import { rows } from '../../bundles/rows';
import { type LevelInfo, MainRoot } from '../../shell/levels';
import { stage } from '../../stage';
import { Body } from '../../stage/physics';
import { fetchIdeas } from '../ideas';
import { type Player, startGame } from '../player';
import { watchCulprits } from './culprit';
import { type Tally, Trials } from './trials';

export { misses, reported } from './report';

/** What came out for one level. */
export interface Findings {
  level: string;
  /** Its family's folder. */
  family: string;
  name: string;
  title: string;
  solution: Tally;
  ideas: Tally[];
  nonsense: Tally;
  /** Things fall or walk by themselves, so that every try must come to an end. */
  isAlive: boolean;
  faults: string[];
}

let started: Promise<Player> | undefined;

function start(): Promise<Player> {
  watchCulprits();
  return startGame();
}

/** Plays a level, given as "MODE:NUMBER", with unsteady hands and then without any sense. */
export async function tryLevel(level: string): Promise<Findings> {
  started ??= start();
  const game = await started;
  game.faults.length = 0;
  const row = rows.find((other) => addressOf(other) === level);
  const entry = row && MainRoot.LevelSystem.GetSignleLevelInfo(row.mode, row.place);
  const solution = entry && (await fetchSolution(entry));
  if (!solution) throw new Error(`${level} has no solution`);

  const trials = new Trials(game, row.mode, row.place);
  const ideas: Tally[] = [];
  for (const [play, idea] of Object.entries(await fetchIdeas(entry)))
    ideas.push(await trials.byHands(play, idea));
  return {
    level,
    family: row.family,
    name: entry.solution,
    title: row.title,
    ideas,
    solution: await trials.byHands('solution', solution),
    nonsense: await trials.nonsense(solution),
    isAlive: stage.canvas.getAllBelow(Body).some(({ type }) => type === 'dynamic'),
    faults: game.faults.map((words) => words.join(' ')),
  };
}

const addressOf = ({ mode, place }: LevelInfo): string => `${mode}:${place}`;

/** All levels that a word means: "4:13", "4:1-12", "4", a prefab's name or a family's. */
export function levelsFor(word: string): string[] {
  const [, list, from = 1, to = list && word.includes(':') ? from : Infinity] =
    /^(\d+)(?::(\d+)(?:-(\d+))?)?$/.exec(word) ?? [];
  const isMeant = ({ mode, place, family, name }: LevelInfo) =>
    list
      ? mode === Number(list) && place >= Number(from) && place <= Number(to)
      : [family, name].includes(word);
  return rows
    .filter(isMeant)
    .sort((a, b) => a.mode - b.mode || a.place - b.place)
    .map(addressOf);
}
