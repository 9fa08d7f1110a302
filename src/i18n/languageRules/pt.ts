import type { LanguageRules } from './types';

export const pt: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
