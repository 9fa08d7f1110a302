import type { CodeLoading } from './types';

export const classifyChunkLoadError: CodeLoading['classifyChunkLoadError'] = async () => 'broken';
