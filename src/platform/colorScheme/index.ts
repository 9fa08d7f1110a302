import { useColorScheme as useSystemColorScheme } from 'react-native';
import type { UseColorScheme } from './types';

export const useColorScheme: UseColorScheme = useSystemColorScheme;
