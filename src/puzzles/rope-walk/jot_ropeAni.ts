import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { Actor } from '../../kit/actors';
import { hearFinger } from '../../kit/board';
import { ropeShapes } from '../../kit/line';
import { GAME_EVENT, LevelBase, type LevelInfo } from '../../shell/levels';
import { boxHolds, Drawing, distance, type Node, type Point, stage } from '../../stage';
import { slipsOff, touches } from './rope';

/** Seconds that everybody takes for the rope, however long it is. */
const moveTime = 3;
const APART = 0.3;
/** Side by side at the end. */
const ROW = 50;

/** A rope from post to post that catches on pegs and tears on what is sharp. The flock walks along it. */
export class jot_ropeAni extends LevelBase<{
  GameArea: Node;
  startNode: Node;
  endNode: Node;
  pegs: Node[];
  /** What cuts the rope. */
  obstacles: Node[];
  yangNode: Node;
  linelayer: Node;
}> {
  /** The posts and pegs that the rope goes by; empty without a rope. */
  private allPoint: Node[] = [];
  private isComplete = false;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    stage.bus.on(GAME_EVENT.DRAWLINE_GAME_OVER, (...culprits) => this.Lose(...culprits), this);
    hearFinger(this.given.GameArea, this, 14, {
      start: (at) => this.StartDraw(at),
      follow: (at) => this.MoveDraw(at),
      lift: (at) => this.EndDraw(at),
      lose: () => this.isComplete || this.reset(),
    });
    return page;
  }

  private draw(finger?: Point): void {
    const line = this.allPoint.map(({ position }) => position);
    if (finger) line.push(finger);
    const drawn = this.given.linelayer.need(Drawing).clear();
    if (line.length > 1) drawn.draw(...ropeShapes(line, { width: 14, gap: 12 }));
  }

  private reset(): void {
    this.allPoint = [];
    this.draw();
  }

  private StartDraw(at: Point): void {
    if (this.hadEnd || this.isComplete) return;
    const { startNode } = this.given;
    this.allPoint = boxHolds(startNode.box, at) ? [startNode] : [];
    if (this.allPoint.length > 0) soundManager.playVibrate();
  }

  private MoveDraw(at: Point): void {
    const { allPoint } = this;
    if (this.hadEnd || this.isComplete || allPoint.length === 0) return;
    const { endNode, obstacles, pegs } = this.given;
    const last = allPoint[allPoint.length - 1];
    const before = allPoint[allPoint.length - 2];
    if (boxHolds(endNode.box, at)) this.complete();
    else if (obstacles.some((thing) => boxHolds(thing.box, at))) {
      soundManager.playSound('slice');
      this.reset();
    } else {
      if (before && slipsOff(before.position, last.box, last.position, at)) allPoint.pop();
      else this.catchOn(pegs.find((peg) => peg !== last && touches(last.position, at, peg.box)));
      this.draw(at);
    }
  }

  private catchOn(peg?: Node): void {
    if (!peg) return;
    this.allPoint.push(peg);
    popIn(peg, 0.2);
    soundManager.playSound('luozi');
    soundManager.playVibrate();
  }

  private EndDraw(at: Point): void {
    if (this.isComplete || this.allPoint.length === 0) return;
    if (boxHolds(this.given.endNode.box, at)) this.complete();
    else this.reset();
  }

  private complete(): void {
    this.isComplete = true;
    this.allPoint.push(this.given.endNode);
    this.draw();
    soundManager.playSound('ding');
    soundManager.playVibrate();
    this.yangMoveTime();
  }

  private yangMoveTime(): void {
    const way = this.allPoint.map(({ position }) => position);
    const total = way.slice(1).reduce((sum, point, i) => sum + distance(way[i], point), 0);
    const speed = total / moveTime;
    const flock = this.given.yangNode.children;
    flock.forEach((sheep, k) => {
      const tween = sheep.tween().wait(APART * (k + 1));
      let from = sheep.position;
      for (const to of way) {
        tween.to(distance(from, to) / speed, { ...to });
        from = to;
      }
      tween.by(0.2, { x: ROW * k });
      if (k === flock.length - 1) tween.call(() => this.arrive());
    });
  }

  private arrive(): void {
    if (this.hadEnd) return;
    for (const actor of this.given.yangNode.getAllBelow(Actor)) actor.hop();
    this.Win();
  }
}
