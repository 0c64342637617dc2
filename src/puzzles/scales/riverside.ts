import { background, beckon, colours } from '../../framework/parts';
import { freeRoom } from '../../kit/room';
import { Component, drawing, Node, type Point, sprite, stage, text } from '../../stage';

/** Only all but one of the fives weigh as much as the elephant. */
export const STONES = [10, 10, 10, 5, 5, 3] as const;
/** What the elephant weighs; a reading shows it a hundredfold. */
export const ELEPHANT = 38;
/** So far the boat sinks under one unit: more than is true, so that it can be seen. */
export const DEPTH = 1.6;
const SIZES = { 10: 84, 5: 64, 3: 50 };

export interface Scene {
  field: Node;
  elephant: Node;
  stones: Node[];
  /** The landing; the hull comes to its middle. */
  Boat: Node;
  hull: Node;
  /** On the hull, where the water stood. */
  line: Node;
  scale: Node;
  weightPoint: Node;
  /** Where things can lie. */
  shore: { top: number; bottom: number };
}

const WATER = { deep: 0x3d9fe0, face: 0x6fcbf8, foam: 0xd6f3ff };
const GRASS = { face: 0x9ddb6a, edge: 0x6cb84a };

/** Waves that move a little, in front of everything that floats. */
class Waves extends Component {
  private time = 0;
  override update(seconds: number): void {
    this.time += seconds;
    this.node.x = 16 * Math.sin(this.time * 1.3);
  }
}

/** A duck that swims away when it is touched. */
class Duck extends Component<{ seconds: number }> {
  override onLoad(): void {
    const { node } = this;
    const stop = node.onTouch(
      {
        start: () => {
          stop();
          node.scaleX = 1;
          node.tween().to(this.given.seconds, { x: -450 });
        },
      },
      this,
    );
  }
}

function waves(y: number, width: number, height: number): Node {
  const crest = Array.from({ length: 41 }, (_, i) => ({
    x: -width / 2 + (width * i) / 40,
    y: 5 * Math.sin(i * 1.25),
  }));
  const bottom: Point[] = [
    { x: width / 2, y: -height },
    { x: -width / 2, y: -height },
  ];
  return drawing(
    { name: 'water', y },
    { polygon: [...crest, ...bottom], fill: WATER.face, alpha: 0.8 },
    { line: crest, stroke: { color: WATER.foam, width: 7 } },
  ).add(Waves);
}

function kitchenScale(place: Point): { scale: Node; weightPoint: Node } {
  const weightPoint = new Node('WeightPoint', { y: 62 });
  const display = { box: { x: -62, y: -42, width: 124, height: 52 }, corner: 16 };
  const scale = drawing(
    { name: 'WeightObj', ...place, width: 250, height: 150 },
    { box: { x: -98, y: -70, width: 196, height: 100 }, corner: 28, fill: 0xc9324f },
    { box: { x: -98, y: -62, width: 196, height: 92 }, corner: 28, fill: 0xff7a6b },
    { box: { x: -16, y: 26, width: 32, height: 22 }, fill: 0x8f86c9 },
    { box: { x: -125, y: 38, width: 250, height: 26 }, corner: 13, fill: 0x8f86c9 },
    { box: { x: -125, y: 44, width: 250, height: 22 }, corner: 11, fill: 0xe6e4fa },
    { ...display, fill: colours.deepViolet },
  ).append(text('0', { name: 'WeightLabel', size: 40, color: 0xfff27a, y: -15 }), weightPoint);
  return { scale, weightPoint };
}

export function riverside(): { scenery: Node[]; scene: Scene } {
  const { bottom } = freeRoom();
  const extra = stage.extraHeight / 4;
  const bank = bottom + 470 + extra * 2;
  const elephant = sprite('things/elephant', { x: -205, y: bank + 270 + extra, width: 158 });
  const stones = STONES.map((weight, i) =>
    sprite('things/rock', {
      name: `stone${i}`,
      x: -285 + i * 114,
      y: bank + 70,
      width: SIZES[weight],
    }),
  );
  const { scale, weightPoint } = kitchenScale({ x: 200, y: bank + 230 + extra });

  const mark = [-118, 118].map((x) => ({ x, y: 0 }));
  const line = drawing(
    { name: 'OneLine', y: -22, opacity: 0 },
    { line: mark, stroke: { color: 0xffffff, width: 9, dash: [20, 14] } },
  );
  const boat = sprite('things/boat', { name: 'picture', width: 310 });
  const hull = new Node(
    'img',
    { x: 330, y: ELEPHANT * DEPTH, width: 310, height: 150 },
    boat,
    line,
  );
  const Boat = new Node('Boat', { y: bottom + 270 + extra }, beckonOnce(hull));
  const surface = Boat.y - 22;
  const ducks = [
    sprite('things/duck', { x: -270, y: surface + 52, width: 74, scaleX: -1 }).add(Duck, {
      seconds: 4,
    }),
    sprite('things/duck', { x: -180, y: surface + 40, width: 56, scaleX: -1 }).add(Duck, {
      seconds: 1.5,
    }),
  ];
  const river = { x: -400, y: -stage.height, width: 800, height: stage.height };
  const meadow = drawing(
    { y: bank },
    { box: { ...river, y: 0, height: 380 + extra * 2 }, corner: 60, fill: GRASS.face },
    { box: river, fill: WATER.deep },
    { box: { ...river, y: -16, height: 26 }, fill: GRASS.edge },
  );
  const plants = [
    sprite('things/tree', { x: -318, y: bank + 400 + extra * 2, height: 150 }),
    sprite('things/tree-fir', { x: 322, y: bank + 405 + extra * 2, height: 140 }),
    sprite('things/bush', { x: -48, y: bank + 368 + extra * 2, height: 62 }),
    sprite('things/grass', { x: 20, y: bank + 160 + extra, width: 54 }),
    sprite('things/flower', { x: 60, y: bank + 345 + extra * 2, height: 48 }),
  ];
  const field = new Node(
    'StoneGather',
    { width: 750, height: stage.height },
    scale,
    ...ducks,
    Boat,
    waves(surface, 860, 900),
    ...stones,
    elephant,
  );
  const shore = { top: bank + 300 + extra, bottom: bank + 50 };
  return {
    scenery: [background('sky'), meadow, ...plants, field],
    scene: { field, elephant, stones, Boat, hull, line, scale, weightPoint, shore },
  };
}

/** The boat is half out of sight: it has to be noticed. */
const beckonOnce = (hull: Node): Node => {
  const picture = hull.child('picture');
  if (picture) beckon(picture);
  return hull;
};
