import { configureStore, type StoreEnhancer } from '@reduxjs/toolkit';
import type { StoreAction } from './defineAction';
import { rootReducer } from './rootReducer';

/** The app's only memory; made once at start. */
export function createStore(enhancers: StoreEnhancer[] = []) {
  return configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action) => rootReducer(state, action as StoreAction),
    // Walking through all records at every action costs a development build more than it ever found:
    // reducers are plain functions and records come from JSON.
    middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(enhancers),
  });
}

export type AppStore = ReturnType<typeof createStore>;
export type AppDispatch = AppStore['dispatch'];
