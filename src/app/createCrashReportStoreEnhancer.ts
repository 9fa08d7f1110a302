import { DRAFT_SAVE, FIELD_TYPED } from '@/data/store/actions/drafts';
import type { RootState } from '@/data/store/rootReducer';
import { createReduxEnhancer } from '@/platform/crashReports';

/** Actions that are dispatched for each typed character. */
const typingActionTypes: unknown[] = [DRAFT_SAVE.type, FIELD_TYPED.type];

type ReportedState = Pick<RootState, 'networkReducers' | 'settingsReducers'>;

/** Adds the types of the latest actions, the network and the user's id to crash reports, but no user content. */
export const createCrashReportStoreEnhancer = () =>
  createReduxEnhancer({
    actionTransformer: ({ type }) => (typingActionTypes.includes(type) ? null : { type }),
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
