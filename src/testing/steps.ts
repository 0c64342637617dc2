import { step } from '../stage/loop';

/** Lets everything that promises have queued run, as it does between two steps of the game. */
export const settled = (): Promise<void> => new Promise((resolve) => setImmediate(resolve));

/** Makes the stage take steps as it would in the browser. */
export async function steps(count: number): Promise<void> {
  for (let i = 0; i < count; i++) {
    step();
    await settled();
  }
}
