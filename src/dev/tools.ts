// Help for level authors. The dev server adds it to the game's page; players never get it.

const wishes = new URLSearchParams(location.search);
if (wishes.has('debug')) import('./debug').then(({ showDebug }) => showDebug());
if (wishes.has('record')) import('./record').then(({ startRecording }) => startRecording());
if (wishes.has('seat')) import('./seat').then(({ takeSeat }) => takeSeat());

const play = wishes.get('play');
if (play !== null) import('./play').then(({ playLevels }) => playLevels(play));
