import { popIn } from '../../framework/parts';
import { soundManager } from '../../framework/soundManager';
import { actor, feel } from '../../kit/actors';
import { looks, meadow, readRiver } from '../../kit/meadow';
import { DragBase } from '../../shell/components';
import { LevelBase, type LevelInfo, task } from '../../shell/levels';
import { boxesOverlap, Node, type Point, type Prefab, sprite } from '../../stage';

const CRACK = 2;
const WALK = 2;
/** The upper edge of the near bank. */
const SHORE = -130;

/** The bridge doesn't bear both. Only one of them has to get across, though. */
class KAV_CattleAndFarmer extends LevelBase<{
  Bridge: Node;
  Farmer: Node;
  /** The cow. */
  Sheep: Node;
  winNode: Node;
}> {
  private readonly onBridge = new Set<Node>();

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { Farmer, Sheep } = this.given;
    for (const piece of [Farmer, Sheep]) {
      let from: Point = piece.position;
      const start = () => {
        from = piece.position;
      };
      piece.onTouch({ start, lift: () => this.drop(piece, from), lose: () => {} }, this);
    }
    return page;
  }

  private drop(piece: Node, from: Point): void {
    if (this.verdict) return;
    const { Bridge, Farmer, Sheep } = this.given;
    if (piece.y < SHORE) {
      if (piece === Farmer && Sheep.active && boxesOverlap(Farmer.box, Sheep.box)) this.swallow();
    } else if (boxesOverlap(piece.box, Bridge.box)) this.cross(piece);
    else piece.position = from;
  }

  private async swallow(): Promise<void> {
    const { Sheep } = this.given;
    Sheep.active = false;
    soundManager.playSound('Attack');
    feel(this.given.Farmer, 'happy');
    await this.ShowObj('ef_Die', (puff) => {
      puff.worldPosition = Sheep.worldPosition;
    });
  }

  private cross(piece: Node): void {
    const { Bridge, Farmer, Sheep, winNode } = this.given;
    piece.get(DragBase)?.CanMove(false);
    this.onBridge.add(piece);
    piece.position = { x: Bridge.x + (piece === Farmer ? -40 : 40), y: Bridge.y - 60 };
    soundManager.playSound('lineDrop');
    if (this.onBridge.size > 1) this.collapse();
    else if (!Sheep.active) {
      this.conclude('won');
      Farmer.tween()
        .to(WALK, { ...winNode.position })
        .call(() => this.Win());
    }
  }

  private collapse(): void {
    this.conclude('lost');
    const { Bridge, Farmer, Sheep } = this.given;
    soundManager.playSound('creak');
    Bridge.tween().by(0.1, { x: 5 }).by(0.2, { x: -10 }).by(0.1, { x: 5 }).repeat(5);
    this.after(CRACK, () => {
      soundManager.playSound('pitfall');
      this.ShowObj('ef_Die', (dust) => {
        dust.worldPosition = Bridge.worldPosition;
      });
      for (const node of [Bridge, Farmer, Sheep])
        node.tween().to(0.8, { y: node.y - 70, opacity: 0 }, 'quadIn');
    });
    this.after(CRACK + 1, () => this.Lose(Bridge));
  }
}

export const trickBridge: Prefab = () => {
  const field = Object.assign(meadow(readRiver(4, 5, 3), looks.meadow), { y: 14 });
  const Bridge = sprite('things/bridge', { name: 'Bridge', y: -40, width: 340, order: 1 });
  const piece = (name: string, who: 'farmer' | 'cow', x: number) =>
    new Node(
      name,
      { x, y: -290, width: 130, height: 150, order: 2 },
      actor(who, { y: -66, height: 132 }),
    ).add(DragBase);
  const Farmer = piece('Farmer', 'farmer', -200);
  const Sheep = piece('Sheep', 'cow', 120);
  const winNode = new Node('winNode', { y: 250 }, sprite('things/flag', { height: 100 }));
  field.append(Bridge, winNode, Farmer, Sheep);
  popIn(winNode);
  return new Node('bridge', {}, field, task('人100斤 牛1000斤 船限重1000斤')).add(
    KAV_CattleAndFarmer,
    { Bridge, Farmer, Sheep, winNode },
  );
};
