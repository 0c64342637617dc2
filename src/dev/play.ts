/*
 * Plays a level's stored moves on the game's own page with simulated fingers. A change of
 * data-level on the root element sets off a run: the address is turned into a level, its solution
 * or named idea is fetched, and the moves are played while the game's clock runs on. When they are
 * through, data-played names what was played.
 */
import { fetchSolution } from '../bundles';
import { MainRoot } from '../shell/levels';
import type { Solution } from '../shell/solution';
import { clock } from '../stage/loop';
import { Fingers } from '../testing/fingers';
import { fetchIdeas } from '../testing/ideas';

/** Lets the author see everything at the speed of play. */
class SlowFingers extends Fingers {
  /**
   * Doesn't drive the clock, only looks at it once per animation frame until enough steps have
   * passed.
   */
  override async steps(count: number): Promise<void> {
    const last = clock.steps + count;
    while (clock.steps < last) await new Promise(requestAnimationFrame);
  }
}

/**
 * An address such as 3:12 gives mode 3 and number 12. An empty idea means the solution, and a
 * level without one yields no moves.
 */
async function movesFor(address: string, idea: string): Promise<Solution> {
  const [mode, number] = address.split(':').map(Number);
  const level = MainRoot.LevelSystem.GetSignleLevelInfo(mode, number);
  if (!level) throw new Error(`there is no level ${address}`);
  if (!idea) return (await fetchSolution(level)) ?? [];
  const ideas = await fetchIdeas(level);
  if (!ideas[idea]) throw new Error(`${address} has these ideas: ${Object.keys(ideas).join(', ')}`);
  return ideas[idea];
}

/** Plays the solution of each level that opens, or the first idea of that name. */
export function playLevels(idea: string): void {
  const root = document.documentElement;
  const play = async () => {
    delete root.dataset.played;
    if (!root.dataset.level) return;
    const moves = await movesFor(root.dataset.level, idea);
    const fingers = new SlowFingers();
    await fingers.steps(30);
    await fingers.play(moves);
    root.dataset.played = idea || 'solution';
  };
  // The filter is needed because play itself changes data-played on the same element, which would
  // otherwise set it off again.
  new MutationObserver(play).observe(root, { attributeFilter: ['data-level'] });
}
