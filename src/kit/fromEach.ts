/**
 * Makes one thing of each entry: prefabs or solutions of boards, by the names of their levels. A fault
 * tells which level it comes from.
 */
export const fromEach = <Entry, Made>(
  entries: Readonly<Record<string, Entry>>,
  make: (entry: Entry) => Made,
): Record<string, Made> =>
  Object.fromEntries(
    Object.entries(entries).map(([name, entry]) => {
      try {
        return [name, make(entry)];
      } catch (fault) {
        throw new Error(`${name}: ${fault instanceof Error ? fault.message : fault}`, {
          cause: fault,
        });
      }
    }),
  );
