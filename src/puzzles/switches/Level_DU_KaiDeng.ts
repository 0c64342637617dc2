import { background, pressable } from '../../framework/parts';
import { Actor, actor } from '../../kit/actors';
import { wriggle } from '../../kit/hop';
import { playNote } from '../../kit/lineNote';
import { freeRoom } from '../../kit/room';
import { TurnLevel } from '../../kit/turns';
import {
  click,
  Drawing,
  drawing,
  Node,
  type Point,
  type Prefab,
  plus,
  Sprite,
  sprite,
  turned,
} from '../../stage';
import { type Board, ring, toggling } from './toggling';

const LAMPS = 7;
/** From the middle to the lamps, and to their switches. */
const OUTER = 282;
const INNER = 166;

const links = ring(LAMPS);
export const lamps = toggling(links);

/** Clockwise from the top. */
const at = (radius: number, i: number): Point => turned({ x: 0, y: radius }, (-360 * i) / LAMPS);

/** Seven lamps in a ring; each switch also turns both neighbours of its lamp. */
class Level_DU_KaiDeng extends TurnLevel<Board, number, { round: Node; wires: Node; sheep: Node }> {
  readonly rules = lamps;

  OnSwitchEnd(lamp: string): void {
    this.take(Number(lamp));
  }

  /** Who taps a lamp is shown its switch. */
  OnBulb(lamp: string): void {
    const icon = this.node.find(`switch ${lamp}`);
    if (icon && !this.hadEnd) wriggle(icon);
  }

  protected show(lamp: number): void {
    const { round, sheep } = this.given;
    const { on } = this.now;
    const lit = on.filter((isOn) => isOn).length;
    playNote(lit);
    this.flash(lamp);
    on.forEach((isOn, i) => {
      const node = round.children[i];
      const bulb = node.find('bulb');
      const icon = node.find('icon');
      const picture = isOn ? 'things/bulb' : 'things/bulb-off';
      if (!bulb || !icon || bulb.need(Sprite).picture === picture) return;
      bulb.need(Sprite).picture = picture;
      icon.need(Sprite).picture = isOn ? 'things/switch-on' : 'things/switch-off';
      node
        .child('glow')
        ?.tween()
        .to(0.15, { opacity: isOn ? 255 : 0 });
      bulb.tween().to(0.07, { scaleX: 1.15, scaleY: 1.15 }).to(0.15, { scaleX: 1, scaleY: 1 });
    });
    // Whoever sits in the dark is the more afraid the darker it is.
    sheep.need(Actor).mood = lit === LAMPS ? 'happy' : lit > LAMPS / 2 ? 'calm' : 'scared';
    if (lit === LAMPS) sheep.need(Actor).hop();
  }

  /** The current runs from the switch to all lamps that it turns. */
  private flash(lamp: number): void {
    const { wires } = this.given;
    const around = links[lamp].map((other) => [at(OUTER, lamp), at(OUTER, other)]);
    const lines = [[at(INNER, lamp), at(OUTER, lamp)], ...around];
    wires
      .need(Drawing)
      .clear()
      .draw(...lines.map((line) => ({ line, stroke: { color: 0xffe066, width: 12 } })));
    wires.stopTweens();
    wires.opacity = 255;
    wires.tween().wait(0.15).to(0.35, { opacity: 0 });
  }
}

export const level: Prefab = () => {
  const lit = (radius: number, alpha: number) => ({
    circle: { x: 0, y: 0 },
    radius,
    fill: 0xffe88a,
    alpha,
  });
  const bulbs = Array.from({ length: LAMPS }, (_, i) => {
    const place = at(OUTER, i);
    const icon = sprite('things/switch-off', { name: 'icon', height: 104 });
    const toggle = pressable(
      {
        name: `switch ${i}`,
        width: 116,
        height: 120,
        ...plus(at(INNER, i), { x: -place.x, y: -place.y }),
        click: click(Level_DU_KaiDeng, 'OnSwitchEnd', String(i)),
      },
      icon,
    );
    const glow = drawing({ name: 'glow', y: 12, opacity: 0 }, lit(92, 0.22), lit(70, 0.3));
    const bulb = sprite('things/bulb-off', { name: 'bulb', height: 112 });
    const area = { name: `lamp ${i}`, width: 110, height: 120 };
    const lamp = pressable({ ...area, click: click(Level_DU_KaiDeng, 'OnBulb', String(i)) }, bulb);
    return new Node(`bulb0${i}`, place, glow, lamp, toggle);
  });
  const line = bulbs.map(({ position }) => position);
  const cables = bulbs.map((_, i) => ({
    line: [at(INNER, i), at(OUTER, i)],
    stroke: { color: 0x8d7ac8, width: 8 },
  }));
  const cord = drawing(
    {},
    { line, closed: true, stroke: { color: 0x8d7ac8, width: 8 } },
    ...cables,
  );
  const wires = drawing({ name: 'wires' });
  const sheep = actor('sheep', { y: -70, height: 130, mood: 'scared' });
  const round = new Node('round', {}, ...bulbs);
  const room = new Node('room', { y: freeRoom().middle + 10 }, cord, wires, sheep, round);
  return new Node('lights', {}, background('night'), room).add(Level_DU_KaiDeng, {
    round,
    wires,
    sheep,
  });
};
