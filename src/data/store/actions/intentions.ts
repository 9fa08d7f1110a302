import type { Intention } from '@/data/records/intention';
import { defineAction } from '../defineAction';

export const INTENTION_START = defineAction<{ intention: Intention }>('INTENTION_START');
/** It is known what has become of them. */
export const INTENTIONS_END = defineAction<{ keys: string[] }>('INTENTIONS_END');
