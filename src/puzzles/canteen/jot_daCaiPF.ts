import { colours, panel, popIn, showNumber } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { playNote } from '../../kit/lineNote';
import { pick } from '../../kit/pick';
import { Component, Label, Node, sprite, stage, text } from '../../stage';

/** By rank; the worst one made the customer too angry, the next one saved nothing. */
const titles: readonly (readonly string[])[] = [
  ['乐善好施', '老板连夜提桶跑路', '食堂倒闭主力军'],
  ['抖菜练习生', '再不抖就扣工资了', '老板为你频繁叹气'],
  ['打菜小能手', '打菜能力中规中矩', '平平无奇的打菜阿姨'],
  ['打菜老师傅', '食堂优秀员工', '训练有素的打菜人'],
  ['殿堂级打菜大师', '十年打菜功底不及你', '殿堂级打菜大师'],
];

/** One star less than it gets. */
export function rankOf(anger: number): number {
  if (anger > 0.8) return 0;
  return 1 + [0, 0.3, 0.5].filter((limit) => anger > limit).length;
}

/** How good the server is at giving little without making anybody too angry. */
export class jot_daCaiPF extends Component<{ stars: Node; pfLabel: Label; chLabel: Label }> {
  /** Resolves when everything is shown. */
  async init(anger: number): Promise<void> {
    const { stars, pfLabel, chLabel } = this.given;
    const rank = rankOf(anger);
    this.node.active = true;
    this.node.y -= 1000;
    await this.node.tween().by(0.5, { y: 1020 }, 'quadOut').by(0.2, { y: -20 }).end();
    stars.children.slice(0, rank + 1).forEach((star, i) => {
      this.after(0.1 + 0.45 * i, () => {
        star.active = true;
        popIn(star, 0.4);
        playNote(i + 1);
      });
    });
    const score = Math.floor(20 * rank + 19 * stage.random());
    const steps = Math.max(4, score);
    for (let i = 0; i <= steps; i++) this.after(countAt(i, steps), () => showNumber(pfLabel, i));
    await this.wait(3);
    chLabel.text = pick(titles[rank]);
    popIn(chLabel.node);
    soundManager.playSound('kaigai');
  }
}

/** The last five numbers come slowly. */
const countAt = (number: number, last: number): number =>
  number > last - 5 ? 2.8 - 0.2 * (last - number) : (2 * number) / Math.max(1, last - 5);

export function rating(y: number): Node {
  const places = [0, 1, 2, 3, 4].map((i) => ({ x: 113 * (i - 2), y: 90, height: 104 }));
  const stars = new Node(
    'stars',
    {},
    ...places.map((place) => sprite('things/star', { ...place, active: false })),
  );
  const empty = places.map((place) =>
    sprite('things/star', { ...place, color: colours.lavender, opacity: 110 }),
  );
  const small = { size: 36, color: colours.ink };
  const score = text('0', { name: 'score', size: 64, color: 0xff7a1f, y: -12, x: -60 });
  const title = text('', { name: 'rank', size: 48, color: colours.violet, y: -98 });
  const words = [
    text('已超过', { ...small, x: -170, y: -14 }),
    text('%的打菜阿姨', { ...small, x: 100, y: -14 }),
  ];
  const look = { name: 'rating', width: 640, height: 380, order: 50, active: false, y };
  return panel(look, ...empty, stars, ...words, score, title).add(jot_daCaiPF, {
    stars,
    pfLabel: score.need(Label),
    chLabel: title.need(Label),
  });
}
