import type { Draft } from '@/data/records/draft';
import type { UnsavedText } from '@/data/records/unsavedText';
import { defineAction } from '../defineAction';

export const DRAFT_KEEP = defineAction<{ draft: Draft }>('DRAFT_KEEP');
/** It was sent, or put away. */
export const DRAFT_DROP = defineAction<{ key: string }>('DRAFT_DROP');

/** Somebody is typing into a field without a button. */
export const TEXT_TYPED = defineAction<{ text: UnsavedText }>('TEXT_TYPED');
/** Nobody types any more. Whoever has left a field with this key wants its text to be sent, though it was refused before. */
export const TEXT_LEFT = defineAction<{ key?: string }>('TEXT_LEFT');
export const TEXT_CHANGED = defineAction<{ key: string; changes: Partial<UnsavedText> }>('TEXT_CHANGED');
/** The server has it. */
export const TEXT_SAVED = defineAction<{ key: string }>('TEXT_SAVED');
