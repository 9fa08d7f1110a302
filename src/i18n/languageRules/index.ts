import type { TranslatedLocale } from '../locales';
import { de } from './de';
import { es } from './es';
import { fr } from './fr';
import { kk } from './kk';
import { ko } from './ko';
import { pt } from './pt';
import { ru } from './ru';
import type { LanguageRules } from './types';
import { uk } from './uk';

export const languageRules: Record<TranslatedLocale, LanguageRules> = { de, es, fr, kk, ko, pt, ru, uk };
