import { defineAction } from '../defineAction';
import { defineSlice } from '../defineSlice';

interface State {
  locale?: string;
  messages?: Record<string, unknown>;
}

export const INTL_LOCALE_UPDATED = defineAction<{ meta: Required<State> }>('INTL_LOCALE_UPDATED');

/** For selecting a language in the app. Not used yet: the app uses the device's language. */
export const intlReducers = defineSlice<State>({
  name: 'intlReducers',
  initial: {},
  resetBy: [],
  transient: ['locale', 'messages'],
  on: (on) => {
    on(INTL_LOCALE_UPDATED, ({ locale }, { meta }) => (locale === meta.locale ? undefined : meta));
  },
});
