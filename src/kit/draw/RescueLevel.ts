import { type Culprit, GAME_EVENT, type LevelInfo } from '../../shell/levels';
import { distance, length, type Node, type Point, stage } from '../../stage';
import { Body, physics } from '../../stage/physics';
import { Actor, type Mood } from '../actors';
import { remark } from '../remark';
import { LINE } from './addLine';
import { DrawLevelBase } from './DrawLevelBase';
import { DrawMan } from './DrawMan';
import { openUmbrella } from './umbrella';

/** Seconds between a good stroke and the moment in which the stage comes alive. */
const BREATH = 0.1;

/** Seconds for which one sees who was hit before he is gone. */
const SIGHT = 0.4;

/** What frightens: this fast (px/s) and this near (px). */
const FAST = 100;
const NEAR = 330;

/** Who stands close below a line needs no umbrella, which would stick out of it. */
const hasRoof = ({ worldPosition: place, height }: Node): boolean =>
  physics
    .castRay(place, { x: place.x, y: place.y + 1.5 * height })
    .some(({ collider }) => collider.node.name === LINE);

/** Somebody must not be hurt. The stage hangs still until a line is drawn. */
export abstract class RescueLevel<Given extends object = object> extends DrawLevelBase<
  Given & { protectedMan: Node; protectedMan2?: Node }
> {
  protected override readonly plea = '画条线，帮帮我！';
  protected running = false;

  override Init(levelInfo: LevelInfo): Promise<void> {
    const page = super.Init(levelInfo);
    this.freeze();
    this.hearLoss();
    return page;
  }

  protected get men(): Node[] {
    const { protectedMan, protectedMan2 } = this.given;
    return protectedMan2 ? [protectedMan, protectedMan2] : [protectedMan];
  }

  /** Later strokes add lines to a stage that is alive already. */
  protected override Draw(): boolean {
    const drawn = super.Draw();
    if (drawn && !this.running) {
      this.running = true;
      this.after(BREATH, () => this.run());
    }
    return drawn;
  }

  protected override get asker(): Node {
    return this.given.protectedMan;
  }

  /** Everything comes alive. */
  protected run(gravityScale = 1): void {
    this.release(gravityScale);
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_RUN);
  }

  override update(_seconds: number): void {
    if (this.won) this.shelter();
    if (this.hadEnd || !this.running) return;
    for (const man of this.men) man.need(Actor).mood = this.moodOf(man);
  }

  /** Nothing may hit anybody any more. */
  private shelter(): void {
    for (const man of this.men) if (this.threatTo(man) && !hasRoof(man)) openUmbrella(man);
  }

  protected moodOf(man: Node): Mood {
    return this.threatTo(man) ? 'scared' : 'calm';
  }

  /** What comes down on him, if anything does. */
  protected threatTo(man: Node): Body | undefined {
    return this.allRig.find(
      ({ node, velocity, worldCenter }) =>
        !this.men.includes(node) &&
        length(velocity) > FAST &&
        distance(worldCenter, man.worldPosition) < NEAR,
    );
  }

  override Win(position?: Point, longWait?: boolean): void {
    if (this.hadEnd || !this.conclude('won')) return;
    super.Win(position, longWait);
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_OVER);
    for (const man of this.men) {
      const actor = man.need(Actor);
      actor.mood = 'happy';
      actor.hop();
    }
  }

  /** Whoever is saved stays so: what hits him later doesn't count. */
  override Lose(...culprits: Culprit[]): void {
    if (this.hadEnd || !this.conclude('lost')) return;
    super.Lose(...culprits);
    stage.bus.emit(GAME_EVENT.DRAWLINE_GAME_OVER);
    this.perish();
  }

  /** All stands still, so that one sees what has hit whom. Once he is gone it falls on. */
  protected perish(): void {
    const bodies = this.given.phyStage.getAllBelow(Body);
    const falling = bodies.filter(({ type }) => type === 'dynamic');
    for (const body of bodies) body.type = 'static';
    for (const man of this.men) {
      const actor = man.need(Actor);
      actor.rest();
      actor.mood = 'sad';
      this.mourn(man);
    }
    this.after(SIGHT, () => {
      for (const man of this.men) man.active = false;
      for (const body of falling) if (body.isValid) body.type = 'dynamic';
    });
  }

  private mourn(man: Node): void {
    const { phyStage } = this.given;
    this.ShowObj('ef_Die', (puff) => {
      puff.position = this.node.toLocal(man.worldPosition);
    });
    const words = this.complaintOf(man.need(DrawMan));
    // Above the ring around him.
    if (words) remark(phyStage, words, { x: man.x, y: man.y + man.height / 2 + 130 });
  }

  /** Nobody suspects his own line. */
  protected complaintOf({ hurtBy }: DrawMan): string | undefined {
    return hurtBy?.name === LINE ? '线撞到我了！' : undefined;
  }
}
