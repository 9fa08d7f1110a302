import { applyMiddleware, compose, legacy_createStore, type StoreEnhancer } from 'redux';
import { type ThunkDispatch, thunk } from 'redux-thunk';
import { answersInOrder, withSentChanges } from './changes';
import type { StoreAction } from './defineAction';
import { type RootState, rootReducer } from './rootReducer';

export type AppDispatch = ThunkDispatch<RootState, undefined, StoreAction>;

/** The app's only memory; made once at start. */
export function createStore(enhancers: StoreEnhancer[] = []) {
  const withThunks: StoreEnhancer<{ dispatch: AppDispatch }> = applyMiddleware(thunk, answersInOrder);
  return legacy_createStore(
    withSentChanges(rootReducer),
    undefined,
    compose(withThunks, ...enhancers) as typeof withThunks,
  );
}

export type AppStore = ReturnType<typeof createStore>;
