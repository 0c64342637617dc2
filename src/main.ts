import { openStage } from './stage/browser';
import { start } from './start';

// Not awaited up here: files fetched meanwhile import this one, and would wait for its end.
openStage().then(() => start(new URLSearchParams(location.search).get('level')));
