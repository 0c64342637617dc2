import { drawing, Node, sprite, stage, text } from '../../src/stage';
import { openStage } from '../../src/stage/browser';

/** A square around (0, 0) in its own space. */
const square = (fill, props = {}, size = 100) =>
  drawing(props, { box: { x: -size / 2, y: -size / 2, width: size, height: size }, fill });

const scene = () =>
  new Node(
    'Canvas',
    {},
    square(0x000000, {}, 2000),
    new Node('order', { x: -300, y: 500 }, square(0xff0000, { order: 1 }), square(0x0000ff)),
    new Node('turned', { x: -100, y: 500, angle: 90, scaleY: 2 }, square(0xff0000, { y: 50 }, 40)),
    new Node('looks', { x: 100, y: 500, opacity: 128, color: 0x00ff00 }, square(0xffffff)),
    square(0xffffff, { name: 'hidden', x: 300, y: 500, active: false }),
    new Node('window', { x: -300, y: 300, width: 60, height: 60, clip: true }, square(0xff0000)),
    drawing(
      { name: 'hole', x: -100, y: 300, clip: true },
      { circle: { x: 0, y: 0 }, radius: 40, fill: 0 },
    ).append(square(0xff0000)),
    sprite('ui/button-orange', { x: 200, y: 300, width: 300, height: 112 }),
    text('一', { x: 0, y: 0, size: 300, color: 0xff0000, outline: { color: 0x0000ff, width: 40 } }),
  );

openStage();
await stage.view.prepare(scene());
await stage.showScene(scene);
stage.sign('scene', 'drawing');
window.node = (name) => stage.canvas.find(name);
