import type { LanguageRules } from './types';

export const es: LanguageRules = { wrong: {}, terms: [], exceptions: {} };
