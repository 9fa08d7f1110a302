import { createObservable } from '@/data/store/createObservable';

/** Keys of drafts that other forms don't show: those in an open dialog, or in flight. */
export const draftsInUse = createObservable<readonly string[]>([]);

export const markDraftInUse = (key: string) => draftsInUse.set([...draftsInUse.get(), key]);

export const unmarkDraftInUse = (key: string) => draftsInUse.set(draftsInUse.get().filter((each) => each !== key));
