import type { Intention } from '@/data/records/intention';
import { defineAction } from '../defineAction';

export const INTENTION_START = defineAction<{ intention: Intention }>('INTENTION_START');
/** It is known what has become of them: the server has made what they say, or it never will. */
export const INTENTIONS_END = defineAction<{ keys: string[]; isMade: boolean }>('INTENTIONS_END');
