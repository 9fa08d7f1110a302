import { loadAsync } from 'expo-font';

export const iconFont = 'MaterialIcons';

const iconFontFile = require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf');
loadAsync(iconFont, iconFontFile).catch(() => undefined);
