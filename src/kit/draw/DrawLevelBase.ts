import { soundManager } from '../../framework/soundManager';
import { LevelBase, type LevelInfo, TOUCH_TYPE } from '../../shell/levels';
import {
  between,
  Drawing,
  distance,
  drawing,
  log,
  type Node,
  type Point,
  type Touch,
} from '../../stage';
import { Body, type BodyType, Collider } from '../../stage/physics';
import { drawnLine } from '../line';
import { playLineNote } from '../lineNote';

/** Points of a stroke that are closer together say nothing new. */
const SPACING = 12;
/** Fewer are a tap: nothing begins by mistake. */
const FEWEST_POINTS = 3;
/** A growing line sings. */
const POINTS_PER_NOTE = 8;

export interface DrawStage {
  /** Everything that has a body; the finger draws on it. */
  phyStage: Node;
  /** Shows the stroke while it is being drawn. */
  draw: Node;
  /** What drawn lines are made of; a dynamic body of density 1 when left out. */
  line?: { type?: BodyType; density?: number };
}

/**
 * Base of the levels in which the player's stroke becomes a body. Places count from the lower left
 * corner of a screen 1334 high, which stays in the middle of higher ones.
 */
export abstract class DrawLevelBase<Given extends object = object> extends LevelBase<
  Given & DrawStage
> {
  /** The stroke in progress, in the space of `phyStage`. */
  protected colliderPoints: Point[] = [];
  /** The bodies that the stage began with. */
  protected allRig: Body[] = [];

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.node.position = { x: -375, y: -667 };
    this.RegisterTouchMove(
      this.given.phyStage,
      (kind, _offset, _delta, _node, touch) => this.DrawMove(kind, touch),
      () => this.Draw(),
    );
    return page;
  }

  protected DrawMove(kind: TOUCH_TYPE, touch: Touch): void {
    if (kind !== TOUCH_TYPE.SINGLE || this.hadEnd) return;
    const { phyStage, draw } = this.given;
    const preview = draw.need(Drawing);
    const { notes } = this;
    if (this.colliderPoints.length === 0) {
      this.colliderPoints = [touch.lastIn(phyStage)];
      preview.clear().draw(...drawnLine(this.colliderPoints));
    }
    for (const point of touch.pathIn(phyStage)) extend(this.colliderPoints, point);
    if (this.notes > notes) playLineNote(this.notes);
    preview.changed();
  }

  private get notes(): number {
    return Math.ceil(this.colliderPoints.length / POINTS_PER_NOTE);
  }

  /** The finger has left: its stroke becomes a body. False when there was none, or a bad one. */
  protected Draw(): boolean {
    const stroke = this.colliderPoints;
    this.colliderPoints = [];
    this.given.draw.need(Drawing).clear();
    if (stroke.length === 0 || this.hadEnd) return false;
    const line = stroke.length >= FEWEST_POINTS && this.buildLine(stroke);
    if (!line) {
      this.refuse(stroke);
      return false;
    }
    this.given.phyStage.append(line);
    return true;
  }

  private buildLine(points: Point[]): Node | false {
    const { type, density } = this.given.line ?? {};
    try {
      return drawing({ name: 'LineNode' }, ...drawnLine(points))
        .add(Body, { type })
        .add(Collider, { shape: { line: points }, density, friction: 1 });
    } catch (fault) {
      log.warn(this.label, 'refused a stroke of', points.length, 'points:', fault);
      return false;
    }
  }

  /** The stroke turns grey, shakes and is gone. */
  private refuse(stroke: Point[]): void {
    soundManager.playSound('error');
    const grey = drawing({ name: 'refused' }, ...drawnLine(stroke, true));
    this.given.phyStage.append(grey);
    grey
      .tween()
      .to(0.05, { x: 8 })
      .to(0.1, { x: -8 })
      .to(0.05, { x: 0 })
      .to(0.2, { opacity: 0 })
      .call(() => grey.destroy());
  }

  /** Until `release` nothing falls and nothing is solid: the player can draw through everything. */
  protected freeze(): void {
    this.allRig = this.given.phyStage.getAllBelow(Body);
    for (const body of this.allRig) {
      body.gravityScale = 0;
      body.node.need(Collider).sensor = true;
    }
  }

  protected release(gravityScale = 1): void {
    for (const body of this.allRig) {
      if (!body.isValid) continue;
      body.gravityScale = gravityScale;
      body.node.need(Collider).sensor = false;
    }
  }
}

/** The stroke always ends under the finger; a point stays once it is far from the one before. */
function extend(stroke: Point[], point: Point): void {
  const [before, last] = stroke.slice(-2);
  if (last && distance(before, last) < SPACING) stroke.pop();
  const end = stroke[stroke.length - 1];
  // A quick flick is told by two points only, and is a stroke all the same.
  if (distance(end, point) > 2 * SPACING) stroke.push(between(end, point, 0.5));
  stroke.push(point);
}
