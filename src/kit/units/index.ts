export { cellDistance, findWay } from './findWay';
export { orderAt, Walker } from './Walker';
