import { Label, type Node, text } from '../../stage';

const NAME = 'task';

/**
 * What a level asks where its list gives no title. It is shown in the title's place; a level that lays
 * a picture of its task there has no words.
 */
export const task = (words = ''): Node => text(words, { name: NAME, active: false });

export const asksItself = (level: Node): boolean => level.child(NAME) !== undefined;

export const taskOf = (level: Node): string => level.child(NAME)?.need(Label).text ?? '';
