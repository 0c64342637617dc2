/** One of them, by chance. */
export { getRandItemOfArray as pick } from '../framework/data_control';
