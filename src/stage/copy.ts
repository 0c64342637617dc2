import { Component } from './component';
import type { Node, NodeProps } from './node';

/**
 * Copies a tree as a prefab would build it today: nodes with their present places and looks,
 * components from what they were given. What points into the tree points into the copy.
 */
export function copyTree(original: Node, newNode: (name: string, props: NodeProps) => Node): Node {
  const nodes = new Map<object, Node>();
  const components = new Map<Component, Component>();

  const copyNode = (node: Node): Node => {
    const copy = newNode(node.name, looks(node));
    nodes.set(node, copy);
    return copy.append(...node.children.map(copyNode));
  };
  const copyComponent = (component: Component): Component => {
    const ready = components.get(component);
    if (ready) return ready;
    const type = component.constructor as new (given: object) => Component;
    const copy = new type(copyRecord(component.given));
    copy.enabled = component.enabled;
    components.set(component, copy);
    return copy;
  };
  const copyValue = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (value instanceof Component) return nodes.has(value.node) ? copyComponent(value) : value;
    if (Array.isArray(value)) return value.map(copyValue);
    const isRecord = Object.getPrototypeOf(value) === Object.prototype;
    return nodes.get(value) ?? (isRecord ? copyRecord(value) : value);
  };
  const copyRecord = (record: object): object =>
    Object.fromEntries(Object.entries(record).map(([key, value]) => [key, copyValue(value)]));

  const copy = copyNode(original);
  for (const node of original.below())
    for (const component of node.components) nodes.get(node)?.attach(copyComponent(component));
  return copy;
}

function looks(node: Node): NodeProps {
  const { x, y, angle, scaleX, scaleY, width, height, anchorX, anchorY } = node;
  const { opacity, color, order, active, clip } = node;
  return {
    x,
    y,
    angle,
    scaleX,
    scaleY,
    width,
    height,
    anchorX,
    anchorY,
    opacity,
    color,
    order,
    active,
    clip,
  };
}
