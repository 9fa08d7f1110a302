import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';
import type { SystemBars } from './types';

export const hideSystemBars: SystemBars['hideSystemBars'] = () => {
  StatusBar.setHidden(true, 'fade');
  if (Platform.OS !== 'android') return;
  // The library skips what it takes for done, though the system may have undone it.
  NavigationBar.setHidden(false);
  NavigationBar.setHidden(true);
};
