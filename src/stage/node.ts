import type { Component, ComponentClass } from './component';
import { copyTree } from './copy';
import {
  apply,
  type Box,
  boxAround,
  boxHolds,
  chain,
  cornersOf,
  type Matrix,
  type Point,
  undo,
  unmoved,
} from './geometry';
import { taking } from './loop';
import type { TouchHandlers, TouchListener } from './touch';
import { Tween } from './tween';

export interface NodeProps {
  x?: number;
  y?: number;
  /** Degrees, counter-clockwise, never wrapped. */
  angle?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  /** 0 to 255, passed down to the children. */
  opacity?: number;
  /** Tint, passed down to the children. */
  color?: number;
  /** Drawing order among siblings; ties keep the order of the children. */
  order?: number;
  active?: boolean;
  /**
   * Children outside the node's rectangle are neither seen nor touched. A `Drawing` on the node is
   * not seen itself then: its filled shapes are the hole through which the children are.
   */
  clip?: boolean;
}

/** What `add` asks for besides the class: nothing when the component needs nothing. */
type GivenFor<Given extends object> = object extends Given ? [given?: Given] : [given: Given];

/** The angle as it is seen outside of all parents; below a mirrored one it runs backwards. */
function throughParents(parent: Node | null, angle: number): number {
  if (!parent) return angle;
  const sense = Math.sign(parent.scaleX * parent.scaleY);
  return throughParents(parent.parent, parent.angle + sense * angle);
}

export class Node {
  x = 0;
  y = 0;
  angle = 0;
  scaleX = 1;
  scaleY = 1;
  width = 0;
  height = 0;
  anchorX = 0.5;
  anchorY = 0.5;
  opacity = 255;
  color = 0xffffff;
  order = 0;
  clip = false;

  parent: Node | null = null;
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  readonly touchListeners: TouchListener[] = [];

  private shown = true;
  private doomed = false;
  /** This is the root of a tree that the stage shows. */
  private isRoot = false;
  private live = false;

  constructor(
    public name: string,
    props: NodeProps = {},
    ...children: Node[]
  ) {
    Object.assign(this, props);
    this.append(...children);
  }

  get scale(): number {
    return this.scaleX;
  }
  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }

  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.x = x;
    this.y = y;
  }

  // ---- Life

  /** False from the moment on in which it or one of its parents is destroyed. */
  get isValid(): boolean {
    return !this.doomed && (this.parent?.isValid ?? true);
  }

  /** In the scene, and neither it nor a parent is hidden. */
  get isLive(): boolean {
    return this.live;
  }

  get active(): boolean {
    return this.shown;
  }
  set active(shown: boolean) {
    if (this.shown === shown) return;
    this.shown = shown;
    this.settle();
  }

  /** Makes this tree the stage's, or takes it away. Only the stage calls it. */
  enterStage(enter: boolean): void {
    this.isRoot = enter;
    this.settle();
  }

  /**
   * Brings the tree's life cycle in line with whether it is seen: all components load before any
   * is enabled, and both happen before any starts.
   */
  private settle(): void {
    const live = this.shown && !this.doomed && (this.isRoot || (this.parent?.live ?? false));
    if (live === this.live) return;
    const changed = this.markLive(live);
    if (live) {
      for (const node of changed) for (const component of [...node.components]) component.load();
      for (const node of changed) for (const component of [...node.components]) component.wake();
    } else {
      for (const node of changed) for (const component of [...node.components]) component.sleep();
    }
  }

  private markLive(live: boolean): Node[] {
    this.live = live;
    const below = this.children.filter((child) => child.shown && child.live !== live);
    return [this, ...below.flatMap((child) => child.markLive(live))];
  }

  /** Takes effect at the end of the step; until then the node keeps its place among its siblings. */
  destroy(): void {
    if (this.doomed) return;
    this.doomed = true;
    taking.doomed.add(this);
  }

  /** Ends the whole tree at once. Levels use `destroy`. */
  destroyNow(): void {
    this.doomed = true;
    this.detach();
    for (const child of [...this.children]) child.destroyNow();
    for (const component of [...this.components]) component.end();
    this.touchListeners.length = 0;
  }

  destroyChildren(): void {
    for (const child of this.children) child.destroy();
  }

  // ---- Tree

  append(...nodes: Node[]): this {
    for (const node of nodes) node.moveTo(this);
    return this;
  }

  /** Under another parent the node keeps its numbers, or its place on the screen when asked. */
  moveTo(parent: Node, { index = parent.children.length, keepPlace = false } = {}): this {
    const { worldPosition, worldAngle } = this;
    if (this.parent === parent && index > parent.children.indexOf(this)) index--;
    this.unlink();
    this.parent = parent;
    parent.children.splice(index, 0, this);
    if (keepPlace) Object.assign(this, { worldPosition, worldAngle });
    this.settle();
    return this;
  }

  /** Takes the node out of its parent without destroying it. */
  detach(): this {
    this.unlink();
    this.isRoot = false;
    this.settle();
    return this;
  }

  private unlink(): void {
    const siblings = this.parent?.children;
    siblings?.splice(siblings.indexOf(this), 1);
    this.parent = null;
  }

  /** The children from the lowest to the topmost. Their own order, which many levels read, stays. */
  get drawnChildren(): readonly Node[] {
    const { children } = this;
    if (children.every((child) => child.order === 0)) return children;
    return [...children].sort((a, b) => a.order - b.order);
  }

  child(name: string): Node | undefined {
    return this.children.find((child) => child.name === name);
  }

  /** The node itself and everything below it, parents first. */
  *below(): Generator<Node> {
    yield this;
    for (const child of this.children) yield* child.below();
  }

  /** The first node of that name in the tree, this one included. */
  find(name: string): Node | undefined {
    for (const node of this.below()) if (node.name === name) return node;
  }

  /** A copy of the tree with its components, each built anew from today's values. */
  clone(): Node {
    return copyTree(this, (name, props) => new Node(name, props));
  }

  // ---- Components

  /** For building prefabs: `new Node(...).add(Walker, { speed: 60 })`. */
  add<Given extends object>(
    type: new (given: Given) => Component<Given>,
    ...given: GivenFor<NoInfer<Given>>
  ): this {
    this.attach(new type(given[0] ?? ({} as Given)));
    return this;
  }

  /** Adds a component that is already made and returns it. */
  attach<C extends Component>(component: C): C {
    component.node = this;
    this.components.push(component);
    if (this.live) {
      component.load();
      component.wake();
    }
    return component;
  }

  removeComponent(component: Component): void {
    const index = this.components.indexOf(component);
    if (index < 0) return;
    this.components.splice(index, 1);
    component.end();
  }

  /** The node's own component of that class or of a subclass. */
  get<C extends Component>(type: ComponentClass<C>): C | undefined {
    return this.components.find((component): component is C => component instanceof type);
  }

  /** Like `get`, for what the prefab must have. */
  need<C extends Component>(type: ComponentClass<C>): C {
    const component = this.get(type);
    if (!component) throw new Error(`${this.name} has no ${type.name}`);
    return component;
  }

  getAll<C extends Component>(type: ComponentClass<C>): C[] {
    return this.components.filter((component): component is C => component instanceof type);
  }

  /** The first one in the tree, this node included. */
  getBelow<C extends Component>(type: ComponentClass<C>): C | undefined {
    for (const node of this.below()) {
      const component = node.get(type);
      if (component) return component;
    }
  }

  /** All in the tree, in the order of the nodes. */
  getAllBelow<C extends Component>(type: ComponentClass<C>): C[] {
    return [...this.below()].flatMap((node) => node.getAll(type));
  }

  /** The nearest one up the tree, this node included. */
  getAbove<C extends Component>(type: ComponentClass<C>): C | undefined {
    return this.get(type) ?? this.parent?.getAbove(type);
  }

  // ---- Places. A node's own space has its origin at the anchor; the world's is the screen's middle

  /** From the node's own space into its parent's. */
  get matrix(): Matrix {
    const radians = (this.angle * Math.PI) / 180;
    const cos = Math.cos(radians);
    const sin = Math.sin(radians);
    return {
      a: cos * this.scaleX,
      b: sin * this.scaleX,
      c: -sin * this.scaleY,
      d: cos * this.scaleY,
      tx: this.x,
      ty: this.y,
    };
  }

  get worldMatrix(): Matrix {
    return this.parent ? chain(this.parent.worldMatrix, this.matrix) : this.matrix;
  }

  toWorld(p: Point): Point {
    return apply(this.worldMatrix, p);
  }

  toLocal(p: Point): Point {
    return undo(this.worldMatrix, p);
  }

  get worldPosition(): Point {
    return apply(this.parent?.worldMatrix ?? unmoved, this.position);
  }
  set worldPosition(p: Point) {
    this.position = this.parent ? this.parent.toLocal(p) : p;
  }

  get worldAngle(): number {
    return throughParents(this.parent, this.angle);
  }
  set worldAngle(angle: number) {
    const zero = throughParents(this.parent, 0);
    // Below a parent that is scaled down to nothing no angle can be seen.
    const sense = throughParents(this.parent, 1) - zero;
    if (sense !== 0) this.angle = (angle - zero) * sense;
  }

  /** The node's rectangle in its own space. */
  get ownBox(): Box {
    const { width, height } = this;
    return { x: -this.anchorX * width, y: -this.anchorY * height, width, height };
  }

  /** The upright rectangle around it in its parent's space, without children. */
  get box(): Box {
    return boxAround(this.corners(this.matrix));
  }

  /** The same on the screen. */
  get worldBox(): Box {
    return boxAround(this.corners(this.worldMatrix));
  }

  /** On the screen, with all visible children that have a size. */
  get worldBoxWithChildren(): Box {
    const nodes = [...this.below()].filter((node) => node === this || node.isShownBelow(this));
    const sized = nodes.filter((node) => node.width > 0 && node.height > 0);
    return boxAround((sized.length > 0 ? sized : [this]).flatMap((n) => n.corners(n.worldMatrix)));
  }

  private isShownBelow(top: Node): boolean {
    return this === top || (this.shown && (this.parent?.isShownBelow(top) ?? false));
  }

  private corners(matrix: Matrix): Point[] {
    return cornersOf(this.ownBox).map((corner) => apply(matrix, corner));
  }

  /** The middle of the node's rectangle on the screen. */
  get worldMiddle(): Point {
    const { x, y, width, height } = this.ownBox;
    return this.toWorld({ x: x + width / 2, y: y + height / 2 });
  }

  /** Whether a point of the world lies on the node's rectangle. */
  holds(worldPoint: Point): boolean {
    const { a, b, c, d } = this.worldMatrix;
    // What is shrunk to nothing, as before it pops up, has no point.
    const hasArea = this.width > 0 && this.height > 0 && a * d !== b * c;
    return hasArea && boxHolds(this.ownBox, this.toLocal(worldPoint));
  }

  // ---- Touches and tweens

  /** Listens to touches that begin on the node's rectangle or on a child. Returns how to stop. */
  onTouch(handlers: TouchHandlers, owner?: Component): () => void {
    const listener = { ...handlers, owner };
    this.touchListeners.push(listener);
    return () => {
      const index = this.touchListeners.indexOf(listener);
      if (index >= 0) this.touchListeners.splice(index, 1);
    };
  }

  /** A new tween; it begins in this step and ends with the node. */
  tween(): Tween<this> {
    return new Tween(this, this);
  }

  /** Answers whether there was one to stop. */
  stopTweens(tag?: string | number): boolean {
    const running = [...taking.tweens].filter(
      (tween) => tween.target === this && (tag === undefined || tween.tag === tag),
    );
    for (const tween of running) tween.stop();
    return running.length > 0;
  }
}
