import { DEFAULT_INTL_CONFIG } from '@formatjs/intl';

/** A text that lacks an argument shows people only its id. Here it fails the test. */
DEFAULT_INTL_CONFIG.onError = (error) => {
  if (error.code !== 'MISSING_TRANSLATION') throw error;
};
