import type { Component } from './component';
import type { Node, NodeProps } from './node';

/**
 * Copies a tree as a prefab would build it today: nodes with their present places and looks,
 * components from what they were given. What points into the tree points into the copy.
 */
export function copyTree(original: Node, newNode: (name: string, props: NodeProps) => Node): Node {
  const copies = new Map<object, object>();
  const nodes = [...original.below()];
  for (const node of nodes) copies.set(node, newNode(node.name, looks(node)));
  const inside = new Set(nodes.flatMap((node) => node.components));

  const copyComponent = (component: Component): Component => {
    const ready = copies.get(component);
    if (ready) return ready as Component;
    const type = component.constructor as new (given: object) => Component;
    const copy = new type(copyPlain(component.given));
    copy.enabled = component.enabled;
    copies.set(component, copy);
    return copy;
  };
  const copyValue = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value;
    if (inside.has(value as Component)) return copyComponent(value as Component);
    const copy = copies.get(value);
    if (copy) return copy;
    if (Array.isArray(value)) return value.map(copyValue);
    return Object.getPrototypeOf(value) === Object.prototype ? copyPlain(value) : value;
  };
  const copyPlain = (record: object): object =>
    Object.fromEntries(Object.entries(record).map(([key, value]) => [key, copyValue(value)]));

  for (const node of nodes) {
    const copy = copies.get(node) as Node;
    for (const component of node.components) copy.attach(copyComponent(component));
    for (const child of node.children) copy.append(copies.get(child) as Node);
  }
  return copies.get(original) as Node;
}

function looks(node: Node): NodeProps {
  const { x, y, angle, scaleX, scaleY, width, height, anchorX, anchorY } = node;
  const { opacity, color, order, active, clip } = node;
  return {
    ...{ x, y, angle, scaleX, scaleY, width, height, anchorX, anchorY },
    ...{ opacity, color, order, active, clip },
  };
}
