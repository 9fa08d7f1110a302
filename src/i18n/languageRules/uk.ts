import type { LanguageRules } from './types';

export const uk: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
