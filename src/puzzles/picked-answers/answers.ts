import { button } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { type Click, Node } from '../../stage';

/** Four answers in two rows at the lower end of the room; each is named by its number. */
export function answers(labels: readonly string[], click: (data: string) => Click): Node {
  const buttons = labels.map((label, i) =>
    button({
      name: `answer${i}`,
      colour: 'violet',
      label,
      size: 44,
      width: 330,
      height: 116,
      x: i % 2 ? 174 : -174,
      y: i < 2 ? 66 : -62,
      click: click(String(i)),
    }),
  );
  return new Node('answers', { y: freeRoom().bottom + 130 }, ...buttons);
}

/** So high the answers reach. */
export const answersTop = (): number => freeRoom().bottom + 270;
