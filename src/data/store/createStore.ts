import { applyMiddleware, compose, legacy_createStore, type StoreEnhancer } from 'redux';
import { type ThunkDispatch, thunk } from 'redux-thunk';
import type { StoreAction } from './defineAction';
import { type RootState, rootReducer } from './rootReducer';

export type AppDispatch = ThunkDispatch<RootState, undefined, StoreAction>;

/** The app's only memory; made once at start. */
export function createStore(enhancers: StoreEnhancer[] = []) {
  const withThunks: StoreEnhancer<{ dispatch: AppDispatch }> = applyMiddleware(thunk);
  return legacy_createStore(rootReducer, undefined, compose(withThunks, ...enhancers) as typeof withThunks);
}

export type AppStore = ReturnType<typeof createStore>;
