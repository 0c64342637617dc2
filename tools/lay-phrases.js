/**
 * Lays the phrases of the phrase boards over their cells and stores where they lie. For authors:
 *   node tools/lay-phrases.js                 boards that are new or whose phrases no longer fit
 *   node tools/lay-phrases.js Level_HotWord4  that board anew, with other chances
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { runnerImport } from 'vite';

const FOLDER = 'src/puzzles/phrases';
const STORE = `${FOLDER}/layouts.json`;

const load = async (name) => (await runnerImport(`./${FOLDER}/${name}.ts`)).module;
const { layAll } = await load('lay');
const layouts = layAll(JSON.parse(readFileSync(STORE, 'utf8')), process.argv.slice(2), Math.random);
writeFileSync(STORE, `${JSON.stringify(layouts, null, 2)}\n`);
