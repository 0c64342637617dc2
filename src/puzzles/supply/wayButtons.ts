import { button } from '../../framework/parts';
import type { Click, Node } from '../../stage';

interface Look {
  /** Of the one that leads back, and of the other. */
  names: readonly [string, string];
  y: number;
  height: number;
}

type Way = 'back' | 'forward';

/** One place back or forward. */
export const wayButtons = ({ names, ...place }: Look, go: (way: Way) => Click): Node[] => [
  button({
    name: names[0],
    colour: 'white',
    label: '后退',
    x: -172,
    width: 320,
    ...place,
    click: go('back'),
  }),
  button({
    name: names[1],
    colour: 'green',
    label: '前进',
    x: 172,
    width: 320,
    ...place,
    click: go('forward'),
  }),
];
