// What physical stages are built of. Places are where a thing stands or hangs, unless it says more.

export { POTK_ButtonCtr, pressureButton, wire } from './button';
export { falling, hanging } from './falling';
export { fan, fanCollider } from './fan';
export { EARTH, ground, hill } from './ground';
export { barrier, seesaw, swing } from './hinged';
export { abyss, BESIDE, pit, sides } from './holes';
export { house } from './house';
export { Impact, sparks } from './impact';
export { POTK_MoveTrap, patrol, pusher } from './mover';
export { rock } from './rock';
export { saw } from './saw';
export { slab } from './slab';
export { spikes } from './spikes';
export { DEADLY, GOAL } from './tags';
export { chute, plank, wooden } from './wood';
