import { DRAFT_KEEP, FIELD_TYPED } from '@/data/store/actions/drafts';
import type { RootState } from '@/data/store/rootReducer';
import { createReduxEnhancer } from '@/platform/crashReports';

/** Each letter that somebody types is one of those. */
const typingTypes: unknown[] = [DRAFT_KEEP.type, FIELD_TYPED.type];

type ReportedState = Pick<RootState, 'networkReducers' | 'settingsReducers'>;

/** Crash reports tell the names of the last actions, and which app and person it was; nothing of what people wrote. */
export const createCrashReportStoreEnhancer = () =>
  createReduxEnhancer({
    actionTransformer: ({ type }) => (typingTypes.includes(type) ? null : { type }),
    stateTransformer,
  });

export function stateTransformer({ networkReducers, settingsReducers }: ReportedState) {
  const { description, privacy, terms, ...network } = networkReducers.network ?? {};
  const { userRef, locale } = settingsReducers.settings;
  return {
    networkReducers: { ...networkReducers, network },
    settingsReducers: { ...settingsReducers, settings: { userRef, locale } },
  };
}
