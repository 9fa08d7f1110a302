import { Platform } from 'react-native';

/** The family of the icon font, which is part of the native projects: iPhones know it by its name, Android by its file's. */
export const iconFont = Platform.select({ ios: 'Material Icons', default: 'MaterialIcons' });
