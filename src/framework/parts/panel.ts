import { type Click, Node, type NodeProps, sprite, text } from '../../stage';
import { roundButton } from './button';
import { colours } from './colours';

const ribbons = {
  violet: { picture: 'ui/ribbon-violet', outline: 0x482ca3 },
  blue: { picture: 'ui/ribbon-blue', outline: 0x1a54a8 },
} as const;

/** A ribbon with a title on it; the title is the node "title". */
export function ribbon(
  title: string,
  { colour = 'violet', width = 500, ...props }: NodeProps & { colour?: keyof typeof ribbons } = {},
): Node {
  const { picture, outline } = ribbons[colour];
  // The ends of the ribbon hang beside its face.
  const room = width - 2 * 36 - 40;
  const words = text(title, {
    name: 'title',
    font: 'title',
    size: 58,
    color: colours.white,
    outline: { color: outline, width: 11 },
    y: 13,
  });
  words.scale = Math.min(1, room / words.width);
  return new Node('ribbon', { ...props, width }, sprite(picture, { width, height: 112 }), words);
}

export interface PanelProps extends NodeProps {
  name?: string;
  title?: string;
  ribbon?: keyof typeof ribbons;
  /** Shows the red button over the upper right corner; its node is "Close". */
  close?: Click;
}

/** A sheet of cream paper around (0, 0), with its title on a ribbon over the upper edge. */
export function panel(
  { name = 'panel', title, ribbon: colour, close, width = 640, height = 520, ...props }: PanelProps,
  ...content: Node[]
): Node {
  const top = height / 2;
  const paper = sprite('ui/panel', { name: 'paper', width, height });
  const sheet = new Node(name, { ...props, width, height }, paper);
  if (title) sheet.append(ribbon(title, { colour, y: top - 8 }));
  sheet.append(...content);
  if (close) {
    const place = { x: width / 2 - 15, y: top - 16 };
    const look = { colour: 'red', sign: 'ui/sign-close', width: 80 } as const;
    sheet.append(
      roundButton({ name: 'Close', ...look, ...place, click: { ...close, isBack: true } }),
    );
  }
  return sheet;
}
