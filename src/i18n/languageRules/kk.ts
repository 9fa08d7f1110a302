import type { LanguageRules } from './types';

export const kk: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
