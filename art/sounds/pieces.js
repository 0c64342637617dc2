// The pieces of music by the names that the game asks for.
import { BGM1 } from './music/BGM1.js';
import { dahuajiao } from './music/dahuajiao.js';
import { dating } from './music/dating.js';
import { music } from './music/music.js';
import { youxizhong } from './music/youxizhong.js';

export const pieces = { dating, youxizhong, BGM1, dahuajiao, music };

/** In LUFS: well below whatever is heard over it. */
export const MUSIC_LOUDNESS = -28;
