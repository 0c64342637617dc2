import { testLevels } from '../../testing/levels';
import rows from './levels.json';
import { solutions } from './solutions';

testLevels(rows, solutions);
