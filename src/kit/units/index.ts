export { cellDistance, findWay, wayOver } from './findWay';
export { orderAt, Walker } from './Walker';
