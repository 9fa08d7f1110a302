import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';
import type { SystemBars } from './types';

function setHidden(isHidden: boolean) {
  StatusBar.setHidden(isHidden, 'fade');
  if (Platform.OS !== 'android') return;
  // The library skips what it takes for done, though the system may have undone it.
  NavigationBar.setHidden(!isHidden);
  NavigationBar.setHidden(isHidden);
}

export const hideSystemBars: SystemBars['hideSystemBars'] = () => setHidden(true);
export const showSystemBars: SystemBars['showSystemBars'] = () => setHidden(false);
