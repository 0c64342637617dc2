import { testLevels } from '../../testing/levels';
import levels from './levels.json';
import { solutions } from './solutions';

testLevels(levels, solutions);
