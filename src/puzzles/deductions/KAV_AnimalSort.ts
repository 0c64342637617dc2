/*
 * Lets the player carry animals to numbered places and judges the row on request. `Init` notes
 * where each animal starts and leaves the dragging to `hearSettling`; a drop ends in `settle`,
 * which keeps `row`, the record of who stands where. `CheckWin` writes `row` as a string, asks
 * `objectionTo` about it, and then wins, or shows the objection and loses. Once there is a
 * verdict, no animal is offered for carrying.
 */
import { soundManager } from '../../framework/soundManager';
import { glide, hearSettling } from '../../kit/carry';
import { hop } from '../../kit/hop';
import { remark } from '../../kit/remark';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { boxesOverlap, clamp, distance, type Node, type Point } from '../../stage';
import { objectionTo } from './neighbours';

/** Five animals know beside whom they won't stand. */
export class KAV_AnimalSort extends LevelBase<{
  meadow: Node;
  /** Each by its name. */
  animals: readonly Node[];
  /**
   * The first child of each is its stump and the second its number; the fields below pick them by
   * that order.
   */
  places: readonly Node[];
}> {
  protected override readonly glad = this.given.animals;
  private readonly homes = new Map<Node, Point>();
  /**
   * One slot for each place, undefined while it is empty. An animal is in one slot at most.
   */
  private readonly row: (Node | undefined)[] = this.given.places.map(() => undefined);
  private readonly stumps = this.given.places.map(({ children: [stump] }) => stump);
  private readonly numbers = this.given.places.map(({ children: [, number] }) => number);

  override Init(info: LevelInfo): Promise<void> {
    const { animals, meadow } = this.given;
    // Noted before anything is carried, as this is where `sendHome` brings them back.
    for (const animal of animals) this.homes.set(animal, animal.position);
    hearSettling<Node, number>(meadow, this, {
      things: () => (this.verdict ? [] : animals),
      away: (animal, place) => distance(animal, place) - 60,
      nodeOf: (animal) => animal,
      goalOf: (animal) => this.placeUnder(animal),
      foretell: (_, goal) => {
        for (const [i, stump] of this.stumps.entries()) stump.opacity = i === goal ? 255 : 170;
      },
      settle: (animal, goal) => this.settle(animal, goal),
    });
    return super.Init(info);
  }

  /** Of those that he touches, the one that is nearest across. */
  private placeUnder(animal: Node): number | undefined {
    const { places } = this.given;
    // An animal at x = 80 touches the places at 0 and 138; they are 80 and 58 away, so the second
    // wins. If he touches none, the result is undefined.
    const away = (i: number) => Math.abs(places[i].x - animal.x);
    return [...places.keys()]
      .filter((i) => boxesOverlap(places[i].worldBox, animal.worldBox))
      .sort((a, b) => away(a) - away(b))[0];
  }

  private settle(animal: Node, goal: number | undefined): void {
    const { places } = this.given;
    const before = this.row.indexOf(animal);
    // He leaves his old slot first. Otherwise he would stand in two, and when dropped on his own
    // place again he would be taken for `other` and sent home.
    if (before >= 0) this.row[before] = undefined;
    soundManager.playSound('luozi');
    if (goal === undefined) this.sendHome(animal);
    else {
      // Whoever stood there goes home; the two don't change places.
      const other = this.row[goal];
      if (other) this.sendHome(other);
      this.row[goal] = animal;
      glide(animal, { x: places[goal].x, y: places[goal].y + 22 });
    }
    // Whoever stands there hides the number with his name.
    for (const [i, number] of this.numbers.entries()) number.active = !this.row[i];
  }

  private sendHome(animal: Node): void {
    glide(animal, this.homes.get(animal) ?? animal.position);
  }

  async CheckWin(): Promise<void> {
    if (this.verdict) return;
    // An empty place becomes a blank. With names of one character, an index in this string is also
    // the index of a place, which the blame below relies on.
    const row = this.row.map((animal) => animal?.name ?? ' ').join('');
    const objection = objectionTo(row);
    // Concluded before the waits, so that a second press meanwhile returns at once.
    this.conclude(objection ? 'lost' : 'won');
    if (!objection) {
      for (const animal of this.given.animals) hop(animal, 3, 24);
      soundManager.playSound('giggle');
      await this.wait(0.5);
      this.Win();
      return;
    }
    const { animals, places } = this.given;
    const blamed = animals.filter(({ name }) => objection.who.includes(name));
    // For an empty place the objection names nobody, so the first empty place gets the blame, and
    // the words appear over it.
    if (blamed.length === 0) blamed.push(places[row.indexOf(' ')]);
    const speaker = animals.find(({ name }) => name === objection.who[0]) ?? blamed[0];
    const said = { x: clamp(speaker.x, -170, 170), y: speaker.y + 150 };
    remark(this.given.meadow, objection.words, said, 4);
    await this.wait(0.7);
    this.Lose(...blamed, said);
  }
}
