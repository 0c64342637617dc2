import type { Ideas, Move, Solution } from '../../shell/solution';
import type { Node } from '../../stage';
import { WordItem } from './WordItem';

const begin: Solution = [{ press: 'btOk' }, { wait: 1.2 }];

/** The first one of whom this is true. */
const accuse = (isMeant: (item: WordItem) => boolean): Move => ({
  watch: (level: Node) => {
    const item = level.getAllBelow(WordItem).find(isMeant);
    return item && { press: item.node.name };
  },
});

export const ideas: Ideas = {
  '14:6': { 'who says that it is him': [...begin, accuse(({ isLiar }) => isLiar)] },
  '14:12': { 'the first one': [...begin, accuse(() => true)] },
  '14:16': { 'a sleeper': [...begin, accuse(() => true)] },
  '14:17': { 'one who runs by': [...begin, accuse(({ word }) => word === '驰')] },
};
