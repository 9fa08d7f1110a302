import type { LanguageRules } from './types';

export const ko: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
