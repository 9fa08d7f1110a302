import { createObservable } from '@/data/helpers/createObservable';

/** Keys of drafts that other forms don't show: those in an open dialog, or in flight. */
export const heldDrafts = createObservable<readonly string[]>([]);

export const holdDraft = (key: string) => heldDrafts.set([...heldDrafts.get(), key]);

export const releaseDraft = (key: string) => heldDrafts.set(heldDrafts.get().filter((each) => each !== key));
