import type { ColorSchemeName } from 'react-native';

/** Returns the system's colour scheme, and rerenders when it changes. */
export type UseColorScheme = () => ColorSchemeName | null | undefined;
