import { colours } from '../../framework/parts';
import { Component, Label, type Node, ScrollView } from '../../stage';

/** From the screen's upper edge to the sheet's, at rest and when it has been pulled up. */
export const LOW = 622;
export const HIGH = 112;
const RISE = LOW - HIGH;
/** The sheet's head, with the tabs. */
export const HEAD = 122;

/** Rows this far out of sight are there already; others cost nothing. */
const NEAR = 60;

/** A row of cards, built when it comes near. */
export interface Row {
  /** From the top of the list. */
  top: number;
  height: number;
  build(): Node;
}

/** One kind of puzzle, with its tab. */
export interface Section {
  top: number;
  tab: Node;
}

/** Seconds of the way to a section, and for which its cards take no tap then. */
const WAY = 0.35;
const CALM = 0.5;

/** Where the player left the hall: there it opens again. */
let lastScrolled = 0;

/**
 * The sheet with all modes. Scrolling first pulls it up over the scene; from there on it stays, and
 * the list moves below its head.
 */
export class Sheet extends Component<{
  sheet: Node;
  list: Node;
  /** Lies over the cards while taps are not for them. */
  guard: Node;
  rows: readonly Row[];
  sections: readonly Section[];
}> {
  private built = new Map<Row, Node>();
  /** The section whose tab was tapped, until the player scrolls elsewhere. */
  private chosen?: Section;
  private lit?: Section;

  override onLoad(): void {
    const view = this.view;
    view.node.clip = false; // it fills the screen
    view.scrollTo(lastScrolled);
    // All that shows at first is there at once.
    for (const _ of this.given.rows) this.arrange();
  }

  private get view(): ScrollView {
    return this.node.need(ScrollView);
  }

  override lateUpdate(): void {
    this.arrange();
  }

  private arrange(): void {
    const { sheet, list, rows } = this.given;
    const { scrolled } = this.view;
    lastScrolled = scrolled;
    const passed = Math.max(0, scrolled - RISE);
    sheet.y = -LOW - passed;
    list.y = passed;
    const end = scrolled + this.node.height - LOW - HEAD;
    const near = rows.filter(({ top, height }) => top < end + NEAR && top + height > passed - NEAR);
    for (const [row, node] of this.built) node.active = near.includes(row);
    // One in each step, so that no frame takes long.
    const next = near.find((row) => !this.built.has(row));
    if (next) this.build(next);
    if (this.chosen && !this.isAt(this.chosen)) this.chosen = undefined;
    this.light(this.chosen ?? this.current);
  }

  /** As near as the list's end allows, or on the way. */
  private isAt({ top }: Section): boolean {
    const { gliding, longest, scrolled } = this.view;
    return gliding || Math.abs(scrolled - Math.min(longest, RISE + top)) < 1;
  }

  /** Of the list, with the sheet pulled up. */
  private get windowHeight(): number {
    return this.node.height - HIGH - HEAD;
  }

  private build(row: Row): void {
    const node = row.build();
    node.y = -row.top;
    this.built.set(row, node);
    this.given.list.append(node);
  }

  /** The section that the player looks at. */
  private get current(): Section {
    const { sections } = this.given;
    const { longest, scrolled } = this.view;
    if (scrolled > RISE && scrolled > longest - 4) return sections[sections.length - 1];
    const eyes = scrolled - RISE + this.windowHeight / 3;
    return sections.filter(({ top }) => top < eyes).at(-1) ?? sections[0];
  }

  private light(section: Section): void {
    if (section === this.lit) return;
    this.lit?.tab.need(Tab).light(false);
    section.tab.need(Tab).light(true);
    this.lit = section;
  }

  /** To the section of that number. */
  onBtnTab(number: string): void {
    this.chosen = this.given.sections[Number(number)];
    this.view.scrollTo(RISE + this.chosen.top, WAY);
    this.given.guard.active = true;
    this.cancel(this.openCards);
    this.after(WAY + CALM, this.openCards);
  }
  /** A second tap was for the tab, which has left its place to a card. */
  private readonly openCards = () => {
    this.given.guard.active = false;
  };
}

/** The way to a kind of puzzle. */
export class Tab extends Component<{ lit: Node; label: Node; dark: number }> {
  light(on: boolean): void {
    const { lit, label, dark } = this.given;
    lit.active = on;
    const outline = { color: dark, width: 7 };
    label.need(Label).restyle(on ? { color: colours.white, outline } : plain);
  }
}

const plain = { color: colours.ink, outline: undefined };
