import type { Area } from '../api';
import { network } from './network';
import { settings } from './settings';

/** Every area of the API. A new one is a module beside this file and a line here. */
export const areas: Area[] = [network, settings];
