export { CutLevel, type CutStage } from './CutLevel';
export { cutItem, cutItemAni } from './cutItemAni';
export { type Corner, cutOutline } from './cutOutline';
export { cutPieces, partPieces, pieceAt, piecesIn, piecesUnder } from './pieces';
