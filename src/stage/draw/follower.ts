import { Container } from 'pixi.js';
import type { Component } from '../component';
import { Drawing } from '../drawing';
import type { Node } from '../node';
import { Figure } from './figure';
import { type Look, lookOf, type Studio } from './looks';

const followers = new WeakMap<Node, Follower>();

/** Followers that lost their place in this frame. Their nodes may have moved elsewhere. */
const homeless = new Set<Container>();

/** Brings a container's followers, from one place on, in line with nodes in their drawing order. */
function arrange(
  parent: Container,
  first: number,
  nodes: Iterable<Node>,
  scale: number,
  studio: Studio,
): void {
  let place = first;
  for (const node of nodes) {
    // What was never shown needs nothing yet.
    const follower = followers.get(node) ?? (node.active ? new Follower(node, studio) : undefined);
    if (!follower) continue;
    if (parent.children[place] !== follower) parent.addChildAt(follower, place);
    follower.follow(scale);
    place++;
  }
  while (parent.children.length > place) homeless.add(parent.removeChildAt(place));
}

/** Brings the whole picture in line with the trees on the stage, the lowest first. */
export function followTrees(picture: Container, trees: Iterable<Node>, studio: Studio): void {
  arrange(picture, 0, trees, 1, studio);
  for (const follower of homeless) if (!follower.parent) follower.destroy({ children: true });
  homeless.clear();
}

/** Shows one node with its children. */
class Follower extends Container {
  private components: readonly Component[] = [];
  private looks: Look[] = [];
  /** The rectangle through which a clipping node is seen. */
  private window?: Figure;

  constructor(
    private node: Node,
    private studio: Studio,
  ) {
    super();
    followers.set(node, this);
  }

  follow(outerScale: number): void {
    const { node } = this;
    this.visible = node.active && node.opacity > 0;
    if (!this.visible) return;
    this.position.set(node.x, node.y);
    this.scale.set(node.scaleX, node.scaleY);
    this.angle = node.angle;
    this.alpha = node.opacity / 255;
    this.tint = node.color;
    const scale = outerScale * Math.max(Math.abs(node.scaleX), Math.abs(node.scaleY));
    let place = this.showComponents(scale);
    if (node.clip || this.mask) place = this.clip(place);
    arrange(this, place, node.drawnChildren, scale, this.studio);
  }

  /** Answers how many children of the container that took. */
  private showComponents(scale: number): number {
    if (!isSame(this.components, this.node.components)) this.matchLooks();
    let place = 0;
    for (const look of this.looks) {
      look.follow(this.node, scale);
      const { seen } = look;
      if (!seen) continue;
      seen.visible = look.component.enabled;
      if (this.children[place] !== seen) this.addChildAt(seen, place);
      place++;
    }
    return place;
  }

  private matchLooks(): void {
    const { components } = this.node;
    for (const look of this.looks) {
      if (components.includes(look.component)) continue;
      look.release();
      look.seen?.destroy({ children: true });
    }
    this.looks = components.flatMap((component) => {
      const old = this.looks.find((look) => look.component === component);
      return old ?? lookOf(component, this.studio) ?? [];
    });
    this.components = [...components];
  }

  /** A drawing on the clipping node is the hole through which the node is seen, else its rectangle. */
  private clip(place: number): number {
    const { clip, ownBox } = this.node;
    const hole = this.looks.find((look) => look.component instanceof Drawing)?.seen;
    if (!clip || hole) {
      this.mask = clip && hole ? hole : null;
      this.window?.destroy();
      this.window = undefined;
      return place;
    }
    this.window ??= unitSquare();
    this.window.position.set(ownBox.x, ownBox.y);
    this.window.scale.set(ownBox.width, ownBox.height);
    if (this.children[place] !== this.window) this.addChildAt(this.window, place);
    this.mask = this.window;
    return place + 1;
  }

  override destroy(): void {
    for (const look of this.looks) look.release();
    followers.delete(this.node);
    super.destroy({ children: true });
  }
}

const isSame = (a: readonly unknown[], b: readonly unknown[]): boolean =>
  a.length === b.length && a.every((value, i) => value === b[i]);

function unitSquare(): Figure {
  const square = new Figure();
  const triangles = square.empty();
  triangles.quad(
    triangles.point(0, 0),
    triangles.point(1, 0),
    triangles.point(1, 1),
    triangles.point(0, 1),
  );
  square.show();
  return square;
}
