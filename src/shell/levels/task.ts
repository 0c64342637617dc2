import { Label, type Node, text } from '../../stage';

const NAME = 'task';

/** What a level asks where its list gives no title. It is shown in the title's place. */
export const task = (words: string): Node => text(words, { name: NAME, active: false });

export const taskOf = (level: Node): string => level.child(NAME)?.need(Label).text ?? '';
