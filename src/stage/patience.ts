// Browsers, hosts and tests all have them.
declare function setTimeout(call: () => void, milliseconds: number): number;
declare function clearTimeout(timer: number): void;

/**
 * The answer, or a failure when there is none within so many seconds. They are real ones: they also
 * pass while the stage is paused.
 */
export async function within<T>(seconds: number, answer: Promise<T>): Promise<T> {
  let timer = 0;
  const end = new Promise<never>((_, reject) => {
    const fail = () => reject(new Error(`no answer within ${seconds} s`));
    timer = setTimeout(fail, seconds * 1000);
  });
  try {
    return await Promise.race([answer, end]);
  } finally {
    clearTimeout(timer);
  }
}

/** Lets everything else have its turn. */
export const pause = (): Promise<void> => new Promise((resolve) => void setTimeout(resolve, 0));

/** For what a player waits for. */
export const PATIENCE = 30;
