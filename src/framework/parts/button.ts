import {
  Button,
  type ButtonLook,
  type Click,
  Component,
  Label,
  Node,
  type NodeProps,
  type PictureName,
  placeInRow,
  Sprite,
  sprite,
  type TextStyle,
  text,
} from '../../stage';
import { soundManager } from '../soundManager';
import { colours } from './colours';
import { invite } from './motion';

interface Looks {
  wide: PictureName;
  round: PictureName;
  /** White parts carry ink and coloured signs instead of outlined white. */
  outline?: number;
}

const looks = {
  orange: { wide: 'ui/button-orange', round: 'ui/round-orange', outline: 0xb8430a },
  green: { wide: 'ui/button-green', round: 'ui/round-green', outline: 0x1b7138 },
  blue: { wide: 'ui/button-blue', round: 'ui/round-blue', outline: 0x1a54a8 },
  violet: { wide: 'ui/button-violet', round: 'ui/round-violet', outline: 0x482ca3 },
  red: { wide: 'ui/button-red', round: 'ui/round-red', outline: 0x9c1a44 },
  white: { wide: 'ui/button-white', round: 'ui/round-white' },
  grey: { wide: 'ui/button-grey', round: 'ui/round-grey', outline: 0x83779a },
} satisfies Record<string, Looks>;

/** Orange: the one thing to do. Green: go on, get. Blue: skip. Violet: choose. White: back, no. */
export type ButtonColour = keyof typeof looks;

/** Fingers find nothing smaller. */
const LEAST_TOUCH = 88;
/** The part of a wide button below its face. */
const LIP = 14;

/** Lets a button's face give way under the finger, and every tap be heard. */
class PressLook<Given extends object = object> extends Component<Given & { face: Node }> {
  override onLoad(): void {
    const button = this.node.need(Button);
    button.onLook = (look) => this.show(look);
    button.onTap = () => soundManager.playSound('anNiu');
  }

  protected show(look: ButtonLook): void {
    const { face } = this.given;
    if (look === 'refused') this.shake();
    else if (look === 'pressed') {
      face.stopTweens();
      Object.assign(face, { scale: 0.95, x: 0, y: -6, color: 0xededed });
    } else if (face.y !== 0) {
      face.stopTweens();
      face.tween().to(0.15, { scaleX: 1, scaleY: 1, y: 0, color: 0xffffff });
    }
  }

  /** It does not give way. That is seen to its end, however short the tap was. */
  private shake(): void {
    const { face } = this.given;
    face.stopTweens();
    face
      .tween()
      .set({ scaleX: 1, scaleY: 1, y: 0, color: 0xa79fb8 })
      .to(0.04, { x: 7 })
      .to(0.08, { x: -7 })
      .to(0.06, { x: 0 })
      .to(0.15, { color: 0xffffff });
  }
}

/** Candy buttons turn grey, too, when they are disabled. */
class CandyLook extends PressLook<{
  colour: ButtonColour;
  shape: 'wide' | 'round';
  plate: Node;
}> {
  private isAsleep = false;

  doze(isAsleep: boolean): void {
    this.isAsleep = isAsleep;
    this.show('normal');
  }

  protected override show(look: ButtonLook): void {
    const { face, plate, shape } = this.given;
    const colour = this.isAsleep || look === 'disabled' ? 'grey' : this.given.colour;
    plate.need(Sprite).picture = looks[colour][shape];
    for (const label of face.getAllBelow(Label)) dress(label, colour);
    super.show(look);
  }
}

/** Makes a button of anything: the content gives way, the node itself stays in place. */
export function pressable(
  { name, click, early, ...place }: NodeProps & { name: string; click?: Click; early?: boolean },
  ...content: Node[]
): Node {
  const face = new Node('face', {}, ...content);
  return new Node(name, place, face).add(PressLook<object>, { face }).add(Button, { click, early });
}

/** White with an outline of the button's colour; on white buttons plain ink. */
function labelStyle(colour: ButtonColour, size: number): TextStyle {
  const { outline }: Looks = looks[colour];
  return outline === undefined
    ? { size, color: colours.ink, outline: undefined }
    : { size, color: colours.white, outline: { color: outline, width: size * 0.19 } };
}

const dress = (label: Label, colour: ButtonColour): void =>
  label.restyle(labelStyle(colour, label.style.size ?? 44));

/** A sign in the colour that the button asks for, with a little depth on coloured ones. */
function signOn(colour: ButtonColour, sign: PictureName, size: number, tint?: number): Node {
  const { outline }: Looks = looks[colour];
  const front = sprite(sign, { height: size, color: tint ?? (outline ? 0xffffff : 0x7f5cec) });
  if (outline === undefined) return front;
  const back = sprite(sign, { height: size, y: -size * 0.06, color: colours.ink, opacity: 90 });
  return new Node(front.name, { width: front.width, height: size }, back, front);
}

interface ButtonProps extends NodeProps {
  name?: string;
  colour: ButtonColour;
  label?: string;
  /** Size of the label. */
  size?: number;
  sign?: PictureName;
  signColour?: number;
  click?: Click;
  disabled?: boolean;
  /** A video has to be watched first: a mark over the corner, or before the label with a count. */
  video?: 'corner' | 'front';
}

/** Touched on its whole root node, which stays in place while the face gives way. */
function candy(
  { name = 'button', colour, click, disabled }: ButtonProps,
  place: NodeProps,
  shape: 'wide' | 'round',
  plate: Node,
  ...content: Node[]
): Node {
  const face = new Node('face', {}, plate, ...content);
  const width = Math.max(LEAST_TOUCH, plate.width);
  const height = Math.max(LEAST_TOUCH, plate.height);
  return new Node(name, { ...place, width, height }, face)
    .add(CandyLook, { colour, shape, face, plate })
    .add(Button, { click, disabled });
}

/** A candy button. Its label is the node "label", its video mark "videoMark". */
export function button(props: ButtonProps): Node {
  const { name, colour, click, disabled, label, size = 44, ...rest } = props;
  const { sign, signColour, video, width = 226, height = 112, ...place } = rest;
  const content: Node[] = [];
  if (video === 'front') content.push(sprite('ui/video', { name: 'videoMark', width: 52 }));
  if (sign) content.push(signOn(colour, sign, size * 1.1, signColour));
  if (label) content.push(text(label, { name: 'label', ...labelStyle(colour, size) }));
  if (video === 'front')
    content.push(text('(0/1)', { name: 'videoCount', ...labelStyle(colour, 32) }));
  placeInRow(content, 14);
  for (const node of content) node.y = LIP / 2;
  if (video === 'corner') {
    const corner = { x: width / 2 - 18, y: height / 2 - 6 };
    content.push(sprite('ui/video', { name: 'videoMark', width: 52, ...corner }));
  }
  const plate = sprite(looks[colour].wide, { width, height });
  return candy({ name, colour, click, disabled }, place, 'wide', plate, ...content);
}

/** A round button with a sign; `width` is its diameter. */
export function roundButton(props: ButtonProps & { sign: PictureName }): Node {
  const { name, colour, click, disabled, sign, signColour, width = 88, size, ...place } = props;
  const plate = sprite(looks[colour].round, { width });
  const shown = signOn(colour, sign, size ?? width * 0.6, signColour);
  shown.y = width / 16;
  return candy({ name, colour, click, disabled }, place, 'round', plate, shown);
}

/** A candy button asks for a press, or looks asleep as long as it is too early. It answers all the same. */
export function rouse(node: Node, isReady: boolean): void {
  node.need(CandyLook).doze(!isReady);
  invite(node, isReady);
}
