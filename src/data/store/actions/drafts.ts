import type { Draft } from '@/data/records/draft';
import { defineAction } from '../defineAction';

export const DRAFT_KEEP = defineAction<{ draft: Draft }>('DRAFT_KEEP');
/** It was sent, or put away. */
export const DRAFT_DROP = defineAction<{ key: string }>('DRAFT_DROP');
