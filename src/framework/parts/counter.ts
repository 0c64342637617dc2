import { type Click, Node, type NodeProps, type PictureName, sprite, text } from '../../stage';
import { roundButton } from './button';
import { colours } from './colours';

interface CounterProps extends NodeProps {
  name?: string;
  picture: PictureName;
  count?: number | string;
  /** Shows the green plus, the node "add". */
  add?: Click;
}

/** A pill with a picture and a number, the node "count". */
export function counter({
  name = 'counter',
  picture,
  count = 0,
  add,
  width = 160,
  ...props
}: CounterProps): Node {
  const number = text(String(count), { name: 'count', size: 34, color: colours.ink, y: 4 });
  const pill = new Node(
    name,
    { ...props, width, height: 64 },
    sprite('ui/pill', { width, height: 64 }),
    sprite(picture, { height: 72, x: 22 - width / 2, y: 4 }),
    number,
  );
  if (!add) return pill;
  number.x = -5;
  const look = { colour: 'green', sign: 'ui/sign-plus', width: 56 } as const;
  return pill.append(roundButton({ name: 'add', ...look, x: width / 2 - 24, click: add }));
}
