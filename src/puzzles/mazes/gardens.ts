import type { PictureName } from '../../stage';
import type { dangers } from './dangers';
import type { Material } from './garden';
import type { Maze } from './maze';
import * as mazes from './mazes';

/** Somebody who wants something. */
type Wish = readonly [who: PictureName, what: PictureName];

/** A maze with all that makes it a level. */
export interface Garden {
  maze: Maze;
  material: Material;
  /** Of A, and of B where there is one. */
  wishes: readonly Wish[];
  danger?: keyof typeof dangers;
  /** What it says to whoever came too near. */
  taunt?: string;
  /** Where the danger has no feet to leave on, a line from here is its fuse. */
  light?: PictureName;
  /** Cells over which a hand shows newcomers how to begin. */
  guide?: number[];
}

const cat: Wish = ['figures/head-cat', 'things/fish'];
const dog: Wish = ['figures/head-dog', 'things/ham'];
const mouse: Wish = ['figures/head-mouse', 'things/cheese'];
const rabbit: Wish = ['figures/head-rabbit', 'things/carrot'];
const fox: Wish = ['figures/head-fox', 'things/grapes'];
const sheep: Wish = ['figures/head-sheep', 'things/cabbage'];
const wolf: Wish = ['figures/head-wolf', 'things/steak'];
const monkey: Wish = ['figures/head-monkey', 'things/banana'];
const bear: Wish = ['figures/head-bear', 'things/honey'];
const pig: Wish = ['figures/head-pig', 'things/watermelon'];
const tiger: Wish = ['figures/head-tiger', 'things/ham'];
const man: Wish = ['figures/head-man', 'things/house'];
const king: Wish = ['figures/king', 'things/treasure'];

/** By the names of their levels. */
export const gardens: Record<string, Garden> = {
  Level_PIM_Maze: { maze: mazes.house, material: 'wood', wishes: [mouse], guide: [27, 22, 21] },
  Level_PIM_Maze2: {
    maze: mazes.tree,
    material: 'hedge',
    wishes: [monkey],
    danger: 'things/snake-red',
    taunt: '怎么光给猴子画路？',
  },
  Level_PIM_Maze3: {
    maze: mazes.gate,
    material: 'stone',
    wishes: [man],
    danger: 'things/mine-red',
    light: 'things/candle',
    taunt: '有本事点我呀！',
  },
  Level_PIM_Maze4: { maze: mazes.rabbit, material: 'stone', wishes: [rabbit] },
  Level_PIM_Maze5: { maze: mazes.castle, material: 'stone', wishes: [king] },
  Level_PIM_Maze6: { maze: mazes.kennel, material: 'wood', wishes: [dog, cat] },
  Level_PIM_Maze7: { maze: mazes.mouse, material: 'stone', wishes: [cat, mouse] },
  Level_PIM_Maze8: { maze: mazes.vase, material: 'china', wishes: [rabbit, fox] },
  Level_PIM_Maze9: { maze: mazes.mask, material: 'clay', wishes: [sheep, wolf] },
  Level_PIM_Maze10: { maze: mazes.lantern, material: 'clay', wishes: [monkey, bear] },
  Level_PIM_Maze11: { maze: mazes.towers, material: 'stone', wishes: [pig, wolf] },
  Level_PIM_Maze12: { maze: mazes.cat, material: 'clay', wishes: [mouse, tiger] },
};
