import type { Node } from '../../stage';

/** What the space bar types, and its name. */
export const BLANK = '.';
export const SPACE = 'kg';

export const KEY = { width: 114, height: 118 };

/** Shows only these keys, side by side; the space bar comes last. */
export function arrangeKeys(keys: Node, names: readonly string[]): void {
  for (const one of keys.children) one.active = names.includes(one.name);
  const shown = [...names.filter((name) => name !== SPACE), SPACE];
  shown.forEach((name, i) => {
    const one = keys.child(name);
    if (one) one.x = (i - (shown.length - 1) / 2) * (KEY.width + 4);
  });
}
