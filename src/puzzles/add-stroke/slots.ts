import { colours } from '../../framework/parts';
import type { ZiDi } from '../../kit/characters';
import { hop } from '../../kit/hop';
import { drawing, Label, Node, type NodeProps, placeInRow, sprite, text } from '../../stage';

/** The most that any level asks for. */
const MOST = 5;
const SIZE = { width: 122, height: 134 };

function slot(): Node {
  const { width, height } = SIZE;
  const box = { x: -width / 2, y: -height / 2, width, height };
  const stroke = { color: 0xe5c58f, width: 4, dash: [12, 12] } as const;
  return drawing({ name: 'slot', ...SIZE }, { box, corner: 24, fill: 0xfdf1d8, stroke }).append(
    text('', { name: 'lbAnswer', size: 76, color: colours.violet, y: 18 }),
    text('', { name: 'lbPy', size: 30, color: colours.ink, y: -44 }),
  );
}

/** A card with places for the answers; the slots are the children of "ndAnswerList". */
export function slots(place: NodeProps): Node {
  const list = new Node('ndAnswerList', { y: 5 }, ...Array.from({ length: MOST }, slot));
  return new Node('slots', place, sprite('ui/card', { width: 702, height: 172 }), list);
}

/** Only as many as there are answers to give. */
export function showSlots(list: Node, count: number): void {
  list.children.forEach((one, i) => {
    one.active = i < count;
  });
  placeInRow(list.children.slice(0, count), 14);
}

/** The character hops from where it was written into its slot. */
export function fillSlot(one: Node, { name, py }: ZiDi, written: Node): void {
  const [answer, reading] = ['lbAnswer', 'lbPy'].map((child) => one.find(child) as Node);
  answer.need(Label).text = name;
  const { x, y } = answer;
  const size = answer.need(Label).style.size ?? 1;
  answer.worldPosition = written.worldPosition;
  answer.scale = (written.scaleX * (written.need(Label).style.size ?? size)) / size;
  answer
    .tween()
    .to(0.4, { x, y, scaleX: 1, scaleY: 1 }, 'quadInOut')
    .call(() => hop(answer));
  reading.need(Label).text = py;
  reading.opacity = 0;
  reading.tween().wait(0.4).to(0.2, { opacity: 255 });
}
