import { fileURLToPath } from 'node:url';

const from = (path) => fileURLToPath(new URL(path, import.meta.url));

// Everything outside `src` that the tool reads or writes.
export const LISTS = from('../lists');
export const DRAWINGS = from('../drawings');
export const STYLE_PARTS = from('../parts');
export const TEXT_FONT = from('../../../assets/fonts/text.woff2');
export const PICTURES = from('../../../assets/pictures');
