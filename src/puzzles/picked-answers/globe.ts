import { background, colours } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { block } from '../../kit/block';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo, task } from '../../shell/levels';
import { click, drawing, Label, Node, type Point, Sprite, sprite, text } from '../../stage';
import { answers, answersTop } from './answers';

/** What the globe costs, and what its tag says: today it is cheaper. */
const PRICE = 962;
const REBATE = 36;
/** So far a swipe to the right turns it. */
const TURN = 100;

const views = ['goods/earth', 'things/earth-africa', 'things/earth-americas'] as const;

/** The price of a globe is on its far side, and only then among the answers. */
export class KAV_BuyEarth extends LevelBase<{
  /** Hears the finger. */
  stand: Node;
  Earth: Node;
  tag: Node;
  AnswerBtnLabel: Label;
}> {
  private CurrGlobeIndex = 0;
  private offset: Point = { x: 0, y: 0 };

  override Init(info: LevelInfo): Promise<void> {
    const { stand } = this.given;
    stand.onTouch(
      {
        start: () => {
          this.offset = { x: 0, y: 0 };
        },
        move: (touch) => this.slideGlobe(touch.movedIn(stand)),
      },
      this,
    );
    return super.Init(info);
  }

  private slideGlobe({ x }: Point): void {
    this.offset.x += x;
    if (this.offset.x <= TURN) return;
    this.offset.x = 0;
    this.CurrGlobeIndex = (this.CurrGlobeIndex + 1) % views.length;
    const { AnswerBtnLabel, Earth, tag } = this.given;
    soundManager.playSound('squeak');
    Earth.need(Sprite).picture = views[this.CurrGlobeIndex];
    Earth.stopTweens();
    Earth.scaleX = 0.6;
    Earth.tween().to(0.25, { scaleX: 1 }, 'quadOut');
    const isLast = this.CurrGlobeIndex === views.length - 1;
    tag.active = isLast;
    if (isLast) AnswerBtnLabel.text = `${PRICE}元`;
  }

  OnBtnAnswer(answer: string): void {
    const { AnswerBtnLabel, stand } = this.given;
    const isRight = answer === '3' && AnswerBtnLabel.text === `${PRICE}元`;
    if (isRight) this.Win({ x: 0, y: stand.y - 230 });
    else this.Lose({ x: stand.x, y: stand.y });
  }
}

export function shopWithGlobe(): Node {
  const { top } = freeRoom();
  const y = (top + answersTop()) / 2 - 20;
  const Earth = sprite(views[0], { height: 300 });
  const price = text(`${PRICE + REBATE}元`, { size: 46, color: colours.ink });
  const tag = new Node(
    'tag',
    { x: 120, y: -96, angle: -8, active: false },
    drawing({}, block(0, -7, 172, 76, colours.lavender, 20), block(0, 0, 172, 76, 0xfffdf6, 20)),
    price,
  );
  const foot = drawing(
    {},
    {
      arc: { x: 0, y: 0 },
      radius: 172,
      from: 130,
      to: 330,
      stroke: { color: 0xd98f5a, width: 18 },
    },
    block(0, -188, 32, 60, 0xd98f5a),
    block(0, -223, 200, 34, 0xb9743f, 17),
  );
  const stand = new Node('stand', { y, width: 700, height: 480 }, foot, Earth, tag);
  const offer = new Node(
    'offer',
    { y: top - 50 },
    sprite('ui/pill', { width: 360, height: 76 }),
    text(`今天便宜${REBATE}元！`, { size: 40, color: 0xd4560f, y: 3 }),
  );
  const choice = answers(['36元', '360元', '998元', '99元'], (answer) =>
    click(KAV_BuyEarth, 'OnBtnAnswer', answer),
  );
  const last = choice.children[3].find('label')?.need(Label);
  if (!last) throw new Error('the last answer has no label');
  return new Node(
    'shop',
    {},
    background('wood'),
    task('这个地球仪要多少钱？'),
    offer,
    stand,
    choice,
  ).add(KAV_BuyEarth, { stand, Earth, tag, AnswerBtnLabel: last });
}
