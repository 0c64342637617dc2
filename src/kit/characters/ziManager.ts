import type { Point } from '../../stage';
import { characters, recipes } from './table';

/** Cells of a square, numbered 1 to 9 from the upper left. */
export interface Placement {
  start: number;
  end: number;
}

/** How a character is made of another one. */
interface Recipe {
  /** The character that it is made of. */
  z: string;
  /** The kind of the added stroke. */
  b: string;
  /** Where that stroke may begin and end. */
  zbPoss: readonly Placement[];
}

export interface ZiDi {
  id: string;
  name: string;
  /** How it is read, with tone marks. */
  py: string;
  biCount: number;
  makeList: readonly Recipe[];
}

/** Knows the characters of the game, and which of them an added stroke makes of others. */
class ZiManager {
  /** In the order of the table, which decides ties. */
  private readonly ziDiMap = readTable();

  getZiDiInfo(id: string): ZiDi | undefined {
    return this.ziDiMap.get(id);
  }

  /**
   * What a stroke makes of a character. "have" is the right kind of stroke in the wrong place, null a
   * kind that makes nothing of it.
   */
  getMakeZi(z: string, b: string, { start, end }: Placement): string | null {
    let isKnown = false;
    for (const { id, makeList } of this.oneStrokeMore(z))
      for (const recipe of makeList) {
        if (recipe.z !== z || recipe.b !== b) continue;
        if (recipe.zbPoss.some((place) => place.start === start && place.end === end)) return id;
        isKnown = true;
      }
    return isKnown ? 'have' : null;
  }

  /** All that one added stroke can make of a character. */
  getCanMakeDoZiIds(z: string): string[] {
    return this.oneStrokeMore(z)
      .filter(({ makeList }) => makeList.some((recipe) => recipe.z === z))
      .map(({ id }) => id);
  }

  /** The cell of a place on a square, seen from its middle; whatever lies beside belongs to its edge. */
  getMakePosOfVec2({ x, y }: Point, width: number): number {
    const edge = width / 6;
    const third = (value: number) => (value < -edge ? 0 : value > edge ? 2 : 1);
    return 3 * third(-y) + third(x) + 1;
  }

  private oneStrokeMore(z: string): ZiDi[] {
    const count = this.getZiDiInfo(z)?.biCount ?? Number.NaN;
    return [...this.ziDiMap.values()].filter(({ biCount }) => biCount === count + 1);
  }
}

const linesOf = (text: string): string[] => text.trim().split('\n');

function readTable(): ReadonlyMap<string, ZiDi> {
  const ways = new Map<string, Recipe[]>();
  for (const line of linesOf(recipes))
    ways.set(line[0], [...(ways.get(line[0]) ?? []), ...readRecipes(line.slice(3))]);
  const rows = characters.trim().split(/\s+/);
  return new Map(
    rows.map((row) => {
      const [, id, py, count] = /^(.)(\D+)(\d+)$/u.exec(row) ?? [];
      return [id, { id, name: id, py, biCount: Number(count), makeList: ways.get(id) ?? [] }];
    }),
  );
}

/** "王+丶 55 56; 王+㇏ 55 56": of 王 with a dot that begins in cell 5 and ends there or in cell 6. */
const readRecipes = (text: string): Recipe[] =>
  text.split('; ').map((recipe) => {
    const [made, ...places] = recipe.split(' ');
    const [z, b] = made.split('+');
    return { z, b, zbPoss: places.map(([start, end]) => ({ start: +start, end: +end })) };
  });

export const ziManager = new ZiManager();
