import type { LanguageRules } from './types';

export const ru: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
