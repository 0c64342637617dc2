import { background, colours, popIn, pressable } from '../../framework/parts';
import { hop } from '../../kit/hop';
import { freeRoom } from '../../kit/room';
import { LevelBase, type LevelInfo } from '../../shell/levels';
import { click, Node, type Prefab, placeInGrid, sprite, text } from '../../stage';
import { letters, quizzes } from './quizzes';

/** Seconds in which the player reads what he has chosen. */
const LOOK = 1.2;

/** Four pictures, of which one sounds like the place in the title. The first tap decides. */
export class guessPlaceMode extends LevelBase<{ SelectPage: Node }> {
  private chosen?: Node;

  override Init(info: LevelInfo): Promise<void> {
    const page = super.Init(info);
    const { SelectPage } = this.given;
    this.quiz.places.forEach(({ picture }, i) => {
      SelectPage.children[i].find('img')?.append(sprite(picture, { width: PICTURE }));
    });
    return page;
  }

  private get quiz() {
    const { level, place } = this.levelInfo;
    return quizzes[(level ?? place) - 1];
  }

  OnBtnSelect(index: string): void {
    if (this.chosen) return;
    const { places, right } = this.quiz;
    const option = this.given.SelectPage.children[Number(index)];
    this.chosen = option;
    const { name, reading } = places[Number(index)];
    this.reveal(option, name, reading);
    if (Number(index) === right) {
      hop(option, 3, 24);
      this.Win();
      return;
    }
    this.MarkLoss();
    this.after(LOOK, () => this.Lose());
  }

  /** Tick and cross fit into the card's corner, so that picture and name stay in sight. */
  override ShowObj(name: string, onReady?: (node: Node) => unknown): Promise<Node | null> {
    return super.ShowObj(name, async (node) => {
      await onReady?.(node);
      for (const part of node.children) part.scale /= 2;
      const { chosen } = this;
      const corner = { x: CARD / 2 - 36, y: 114 - (chosen?.height ?? 0) / 2 };
      if (chosen) node.worldPosition = chosen.toWorld(corner);
    });
  }

  /** The name of the place takes the place of the letter. */
  private reveal(option: Node, name: string, reading: string): void {
    const caption = option.find('caption');
    if (!caption) return;
    caption.destroyChildren();
    const words = new Node(
      'name',
      {},
      text(name, { size: 62, color: 0xd4560f, y: 16 }),
      text(reading, { size: 30, color: colours.ink, y: -36 }),
    );
    caption.append(words);
    popIn(words);
  }
}

const PICTURE = 300;
const CARD = 338;

function option(letter: string, i: number, height: number): Node {
  const picture = new Node('img', { y: height / 2 - PICTURE / 2 - 20 });
  const caption = new Node('caption', { y: 74 - height / 2 });
  caption.append(text(letter, { size: 64, color: colours.violet }));
  return pressable(
    {
      name: letter,
      width: CARD,
      height,
      click: click(guessPlaceMode, 'OnBtnSelect', String(i)),
    },
    sprite('ui/card', { width: CARD, height }),
    picture,
    caption,
  );
}

export const guessPlaceModeScene: Prefab = () => {
  // The title takes two lines.
  const { middle, height } = freeRoom();
  const pitch = Math.min(480, (height - 40) / 2);
  const options = letters.map((letter, i) => option(letter, i, pitch - 16));
  placeInGrid(options, 2, CARD + 20, pitch);
  const SelectPage = new Node('SelectPage', { y: middle - 20 }, ...options);
  return new Node('Canvas', {}, background('paper'), SelectPage).add(guessPlaceMode, {
    SelectPage,
  });
};
