import { Platform } from 'react-native';

/**
 * Font family of the icons. The native projects contain the font: iOS uses the name in the file, Android the file name.
 */
export const iconFont = Platform.select({ ios: 'Material Icons', default: 'MaterialIcons' });
