import type { LanguageRules } from './types';

export const fr: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
