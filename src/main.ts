import { openStage } from './stage/browser';
import { start } from './start';

openStage();
start(new URLSearchParams(location.search).get('level'));
