/*
 * Three foods can be dragged, and the bear eats whichever comes near, though only one of them
 * wins. One handler serves them all: it moves the food, locks it, swaps the bear's two pictures
 * and shrinks the food into its mouth. After the winning food, fire uncovers itself and the raw
 * fish fades into the cooked one before the win.
 */
import { soundManager } from '../../framework/soundManager';
import { type Gesture, LevelBase, type LevelInfo } from '../../shell/levels';
import { distance, type Node, plus } from '../../stage';

/** From so near the bear snaps. */
const NEAR = 50;

/** A bear, a raw fish, and something hot. */
export class KAV_Bear extends LevelBase<{
  Pepper: Node;
  /** The pumpkin. */
  Onion: Node;
  Honey: Node;
  /** Its first two children: how it looks, and how it eats. */
  Bear: Node;
  MaskFire: Node;
  Raw: Node;
  Cooked: Node;
}> {
  private readonly CantMove = new Set<Node>();

  override Init(levelInfo: LevelInfo): Promise<void> {
    const { Honey, Onion, Pepper } = this.given;
    for (const food of [Pepper, Onion, Honey]) this.RegisterTouchMove(food, this.MoveItemTo);
    return super.Init(levelInfo);
  }

  private readonly MoveItemTo: Gesture = async (_kind, _offset, delta, food) => {
    const { Bear } = this.given;
    if (this.verdict || this.CantMove.has(food)) return;
    food.position = plus(food.position, delta);
    if (distance(food.position, Bear.position) >= NEAR) return;
    // Locked before the first await, so that drag events arriving during the 0.8 seconds of
    // shrinking neither move this food nor feed it twice.
    this.CantMove.add(food);
    if (food === this.given.Pepper) this.conclude('won');
    this.eat(true);
    soundManager.playSound('Attack');
    const mouthful = { ...Bear.position, scaleX: 0.1, scaleY: 0.1, opacity: 30 };
    await food.tween().to(0.8, mouthful).end();
    this.eat(false);
    if (food === this.given.Pepper) this.breatheFire();
  };

  private eat(isEating: boolean): void {
    // Goes by the order of the children; the third one, the fire's mask, is left alone.
    const [normal, eating] = this.given.Bear.children;
    normal.active = !isEating;
    eating.active = isEating;
  }

  private async breatheFire(): Promise<void> {
    const { Cooked, MaskFire, Raw } = this.given;
    await this.wait(0.5);
    this.eat(true);
    soundManager.playSound('sizzle');
    await MaskFire.tween().to(0.5, { width: 284 }).end();
    Raw.tween().to(1, { opacity: 0 });
    Cooked.tween().to(1, { opacity: 255 });
    await this.wait(2);
    this.Win();
  }
}
