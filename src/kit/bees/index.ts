// The swarm: hives with their bees, whom they hunt, and what a drawn line is to them.

export { JOT_mafeng, JOT_mafeng2, type Radar } from './JOT_mafeng';
export { bee, cord, hive, JOT_mafengwo } from './JOT_mafengwo';
export { JOT_mfLine } from './JOT_mfLine';
export { LAVA, mafengMan } from './mafengMan';
