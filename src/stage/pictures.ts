import { type PictureName, pictures } from '../generated/assets';
import { Component } from './component';
import { Node, type NodeProps } from './node';

export type { PictureName };

/** How much of a picture is seen: from one edge on, or as a sector that begins at the top. */
export interface Fill {
  kind: 'left' | 'bottom' | 'clockwise';
  /** 0 to 1. */
  share: number;
}

/** Lets a picture from elsewhere be shown like the game's own, whole and in that size. */
export function remotePicture(address: string, size: { width: number; height: number }) {
  const name = address as PictureName;
  const { width, height } = size;
  pictures[name] ??= { width, height, address };
  return name;
}

/** Shows a picture, stretched to the node's size. */
export class Sprite extends Component<{ picture: PictureName; fill?: Fill }> {
  get picture(): PictureName {
    return this.given.picture;
  }
  set picture(picture: PictureName) {
    this.given.picture = picture;
  }

  /** Makes the node as large as the picture is by nature. */
  fit(): void {
    const { width, height } = pictures[this.picture];
    this.node.width = width;
    this.node.height = height;
  }
}

/** A node that shows a picture. With one side given, the other follows the picture's shape. */
export function sprite(picture: PictureName, props: NodeProps & { name?: string } = {}): Node {
  const natural = pictures[picture];
  const { name = picture.slice(picture.indexOf('/') + 1), ...looks } = props;
  // Parts that are made to be stretched keep their own thickness.
  const keepsShape = !('slice' in natural);
  const ratio = natural.width / natural.height;
  const width = props.width ?? (props.height && keepsShape ? props.height * ratio : natural.width);
  const height = props.height ?? (props.width && keepsShape ? props.width / ratio : natural.height);
  return new Node(name, { ...looks, width, height }).add(Sprite, { picture });
}
