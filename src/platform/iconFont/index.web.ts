import { loadAsync } from 'expo-font';

export const iconFont = 'MaterialIcons';

const file = require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf');
loadAsync(iconFont, file).catch(() => undefined);
