import type { LanguageRules } from './types';

export const de: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
