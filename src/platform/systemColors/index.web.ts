import type { GetSystemColor } from './types';

export const getSystemColor: GetSystemColor = () => undefined;
