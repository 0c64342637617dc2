export { CUT_THROUGH, CutLevel, SHORT, stretched } from './CutLevel';
export { cutItem, cutItemAni } from './cutItemAni';
export { cutMeat_yzj } from './cutMeat_yzj';
export { type Corner, cutEdges, cutOutline, depthIn } from './cutOutline';
export type { Grooves } from './grooves';
export { cutPieces, partPieces, pieceAt, piecesIn, piecesUnder } from './pieces';
