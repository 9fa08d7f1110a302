import type { AppCodeService } from './types';

export const explainMissingCode: AppCodeService['explainMissingCode'] = async () => 'broken';
