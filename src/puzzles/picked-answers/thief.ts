import { background, colours, pressable } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { LevelBase, task } from '../../shell/levels';
import { click, Node, type PictureName, sprite, text } from '../../stage';

const THIEF = '4';

/** Nobody has said yet what kind of cake it was. */
const suspects: readonly [PictureName, string][] = [
  ['figures/head-farmer', '我一整天都在地里干活。'],
  ['figures/head-monkey', '我只爱吃香蕉！'],
  ['figures/head-bear', '蛋糕？什么蛋糕？'],
  ['figures/head-pig', '我睡着了，什么都没听见。'],
  ['figures/head-fox', '我才没吃那块草莓蛋糕！'],
];

/** One of five knows too much. */
export class KAV_WhoisThief extends LevelBase<{ TrueThief: Node; heads: readonly Node[] }> {
  OnBtnThis(who: string): void {
    const { heads, TrueThief } = this.given;
    if (who === THIEF) this.Win({ x: 230, y: TrueThief.y });
    else this.Lose(heads[Number(who)]);
  }
}

export function lineOfSuspects(): Node {
  const { middle, height } = freeRoom();
  const pitch = Math.min(210, height / suspects.length);
  const heads = suspects.map(([picture]) => sprite(picture, { height: 108, x: -264 }));
  const all = suspects.map(([, words], i) =>
    pressable(
      {
        name: `suspect${i}`,
        y: middle + (2 - i) * pitch,
        width: 700,
        height: pitch - 16,
        click: click(KAV_WhoisThief, 'OnBtnThis', String(i)),
      },
      sprite('ui/card', { width: 520, height: 116, x: 84 }),
      text(words, { size: 36, color: colours.ink, x: 84, y: 4 }),
      heads[i],
    ),
  );
  return new Node(
    'suspects',
    {},
    background('night'),
    task('冰箱里的蛋糕被偷吃了，谁是小偷？'),
    ...all,
  ).add(KAV_WhoisThief, { TrueThief: all[Number(THIEF)], heads });
}
