import type { ColorSchemeName } from 'react-native';

/** Whether the device is light or dark, now and after each change. */
export type UseColorScheme = () => ColorSchemeName | null | undefined;
