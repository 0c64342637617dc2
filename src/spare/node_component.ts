import { prepare } from '../framework/gameManager';
import { type Component, type Node, type Point, plus, stage } from '../stage';

/** Seconds that so many steps take. */
export const getTimeOfFps = (steps: number): number => steps / 60;

/** Runs once after so many steps, at the earliest in the next one. */
export const numFpsAfterRun = (component: Component, run: () => unknown, steps: number): void =>
  component.after(getTimeOfFps(steps), run);

/** The node's place below one of its parents, as if nothing between them were turned or scaled. */
export function getPosOfParentNode(node: Node, above: Node): Point {
  if (node === above || !node.parent) return { x: 0, y: 0 };
  return plus(node.position, getPosOfParentNode(node.parent, above));
}

/** Fetches several scenes at once with all they show, and tells of each that has come. */
export async function mergePreLoadScenes(
  names: readonly string[],
  onProgress: (finished: number, total: number, name: string) => void,
): Promise<void> {
  let finished = 0;
  const fetch = async (name: string) => {
    await prepare(await (await stage.bundles.load(name)).scene());
    onProgress(++finished, names.length, name);
  };
  await Promise.all(names.map(fetch));
}
