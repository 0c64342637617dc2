import { bee, JOT_mafeng2 } from '../../kit/bees';
import { backdrop } from '../../kit/draw';

/** They tug at no line, and so can be locked up. */
export const shy = () => bee({});

/** They fly off with any line that nothing holds, the way that their hive's `attVelocity` says. */
export const carriers = () => bee({ isAttLine: true, attLineV: 300 });
export const hornets = () => bee({ isAttLine: true, attLineV: 300 }, JOT_mafeng2);
export const UP = { x: 0, y: 1.2 };

/** Many together need less strength. */
export const thieves = () => bee({ isAttLine: true, attLineV: 120 });

/** Wherever such bees fly, the sky is dark. */
export const storm = () => backdrop('lose');
