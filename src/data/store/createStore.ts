import { applyMiddleware, compose, legacy_createStore, type StoreEnhancer } from 'redux';
import { type ThunkDispatch, thunk } from 'redux-thunk';
import { reduceWithOptimisticUpdates, responseOrderMiddleware } from './changes';
import type { StoreAction } from './defineAction';
import { type RootState, rootReducer } from './rootReducer';
import { getUnsavedChanges } from './unsavedChanges';

export type AppDispatch = ThunkDispatch<RootState, undefined, StoreAction>;

/** Set by the browser extension "Redux DevTools". Only development builds let it read the store. */
declare const __REDUX_DEVTOOLS_EXTENSION_COMPOSE__: typeof compose | undefined;

const getCompose = (): typeof compose =>
  typeof __DEV__ !== 'undefined' && __DEV__ && typeof __REDUX_DEVTOOLS_EXTENSION_COMPOSE__ !== 'undefined'
    ? __REDUX_DEVTOOLS_EXTENSION_COMPOSE__
    : compose;

/** Creates the Redux store. The app has one, which it creates on start. */
export function createStore(enhancers: StoreEnhancer[] = []) {
  const withThunks: StoreEnhancer<{ dispatch: AppDispatch }> = applyMiddleware(thunk, responseOrderMiddleware);
  return legacy_createStore(
    reduceWithOptimisticUpdates(rootReducer, getUnsavedChanges),
    undefined,
    getCompose()(withThunks, ...enhancers) as typeof withThunks,
  );
}

export type AppStore = ReturnType<typeof createStore>;
