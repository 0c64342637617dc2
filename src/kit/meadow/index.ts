export { type Field, footOn, middleOf, readField, readRiver, whim } from './field';
export { type Look, looks } from './looks';
export { meadow } from './meadow';
export { bridgeNode } from './water';
