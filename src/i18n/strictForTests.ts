import { DEFAULT_INTL_CONFIG } from '@formatjs/intl';

/** Makes tests fail if a message lacks an argument; users would only see its id. */
DEFAULT_INTL_CONFIG.onError = (error) => {
  if (error.code !== 'MISSING_TRANSLATION') throw error;
};
