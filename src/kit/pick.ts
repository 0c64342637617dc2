/** One of them, by chance. */
export { getRandItemOfArray as pick } from '../framework/data_control';

/** Takes the next of them off a list; the last one stays, and comes again and again. */
export function next<T>(list: T[]): T {
  const [first] = list;
  if (list.length > 1) list.shift();
  return first;
}
