import type { CodeLoading } from './types';

export const getCodeLoadFailure: CodeLoading['getCodeLoadFailure'] = async () => 'broken';
