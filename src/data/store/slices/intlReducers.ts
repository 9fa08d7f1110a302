import { defineAction } from '../defineAction';
import { defineSlice } from '../defineSlice';

interface State {
  locale?: string;
  messages?: Record<string, unknown>;
}

export const INTL_LOCALE_UPDATED = defineAction<{ meta: Required<State> }>('INTL_LOCALE_UPDATED');

/** A place for a locale chosen while the app runs. Nothing fills it yet: the device's languages decide at start. */
export const intlReducers = defineSlice<State>({
  name: 'intlReducers',
  initial: {},
  resetBy: [],
  transient: ['locale', 'messages'],
  on: (on) => {
    on(INTL_LOCALE_UPDATED, ({ locale }, { meta }) => (locale === meta.locale ? undefined : meta));
  },
});
